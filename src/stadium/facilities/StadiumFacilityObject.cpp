#include "stadium/facilities/StadiumFacilityObject.h"

void StadiumFacilityObject::Show(UpgradeType type, const Facility& facility) {
  constexpr auto canBeUpgraded = "<sprite=35>";
  levelText->setText(QString::number(facility.level));
  levelColour_ = GetFacilityImageColor(facility.level);
  isUpgrading_ = false;
  SetLabel(nameOf(type) + (facility.isWaiting() ? canBeUpgraded : ""));
  Q_EMIT changed();
}

void StadiumFacilityObject::ShowUpgrading(UpgradeType type, const QString& timeLeft) {
  isUpgrading_ = true;
  SetLabel(timeLeft + " " + nameOf(type));
  Q_EMIT changed();
}
