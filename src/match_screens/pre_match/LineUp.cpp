#include "match_screens/pre_match/LineUp.h"

#include <algorithm>

namespace LineUp {
namespace {

using Position = Zarvo::MatchPlayer::FieldPositions;

enum Row { Forwards, OffensiveMids, Midfielders, DefensiveMids, Defenders, Goal };

Row rowOf(Position position) {
  if (position >= Position::FCL) return Forwards;
  if (position >= Position::OML) return OffensiveMids;
  if (position >= Position::ML) return Midfielders;
  if (position >= Position::DML) return DefensiveMids;
  return position >= Position::DL ? Defenders : Goal;
}

double acrossOf(Position position) {
  switch (position) {
    case Position::FCL:
    case Position::OMCL:
    case Position::MCL:
    case Position::DMCL:
    case Position::DCL:
      return -0.27;
    case Position::FCR:
    case Position::OMCR:
    case Position::MCR:
    case Position::DMCR:
    case Position::DCR:
      return 0.27;
    case Position::OML:
    case Position::ML:
    case Position::DML:
    case Position::DL:
      return -0.76;
    case Position::OMR:
    case Position::MR:
    case Position::DMR:
    case Position::DR:
      return 0.76;
    default:
      return 0;
  }
}

bool isOnPitch(Position position) { return position >= Position::GK && position <= Position::FCR; }

}  // namespace

Players startersOf(const Players& lineUp) {
  Players starters;
  for (const Zarvo::MatchPlayer& player : lineUp) {
    if (starters.size() < size && isOnPitch(player.fieldPositionEnum)) starters.push_back(player);
  }
  return starters;
}

int qualityOf(Position position) {
  switch (rowOf(position)) {
    case Forwards:
      return 1;
    case Defenders:
      return 3;
    case Goal:
      return 4;
    default:
      return 2;
  }
}

int valueOf(const Zarvo::MatchPlayer& player) { return valueAt(player, player.fieldPositionEnum); }

int valueAt(const Zarvo::MatchPlayer& player, Position position) {
  return player.skillSum.SkillSumArray()[std::size_t(qualityOf(position) - 1)];
}

int strengthOf(const Players& starters) {
  int strength = 0;
  for (const Zarvo::MatchPlayer& player : starters) strength += valueOf(player);
  return strength;
}

bool needsAttention(const Players& starters) {
  return starters.size() < size ||
         std::ranges::any_of(starters, [](const auto& player) { return !player.status.canPlay(); });
}

std::vector<qint64> starsOf(const Players& starters) {
  std::vector<const Zarvo::MatchPlayer*> fit;
  for (const Zarvo::MatchPlayer& player : starters) {
    if (player.status.red <= 0 && player.status.injury <= 0) fit.push_back(&player);
  }
  std::ranges::stable_sort(fit, std::greater(), [](const auto* player) { return player->topSkillValue(); });
  std::vector<qint64> stars;
  for (std::size_t i = 0; i < std::min<std::size_t>(3, fit.size()); ++i) stars.push_back(fit[i]->id);
  return stars;
}

QPointF spotOf(Position position, int mentality) {
  // The lower edge of each row, by mentality from catenaccio to all-out attack, on a pitch that is 637 long.
  constexpr std::array<std::array<double, 7>, 6> rows{{{500.5, 507, 513.5, 520, 520, 526.5, 533},
                                                       {396.5, 403, 409.5, 416, 429, 442, 468},
                                                       {292.5, 299, 305.5, 312, 325, 338, 364},
                                                       {188.5, 195, 201.5, 208, 221, 234, 260},
                                                       {84.5, 91, 97.5, 104, 117, 130, 156},
                                                       {0, 3, 6, 6, 6, 10, 13}}};
  constexpr double length = 637, rowHeight = 104;
  const auto stance = std::size_t(std::clamp(mentality, 1, 7) - 1);
  const double middle = rows[std::size_t(rowOf(position))][stance] + rowHeight / 2;
  return {acrossOf(position), 1 - middle / length};
}

}  // namespace LineUp
