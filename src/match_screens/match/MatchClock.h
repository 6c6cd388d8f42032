#pragma once

#include "match/MatchMinute.h"
#include "platform/scene/SceneItem.h"

/// The clock between the goals: sixty marks, of which the half that is played lights as many as it is old, and the
/// minute in their middle.
class MatchClock : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchClockBehaviour)
  Q_PROPERTY(int marks MEMBER marks_ NOTIFY changed)
  Q_PROPERTY(QString minute MEMBER minute_ NOTIFY changed)
  Q_PROPERTY(QString added MEMBER added_ NOTIFY changed)

 public:
  struct Face {
    int marks = 0;
    QString minute, added;

    bool operator==(const Face&) const = default;
  };
  /// None while nothing is played that has a clock: before the match, in a shoot-out and after the end.
  static std::optional<Face> FaceAt(MatchState state, int minute);

  void SetClock(MatchState state, int minute);

 Q_SIGNALS:
  void changed();

 private:
  int marks_ = 0;
  QString minute_, added_;
};
