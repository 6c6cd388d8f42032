#pragma once

#include "players/small/PlayerCardController2D.h"

/// One of the new players. He flies out of the pack face down, and turns.
class YouthCard : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(YouthCardBehaviour)
  WIDGET(SceneItem, cardGlow)
  WIDGET(ButtonClickBehaviour, backside)
  WIDGET(PlayerCardController2D, playerCardContainer)
  WIDGET(SceneItem, price)  // until a button tells it
  WIDGET(Label, priceText)

 public:
  struct Flight {
    QVector3D start, way;  // how it is turned, degrees
    double seconds;
  };

  /// Lays the player on the card, still out of sight.
  void prepare(const Zarvo::Player& player);
  void flyOut(QPointF from, const Flight& flight, std::function<void()> onLanded);
  /// Face down, it swings to and fro until it is turned.
  void swing();
  void lie();
  void turnOver();
  void showSellButton();

  const Zarvo::Player& player() const { return playerCardContainer->CardInfo(); }
  bool hasTurned() const { return hasTurned_; }

 private:
  bool hasTurned_ = false;
};
