#pragma once

#include "community/friends/FriendGrid.h"
#include "community/invite/InviteFriendsModal.h"
#include "platform/items/InputField.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/controls/MainButton.h"

/// Everybody who can be asked is chosen already, up to a limit: one tap invites them. Without a login to the social
/// network there is a button for that.
class InviteFriends_ModalContent : public SceneItem, public ModalContent<InviteFriendsModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(InviteFriends_ModalContentBehaviour)
  WIDGET(SceneItem, connectedPanel)
  WIDGET(SceneItem, notConnectedPanel)
  WIDGET(Waiting, waiting)
  WIDGET(FriendGrid, scrollerController)
  WIDGET(InputField, inputField)
  WIDGET(Label, labelFriendsSelected)
  WIDGET(MainButton, buttonSelectMaximum)
  WIDGET(MainButton, buttonInvite)
  WIDGET(MainButton, facebookConnect)

 public:
  static constexpr std::size_t MAXIMUM_SELECTED_DEFAULT = 50;

  void Set(const InviteFriendsModal&) override;

 protected:
  void componentComplete() override;

 private:
  void ShowFriends();
  void LoadFriends();
  void ShowChosen();
  void Invite();
  void Connect();
};
