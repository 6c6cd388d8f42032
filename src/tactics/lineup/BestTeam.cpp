#include "tactics/lineup/BestTeam.h"

#include <algorithm>
#include <array>
#include <map>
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

/// A man for every place comes first, then the team's strength, then that players stand where they are made for it.
int worthOf(const Player& player, Line line) {
  constexpr int aMan = 1'000'000, aPoint = 100;
  return aMan + aPoint * qualityIn(line, player) + (specialQuality(line, player) > 0);
}

/// Fills the free places with the strongest choice there is of those who can play and have no place yet. One player
/// after the other is offered to each line; of all teams that leave the same places free, only the best is kept.
void fill(LineUp& lineUp, const Formation& places) {
  struct Team {
    int worth = 0;
    std::vector<std::pair<Line, const Player*>> men;
  };
  using Free = std::array<int, 4>;  // places in each line
  Free all{};
  for (const LineUp::Position place : places) all[std::size_t(lineOf(place))] += !lineUp.at(place);
  std::map<Free, Team> teams{{all, {}}};
  for (const Player& player : lineUp.squad()) {
    if (player.onField || !player.status.canPlay()) continue;
    for (const auto& [free, team] : teams) {  // a team with him comes before the one without, so he is taken once
      for (const Line line : {Line::Goal, Line::Defence, Line::Midfield, Line::Attack}) {
        Free left = free;
        const int worth = team.worth + worthOf(player, line);
        if (left[std::size_t(line)]-- == 0 || worth <= teams[left].worth) continue;
        teams[left] = {worth, team.men};
        teams[left].men.emplace_back(line, &player);
      }
    }
  }
  auto men = std::ranges::max_element(teams, {}, [](const auto& one) { return one.second.worth; })->second.men;
  std::ranges::stable_sort(men, std::greater(), [](const auto& man) { return qualityIn(man.first, *man.second); });
  for (const LineUp::Position place : places) {
    const auto man = std::ranges::find(men, lineOf(place), &std::pair<Line, const Player*>::first);
    if (lineUp.at(place) || man == men.end()) continue;
    lineUp.place(man->second->id, place);
    men.erase(man);
  }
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
  for (const Formation& part : {formation, bench}) fill(lineUp, part);  // nobody sits down while the eleven lacks a man
}
