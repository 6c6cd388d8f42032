/*
 * Describes the modal that takes a franchise through confirmation to ownership, given the club and
 * a callback for the moment the shirt bursts.
 */
#pragma once

#include "first_steps/welcome/ConfirmClub.h"
#include "platform/Callback.h"
#include "records/Franchise.h"
#include "ui/modals/ModalContent.h"

/// Whether that club is to be the user's.
struct TeamSelectConfirmSelectionModal {
  static constexpr auto modal = "TeamSelectConfirmSelection_ModalContent";
  Zarvo::Franchise franchise;
  Callback<> onBurst;  // runs when the club is his
};

class TeamSelectConfirmSelection_ModalContent : public SceneItem, public ModalContent<TeamSelectConfirmSelectionModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TeamSelectConfirmSelection_ModalContentBehaviour)
  WIDGET(ConfirmClub, confirm)

 public:
  void Set(const TeamSelectConfirmSelectionModal& chosen) override;
  void Close() override;

 private:
  void CreateClub(const QString& managerName);
  void SaveManagerName(const QString& managerName);

  // A copy, because the franchise id and the burst callback are needed on confirmation and in
  // replies, after Set has returned.
  TeamSelectConfirmSelectionModal chosen_;
};
