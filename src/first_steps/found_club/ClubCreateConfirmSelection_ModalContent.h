#pragma once

#include "first_steps/welcome/ConfirmClub.h"
#include "platform/Callback.h"
#include "records/Club.h"
#include "ui/modals/ModalContent.h"

/// Whether the new club is to be founded as it is.
struct ClubCreateConfirmSelectionModal {
  static constexpr auto modal = "ClubCreateConfirmSelection_ModalContent";
  Zarvo::Club club;
  Callback<> onBurst;  // it is there
};

class ClubCreateConfirmSelection_ModalContent : public SceneItem, public ModalContent<ClubCreateConfirmSelectionModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubCreateConfirmSelection_ModalContentBehaviour)
  WIDGET(ConfirmClub, confirm)

 public:
  void Set(const ClubCreateConfirmSelectionModal& founded) override;
  void Close() override;

 private:
  void CreateClub(const QString& managerName);

  ClubCreateConfirmSelectionModal founded_;
};
