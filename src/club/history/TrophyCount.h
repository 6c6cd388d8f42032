#pragma once

#include "club/history/ClubHistoryReply.h"
#include "platform/scene/SceneItem.h"

/// What a club has won in a competition: its trophy, and the medals of those who came close.
class TrophyCount : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TrophyCountBehaviour)
  Q_PROPERTY(int won READ won NOTIFY changed)
  Q_PROPERTY(int second READ second NOTIFY changed)
  Q_PROPERTY(int third READ third NOTIFY changed)

 public:
  void show(const ClubHistoryReply::Places& places) {
    places_ = places;
    Q_EMIT changed();
  }
  int won() const { return places_.first; }
  int second() const { return places_.second; }
  int third() const { return places_.third; }

 Q_SIGNALS:
  void changed();

 private:
  ClubHistoryReply::Places places_;
};
