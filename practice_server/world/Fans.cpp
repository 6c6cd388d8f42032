/*
 * Groups the world's clubs by the franchise on their card, ranks the groups by points and turns
 * the standings into chests for users. The ranked list is built afresh from the tallies, and
 * leagues, duels and awards work from it. Its entries point into the world's own franchises and
 * clubs, so a list holds only while those stay in place.
 */
#include "practice_server/world/Fans.h"

#include "practice_server/world/Matches.h"
#include "practice_server/world/Season.h"

int Fans::sum(int Club::Tally::*result) const {
  int all = 0;
  for (const Club* club : clubs) all += club->tally.*result;
  return all;
}

double Fans::averageFor(const Club& club) const {
  const int matches = sum(&Club::Tally::won) + sum(&Club::Tally::drawn) + sum(&Club::Tally::lost);
  // Points per match times the club's own matches: 30 points from 20 matches make 9 for a club
  // that has played 6. Before the first match it is 0.
  return double(points()) * club.tally.played() / std::max(1, matches);
}

std::vector<Fans> Fans::of(const World& world) {
  std::vector<Fans> all;
  for (const Json& franchise : world.franchises()) {
    Fans fans{&franchise};
    for (const Club& club : world.clubs()) {
      if (club.card["franchise_id"] == franchise["id"]) fans.clubs.push_back(&club);
    }
    // A franchise without clubs stays in with 0 points, as rivalOf() dereferences its find
    // unchecked.
    all.push_back(std::move(fans));
  }
  std::ranges::stable_sort(all, std::greater(), &Fans::points);
  return all;
}

Fans::Place Fans::find(const std::vector<Fans>& all, const Json& franchise) {
  return std::ranges::find_if(all, [&](const Fans& fans) { return (*fans.franchise)["id"] == franchise; });
}

std::vector<Fans> Fans::league(const World& world) const {
  constexpr std::size_t most = 10;
  const std::vector<Json>& franchises = world.franchises();
  // Rounded up: 25 franchises make 3 leagues, and numbers 0, 3, 6 and so on share one.
  const std::size_t leagues = (franchises.size() + most - 1) / most;
  const auto leagueOf = [&](const Fans& fans) { return std::size_t(fans.franchise - franchises.data()) % leagues; };
  std::vector<Fans> all = of(world);
  std::erase_if(all, [&](const Fans& fans) { return leagueOf(fans) != leagueOf(*this); });
  return all;
}

const Fans& Fans::rivalOf(const World& world, const std::vector<Fans>& all, const Fans& own) {
  const int count = int(world.franchises().size()), number = int(own.franchise - world.franchises().data());
  // Both numbers add up to the season modulo the count, so the duel is mutual: of 10 in season 3,
  // 1 meets 2 and 2 meets 1.
  const int other = (world.season() + count - number) % count;
  // In season 4, 2 and 7 would each meet themselves, so they meet each other.
  const int rival = other == number ? (number + count / 2) % count : other;
  return *std::ranges::find(all, &world.franchises()[std::size_t(rival)], &Fans::franchise);
}

int Fans::winsAbroad(const World& world) const {
  int wins = 0;
  for (const Match::Type stage : {Match::InternationalGroup, Match::InternationalKnockout, Match::InternationalFinal}) {
    for (const Match* match : Season::matches(world, stage)) {
      for (const Club* club : clubs) {
        const int number = world.numberOf(*club);
        wins += match->isPlayed() && Matches::takesPart(world, number, *match) &&
                match->goalsOf(number) > match->goalsAgainst(number);
      }
    }
  }
  return wins;
}

void Fans::award(World& world) {
  constexpr int bestPlaces = 3;
  const std::vector<Fans> all = of(world);
  for (auto& [token, user] : world.users()) {
    if (!user.hasClub()) continue;
    const Club& club = world.clubOf(user);
    const auto own = find(all, club.card["franchise_id"]);
    if (own == all.end()) continue;
    // A level duel earns nothing.
    if (own->winsAbroad(world) > rivalOf(world, all, *own).winsAbroad(world)) user.fanChests.insert("fan");
    if (club.tally.points() > own->averageFor(club)) user.fanChests.insert("personal");
    const std::vector<Fans> league = own->league(world);
    user.fanChests.insert("team");
    if (find(league, club.card["franchise_id"]) - league.begin() < bestPlaces) user.fanChests.insert("gold");
  }
}
