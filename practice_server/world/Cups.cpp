#include "practice_server/world/Cups.h"

#include <numeric>

#include "practice_server/world/Matches.h"
#include "practice_server/world/Season.h"

namespace Cups {
namespace {

// On none of these do both cups play: a manager has one match at a time. In the last round both have a winner.
constexpr std::array cupRounds{21, 15, 14, 12, 11, 9, 8, 6, 5};  // by stage - 1
constexpr std::array groupRounds{1, 4, 7, 10, 13, 16};
constexpr std::array knockoutRounds{24, 22, 19, 17};  // the first leg, by stage - 1; the second follows in the next one

constexpr std::size_t bestClubs = 24;  // they only come in for the main rounds

constexpr std::size_t tiesIn(int stage) {
  return stage <= mainStage ? std::size_t(1) << (stage - 1) : std::size_t(4) << (stage - mainStage);
}

/// The clubs without a match in the cup yet, the lowest league first.
std::vector<int> waitingForCup(const World& world, Dice& dice) {
  std::vector<int> clubs(world.clubs().size());
  std::iota(clubs.begin(), clubs.end(), 0);
  for (const Match* match : Season::matches(world, Match::Cup)) {
    std::erase(clubs, match->home);
    std::erase(clubs, match->away);
  }
  std::shuffle(clubs.begin(), clubs.end(), dice);
  std::ranges::stable_sort(clubs, {}, [&](int club) { return world.clubs()[std::size_t(club)].league; });
  return clubs;
}

/// The clubs that come in next, once the cup has begun: the same for everybody who asks before the draw.
std::vector<int> waitingForCup(const World& world) {
  Dice dice{std::uint64_t(world.season())};
  return waitingForCup(world, dice);
}

/// Neighbours in the list meet. The group of a match is its place in the round: two neighbours lead to the same match.
void arrangeTies(World& world, const std::vector<int>& clubs, int stage) {
  const int round = world.round() - world.roundOfSeason() + cupRounds[std::size_t(stage - 1)];
  for (std::size_t i = 0; i < clubs.size(); i += 2) {
    if (clubs[i] >= 0) Matches::arrange(world, clubs[i], clubs[i + 1], Match::Cup, round, stage, int(i / 2));
  }
}

/// There are fewer clubs than places: some have nobody to beat in the first round, see byes().
void drawCup(World& world) {
  std::vector<int> clubs = waitingForCup(world, world.dice()), field(2 * tiesIn(firstStage), -1);
  const std::size_t free = field.size() - (clubs.size() - bestClubs), each = tiesIn(firstStage) / free;
  clubs.resize(clubs.size() - bestClubs - free);
  std::shuffle(clubs.begin(), clubs.end(), world.dice());
  for (std::size_t place = 0; place < tiesIn(firstStage); ++place) {
    if (place % each == each - 1 && place / each < free) continue;
    for (const std::size_t side : {0, 1}) {
      field[2 * place + side] = clubs.back();
      clubs.pop_back();
    }
  }
  arrangeTies(world, field, firstStage);
}

void continueCup(World& world, int stage) {
  std::vector<int> field(tiesIn(stage), -1);
  for (const Match* match : Season::matches(world, Match::Cup)) {
    if (match->stage == stage) field[std::size_t(match->group)] = winnerOf(world, *match);
  }
  // The clubs from the first rounds meet each other, each pair in its own part of the draw.
  if (stage == mainStage + 1) {
    std::vector<int> all(2 * tiesIn(mainStage), -1);
    for (std::size_t i = 0; i < field.size(); ++i) all[i / 2 * 8 + i % 2] = field[i];
    field = std::move(all);
  }
  const std::vector<int> others = waitingForCup(world);
  auto next = others.begin();
  for (int& club : field) {
    if (club < 0) club = *next++;
  }
  if (stage > 1) arrangeTies(world, field, stage - 1);
}

/// The best of every league, so that every manager can get there.
void drawInternationalCup(World& world) {
  std::vector<std::pair<int, int>> places;  // by last season's place, then by league
  for (const Club& club : world.clubs()) places.emplace_back(Season::lastPlace(club), world.numberOf(club));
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
        Matches::arrange(world, leg < 3 ? one : other, leg < 3 ? other : one, Match::InternationalGroup,
                         world.round() + groupRounds[leg], groupStage, number);
      }
    }
  }
}

