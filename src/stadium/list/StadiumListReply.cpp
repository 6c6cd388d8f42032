#include "stadium/list/StadiumListReply.h"

#include "platform/Translations.h"

/// The list begins with what is built first.
static int placeOf(const StadiumUpgradeCellData& facility) {
  using enum UpgradeType;
  constexpr std::array order{SEATS, FOOD, TOILETS, PARKING, MERCHANDISE, VIP, PITCH, ROOF, FLOODLIGHTS, MEDICAL};
  const std::optional<UpgradeType> known = facility.known();
  return known ? int(std::ranges::find(order, *known) - order.begin()) : int(order.size());
}

StadiumUpgradeCellData::Status StadiumUpgradeCellData::status() const {
  if (upgradeCost) return Status::Open;
  if (buildingTimer > 0) return Status::Building;
  return level == 0 ? Status::Locked : Status::Complete;
}

std::optional<UpgradeType> StadiumUpgradeCellData::known() const {
  const UpgradeType facility = ConvertStringToUpgradeType(type);
  if (ConvertUpgradeTypeToString(facility) != type) return {};
  return facility;
}

QString StadiumUpgradeCellData::name() const { return known() ? nameOf(*known()) : type; }

QString StadiumUpgradeCellData::description() const { return known() ? text(Geti2lString(*known(), true)) : type; }

StadiumUpgradeCellData::Condition StadiumUpgradeCellData::condition() const {
  constexpr int barsOfAStar = 5, stars = 5;
  const Status now = status();
  if (now == Status::Locked) return {};
  const int full = level / barsOfAStar;
  const bool goesOn = canUpgrade || now == Status::Building;
  Condition condition{.bars = level % barsOfAStar};
  if (full < 1 || full > stars) return condition;
  condition.star = barsOfAStar * (goesOn ? full : full - 1);
  if (condition.bars == 0 && now == Status::Complete) condition.bars = barsOfAStar;
  return condition;
}

/// Only two kinds of boosts are shown, those that help in a match first.
static Boosts firstTwo(const Boosts& all) {
  Boosts two;
  int count = 0;
  for (const Boost boost : {Boost::HomeAdvantage, Boost::InjuryReduction, Boost::MatchRevenue, Boost::SponsorRevenue}) {
    const std::size_t kind = std::size_t(boost);
    if (all[kind] && count++ < 2) two[kind] = all[kind];
  }
  return two;
}

void read(const Json& json, StadiumUpgradeCellData& facility) {
  const Members member(json);
  member("level", facility.level);
  member("can_upgrade", facility.canUpgrade);
  member("min_level", facility.minLevel);
  member("upgrade_cost", facility.upgradeCost);
  member("upgrade_finished", facility.buildingTimer);
  if (Json boosts; member.filled("next_level", boosts)) facility.nextLevel = firstTwo(boostsFrom(boosts));
}

void read(const Json& json, StadiumListReply& reply) {
  const Json& stadium = json.at("stadium");
  const Members member(stadium);
  member("level", reply.level);
  if (Json boosts; member.filled("boosts", boosts)) reply.boosts = boostsFrom(boosts);
  member.filled("appearance", reply.appearance);
  std::vector<std::pair<QString, StadiumUpgradeCellData>> facilities;
  member.filled("facilities", facilities);
  for (auto& [type, facility] : facilities) {
    facility.type = type;
    reply.facilities.push_back(facility);
  }
  std::ranges::stable_sort(reply.facilities, {}, placeOf);
}

const StadiumUpgradeCellData* StadiumListReply::building() const {
  const auto found =
      std::ranges::find(facilities, StadiumUpgradeCellData::Status::Building, &StadiumUpgradeCellData::status);
  return found == facilities.end() ? nullptr : &*found;
}

const StadiumUpgradeCellData* StadiumListReply::find(const QString& type) const {
  const auto found = std::ranges::find(facilities, type, &StadiumUpgradeCellData::type);
  return found == facilities.end() ? nullptr : &*found;
}

const StadiumUpgradeCellData* StadiumListReply::bestUpgrade(qint64 cash) const {
  const auto worth = [cash](const StadiumUpgradeCellData& facility) {
    const bool canPay = *facility.upgradeCost <= cash;
    double gain = 0;
    for (const auto& boost : facility.nextLevel) gain += boost.value_or(0);
    return std::pair(canPay, canPay ? gain : -double(*facility.upgradeCost));
  };
  const StadiumUpgradeCellData* best = nullptr;
  for (const StadiumUpgradeCellData& facility : facilities) {
    if (facility.status() != StadiumUpgradeCellData::Status::Open) continue;
    if (!best || worth(facility) > worth(*best)) best = &facility;
  }
  return best;
}

island::Levels StadiumListReply::levels() const {
  island::Levels levels;
  for (const StadiumUpgradeCellData& facility : facilities) {
    if (const std::optional<UpgradeType> known = facility.known()) levels.of(*known) = facility.level;
  }
  return levels;
}

QString nameOfStadium(int level) {
  constexpr std::array names{"Small", "Large", "Huge", "Legendary", "Mythical"};
  if (level < 1 || level > int(names.size())) return {};
  return text(QString("Clubs/Stadiums/%1 stadium").arg(names[std::size_t(level - 1)]));
}
