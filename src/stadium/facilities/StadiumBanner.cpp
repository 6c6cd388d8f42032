#include "stadium/facilities/StadiumBanner.h"

#include "account/OwnClub.h"
#include "platform/scene/childrenOf.h"

StadiumBanner::StadiumBanner(QQuickItem* parent) : SceneItem(parent) {
  ownClubChanged().add(*this, [this] { showNames(); });
}

void StadiumBanner::showNames() {
  stadiumName->setPlainText(ownClub().stadium);
  cityName->setPlainText(ownClub().city);
}

void StadiumBanner::show(const Boosts& now) {
  showNames();
  const std::vector<BoostCounter*> counters = childrenOf<BoostCounter>(*boosts);
  for (std::size_t i = 0; i < boostKinds; ++i) counters.at(i)->Show(Boost(i), now[i].value_or(0));
}

void StadiumBanner::celebrate(const Boosts& before, const Boosts& now) {
  const std::vector<BoostCounter*> counters = childrenOf<BoostCounter>(*boosts);
  for (std::size_t i = 0; i < boostKinds; ++i) {
    const double end = now[i].value_or(0), start = before[i].value_or(end);
    if (float(start) != float(end)) counters.at(i)->AnimateStadiumBoostValues(start, end);
  }
}
