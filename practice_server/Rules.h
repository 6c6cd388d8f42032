#pragma once

#include <algorithm>
#include <array>

#include "practice_server/Http.h"

/// All numbers by which the practice world lives.
namespace Rules {

// Leagues, the lowest first: "ll" are the leagues, "sl" the super league, "pd" the premier division.
struct League {
  const char* type;
  int division;
  int lastUp;     // who comes so far goes up
  int firstDown;  // from this place on one goes down
};
constexpr std::array leagues{League{"ll", 1, 7, 15}, League{"ll", 2, 7, 13}, League{"ll", 3, 7, 13},
                             League{"ll", 4, 7, 13}, League{"ll", 5, 7, 13}, League{"sl", 4, 4, 11},
                             League{"sl", 3, 4, 11}, League{"sl", 2, 4, 11}, League{"sl", 1, 4, 11},
                             League{"pd", 1, 0, 11}};
constexpr int clubsInLeague = 14;
constexpr int firstLeague = 2;  // where a new manager begins

// Time. A match day has two rounds: at home and away against the same club.
constexpr int roundsInDay = 2;
constexpr int roundsInSeason = roundsInDay * (clubsInLeague - 1);
constexpr int lifeDaysInRound = 14;   // so that a season makes players a year older
constexpr int roundsBeforeStart = 5;  // already played in a new world
constexpr int firstCupRound = 2, roundsBetweenCups = 3;

// Clubs
constexpr int squadSize = 20, smallestSquad = 16, largestSquad = 32;
constexpr qint64 startCash = 2'500'000;
constexpr int strengthOf(int league) { return 44 + 4 * league; }     // of an average player there
constexpr int experienceFor(int level) { return 100 + 50 * level; }  // that its manager needs for the next one

// Money, for each round
constexpr qint64 ticketsPerFan = 4;  // at a home match
constexpr qint64 tvMoney(int league) { return 12'000 + 9'000 * league; }
constexpr qint64 sponsorMoney(int league) { return 8'000 + 6'000 * league; }
constexpr qint64 maintenance = 6'000;
constexpr qint64 winBonus = 50'000;
constexpr qint64 leaguePrize(int league, int place) { return 40'000ll * (league + 1) * (clubsInLeague + 1 - place); }
constexpr qint64 cupPrize(int round) { return 30'000ll * round; }

// Players, by their best quality
constexpr int wage(int quality) { return quality * quality / 2; }
constexpr qint64 price(int quality, int age) {
  return qint64(quality) * quality * 400 * std::clamp(130 - 5 * std::abs(age - 23), 25, 130) / 100;
}
constexpr int rarity(int quality) { return std::clamp((quality - 45) / 7, 0, 6); }
constexpr int lastAge = 34;
constexpr int growth(int age) {  // of every skill in a season
  return age <= 20 ? 4 : age <= 23 ? 3 : age <= 26 ? 1 : age <= 30 ? 0 : age <= 32 ? -2 : -4;
}
constexpr int youthAge = 17, youthLacks = 20;  // against the players of his league
constexpr int yellowsForBan = 4;
constexpr int longestInjury = 6, redBan = 2;  // rounds

}  // namespace Rules
