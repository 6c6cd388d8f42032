#pragma once

#include "ui/effects/ParticleSystem.h"
#include "ui/modals/LeagueModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"

/// The team cheers: the club has won its place in a league. From here it goes on to the next match.
class LeagueUnlocked_ModalContent : public SceneItem, public ModalContent<LeagueUnlockedModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueUnlocked_ModalContentBehaviour)
  WIDGET(TeamFigures, team)
  WIDGET(Label, header)
  WIDGET(Label, bodyText)
  WIDGET(SceneItem, confettiHolder)
  WIDGET(ParticleSystem, confettiParticle)
  WIDGET(MainButton, closeModal)

 public:
  void Set(const LeagueUnlockedModal&) override;

 private:
  void StartAnimation();
};
