#pragma once

#include "platform/items/Label.h"
#include "platform/items/Picture.h"

/// A line of the record book: what was best, who or when it was, and how much.
class ClubRecord : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubRecordBehaviour)
  WIDGET(Picture, icon)
  WIDGET(Label, header)
  WIDGET(Label, stat1)
  WIDGET(Label, stat2)
};
