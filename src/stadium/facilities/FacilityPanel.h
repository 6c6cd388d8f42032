#pragma once

#include "platform/items/ScrollView.h"
#include "stadium/facilities/FacilityLevel.h"
#include "stadium/world/StadiumPicture.h"
#include "ui/widgets/controls/MainButton.h"

/// All about one facility, at the side of the world: what it brings now and with the next level, what is still missing,
/// and the way to the next level. While the builders are there, it tells how long, and offers to finish at once.
class FacilityPanel : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FacilityPanelBehaviour)
  WIDGET(StadiumPicture, picture)  // as it stands
  WIDGET(Label, header)
  WIDGET(Label, description)
  WIDGET(FacilityLevel, currentLevel)
  WIDGET(FacilityLevel, nextLevel)
  WIDGET(Label, maxLevel)
  WIDGET(ScrollView, needs)
  WIDGET(Label, requirements)
  WIDGET(SceneItem, infoBanner)
  WIDGET(Label, infoText)
  WIDGET(MainButton, buttonUpgrade)
  WIDGET(MainButton, buttonSkip)
  WIDGET(MainButton, buttonClose)
  WIDGET(MainButton, buttonFullscreen)

 public:
  void UpdateSlideoverObject(UpgradeType type, const StadiumReply& stadium);
  void ShowTimeLeft(const QString& time);
  UpgradeType Type() const { return type_; }

  static QString GetFacilityRequirementsString(const Facility& facility);

 private:
  void ShowButtons(const Facility& facility, bool isAnyUpgrading);

  UpgradeType type_ = UpgradeType::ROOF;
};
