#pragma once

#include "competitions/tour/WorldTourReply.h"

/// A country of the earlier world tour, whose tours lead through many of them.
struct WorldTourData : WorldTour {
  bool done = false, claimed = false;
  bool active = false;  // the one that is being played
  int points = 0;

  bool isOver() const { return done && claimed && !active; }
  /// All matches are played, and the reward has not been claimed.
  bool hasRewardWaiting() const { return active && !claimed && !matches.empty() && !next(); }
};

struct EarlierTourReply {
  static constexpr auto call = "tournament/get-world-tour";

  std::vector<WorldTourData> countries;
  std::vector<LifetimeReward> chests;  // of each country, by points
  int grandPrizeRarity = 0;
  bool isRunning = false;
  qint64 nextTourIn = 0;  // seconds

  /// How many are over, which is the place of the one to play.
  std::size_t current() const;
  /// How many chests so many points bring into reach.
  int chestsAt(int points) const;
  /// The best chest that so many points bring, counted from 0.
  int chestFor(int points) const;
};

/// What comes after a country's prize, or after the grand one.
struct AfterPrize {
  bool hasRewards = false;
  std::optional<qint64> nextCountryIn, nextTourIn;  // seconds
};

void read(const Json& json, AfterPrize& next);
/// Fields that can't be read are skipped; the country keeps the others.
void read(const Json& json, WorldTourData& country);
void read(const Json& json, EarlierTourReply& reply);
