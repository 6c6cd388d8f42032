/*
 * Lists the user among his friends by world rank, with a search by manager name and a way to
 * remove friends. The last reply is kept in known_, and UpdateFriendsList builds all rows anew
 * from it whenever data comes or the search changes. What must outlive the rows, such as which of
 * them asks about removal, is therefore kept in the slide. After a removal OnRemoved tells the
 * owner, and known_ stays as it is until OnData brings another reply.
 */
#include "community/friends/Friends_Slide.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "community/friends/FriendsProfile_CellView.h"
#include "platform/Translations.h"
#include "ui/navigation/goTo.h"
#include "ui/orders/Order.h"
#include "ui/widgets/lists/ShowMoreCellView.h"

namespace {

/// With the rank that the server has just told, and the user's account of the social network.
Zarvo::Club rankedOwnClub(const FriendsReply& reply) {
  const DataManager& user = DataManager::Instance();
  Zarvo::Club club = ownClub();
  club.userId = user.USERID;
  club.facebook_id = user.FACEBOOK_ID;
  club.kit = ownKit();
  // Without an own club in the reply the rank is 0, which sorts before any positive rank.
  club.listRank = reply.ownClub ? reply.ownClub->listRank : 0;
  return club;
}

}  // namespace

void Friends_Slide::componentComplete() {
  Slide::componentComplete();
  friendList->AddKind<FriendsProfile_CellView>(goToClubOf);
  friendList->AddKind<ShowMoreCellView>();
  search->onChanged.add(*this, [this](const QString&) { UpdateFriendsList(); });
  team->showOwn(ownKit());
}

void Friends_Slide::OnData(const FriendsReply& reply) {
  known_ = reply;
  // Before the list is built, because the user's own row is made from ownClub().
  if (reply.ownClub) updateOwnClub(*reply.ownClub);
  // Counts the friends loaded so far, not the total. It must precede UpdateFriendsList, which
  // ignores the search text while the bar is hidden.
  searchBar->setActive(reply.friends.size() >= friendsForSearch);
  UpdateFriendsList();
}

void Friends_Slide::UpdateFriendsList() {
  const QString filter = searchBar->isActive() ? search->text().trimmed() : QString();
  std::vector<Zarvo::Club> all{rankedOwnClub(known_)};
  all.insert(all.end(), known_.friends.begin(), known_.friends.end());
  // An empty filter is contained in every name, so it keeps everybody. The user's own row is
  // filtered like the others.
  std::erase_if(all, [&](const Zarvo::Club& club) { return !club.managerName.contains(filter, Qt::CaseInsensitive); });
  // Stable, so clubs of equal rank keep their order, with the user ahead of his friends.
  std::ranges::stable_sort(all, {}, &Zarvo::Club::listRank);

  Scroller::Rows rows;
  for (Zarvo::Club& club : all) {
    auto row = std::make_shared<FriendsProfile_ScrollerData>();
    row->club = std::move(club);
    row->OnRemove = [this](qint64 user) { DeleteFriend(user); };
    row->isAsking = row->club.userId == asked_;
    row->OnAsk = [this, user = row->club.userId](bool isAsking) {
      // A row may only withdraw its own question. If row 7 asks and then row 9, asked_ is 9; when
      // row 7 gives up afterwards, 9 remains.
      if (isAsking || asked_ == user) asked_ = isAsking ? user : 0;
    };
    rows.push_back(std::move(row));
  }
  noFriends->setActive(known_.total == 0);
  if (known_.goesOn()) {  // there are more friends than those loaded
    rows.push_back(std::make_shared<ShowMoreScrollerData>(text("Misc/Buttons/Show More"), [this] { OnShowMore(); }));
  }
  friendList->SetRows(std::move(rows), filter.isEmpty());
}

void Friends_Slide::DeleteFriend(qint64 userId) {
  const auto forget = [this, userId] {
    asked_ = 0;
    search->setText({});
    OnRemoved(userId);
  };
  placeOrder({.call = {"user/delete-friend", {{"user_id", QString::number(userId)}}},
              .ifLost = Order::setAgain,
              .blocksTaps = true,
              .onGranted = {*this, forget}});
}
