#pragma once

#include "platform/items/Label.h"
#include "stadium/StadiumReply.h"

/// One level of a facility, and the two best things that it brings.
class FacilityLevel : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FacilityLevelBehaviour)
  WIDGET(Label, title)
  WIDGET(Label, first)
  WIDGET(Label, second)

 public:
  void UpdateBoostObjects(const QString& level, const std::optional<Boosts>& boosts);
};
