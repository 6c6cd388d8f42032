#pragma once

#include "platform/scene/Pointer.h"
#include "tactics/pitch/TacticsPlayerBox.h"

/// A place on a pitch or a bench, with the player who stands there. While another one is picked, it shows how well it
/// would suit him.
class FieldPositionBox : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(FieldPositionBoxBehaviour)
  WIDGET(Label, text_Position)
  Q_PROPERTY(QColor circle MEMBER circle_ NOTIFY changed)
  Q_PROPERTY(bool isTaken READ boxSet NOTIFY changed)

 public:
  TacticsPlayerBox* playerbox = nullptr;  // made when somebody first stands here: most places stay empty
  std::function<void()> onClick;

  void SetBoxPosition(LineUp::Position position);
  LineUp::Position GetBoxPosition() const { return _boxPos; }

  /// Without a player the place is empty.
  void ShowPlayer(const LineUp::Player* player, bool liveMatch);
  bool boxSet() const { return playerbox && playerbox->isActive(); }

  void SelectedCircle() { SetCircle(Look::white(), true); }
  void ColoredCircle(const QColor& colour) { SetCircle(colour, false); }
  void NormalCircle() { SetCircle(Qt::transparent, false); }

  void pointerClick(const PointerEvent&) override {
    if (onClick) onClick();
  }

 Q_SIGNALS:
  void changed();

 private:
  void SetCircle(const QColor& colour, bool isSelected);

  LineUp::Position _boxPos = LineUp::Player::NONE;
  QColor circle_ = Qt::transparent;
  bool isSelected_ = false;
};
