#include "stadium/facilities/StadiumFacilityObject.h"

void StadiumFacilityObject::Show(UpgradeType type, const Facility& facility) {
  levelText->setText(QString::number(facility.level));
  levelColour_ = GetFacilityImageColor(facility.level);
  isUpgrading_ = false;
  canUpgrade_ = facility.IsWaiting();
  SetLabel(nameOf(type));
  Q_EMIT changed();
}

void StadiumFacilityObject::ShowUpgrading(UpgradeType type, const QString& timeLeft) {
  isUpgrading_ = true;
  canUpgrade_ = false;
  SetLabel(timeLeft + " " + nameOf(type));
  Q_EMIT changed();
}