void arrangeKnockout(World& world, const std::vector<int>& clubs, int stage) {
  const int round = world.round() - world.roundOfSeason() + knockoutRounds[std::size_t(stage - 1)];
  for (std::size_t i = 0; i < clubs.size(); i += 2) {
    Matches::arrange(world, clubs[i], clubs[i + 1],
                     stage == 1 ? Match::InternationalFinal : Match::InternationalKnockout, round, stage);
    if (stage > 1) Matches::arrange(world, clubs[i + 1], clubs[i], Match::InternationalKnockout, round + 1, stage);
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
    for (const Match* match : Season::matches(world, Match::InternationalKnockout)) {
      if (match->stage == stage && match->round == world.round()) winners.push_back(winnerOf(world, *match));
    }
    return arrangeKnockout(world, winners, stage - 1);
  }
}

const Match* firstLegOf(const World& world, const Match& match) {
  if (match.type != Match::InternationalKnockout) return nullptr;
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
  for (const Match* match : Season::matches(world, Match::Cup)) {
    if (match->round != world.round()) continue;
    continueCup(world, match->stage);
    break;
  }
  continueInternationalCup(world);
}

std::map<int, int> byes(const World& world) {
  std::vector<bool> isFree(tiesIn(firstStage), true);
  for (const Match* match : Season::matches(world, Match::Cup)) {
    if (match->stage < firstStage) return {};
    isFree[std::size_t(match->group)] = false;
  }
  const std::vector<int> waiting = waitingForCup(world);
  std::map<int, int> clubs;
  for (std::size_t place = 0; place < isFree.size(); ++place) {
    if (isFree[place]) clubs[int(place)] = waiting[clubs.size()];
  }
  return clubs;
}

std::vector<GroupRow> group(const World& world, int number) {
  std::vector<GroupRow> rows;
  const auto count = [&](int club, const Match& match) {
    auto row = std::ranges::find(rows, club, &GroupRow::club);
    if (row == rows.end()) row = rows.insert(rows.end(), {club, {}});
    if (match.isPlayed() && Matches::isTold(world, match))
      row->tally.count(match.goalsOf(club), match.goalsAgainst(club));
  };
  for (const Match* match : Season::matches(world, Match::InternationalGroup)) {
    if (match->group != number) continue;
    count(match->home, *match);
    count(match->away, *match);
  }
  std::ranges::stable_sort(rows, std::greater(), [](const GroupRow& row) { return row.tally.standing(); });
  return rows;
}

int nextFinal(const World& world) {
  const int season = world.round() - world.roundOfSeason();
  for (const int round : {cupRounds.front(), knockoutRounds.front()}) {
    if (round >= world.roundOfSeason()) return season + round;
  }
  return season + Rules::roundsInSeason + cupRounds.front();
}

bool isSecondLeg(const World& world, const Match& match) { return firstLegOf(world, match); }

std::optional<FirstLeg> firstLegBefore(const World& world, const Match& match) {
  const Match* first = firstLegOf(world, match);
  if (!first) return {};
  return FirstLeg{first->goalsOf(match.home), first->goalsOf(match.away)};
}

Json firstLegTold(const World& world, const Match& match) {
  const std::optional<FirstLeg> before = firstLegBefore(world, match);
  return before ? Json(std::to_string(before->home) + "-" + std::to_string(before->away)) : Json();
}

int winnerOf(const World& world, const Match& match) {
  if (!match.isPlayed()) return -1;
  const FirstLeg before = firstLegBefore(world, match).value_or(FirstLeg());
  int lead = match.homeKicks - match.awayKicks;
  if (lead == 0) lead = match.homeScore + before.home - match.awayScore - before.away;
  if (lead == 0) lead = before.home - match.awayScore;  // goals away from home
  return lead > 0 ? match.home : match.away;
}

}  // namespace Cups
