/*
 * Turns the founding call of LoginManager into an order that also names the club given up. The
 * screen's last reading of the club and its price guards the sending, and a later reading of the
 * club settles whether a lost order was carried out.
 */
#include "app/ClubChange.h"

#include "app/LoginManager.h"
#include "core/config/PageState.h"

namespace {

constexpr auto oldClub = "old_club_id";

const ProofFor changes{
    LoginManager::foundsClub,
    {.words = isInClub.words, .page = PageState::Page_Settings, .title = "Clubs/FanSection/Change club"},
    [](const Order& order) {
      const qint64 left = order.field(oldClub).toLongLong();
      // With club 7 given up, a reading of club 9 proves the change; 7 again means it never
      // happened.
      return proofFrom<ClubChange>([left](const ClubChange& now) { return now.club != left; });
    }};

}  // namespace

Order ClubChange::order(const Zarvo::Club& founded) const {
  APICallManager::Call call = LoginManager::FoundingCall(founded);
  call.fields.emplace_back(oldClub, QString::number(club));
  const auto isAsRead = [seen = *this](const ClubChange& now) {
    // A fall in price is no obstacle: read at 50 credits, 40 still passes and 60 does not.
    return now.club == seen.club && now.price <= seen.price;
  };
  return {.call = std::move(call), .ifLost = changes, .onlyIf = proofFrom<ClubChange>(isAsRead), .blocksTaps = true};
}

void read(const Json& json, ClubChange& change) {
  const Members member(json);
  member("club", "id", change.club);
  member.ifReadable("franchise_change_price", change.price);
}
