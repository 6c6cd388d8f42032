#pragma once

#include "practice_server/world/World.h"

/// A fan club: the teams that support one great club together.
struct Fans {
  const Json* franchise = nullptr;
  std::vector<const Club*> clubs = {};

  int sum(int Club::Tally::*result) const;
  int points() const { return 3 * sum(&Club::Tally::won) + sum(&Club::Tally::drawn); }
  /// What an average one of its teams has won in as many matches: who came during the season had fewer.
  double averageFor(const Club& club) const;

  /// All of them, the one whose teams have won the most points first.
  static std::vector<Fans> of(const World& world);
  using Place = std::vector<Fans>::const_iterator;
  static Place find(const std::vector<Fans>& all, const Json& franchise);
  /// Those that play for the same table as this one, the best first. They stay together.
  std::vector<Fans> league(const World& world) const;
  /// A duel lasts a season; then each of both meets somebody else.
  static const Fans& rivalOf(const World& world, const std::vector<Fans>& all, const Fans& own);
  /// How often its teams have won in the international cup of this season.
  int winsAbroad(const World& world) const;

  /// After the last round of a season: chests for those whose fan club, or who themselves, have done well.
  static void award(World& world);
};
