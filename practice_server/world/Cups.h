#pragma once

#include "practice_server/world/MatchSimulation.h"
#include "practice_server/world/World.h"

/// The cup of all clubs, and the international cup of the best: eight groups of four, then two legs a round, and one
/// final. A knock-out round is called by how many are left until the cup is won: 1 is the final.
namespace Cups {

void begin(World& world);               // draws both at the start of a season
void continueAfterRound(World& world);  // draws the next rounds as soon as one knows who is left

constexpr int mainStage = 5;   // the last 32 of the cup; before it four branches lead there
constexpr int firstStage = 9;  // there some have nobody to beat
/// The clubs with nobody to beat, by the place of their tie, until the second round has been drawn.
std::map<int, int> byes(const World& world);
constexpr int groupStage = 5;  // its number among the rounds of the international cup
constexpr int groups = 8, clubsInGroup = 4;

struct GroupRow {
  int club = 0;
  Club::Tally tally;
};
/// The clubs of a group of the international cup, best first.
std::vector<GroupRow> group(const World& world, int number);

/// The round in which a cup is won next.
int nextFinal(const World& world);
/// The winner of the tie that a match belongs to, over both legs; -1 before it is decided.
int winnerOf(const World& world, const Match& match);
bool isSecondLeg(const World& world, const Match& match);
std::optional<FirstLeg> firstLegBefore(const World& world, const Match& match);
/// Its result as the client tells it during the second one, whose host comes first; null without one.
Json firstLegTold(const World& world, const Match& match);

}  // namespace Cups
