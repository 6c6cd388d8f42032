#include "stadium/list/StadiumUpgradeCellView.h"

void StadiumUpgradeCellView::SetData(const StadiumUpgradeCellData& facility) {
  const bool isDrawn = shown_.world == facility.world && shown_.type == facility.type;
  shown_ = facility;
  type->setPlainText(facility.name());
  const std::optional<UpgradeType> known = facility.known();
  icon->setActive(facility.world && known && !isLocked());
  if (icon->isActive() && !isDrawn) icon->show(facility.world, facility.world->nearTo(*known));
  Q_EMIT changed();
}
