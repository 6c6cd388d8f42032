#pragma once

#include <QtGlobal>
#include <algorithm>
#include <array>
#include <cmath>
#include <initializer_list>

/// All numbers by which the practice world lives.
namespace Rules {

// Leagues, the lowest first: "ll" are the leagues, "sl" the super league, "pd" the premier division.
struct League {
  const char* type;
  int division;
  int lastUp;     // the last place that goes up
  int firstDown;  // the first place that goes down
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
constexpr int lifeDaysInRound = 14;  // so that a season makes players a year older
/// By fewer matches nobody is judged, and what they bring is no record of a season.
constexpr bool areSeason(int matches) { return 2 * matches >= roundsInSeason; }
/// The world tour's points count double on two days of a season.
constexpr int tourMultiplier(int roundOfSeason) { return roundOfSeason / roundsInDay % 6 == 5 ? 2 : 1; }
constexpr int roundsBeforeStart = 5;  // already played in a new world
constexpr int seasonsBefore = 12;     // of which only players' careers tell
/// Of clubs without a user: no run of wins or defeats goes on for longer.
constexpr std::size_t resultsKept = 2 * roundsInSeason;

// Clubs
constexpr int squadSize = 20, smallestSquad = 16, largestSquad = 32;
constexpr int usualFans(int league) { return 3'500 + 2'200 * league; }
constexpr int strengthOf(int league) { return 44 + 4 * league; }     // of an average player there
constexpr int experienceFor(int level) { return 100 + 50 * level; }  // that its manager needs for the next one
constexpr int questExperience = 15, achievementExperience = 25;      // a win brings 30, and more for its goals

// Players, by their best quality
/// It grows so slowly that a player who is twice as good as his league can still be paid there.
constexpr qint64 value(int quality) {
  const qint64 lead = std::max(3, quality - 25);
  return 2'750 * lead * lead;
}
constexpr qint64 price(int quality, int age) {
  return value(quality) * std::clamp(130 - 5 * std::abs(age - 23), 25, 130) / 100;
}
constexpr qint64 wage(int quality) { return value(quality) / 250; }  // for a round
constexpr int rarity(int quality) { return std::clamp((quality - 45) / 7, 0, 6); }
constexpr int qualityOf(int rarity) { return 48 + 7 * rarity; }  // in the middle between its neighbours
/// In per cent: nobody pays much for a player who has hardly played, or the academy would be a mint.
constexpr int renown(int matches) { return std::min(100, 10 + 2 * matches); }
constexpr int lastAge = 34;
constexpr std::size_t retiredKept = 300;  // whose data the world keeps
enum Bloom { Early = 1, Steady, Late };
constexpr int growth(int age, Bloom bloom) {  // of every skill in a season
  const int lead = Steady - bloom;
  return age <= 20 ? 4 + lead : age <= 23 ? 3 : age <= 26 ? 1 - lead : age <= 30 ? 0 : age <= 32 ? -2 : -4;
}
constexpr int youthAge = 17,
              youthLacks = 20;  // against the players of his league
constexpr int greatestTalent = 6;
constexpr int yellowsForBan = 4;
constexpr int longestInjury = 5, redBan = 2;  // rounds
constexpr int trainingsInRound = 3;           // that a player can take
constexpr int usualSkill = 120;               // the most that grows by itself; training leads further
constexpr int highestQuality = 200;           // a player who has it learns no more
constexpr int trainedSkills = 3;              // by one hour with the coach
constexpr int daysBetweenCamps = 3;

/// How far a player stands above those of a league.
constexpr int leadOver(int league, int quality) { return quality - strengthOf(league); }
/// The share of his lessons that he learns: all of them far below his league, and half as many for every four points by
/// which he has come closer to it or left it behind.
inline double learning(int lead) { return std::exp2(-std::max(0, lead + 9) / 4.0); }
/// How many times more a player costs, and his training, when he is that much better than his club's league.
inline double reluctance(int lead) { return std::exp2(std::clamp(lead, 0, 12) / 4.0); }

// Money, for each round. A league's income follows from what its players cost.
constexpr qint64 wagesIn(int league) { return squadSize * wage(strengthOf(league)); }
constexpr qint64 tvMoney(int league) { return wagesIn(league) * 2 / 3; }
constexpr qint64 sponsorMoney(int league) { return wagesIn(league) / 3; }
constexpr qint64 ticketsPerFan = 8;  // at a home match
constexpr qint64 winBonus = 10'000;
/// The champion can buy another player of his league for it. Half a season earns a whole prize, a match its share.
constexpr qint64 leaguePrize(int league, int place, int matches = roundsInSeason) {
  const qint64 whole = value(strengthOf(league)) * (clubsInLeague + 1 - place) / clubsInLeague;
  return whole * std::min(2 * matches, roundsInSeason) / roundsInSeason / 1000 * 1000;
}
/// What television, sponsor and gate pay for: with higher wages a club lives on its cash.
constexpr qint64 wageBudget(int league) { return wagesIn(league) * 5 / 4; }
constexpr qint64 wageLimit(int league) { return wagesIn(league) * 5 / 2; }  // beyond it nobody new may sign

/// By how many per cent a team plays worse whose manager hasn't looked in for so many rounds. A weekend does no harm.
constexpr int lostWithoutManager(int rounds) { return std::clamp(2 * (rounds / roundsInDay - 3), 0, 6); }

// The market. Players on the list get cheaper day by day.
constexpr int roundsOnList = 5, tradesInRound = 12;
constexpr int offersInRound = 3;  // of each club
constexpr std::size_t transfersKept = 600;
constexpr int firstPrice = 130, lastPrice = 80;  // per cent of the value
constexpr int salePrice = 55;                    // what a club gets at once
/// The midfielder whom the board promises a new manager: what it gives for him, what he costs, what others pay for him
/// at most, how good he is, and how old he is: at his best, with years ahead.
constexpr qint64 midfielderMoney = 3'000'000, midfielderPrice = 2'800'000, midfielderWorth = 4'000'000;
constexpr int midfielderSkill = 70, midfielderYoungest = 24, midfielderOldest = 27, midfieldersOffered = 4;
/// Of those who join a new manager in his first days: he is taught to sign two, and two are presents.
constexpr qint64 newcomersWages =
    wage(strengthOf(firstLeague) + 6) + wage(midfielderSkill + 4) + wage(qualityOf(1)) + wage(qualityOf(2));

/// What two players cost who are as good as those of the league.
constexpr qint64 startCash(int league) { return 2 * value(strengthOf(league)); }
constexpr qint64 maintenance(int league) { return usualFans(league); }
/// With money for more players, money means nothing.
constexpr bool isSwimmingInMoney(int league, qint64 cash) { return cash >= squadSize * value(strengthOf(league)); }
/// Rivals who are rich spend more: so money keeps its value over many seasons.
constexpr qint64 luxury(int league, qint64 cash) { return std::max<qint64>(0, cash - 3 * startCash(league)) / 60; }

// Credits
/// An hour with the coach costs what it adds to a player's price: nobody gets rich by training and selling.
constexpr int trainingCost(qint64 price, int quality) {
  return std::max(3, int(price / std::max(1, quality) / 10'000));
}
constexpr int skipCost = 3, countryChangePrice = 50, franchiseChangePrice = 50, clubChangePrice = 50,
              staffResetCost = 100;
constexpr int loyaltyDaily = 40, loyaltyDays = 30;  // of the loyalty pack

// Clubs
constexpr int roundsToNewFans = 50;  // until word of good or bad results has got around
constexpr int highestReputation = 20;
constexpr std::array staffEffect{0, 2, 4, 6, 8, 10, 12, 15};  // per cent, by level
/// What each of the first friends from the social network makes better, one after the other.
enum FriendBonus { SponsorDeals, HomeIncome, HomeAdvantage, TransferPrices, YouthPotential };
constexpr std::array friendsEffect{2, 3, 8, 1, 1};  // per cent; the advantage as in stadiums, the potential in halves
static_assert(salePrice < lastPrice * (100 - staffEffect.back() - friendsEffect[TransferPrices]) / 100,
              "nobody gets rich by buying players and selling them at once");
/// What boosts make of a sum, in per cent. Each counts for what the others bring, too: none fades as a club grows.
constexpr qint64 boosted(qint64 sum, std::initializer_list<int> boosts) {
  for (const int boost : boosts) sum += sum * boost / 100;
  return sum;
}
constexpr int roundsBetweenHires = 4;
constexpr int freeTickets = 5;                                 // of the world tour, one comes every round
constexpr int mostTickets = 25, packSeconds = 30 * 24 * 3600;  // with the globetrotter's pack
constexpr int matchesToLeague = 3;                             // of the world tour, for a new club
constexpr int ladderStart = 1000, lastWithPrize = 20;
constexpr int ladderMatchesInRound = 10;                                               // of managers who are no users
constexpr int rankPrize(int place) { return std::max(0, lastWithPrize + 1 - place); }  // credits
/// Rankings compare all clubs, or those that share a country, a franchise or a division.
struct Scope {
  const char* name;
  const char* field;  // of a request
  const char* shared;
};
constexpr std::array scopes{Scope{"global", "global", ""}, Scope{"country", "country", "country"},
                            Scope{"franchise", "franchise_id", "franchise_id"},
                            Scope{"division", "division", "league"}};
/// What a match between two ratings brings for 3, 1 or 0 points.
constexpr int ladderGain(int own, int theirs, int points) {
  const int expected = std::clamp((own - theirs) / 20, -10, 10);
  return (points == 3 ? 20 : points == 1 ? 2 : -14) - expected;
}

}  // namespace Rules
