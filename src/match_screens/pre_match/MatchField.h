#pragma once

#include "match_screens/pre_match/LineUp.h"
#include "platform/items/Label.h"
#include "presentation3d/items/PhotoShootRequester.h"

/// A player on the pitch: face, name, what he is worth in his place, and a sign for the best and for who cannot play.
class MatchFieldPlayer : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchFieldPlayerBehaviour)
  WIDGET(PhotoShootRequester, face)
  WIDGET(Label, playerName)
  WIDGET(Label, value)
  WIDGET(Picture, sign)
  Q_PROPERTY(QColor quality MEMBER quality_ NOTIFY shown)
  Q_PROPERTY(bool isOut MEMBER isOut_ NOTIFY shown)

 public:
  explicit MatchFieldPlayer(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void Show(const Zarvo::MatchPlayer& player, bool isStar);

 Q_SIGNALS:
  void shown();

 private:
  QColor quality_;
  bool isOut_ = false;
};

/// One club's eleven on its half. The three best come first, large; then all take their places.
class MatchField : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchFieldBehaviour)
  WIDGET(SceneItem, innerField)

 public:
  explicit MatchField(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void InitField(const Zarvo::MatchClub& club);
  /// From the left or the right, once.
  void MoveObjectsIn(bool fromLeft);

 protected:
  void componentComplete() override;

 private:
  struct Place {
    MatchFieldPlayer* player;
    QPointF spot;
    int star;  // 0 the best one, -1 none
  };
  QPointF positionOf(const Place& place) const;
  void PlacePlayers();

  std::vector<Place> places_;
  bool hasEntered_ = false;
};
