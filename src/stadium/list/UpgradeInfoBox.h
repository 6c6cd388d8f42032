#pragma once

#include "stadium/facilities/FacilityLevel.h"
#include "stadium/list/StadiumListReply.h"
#include "stadium/world/StadiumPicture.h"
#include "ui/widgets/controls/MainButton.h"

/// All about the chosen facility; before one is chosen, the stadium that this one can become.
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
  /// The one after this level; the highest is shown itself.
  void ShowStadium(int level, const island::Look& look);
  /// Nothing can be begun while the builders are anywhere.
  void Show(const StadiumUpgradeCellData& facility, bool areBuildersBusy);
  void ShowTimeLeft(const QString& facility, const QString& time);
};
