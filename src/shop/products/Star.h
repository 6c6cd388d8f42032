#pragma once

#include "ui/widgets/clubs/TeamFigures.h"

/// The club's captain beside the shelves.
class Star : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(StarBehaviour)
  WIDGET(TeamFigures, team)
  Q_PROPERTY(QString pose MEMBER pose REQUIRED)

 public:
  QString pose;

 protected:
  void onStart() override;
};
