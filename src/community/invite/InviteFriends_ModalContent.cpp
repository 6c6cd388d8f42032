/*
 * Lets the user pick friends from the social network and ask them to join. Set looks at the login
 * first: without one it shows the panel for connecting, with one it shows the friends, from the
 * kept list or after a request. ShowFriends hands them to the grid and chooses the first lot, a
 * change of the choice comes back through ShowChosen, and Invite sends what is chosen at that
 * moment. Connect leads back into Set.
 */
#include "community/invite/InviteFriends_ModalContent.h"

#include "account/DataManager.h"
#include "account/OfUser.h"
#include "app/FacebookConnectionSystem.h"
#include "platform/Translations.h"
#include "records/InvitableFriend.h"
#include "services/accounts/Orvane_FBModule.h"

namespace {

// Stands outside the class, so the list outlives the dialog. While it is empty, each opening asks
// the server again.
OfUser<std::vector<Zarvo::InvitableFriend>> invitableFriends;

}  // namespace

void InviteFriends_ModalContent::componentComplete() {
  SceneItem::componentComplete();
  buttonInvite->ButtonClick = [this] { Invite(); };
  scrollerController->most = MAXIMUM_SELECTED_DEFAULT;
  buttonSelectMaximum->ButtonClick = [this] { scrollerController->toggleMost(); };
  facebookConnect->ButtonClick = [this] { Connect(); };
  scrollerController->OnChosen = [this] { ShowChosen(); };
  inputField->onChanged.add(*this, [this](const QString& name) {
    scrollerController->filter(name);
    // Typing starts the choice afresh, so nobody stays chosen whom the new filter hides.
    scrollerController->chooseNobody();
  });
}

void InviteFriends_ModalContent::Set(const InviteFriendsModal&) {
  const DataManager& user = DataManager::Instance();
  connectedPanel->setActive(user.FacebookIsLoggedIn());
  notConnectedPanel->setActive(!user.FacebookIsLoggedIn());
  // Also needed without a login, so that button and label agree with the choice before any friends
  // are there.
  ShowChosen();
  if (!user.FacebookIsLoggedIn()) return;
  invitableFriends->empty() ? LoadFriends() : ShowFriends();
}

void InviteFriends_ModalContent::LoadFriends() {
  waiting->LoadOnce<Zarvo::InvitableFriends>(
      {"user/get-facebook-invitable-friends",
       {{"facebook_token", DataManager::Instance().FacebookToken}, {"expand", "1"}}},
      [this](const Zarvo::InvitableFriends& friends) {
        *invitableFriends = friends.all;
        ShowFriends();
      });
}

void InviteFriends_ModalContent::ShowFriends() {
  std::vector<GridFriend> friends;
  for (const Zarvo::InvitableFriend& one : *invitableFriends) {
    // Copied, since the grid takes its list over and the kept one must serve the next opening.
    friends.push_back({.id = one.id, .name = one.name, .picture = one.url});
  }
  if (friends.empty()) return waiting->ShowEmpty(text("Users/FriendsCenter/Nobody to invite"));
  waiting->ShowContent();
  scrollerController->setFriends(std::move(friends));
  scrollerController->toggleMost();
}

void InviteFriends_ModalContent::ShowChosen() {
  const std::size_t count = scrollerController->chosen().size();
  buttonInvite->SetInteractable(count > 0);
  labelFriendsSelected->setText(
      text("Users/FriendsCenter/[amount] friends selected").replace("[amount]", QString::number(count)));
}

void InviteFriends_ModalContent::Invite() {
  const std::vector<QString>& chosen = scrollerController->chosen();
  Orvane_FBModule::Instance().Orvane_FBFriendsRequest(
      QStringList(chosen.begin(), chosen.end()),
      text("Users/FriendsCenter/Hi.. I'm playing this football manager game. Join me, it is pretty cool!"));
}

void InviteFriends_ModalContent::Connect() {
  // Set before the login starts, so that its end finds the handler. Set reads the login anew and
  // goes on to the friends only if there is one.
  FacebookConnectionSystem::OnFacebookDone() = {*this, [this] { Set({}); }};
  FacebookConnectionSystem::FacebookConnect();
}
