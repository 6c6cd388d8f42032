#pragma once

#include "core/util/ManagerRanks.h"
#include "records/Club.h"
#include "ui/widgets/controls/MainButton.h"

/// A manager's reputation: its name and badge. What a tap does is up to the screen.
class ReputationButton : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ReputationButtonBehaviour)
  WIDGET(MainButton, mainButton)
  Q_PROPERTY(QString sprite MEMBER sprite_ NOTIFY changed)

 public:
  void SetReputation(const Zarvo::Club& club);
  void SetReputation(ManagerRankType rank);

 Q_SIGNALS:
  void changed();

 private:
  QString sprite_;
};
