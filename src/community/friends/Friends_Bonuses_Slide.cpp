/*
 * Fills the numbered bonus boxes with their texts once the slide is complete, and opens them one
 * after another for friends from Facebook. Table rows and boxes are matched by position alone:
 * Boxes() returns the children of bonuses in scene order, and both componentComplete and OnData
 * rely on that order.
 */
#include "community/friends/Friends_Bonuses_Slide.h"

#include "core/util/Numbers.h"
#include "platform/Translations.h"

namespace {

struct Bonus {
  const char* term;
  const char* sign = "";
  double amount = 0;
};
// The order here is the order of the boxes: the row at index 0 becomes bonus number 1. A row
// without an amount has 0, which shows only if its text holds "[amount]".
constexpr std::array all{Bonus{"Users/FriendsCenter/Bonus1txt", "+", 2}, Bonus{"Users/FriendsCenter/Bonus2txt", "+", 3},
                         Bonus{"Clubs/Stadiums/home_advantage"},
                         Bonus{"Staff/StaffBooster/Lower transfer prices first", "-", 1},
                         Bonus{"Staff/StaffBooster/Higher youth potentials first", "", 0.5}};

}  // namespace

void FriendBonus::SetBonus(const QString& words, int box) {
  description->setText(words);
  boxNum->setText(text("Users/FriendsCenter/Bonus [number]").replace("[number]", QString::number(box)));
}

void FriendBonus::Unlock(const Zarvo::Club& by) {
  isUnlocked_ = true;
  Q_EMIT shown();
  profilePicture->SetPicture(by.userId);
  picture->SetFacebookPicture(by.facebook_id);
}

void Friends_Bonuses_Slide::componentComplete() {
  Slide::componentComplete();
  const std::vector<FriendBonus*> places = Boxes();
  // Needs at least as many FriendBonus children as the table has rows, because places[i] is taken
  // without a check.
  for (std::size_t i = 0; i < all.size(); ++i) {
    const QString amount = all[i].sign + UtilityFunctions::FormatExactly(all[i].amount);
    places[i]->SetBonus(text(all[i].term).replace("[amount]", amount), int(i) + 1);
  }
}

std::vector<FriendBonus*> Friends_Bonuses_Slide::Boxes() const {
  std::vector<FriendBonus*> found;
  for (QQuickItem* item : bonuses->childItems()) {
    if (auto* box = qobject_cast<FriendBonus*>(item)) found.push_back(box);
  }
  return found;
}

void Friends_Bonuses_Slide::OnData(const std::vector<Zarvo::Club>& friends) {
  const std::vector<FriendBonus*> places = Boxes();
  std::size_t next = 0;
  for (const Zarvo::Club& club : friends) {
    // Counting starts at the first box on each call, so a longer list with the same beginning
    // gives the same friends the same boxes. Friends beyond the last box are passed over.
    if (club.is_facebook_friend && next < places.size()) places[next++]->Unlock(club);
  }
}
