/*
 * Arranges a season's league fixtures, plays and pays a round, and answers questions about
 * rankings, tables and a club's record. begin turns the table of each league into fixtures;
 * playRound then works on the world's current round: matches first, then cups and market, then
 * each club's money, fans and rest. The state lives in the World that is passed in, where clubs
 * are known by their index in world.clubs(). review packs a season into Json, and leagueOf,
 * deservedPlace and prizeFor read such a record back, so both sides have to agree on its keys.
 */
#include "practice_server/world/Season.h"

#include <numeric>

#include "practice_server/world/Budget.h"
#include "practice_server/world/Cups.h"
#include "practice_server/world/Fans.h"
#include "practice_server/world/Inbox.h"
#include "practice_server/world/Market.h"
#include "practice_server/world/MatchPlay.h"
#include "practice_server/world/Matches.h"

namespace Season {
namespace {

int firstRound(const World& world) { return world.round() - world.roundOfSeason(); }

/// Everybody meets everybody, at home and away on the same day: one club stays, the others go round it.
void arrangeLeague(World& world, const std::vector<int>& clubs) {
  // Needs an even number of clubs, at least two. With four, club 3 stays and meets 0, 1 and 2 on
  // the three days, while 1 meets 2, 2 meets 0 and 0 meets 1.
  const std::size_t others = clubs.size() - 1;
  for (std::size_t day = 0; day < others; ++day) {
    for (std::size_t i = 0; i < clubs.size() / 2; ++i) {
      const int one = i == 0 ? clubs.back() : clubs[(day + i) % others];
      const int other = clubs[(day + others - i) % others];
      const int round = world.round() + Rules::roundsInDay * int(day);
      // A pair's two matches fall in neighbouring rounds; i % 2 only swaps which of them comes
      // first, so no club plays twice in a round.
      Matches::arrange(world, one, other, Match::League, round + int(i % 2), int(day) + 1);
      Matches::arrange(world, other, one, Match::League, round + 1 - int(i % 2), int(day) + 1);
    }
  }
}

void payRound(World& world, Club& club) {
  pay(club, TvMoney, Rules::tvMoney(club.league));
  if (!club.isManaged) club.sponsor = {world.round() + 1, Rules::sponsorMoney(club.league)};
  // The contract ends before round until: one until 10 pays in round 9 for the last time, which
  // the next line catches.
  if (club.sponsor.until > world.round()) pay(club, Sponsor, club.sponsor.perRound);
  if (club.sponsor.until == world.round() + 1 && club.isInLeague()) Budget::missSponsor(world, club);
  const qint64 luxury = club.isManaged ? 0 : Rules::luxury(club.league, club.cash);  // users' savings are theirs
  pay(club, Maintenance, -Rules::maintenance(club.league) - luxury);
  pay(club, Wages, -wagesToPay(club));
  Budget::warn(world, club);
}

/// The loyalty pack pays its credits day by day.
void payLoyalty(const World& world, User& user) {
  auto& [daysLeft, paid] = user.shop.loyalty;
  // The remainder is 1 in a single round of each day, so the pack can't pay twice a day.
  if (world.round() % Rules::roundsInDay != 1 || daysLeft == 0) return;
  user.credits += Rules::loyaltyDaily;
  paid = world.now();
  --daysLeft;
}

/// Good results fill the stands, little by little: up to half as many again as is usual in the league.
void drawFans(Club& club) {
  // Without results, most would be 0 and the division below would fail.
  if (club.form.empty()) return;
  const int usual = Rules::usualFans(club.league), most = 3 * int(club.form.size());
  // With 1000 usual fans and 10 of 15 possible points, 500 + 666 = 1166 are deserved.
  const int deserved = usual / 2 + usual * std::accumulate(club.form.begin(), club.form.end(), 0) / most;
  const int fans = club.card["fans"];
  // A gap smaller than roundsToNewFans is cut to 0 in whole numbers, so the fans then stay as they
  // are.
  club.card["fans"] = fans + (deserved - fans) / Rules::roundsToNewFans;
}

/// The managers of the world go on tour, too, some more eagerly than others.
void travel(World& world, Club& club) {
  constexpr std::array points{0, 1, 3, 3, 8};  // the last match in a country brings a bonus
  // Fixed for each club by the last digit of its id: 37 gives 0.7, 40 gives 0.
  const double eagerness = double(club.id() % 10) / 10;
  if (!club.isManaged && world.dice().happens(eagerness)) club.tour.seasonPoints += world.dice().oneOf(points);
}

/// Between two rounds.
void rest(World& world, Club& club) {
  for (Player& player : club.squad) player.trainings = 0;
  if (club.tour.tickets < club.tour.roomForTickets(world.now())) ++club.tour.tickets;
  if (!club.isManaged) {
    findKeeper(world, club);
    chooseLineup(world, club);
  }
  if (world.round() % Rules::roundsInDay != 1) return;
  club.books.yesterday = std::exchange(club.books.today, {});
  club.tour.boughtForCash = club.tour.boughtForCredits = 0;
}

/// The managers of the world challenge each other, too; those who stand close together.
void arrangeLadder(World& world) {
  std::vector<int> clubs;
  for (const Club& club : world.clubs()) {
    if (!club.isManaged) clubs.push_back(world.numberOf(club));
  }
  std::ranges::stable_sort(clubs, {}, [&](int club) { return world.clubs()[std::size_t(club)].ladder; });
  // Each draw pairs two neighbours in the sorted list, and the same pair can come up again. Fewer
  // than two clubs have no neighbours to draw.
  for (int i = 0; i < Rules::ladderMatchesInRound && clubs.size() > 1; ++i) {
    const auto place = std::size_t(world.dice().pick(1, int(clubs.size()) - 1));
    Matches::arrange(world, clubs[place - 1], clubs[place], Match::Ladder, world.round());
  }
}

}  // namespace

void begin(World& world) {
  for (int league = 0; league < int(Rules::leagues.size()); ++league) {
    std::vector<int> clubs = table(world, league);
    // arrangeLeague pairs by position, so without this the order of the table would decide who
    // meets whom on which day.
    std::shuffle(clubs.begin(), clubs.end(), world.dice());
    arrangeLeague(world, clubs);
  }
  Cups::begin(world);
}

void playRound(World& world) {
  // These matches are set for the current round, so they must be there before the loop that plays
  // it.
  arrangeLadder(world);
  for (Match& match : world.matches()) {
    if (match.round != world.round() || match.isPlayed()) continue;
    if (Matches::waitsForManager(world, match))
      ++match.round;
    else
      Matches::playOut(world, match);
  }
  // Erasing waits until the loop is over, as it would disturb the iteration.
  std::erase_if(world.matches(), [&](const Match& match) { return Matches::isForgotten(world, match); });
  Cups::continueAfterRound(world);
  Market::trade(world);
  for (Club& club : world.clubs()) {
    payRound(world, club);
    drawFans(club);
    travel(world, club);
    rest(world, club);
  }
  for (auto& [token, user] : world.users()) payLoyalty(world, user);
  if (world.roundOfSeason() == Rules::roundsInSeason - 1) Fans::award(world);
}

int pointsOf(const Club& club, Ranking ranking) {
  if (ranking == Ranking::Ladder) return club.ladder;
  return ranking == Ranking::WorldTour ? club.tour.seasonPoints : club.tour.lastSeasonPoints;
}

// Places come from counting the clubs ahead: 9, 9 and 4 points give places 1, 1 and 3.
bool isAhead(const Club& club, const Club& other, Ranking ranking) {
  const int points = pointsOf(club, ranking), others = pointsOf(other, ranking);
  return points > others || (points == 0 && others == 0 && club.id() < other.id());
}

int rankPrize(const Club& club, Ranking ranking, int place) {
  // On the ladder a manager must have played a match, whatever his rating. Ask before the new
  // season resets ladderMatches and seasonPoints.
  const bool hasPlayed =
      ranking == Ranking::Ladder ? club.ladderMatches > 0 || !club.isManaged : pointsOf(club, ranking) > 0;
  return hasPlayed ? Rules::rankPrize(place) : 0;
}

/// The season has a day more than match days: the one in its middle takes two.
int dayOf(const World& world) {
  // If a season had 26 rounds, two a day, round 12 would be day 7, round 13 day 8 and round 25 day
  // 14.
  const bool isSecondHalf = 2 * world.roundOfSeason() >= Rules::roundsInSeason;
  return 1 + world.roundOfSeason() / Rules::roundsInDay + isSecondHalf;
}

std::vector<int> table(const World& world, int league) {
  std::vector<int> clubs;
  for (std::size_t i = 0; i < world.clubs().size(); ++i) {
    if (world.clubs()[i].league == league) clubs.push_back(int(i));
  }
  // The lower number wins a tie, so the order doesn't depend on how the sort treats equals.
  std::ranges::sort(clubs, std::greater(),
                    [&](int club) { return std::pair(world.clubs()[std::size_t(club)].tally.standing(), -club); });
  return clubs;
}

namespace {

/// How far a club has come in a cup, as the client is told.
std::string roundReached(const World& world, int club, Match::Type cup, int firstRound) {
  const Match* last = nullptr;
  for (const Match& match : world.matches()) {
    const bool isHis = Matches::takesPart(world, club, match);
    if (match.competition() == cup && isHis && match.round >= firstRound && (!last || match.round >= last->round))
      last = &match;
  }
  if (!last) return "not_qualified";
  if (last->type == Match::InternationalGroup) return "GS";
  const int winner = Cups::winnerOf(world, *last);
  const bool isOut = winner >= 0 && winner != club;
  if (last->stage == 1 && winner >= 0) return isOut ? "runnerup" : "won";
  if (last->stage == 2 && isOut) return "semi";
  // Stages count down to the final at 1, so stage 3 gives 1/4 and stage 4 gives 1/8.
  return "1/" + std::to_string(1 << (last->stage - 1));
}

}  // namespace

/// As the table ranks them, but for each match.
static auto standingByMatch(const Club& club) {
  const Club::Tally& tally = club.tally;
  // At least 1, so that a club without matches doesn't divide by zero. 20 points from 10 matches
  // rank above 24 from 13.
  const double matches = std::max(1, tally.played());
  return std::tuple(tally.points() / matches, (tally.goals - tally.against) / matches, tally.goals / matches);
}

Json review(const World& world, const Club& club) { return review(world, club, firstRound(world)); }

// firstRound limits only the cup matches; table and tally are read as they stand, so a finished
// season must be reviewed before its tally is cleared.
Json review(const World& world, const Club& club, int firstRound) {
  const std::vector<int> clubs = table(world, club.league);
  const auto place = std::ranges::find(clubs, world.numberOf(club)) - clubs.begin() + 1;
  // Only strictly better clubs count: third in the table, with one club better by match, gives a
  // deserved rank of 2.
  const auto better = std::ranges::count_if(
      clubs, [&](int other) { return standingByMatch(world.clubs()[std::size_t(other)]) > standingByMatch(club); });
  const Club::Tally& tally = club.tally;
  return {{"season", world.seasonNumber()},
          {"division", club.isInLeague() ? Rules::leagues[std::size_t(club.league)].division : 0},
          {"league_type", Rules::leagues[std::size_t(club.league)].type},
          {"matches", tally.played()},
          {"won", tally.won},
          {"drawn", tally.drawn},
          {"lost", tally.lost},
          {"goals", tally.goals},
          {"goals_against", tally.against},
          {"points", tally.points()},
          {"rank", club.isInLeague() ? place : 0},
          {"deserved_rank", std::min(place, 1 + better)},
          {"cup", 0},
          {"cl", 0},
          {"cup_round", roundReached(world, world.numberOf(club), Match::Cup, firstRound)},
          {"cl_round", roundReached(world, world.numberOf(club), Match::InternationalGroup, firstRound)}};
}

bool isSpared(const World& world, const Club& club) {
  return !club.isInLeague() || club.tour.inLeagueSince > firstRound(world);
}

bool missesCups(const World& world, const Club& club) {
  const int since = club.tour.inLeagueSince;
  // A club that came in the first round itself misses the cups, but isSpared doesn't spare it. A
  // since of 0 never counts as late.
  return !club.isInLeague() || (since > 0 && since >= firstRound(world));
}

int leagueOf(const Json& season) {
  const auto league = std::ranges::find_if(Rules::leagues, [&](const Rules::League& one) {
    return season["league_type"] == one.type && season["division"] == one.division;
  });
  // If nothing matches, this is the number of leagues, one past the last valid index.
  return int(league - Rules::leagues.begin());
}

qint64 prizeFor(const Json& season) {
  const int league = leagueOf(season);
  // The prize for first place is the measure for the cups: if it is 1000, the cup adds 500 and the
  // international one 1000.
  const qint64 title = Rules::leaguePrize(league, 1);
  return Rules::leaguePrize(league, deservedPlace(season), season["matches"]) +
         (season["cup_round"] == "won" ? title / 2 : 0) + (season["cl_round"] == "won" ? title : 0);
}

// A record without deserved_rank falls back on rank, which must be there in either case, as the
// default is read first.
int deservedPlace(const Json& season) { return season.value("deserved_rank", season["rank"].get<int>()); }

int lastPlace(const Club& club) {
  return club.history.empty() ? placeBefore(club) : club.history.back()["rank"].get<int>();
}

// With 14 clubs in a league, id 30 gives 1 + 2 = 3.
int placeBefore(const Club& club) { return 1 + int(club.id() % Rules::clubsInLeague); }

std::vector<const Match*> matches(const World& world, Match::Type type) {
  std::vector<const Match*> found;
  for (const Match& match : world.matches()) {
    // The pointers lead into the world's own matches, so use them before matches are added or
    // erased.
    if (match.type == type && match.round >= firstRound(world)) found.push_back(&match);
  }
  return found;
}

}  // namespace Season
