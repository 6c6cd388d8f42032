#pragma once

#include "presentation3d/items/PhotoShootRequester.h"
#include "tactics/lineup/LineUp.h"
#include "ui/widgets/controls/MainButton.h"

/// A line-up to choose: the best team, a stored one, or an empty place that stores the present one.
class TacticsPresetLineUp : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsPresetLineUpBehaviour)
  WIDGET(Label, lineUpName)
  WIDGET(PhotoShootRequester, first)
  WIDGET(PhotoShootRequester, second)
  WIDGET(PhotoShootRequester, third)
  WIDGET(MainButton, deleteButton)
  Q_PROPERTY(State state MEMBER state_ NOTIFY changed)
  Q_PROPERTY(bool isSelected MEMBER isSelected_ NOTIFY changed)

 public:
  enum State { Filled, Empty, Locked };  // locked: the place before it is still empty
  Q_ENUM(State)

  std::function<void()> onClick;

  void show(State state, const QString& text, bool isSelected);
  /// The three best stand for all.
  void showPlayers(const LineUp& lineUp);

  void pointerClick(const PointerEvent&) override {
    if (state_ != Locked) onClick();
  }

 Q_SIGNALS:
  void changed();

 private:
  State state_ = Filled;
  bool isSelected_ = false;
};
