#include "competitions/players/PlayerRanking.h"

#include "core/util/Numbers.h"

using Stats = Zarvo::Player::Stats;

const std::array<PlayerRanking, 3>& PlayerRanking::all() {
  static constexpr std::array<PlayerRanking, 3> rankings{{
      {"goals", "Players/Stats/Goals(scored by player)", "Players/Stats/Top Goalscorer", 0,
       [](const Stats& stats) { return double(stats.goals); }},
      {"assists", "Players/Stats/Assists", "Players/Stats/Top Assistmaker", 0,
       [](const Stats& stats) { return double(stats.assists); }},
      {"rating", "Players/Stats/AvrRating", "Players/Stats/Top Performer", 1,
       [](const Stats& stats) { return double(stats.avg_rating); }},
  }};
  return rankings;
}

QString PlayerRanking::shown(const Zarvo::Player& player) const {
  return UtilityFunctions::FormatNumber(amountOf(player), decimals);
}

const PlayerRanking* PlayerRanking::find(const QString& key) {
  const auto found = std::ranges::find(all(), key, [](const PlayerRanking& ranking) { return QString(ranking.key); });
  return found == all().end() ? nullptr : &*found;
}

Zarvo::Player inShirtOf(const Zarvo::Club& club, Zarvo::Player player) {
  if (!player.appearance) player.appearance.emplace();
  player.appearance->kit = club.kit.value_or(Zarvo::ClubKit::ReturnDefault());
  return player;
}
