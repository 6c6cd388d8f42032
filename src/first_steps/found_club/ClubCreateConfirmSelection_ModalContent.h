#pragma once

#include "app/ClubChange.h"
#include "first_steps/welcome/ConfirmClub.h"
#include "ui/modals/ModalContent.h"

/// Whether the new club is to be founded as it is.
struct ClubCreateConfirmSelectionModal {
  static constexpr auto modal = "ClubCreateConfirmSelection_ModalContent";
  Zarvo::Club club;
  ClubChange change = {};                       // for who has a club already
  Callback<const Zarvo::Club&> onFounded = {};  // it is there, and its shirt has burst
  Callback<> onLeft = {};                       // it is still on its way, and he doesn't wait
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
  void ChangeClub();
  void OnRefused(const Order::Refusal& refusal);
  void Explain(const Order::Refusal& refusal);
  void ShowPrice();
  void Celebrate();

  ClubCreateConfirmSelectionModal founded_;
  bool isThere_ = false;
};
