#pragma once

#include "ui/modals/ClubModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

/// Does the user really want to give up his club? It sends nothing: the new club is paid for when it is founded.
class SettingsChangeClub_ModalContent : public SceneItem, public ModalContent<ChangeClubModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SettingsChangeClub_ModalContentBehaviour)
  WIDGET(MainButton, buttonConfirmFree)
  WIDGET(MainButton, buttonConfirmZarvo)
  WIDGET(MainButton, buttonCancel)

 public:
  void Set(const ChangeClubModal& change) override;
};
