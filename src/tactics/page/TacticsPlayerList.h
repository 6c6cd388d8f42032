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
  explicit TacticsPlayerList(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  std::function<void(qint64)> OnPlayerClickedOnList;

  void SetPlayerList(const LineUp& lineUp);

 protected:
  void componentComplete() override;
};
