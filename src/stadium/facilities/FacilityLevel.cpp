#include "stadium/facilities/FacilityLevel.h"

#include "core/util/Numbers.h"
#include "platform/Translations.h"

void FacilityLevel::UpdateBoostObjects(const QString& level, const std::optional<Boosts>& boosts) {
  title->setText(level);
  const std::array slots{first, second};
  std::size_t filled = 0;
  for (std::size_t i = 0; boosts && i < boostKinds && filled < slots.size(); ++i) {
    const std::optional<double> boost = (*boosts)[i];
    if (!boost) continue;
    const QString perCent = UtilityFunctions::PerCent("+" + UtilityFunctions::FormatExactly(*boost, 2));
    slots[filled++]->setText(
        QStringLiteral("<color=%1><size=28><b>%2</b></size></color><br>").arg(Look::go().name(), perCent) +
        text(termOf(Boost(i))));
  }
  for (std::size_t i = 0; i < slots.size(); ++i) slots[i]->setActive(i < filled);
}
