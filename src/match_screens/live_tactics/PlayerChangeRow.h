#pragma once

#include "match_screens/live_tactics/LiveOrder.h"
#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "presentation3d/items/PhotoShootRequester.h"

/// A move that is planned: who leaves and who comes, or who goes to another place. Until there is one, its number.
class PlayerChangeRow : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerChangeRowBehaviour)
  WIDGET(Label, leftText)
  WIDGET(Label, rightText)
  WIDGET(PhotoShootRequester, leftFace)
  WIDGET(PhotoShootRequester, rightFace)
  WIDGET(Picture, icon)
  WIDGET(Label, emptyText)
  Q_PROPERTY(bool isFilled MEMBER isFilled_ NOTIFY filled)

 public:
  void SetEmpty(int number);
  void SetRow(const LiveOrder& order);

 Q_SIGNALS:
  void filled();

 private:
  bool isFilled_ = false;
};
