#pragma once

#include "presentation3d/things/PrizeModel.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"

/// A chest to choose. It breathes while it waits for a tap.
class RewardChest : public ButtonClickBehaviour {
  Q_OBJECT
  QML_NAMED_ELEMENT(RewardChestBehaviour)
  WIDGET(PrizeModel, model)

 public:
  void Spawn(int rarity, QPointF place, double size, double delay);
  /// Steps forward and opens; told when the lid is up.
  void Open(std::function<void()> onOpen);
  void ShrinkAway();
  /// Another one was chosen.
  void FallAway();

 private:
  void GiftSwayAnim();
};
