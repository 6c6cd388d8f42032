#pragma once

#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

/// The ways back to a club that is linked with a login.
struct TeamSelectAlreadyHaveClubModal {
  static constexpr auto modal = "TeamSelectAlreadyHaveClub_ModalContent";
};

/// The modal closes when one is chosen. The new account stays signed in until the login to the old one has succeeded.
class TeamSelectAlreadyHaveClub_ModalContent : public SceneItem, public ModalContent<TeamSelectAlreadyHaveClubModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TeamSelectAlreadyHaveClub_ModalContentBehaviour)
  WIDGET(MainButton, googleButton)
  WIDGET(MainButton, facebookButton)

 public:
  void Set(const TeamSelectAlreadyHaveClubModal&) override;
};
