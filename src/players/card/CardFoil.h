#pragma once

#include "platform/items/Picture.h"

/// What of a card shines: bands of light run over it as the card turns, in all colours on the rarest.
class CardFoil : public Picture {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(int rarity MEMBER rarity_ NOTIFY lightChanged)
  Q_PROPERTY(double tilt MEMBER tilt_ NOTIFY lightChanged)  // degrees

 public:
  explicit CardFoil(QQuickItem* parent = nullptr);

 Q_SIGNALS:
  void lightChanged();

 private:
  void light();

  int rarity_ = 0;
  double tilt_ = 0;
};
