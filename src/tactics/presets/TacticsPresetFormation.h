#pragma once

#include "tactics/lineup/Formation.h"
#include "ui/widgets/controls/MainButton.h"

/// A formation to choose, as dots on a small pitch. An empty one keeps the formation that is on the pitch.
class TacticsPresetFormation : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsPresetFormationBehaviour)
  WIDGET(Label, formationName)
  WIDGET(MainButton, deleteButton)
  Q_PROPERTY(QList<QPointF> dots MEMBER dots_ NOTIFY changed)
  Q_PROPERTY(bool isSelected MEMBER isSelected_ NOTIFY changed)

 public:
  std::function<void()> onClick;

  void SetFormation(const Formation& formation, bool isSelected, bool mayBeDeleted);

  void pointerClick(const PointerEvent&) override { onClick(); }

 Q_SIGNALS:
  void changed();

 private:
  QList<QPointF> dots_;  // across from -1 to 1, down from 0 to 1
  bool isSelected_ = false;
};
