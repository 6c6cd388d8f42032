#pragma once

#include "match/MatchController.h"
#include "presentation3d/items/PlayerModel.h"
#include "ui/widgets/controls/MainButton.h"

/// Beside everything that is told about a match that is over: its best player, and the way on to the competition.
class MatchOutcome : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchOutcomeBehaviour)
  WIDGET(PlayerModel, playerModel)
  WIDGET(SceneItem, plate)
  WIDGET(Label, playerName)
  WIDGET(Label, rating)
  WIDGET(MainButton, fulltimeButton)
  WIDGET(SceneItem, tutorialArrow)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY colourChanged)
  Q_PROPERTY(bool leadsHome MEMBER leadsHome_ NOTIFY wayChanged)

 public:
  void show(const MatchController& controller);

 Q_SIGNALS:
  void colourChanged();
  void wayChanged();

 private:
  void showBestPlayer(const MatchController& controller);

  QColor colour_;
  bool leadsHome_ = false;  // the first match has no competition
};
