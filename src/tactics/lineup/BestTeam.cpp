#include "tactics/lineup/BestTeam.h"

#include <algorithm>
#include <tuple>

namespace {

using Player = LineUp::Player;

/// The player's quality in a line when that is the line he is made for, else 0.
int specialQuality(Line line, const Player& player) {
  const auto& [attack, midfield, defence, goal] = player.skillSum;
  switch (line) {
    case Line::Goal:
      return goal > attack && goal > midfield ? goal : 0;
    case Line::Defence:
      return defence > attack && defence > midfield ? defence : 0;
    case Line::Midfield:
      return midfield > attack && midfield >= defence ? midfield : 0;
    case Line::Attack:
      return attack >= midfield && attack >= defence ? attack : 0;
  }
  return 0;
}

/// Of those who can play and have no place yet; among equals the first of the squad.
template <class Rank>
const Player* bestFree(const LineUp& lineUp, Rank rank) {
  const Player* best = nullptr;
  for (const Player& player : lineUp.squad()) {
    if (player.onField || !player.status.canPlay()) continue;
    if (!best || rank(player) > rank(*best)) best = &player;
  }
  return best;
}

const Player* bestSpecialist(const LineUp& lineUp, Line line) {
  const Player* best = bestFree(lineUp, [line](const Player& player) {
    return std::pair(specialQuality(line, player), qualityIn(line, player));
  });
  const bool isMadeForIt = best && best->type_simplified() == Player::PlayerTypeSimplified(line);
  return isMadeForIt ? best : nullptr;
}

const Player* bestStandIn(const LineUp& lineUp, Line line) {
  return bestFree(lineUp, [line](const Player& player) {
    const int quality = qualityIn(line, player), special = specialQuality(line, player);
    return line == Line::Goal ? std::pair(special, quality) : std::pair(quality, special);
  });
}

}  // namespace

void BestTeam::sort(std::vector<const Player*>& players) {
  std::ranges::stable_sort(players, std::greater(), [](const Player* player) {
    return std::tuple(player->skillSum.goalkeeper, specialQuality(Line::Defence, *player),
                      specialQuality(Line::Midfield, *player), player->skillSum.attack);
  });
}

void BestTeam::set(LineUp& lineUp, const Formation& formation, const std::vector<qint64>& players) {
  const Formation bench{Player::SUB1, Player::SUB2, Player::SUB3, Player::SUB4, Player::SUB5};
  Formation places = formation;
  places.insert(places.end(), bench.begin(), bench.end());
  lineUp.clear();
  for (std::size_t i = 0; i < std::min(places.size(), players.size()); ++i) lineUp.place(players[i], places[i]);
  for (const Formation& part : {formation, bench}) {  // nobody sits on the bench while the eleven lacks a man
    for (const auto best : {bestSpecialist, bestStandIn}) {
      for (const LineUp::Position place : part) {
        if (lineUp.at(place)) continue;
        if (const Player* player = best(lineUp, lineOf(place))) lineUp.place(player->id, place);
      }
    }
  }
}
