#pragma once

#include "tactics/lineup/LineUp.h"
#include "tactics/page/TacticsPlayerRow.h"

/// The players beside the pitch. Those who have just come stand first.
class TacticsPlayerList : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsPlayerListBehaviour)
  WIDGET(Scroller, tacticsScroller)
  WIDGET(Label, nobody)

 public:
  std::function<void(qint64)> OnPlayerClickedOnList;

  /// While somebody is to find his place, he stands here alone.
  void SetPlayerList(const LineUp& lineUp, qint64 onlyPlayer = 0);

 protected:
  void componentComplete() override;
};
