#pragma once

#include "stadium/facilities/FacilityLevel.h"
#include "stadium/list/StadiumListReply.h"
#include "stadium/world/StadiumPicture.h"
#include "ui/widgets/controls/MainButton.h"

/// All about the chosen facility.
class UpgradeInfoBox : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(UpgradeInfoBoxBehaviour)
  WIDGET(StadiumPicture, picture)
  WIDGET(Label, header)
  WIDGET(Label, infoText)
  WIDGET(FacilityLevel, boosts)
  WIDGET(SceneItem, countdownHolder)
  WIDGET(Label, buildingCountdown)
  WIDGET(MainButton, btnUpgrade)

 public:
  /// Nothing can be begun while the builders are anywhere.
  void show(const StadiumUpgradeCellData& facility, bool areBuildersBusy);
  void showTimeLeft(const QString& facility, const QString& time);
};
