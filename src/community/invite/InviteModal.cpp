/*
 * Wires the two buttons of the panel: one opens the dialog for friends, the other only hides the
 * panel.
 */
#include "community/invite/InviteModal.h"

#include "community/invite/InviteFriendsModal.h"
#include "ui/modals/ModalContent.h"

void InviteModal::componentComplete() {
  SceneItem::componentComplete();
  invite->ButtonClick = [] { openModal(InviteFriendsModal{}); };
  close->ButtonClick = [this] { CloseInviteModal(); };
}
