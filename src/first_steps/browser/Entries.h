#pragma once

#include "platform/scene/SceneItem.h"

// How the lists of a choice come in. Templates wrap them around what is to move.

/// Clubs that light up one after the other, each time they are shown.
class ClubAnimation : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 protected:
  void onEnable() override;
};

/// Panels that come in from the right, each when the one before it stands.
class SelectTeamTween : public SceneItem {
  Q_OBJECT
  QML_ELEMENT

 protected:
  void onEnable() override;

 private:
  std::vector<QPointF> homes_;
};
