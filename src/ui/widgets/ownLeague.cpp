/*
 * Asks about the user's club or its league and stores what the reply tells before calling show,
 * which can therefore read the new state.
 */
#include "ui/widgets/ownLeague.h"

#include "account/OwnClub.h"
#include "core/util/Replies.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

APICallManager::Call question() { return {"tournament/get-league-2", {{"club_id", QString::number(ownClub().id)}}}; }

void learnFrom(const Json& reply) {
  std::vector<Zarvo::Club> clubs;
  Members{reply}("data", "clubs", clubs);
  std::ranges::for_each(clubs, updateOwnClub);
}

}  // namespace

void learnOwnClub(const Owner& page, std::function<void()> show) {
  const auto onReply = [show = std::move(show)](const Json& reply) {
    // A reply without a club, or with id 0, changes nothing, yet show still runs.
    if (const auto club = dataIn<Zarvo::Club>(reply); club && club->id != 0) takeOwnClub(*club);
    if (show) show();
  };
  APICallManager::Instance().Ask({"club/get-club"}, {page, onReply});
}

void learnOwnLeague() { APICallManager::Instance().Ask(question(), learnFrom); }

void keepOwnLeagueTrue(SceneItem& page, std::function<void()> show) {
  const auto onReply = [show = std::move(show)](const Json& reply) -> DueIn {
    learnFrom(reply);
    show();
    return {};
  };
  // This covers later loads, and the Ask below makes the first one; both end in the same onReply.
  refreshWhenDue(page, question(), onReply);
  APICallManager::Instance().Ask(question(), {page, onReply});
}
