#include "practice_server/world/Cups.h"

#include <bit>
#include <numeric>

#include "practice_server/world/Matches.h"
#include "practice_server/world/Season.h"

namespace Cups {
namespace {

constexpr int firstRound = 2, roundsBetweenStages = 3;
constexpr std::array groupRounds{1, 4, 7, 10, 13, 16};
constexpr std::array knockoutRounds{25, 22, 19, 17};  // the first leg, by stage - 1; the second follows in the next one

std::vector<int> allClubs(const World& world) {
  std::vector<int> clubs(world.clubs().size());
  std::iota(clubs.begin(), clubs.end(), 0);
  return clubs;
}

/// Neighbours in the list meet.
void arrangeTies(World& world, const std::vector<int>& clubs, int round, int stage) {
  for (std::size_t i = 0; i < clubs.size(); i += 2) Matches::arrange(world, clubs[i], clubs[i + 1], "c", round, stage);
}

/// So many of the smaller clubs play before the others come in that from then on every round halves the field.
void drawCup(World& world) {
  std::vector<int> clubs = allClubs(world);
  std::shuffle(clubs.begin(), clubs.end(), world.dice());
  std::ranges::stable_sort(clubs, {}, [&](int club) { return world.clubs()[std::size_t(club)].league; });
  const std::size_t field = std::bit_floor(clubs.size() - 1);
  clubs.resize(2 * (clubs.size() - field));
  arrangeTies(world, clubs, world.round() + firstRound, std::bit_width(field));
}

/// The winners stay in the order of the draw, so that one can see who would meet whom.
void continueCup(World& world, int stage) {
  std::vector<int> winners, others = allClubs(world);
  for (const Match* match : Season::matches(world, "c")) {
    std::erase(others, match->home);
    std::erase(others, match->away);
    if (match->stage == stage) winners.push_back(winnerOf(world, *match));
  }
  if (!others.empty()) {  // they come in now, the first ones against those who have already played
    std::shuffle(others.begin(), others.end(), world.dice());
    std::vector<int> field;
    for (const int winner : winners) {
      field.push_back(winner);
      field.push_back(others.back());
      others.pop_back();
    }
    field.insert(field.end(), others.begin(), others.end());
    winners = std::move(field);
  }
  if (winners.size() > 1) arrangeTies(world, winners, world.round() + roundsBetweenStages, stage - 1);
}

/// The best of every league, so that every manager can get there.
void drawInternationalCup(World& world) {
  std::vector<std::pair<int, int>> places;  // by last season's place, then by league
  for (const int club : allClubs(world)) places.emplace_back(Season::lastPlace(world.clubs()[std::size_t(club)]), club);
  std::ranges::sort(places, {}, [&](const auto& entry) {
    return std::pair(entry.first, -world.clubs()[std::size_t(entry.second)].league);
  });
  places.resize(groups * clubsInGroup);
  // Of the strongest eight each group gets one, then of the next ones.
  std::ranges::stable_sort(places, std::greater(),
                           [&](const auto& entry) { return world.clubs()[std::size_t(entry.second)].league; });
  for (int number = 0; number < groups; ++number) {
    std::array<int, clubsInGroup> clubs{};
    for (int i = 0; i < clubsInGroup; ++i) clubs[std::size_t(i)] = places[std::size_t(i * groups + number)].second;
    constexpr int pairs[][4]{{0, 1, 2, 3}, {2, 0, 3, 1}, {0, 3, 1, 2}};
    for (std::size_t leg = 0; leg < groupRounds.size(); ++leg) {
      const auto& pair = pairs[leg % 3];
      for (const int i : {0, 2}) {
        const int one = clubs[std::size_t(pair[i])], other = clubs[std::size_t(pair[i + 1])];
        Matches::arrange(world, leg < 3 ? one : other, leg < 3 ? other : one, "cl", world.round() + groupRounds[leg],
                         groupStage, number);
      }
    }
  }
}

void arrangeKnockout(World& world, const std::vector<int>& clubs, int stage) {
  const int round = world.round() - world.roundOfSeason() + knockoutRounds[std::size_t(stage - 1)];
  for (std::size_t i = 0; i < clubs.size(); i += 2) {
    Matches::arrange(world, clubs[i], clubs[i + 1], stage == 1 ? "clf" : "clknl", round, stage);
    if (stage > 1) Matches::arrange(world, clubs[i + 1], clubs[i], "clknl", round + 1, stage);
  }
}

void continueInternationalCup(World& world) {
  const int round = world.roundOfSeason();
  if (round == groupRounds.back()) {
    std::vector<int> clubs;  // the first of a group meets the second of its neighbour
    for (int number = 0; number < groups; ++number) {
      clubs.push_back(group(world, number)[0].club);
      clubs.push_back(group(world, number ^ 1)[1].club);
    }
    return arrangeKnockout(world, clubs, groupStage - 1);
  }
  for (int stage = 2; stage < groupStage; ++stage) {
    if (round != knockoutRounds[std::size_t(stage - 1)] + 1) continue;
    std::vector<int> winners;
    for (const Match* match : Season::matches(world, "clknl")) {
      if (match->stage == stage && match->round == world.round()) winners.push_back(winnerOf(world, *match));
    }
    return arrangeKnockout(world, winners, stage - 1);
  }
}

const Match* firstLegOf(const World& world, const Match& match) {
  if (match.type != "clknl") return nullptr;
  const auto isFirst = [&](const Match& other) {
    return other.type == match.type && other.round == match.round - 1 && other.home == match.away &&
           other.away == match.home;
  };
  const auto found = std::ranges::find_if(world.matches(), isFirst);
  return found == world.matches().end() ? nullptr : &*found;
}

}  // namespace

void begin(World& world) {
  drawCup(world);
  drawInternationalCup(world);
}

void continueAfterRound(World& world) {
  for (const Match* match : Season::matches(world, "c")) {
    if (match->round != world.round()) continue;
    continueCup(world, match->stage);
    break;
  }
  continueInternationalCup(world);
}

std::vector<GroupRow> group(const World& world, int number) {
  std::vector<GroupRow> rows;
  const auto count = [&](int club, const Match& match) {
    auto row = std::ranges::find(rows, club, &GroupRow::club);
    if (row == rows.end()) row = rows.insert(rows.end(), {club, {}});
    if (match.isPlayed()) row->tally.count(match.goalsOf(club), match.goalsAgainst(club));
  };
  for (const Match* match : Season::matches(world, "cl")) {
    if (match->group != number) continue;
    count(match->home, *match);
    count(match->away, *match);
  }
  std::ranges::stable_sort(rows, std::greater(), [](const GroupRow& row) { return row.tally.standing(); });
  return rows;
}

bool isSecondLeg(const World& world, const Match& match) { return firstLegOf(world, match); }

int leadBefore(const World& world, const Match& match) {
  const Match* first = firstLegOf(world, match);
  return first ? first->goalsOf(match.home) - first->goalsAgainst(match.home) : 0;
}

int winnerOf(const World& world, const Match& match) {
  if (!match.isPlayed()) return -1;
  return match.homeScore + leadBefore(world, match) > match.awayScore ? match.home : match.away;
}

}  // namespace Cups
