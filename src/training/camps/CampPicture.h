#pragma once

#include "ui/widgets/clubs/TeamFigures.h"

/// Where a camp trains, and how the team likes it there.
class CampPicture : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(CampPictureBehaviour)
  WIDGET(TeamFigures, team)
  Q_PROPERTY(int camp MEMBER camp_ NOTIFY campChanged)  // 1 to 3

 Q_SIGNALS:
  void campChanged();

 protected:
  void onStart() override;

 private:
  int camp_ = 1;
};
