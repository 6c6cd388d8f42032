#include "community/friends/FriendsCenter_Page.h"

#include "account/DataManager.h"
#include "community/invite/InviteFriendsModal.h"
#include "core/util/Replies.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

Waiting::Call friendsFrom(std::size_t offset) {
  return {"user/get-friends",
          {{"offset", QString::number(offset)}, {"facebook_token", DataManager::Instance().FacebookToken}}};
}

}  // namespace

void FriendsCenter_Page::componentComplete() {
  OrvanePage::componentComplete();
  friends->OnShowMore = gifts->OnShowMore = [this] { LoadMore(); };
  friends->OnRemoved = [this](qint64 userId) { Remove(userId); };
  for (MainButton* invite : {friends->inviteButton, bonuses->inviteFriendsBtn, gifts->inviteButton}) {
    invite->ButtonClick = [this] { Invite(); };
  }
}

/// If the user links the social network there, its friends belong to the list: it is loaded again.
void FriendsCenter_Page::Invite() {
  const auto onClosed = [this, before = DataManager::Instance().FacebookToken] {
    if (DataManager::Instance().FacebookToken != before) LoadData();
  };
  openModal(InviteFriendsModal{}, {*this, onClosed});
}

void FriendsCenter_Page::LoadData() {
  waiting->Load<FriendsReply>(friendsFrom(0), [this](const FriendsReply& reply) {
    known_ = reply;
    gifts->OnData(reply);
    ShowFriends();
  });
}

void FriendsCenter_Page::ShowFriends() {
  friends->OnData(known_);
  bonuses->OnData(known_.friends);
  gifts->ShowFriends(known_);
}

void FriendsCenter_Page::LoadMore() {
  stopRefreshing(*waiting);
  ShowLoadingOverlay();
  const auto onReply = [this](const Json& reply) {
    HideLoadingOverlay();
    const auto more = dataIn<FriendsReply>(reply);
    more ? Add(*more) : ModalConfig::PopFailure();
  };
  Waiting::Call call = friendsFrom(known_.friends.size());
  call.tellsUser = true;
  APICallManager::Instance().Ask(call, {*this, onReply});
}

/// Friends whose place has changed meanwhile are not listed twice. When nobody new comes, the list is at its end.
void FriendsCenter_Page::Add(const FriendsReply& more) {
  const std::size_t before = known_.friends.size();
  for (const Zarvo::Club& club : more.friends) {
    if (std::ranges::count(known_.friends, club.id, &Zarvo::Club::id) == 0) known_.friends.push_back(club);
  }
  known_.total = known_.friends.size() == before ? int(before) : more.total;
  ShowFriends();
}

void FriendsCenter_Page::Remove(qint64 userId) {
  known_.total -= int(std::erase_if(known_.friends, [=](const Zarvo::Club& club) { return club.userId == userId; }));
  ShowFriends();
}
