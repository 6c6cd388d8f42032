#pragma once

#include <map>
#include <optional>

#include "platform/scene/Pointer.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "records/MatchPlayer.h"

/// A player in the finger's hand. A player who is held for a moment comes along, and by his grip at once; he flies back
/// when he may not stay where he is let go. The item itself stands still and is always there.
class FlyingMan : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FlyingManBehaviour)
  WIDGET(PhotoShootRequester, picture)

 public:
  static constexpr double longPress = 0.3;  // seconds

  /// The player under the finger; none where nobody can be picked up.
  std::function<const Zarvo::MatchPlayer*(QPointF)> playerAt;
  std::function<bool(QPointF)> isGrip;
  std::function<void(qint64)> onPick;
  /// Whether he may stay where he was let go. The places that light up for him are still there.
  std::function<bool(qint64, QPointF)> onDrop;
  std::function<void()> onLetGo;

 protected:
  void componentComplete() override;

 private:
  struct Press {
    double time;
    QPointF position;
    bool isByGrip;
  };

  void followFingers();
  void watchFinger(const Touch& finger);
  bool isPickingUp(const Touch& finger, const Press& press) const;
  void pickUp(const Touch& finger, QPointF place);
  void carry();
  void moveTo(QPointF position);
  void drop(std::optional<QPointF> place);

  std::map<int, Press> presses_;  // by finger; each may become a long one
  qint64 player_ = 0;             // under the finger
  int finger_ = 0;                // that carries him
  QPointF home_;                  // where he was picked up
};
