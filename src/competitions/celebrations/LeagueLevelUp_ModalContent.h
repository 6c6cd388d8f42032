/*
 * Declares the promotion modal, which takes all its content in one public call and then runs its
 * animation by itself.
 */
#pragma once

#include "platform/items/Picture.h"
#include "ui/modals/LeagueModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"

/// Promotion: the captain lifts the badge of the new league, and its level grows on it.
class LeagueLevelUp_ModalContent : public SceneItem, public ModalContent<LeagueLevelUpModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueLevelUp_ModalContentBehaviour)
  WIDGET(TeamFigures, team)
  WIDGET(SceneItem, confettiHolder)
  WIDGET(Picture, badge)
  WIDGET(SceneItem, leagueLevelObj)
  WIDGET(Label, leagueLevelHeaderLabel)
  WIDGET(Label, leagueLevelValueLabel)
  WIDGET(SceneItem, sparks)
  WIDGET(Label, congratsLabel)
  WIDGET(SceneItem, imagesCanvasGroup)
  WIDGET(SceneItem, starsCanvasGroup)
  WIDGET(MainButton, closeBtn)

 public:
  void Set(const LeagueLevelUpModal& promotion) override;

 private:
  // Called when leagueLevelObj has reached full size. It relies on Set having hidden the parts
  // that it fades and scales in.
  void Celebrate();
};
