#pragma once

#include "app/ClubChange.h"
#include "ui/modals/ClubModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/Waiting.h"

/// Does the user really want another club, and for how many credits? He pays when he has founded it.
class SettingsChangeClub_ModalContent : public SceneItem, public ModalContent<ChangeClubModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SettingsChangeClub_ModalContentBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(MainButton, buttonConfirmFree)
  WIDGET(MainButton, buttonConfirmZarvo)
  WIDGET(MainButton, buttonCancel)

 public:
  void Set(const ChangeClubModal&) override;

 private:
  void ShowOffer();
  void Confirm();

  ClubChange offer_;
};
