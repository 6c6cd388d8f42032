/*
 * Turns the server's reply about a training into players who carry their own gains, and does the
 * sums the result show needs. Reading parses the players first and then looks up each one's gains
 * by his id; the other functions work on those stored gains and count missing ones as nothing.
 */
#include "training/result/TrainedSquad.h"

#include <numeric>

using JsonUtilityFunctions::CheckIfJTokenExists;
using Zarvo::Player;

namespace {

/// Gains of a player are keyed by the number of the skill. A player without any has gained nothing.
void readGains(const Json& gains, Player& player) {
  // Set before the first return, so that the optionals hold a value for everyone and can be
  // dereferenced below.
  player.trainingGains = Player::Skills{};
  player.trainingGainQualities = Player::SkillSum{};
  const std::string id = std::to_string(player.id);
  if (!CheckIfJTokenExists(gains, id.c_str())) return;
  const Members member(gains[id]);
  for (std::size_t skill = 0; skill < player.trainingGains->size(); ++skill) {
    member.ifReadable(std::to_string(skill).c_str(), (*player.trainingGains)[skill]);
  }
  Json sums;
  if (!member.filled("skill_sum_increases", sums)) return;
  const Members sum(sums);
  Player::SkillSum& gained = *player.trainingGainQualities;
  sum.ifReadable("a", gained.attack);
  sum.ifReadable("m", gained.midfield);
  sum.ifReadable("d", gained.defense);
  sum.ifReadable("g", gained.goalkeeper);
}

}  // namespace

void read(const Json& json, TrainedSquad& squad) {
  const Members member(json);
  Json players = Json::array(), gains = Json::object();
  member("players", players);
  member.filled("gains", gains);
  squad.players = Player::PlayersFromToken(players);
  for (Player& player : squad.players) readGains(gains, player);
  qint64 before = 0, after = 0;
  // Both values are needed: with only one of them the difference would be the whole worth of the
  // club.
  if (member("club_value", "before", before) && member("club_value", "after", after)) squad.valueGain = after - before;
}

int totalGain(const Player& player) {
  const Player::Skills gains = player.trainingGains.value_or(Player::Skills());
  return std::accumulate(gains.begin(), gains.end(), 0);
}

int totalGain(const std::vector<Player>& players) {
  return std::accumulate(players.begin(), players.end(), 0,
                         [](int sum, const Player& player) { return sum + totalGain(player); });
}

Player::SkillSum gainedSums(const Player& player) { return player.trainingGainQualities.value_or(Player::SkillSum()); }

void sortByGain(std::vector<Player>& players) {
  // Stable, so players with equal gains keep the server's order, which can decide who gets the
  // last star.
  std::ranges::stable_sort(players, std::greater(), [](const Player& player) { return totalGain(player); });
}

// Works on a copy. With a sum of 70 and a gain of 2, -1 gives 68 and 1 gives 72; the single skills
// stay as they are.
Player withSumsChanged(Player player, int byGains) {
  const Player::SkillSum gained = gainedSums(player);
  player.skillSum.attack += byGains * gained.attack;
  player.skillSum.midfield += byGains * gained.midfield;
  player.skillSum.defense += byGains * gained.defense;
  player.skillSum.goalkeeper += byGains * gained.goalkeeper;
  return player;
}
