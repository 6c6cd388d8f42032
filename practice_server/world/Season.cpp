#include "practice_server/world/Season.h"

#include <numeric>

#include "practice_server/world/Cups.h"
#include "practice_server/world/History.h"
#include "practice_server/world/Inbox.h"
#include "practice_server/world/Market.h"
#include "practice_server/world/Matches.h"

namespace Season {
namespace {

int firstRound(const World& world) { return world.round() - world.roundOfSeason(); }

/// Everybody meets everybody, at home and away on the same day: one club stays, the others go round it.
void arrangeLeague(World& world, const std::vector<int>& clubs) {
  const std::size_t others = clubs.size() - 1;
  for (std::size_t day = 0; day < others; ++day) {
    for (std::size_t i = 0; i < clubs.size() / 2; ++i) {
      const int one = i == 0 ? clubs.back() : clubs[(day + i) % others];
      const int other = clubs[(day + others - i) % others];
      const int round = world.round() + Rules::roundsInDay * int(day);
      Matches::arrange(world, one, other, "l", round + int(i % 2), int(day) + 1);
      Matches::arrange(world, other, one, "l", round + 1 - int(i % 2), int(day) + 1);
    }
  }
}

void payRound(World& world, Club& club) {
  pay(club, TvMoney, Rules::tvMoney(club.league));
  if (!club.isManaged) club.sponsor = {world.round() + 1, Rules::sponsorMoney(club.league)};
  if (club.sponsor.until > world.round()) pay(club, Sponsor, club.sponsor.perRound);
  if (club.sponsor.until == world.round() + 1) Inbox::fromStaff(world, club, Inbox::News::SponsorGone);
  pay(club, Maintenance, -Rules::maintenance);
  pay(club, Wages, -wagesOf(club));
}

/// Who has bought the loyalty pack gets his credits day by day.
void payLoyalty(const World& world, Json& user) {
  if (world.round() % Rules::roundsInDay != 1 || !user.contains("loyalty")) return;
  Json& loyalty = user["loyalty"];
  pay(user["credits"], Rules::loyaltyDaily);
  loyalty["paid"] = world.now();
  loyalty["left"] = loyalty["left"].get<int>() - 1;
  if (loyalty["left"] == 0) user.erase("loyalty");
}

/// Between two rounds.
void rest(World& world, Club& club) {
  for (Player& player : club.squad) player.trainings = 0;
  club.tour.tickets = std::max(club.tour.tickets, std::min(club.tour.tickets + 1, Rules::freeTickets));
  if (!club.isManaged) chooseLineup(world, club);
  if (world.round() % Rules::roundsInDay != 1) return;
  club.books.yesterday = std::exchange(club.books.today, {});
  club.tour.boughtForCash = club.tour.boughtForCredits = 0;
}

void grow(World& world, Club& club) {
  Dice& dice = world.dice();
  std::vector<std::string> placesLeft;
  for (Player& player : club.squad) {
    Json played = seasonOf(world, club, player);
    played["season"] = world.seasonNumber() - 1;  // the next one has just begun
    player.career.insert(player.career.begin(), std::move(played));
    player.season = {};
  }
  if (club.isManaged) club.marks = History::marksOf(world, club);
  for (Player& player : club.squad) {
    const int age = ageOf(world, player);
    if (age > Rules::lastAge) {  // a youngster takes his place
      placesLeft.push_back(player.position);
      retire(world, club, player);
      continue;
    }
    const int talent = Rules::growth(age) > 0 ? talentOf(player) / 2 : 0;
    const int growth = Rules::growth(age) + talent + club.boost(AssistantManager) / 6;
    for (int& skill : player.skills) skill = std::clamp(skill + growth + dice.pick(-1, 1), 1, 120);
  }
  for (const std::string& place : placesLeft) fillPlace(world, club, place);
  if (!club.isManaged) chooseLineup(world, club);
}

/// Of two neighbouring leagues the best of the lower one take the places of the others' last. Who is managed by a user
/// and came in between stays where he is; other clubs make room.
void exchange(World& world, int lower, std::vector<int> up, const std::vector<int>& upper) {
  const auto isManaged = [&](int club) { return world.clubs()[std::size_t(club)].isManaged; };
  up.resize(std::size_t(Rules::leagues[lower].lastUp));
  std::vector<int> down;
  for (int place = Rules::clubsInLeague; place > Rules::leagues[lower + 1].lastUp && down.size() < up.size(); --place) {
    const int club = upper[std::size_t(place - 1)];
    if (place >= Rules::leagues[lower + 1].firstDown || !isManaged(club)) down.push_back(club);
  }
  while (up.size() > down.size()) {
    const auto last = std::ranges::find_if_not(up.rbegin(), up.rend(), isManaged);
    up.erase(last == up.rend() ? up.end() - 1 : std::next(last).base());
  }
  const auto move = [&](int number, int by, Inbox::News news) {
    Club& club = world.clubs()[std::size_t(number)];
    club.league += by;
    Inbox::fromStaff(world, club, news);
  };
  for (const int club : up) move(club, 1, Inbox::News::Promotion);
  for (const int club : down) move(club, -1, Inbox::News::Relegation);
}

/// The server counts back from the final; a group is what comes before the knock-out.
Json cupResult(const std::string& reached) {
  if (reached == "not_qualified") return {{"image", 1}, {"text", "dnq"}};
  static constexpr std::array rounds{"won", "runnerup", "semi", "1/4", "1/8", "1/16", "1/32", "1/64", "1/128", "1/256"};
  constexpr int groupStage = 6;
  const int round = reached == "GS" ? groupStage : 1 + int(std::ranges::find(rounds, reached) - rounds.begin());
  return {{"image", round == 1 ? 2 : 1}, {"round_number", round}};
}

/// What the board thinks of a place, and of where it leads.
int commentOn(int place, int leaguesUp) {
  if (place == 1 || leaguesUp > 0) return place == 1 ? 1 : 2;
  if (leaguesUp < 0) return 6;
  return 2 * place > Rules::clubsInLeague ? 5 : 4;
}

/// How it went, as a manager is told as soon as everybody knows where he plays next.
void evaluate(World& world, Json& user) {
  Club& club = world.clubOf(user);
  const Json& season = club.history.back();
  const int place = season["rank"];
  const auto before = std::ranges::find_if(Rules::leagues, [&](const Rules::League& league) {
    return season["league_type"] == league.type && season["division"] == league.division;
  });
  const int leaguesUp = club.league - int(before - Rules::leagues.begin());
  Json league{{"image", 1}, {"text", std::to_string(place)}};
  if (leaguesUp > 0) league["image"] = 2;
  if (place == 1) league = {{"image", 3}, {"text", "win"}};
  const Json reward{{"type", "cash"}, {"amount", 100'000 * (Rules::clubsInLeague + 1 - place)}};
  club.evaluation = {
      {"tournament_status",
       {{"league", league}, {"cup", cupResult(season["cup_round"])}, {"cl", cupResult(season["cl_round"])}}},
      {"board_comment", commentOn(place, leaguesUp)},
      {"unique_daily_logins", user.value("login_days", 0)},
      {"rewards", Json::array({reward})}};
  user["login_days"] = 0;
}

/// The best managers of each ranking have a prize to take.
void award(World& world, const std::string& name, int (*points)(const Club&)) {
  for (Club& club : world.clubs()) {
    for (const Rules::Scope& scope : Rules::scopes) {
      const auto isBetter = [&](const Club& other) {
        return points(other) > points(club) && isInScope(scope, other, club);
      };
      if (!club.isManaged || points(club) == 0) continue;
      const int credits = Rules::rankPrize(1 + int(std::ranges::count_if(world.clubs(), isBetter)));
      if (credits == 0) continue;
      club.prizes.push_back({{"type", name + "_" + scope.name},
                             {"reward", {{"type", "credits"}, {"values", credits}, {"amount", credits}}}});
    }
  }
}

/// The managers of the world challenge each other, too; those who stand close together.
void arrangeLadder(World& world) {
  std::vector<int> clubs;
  for (const Club& club : world.clubs()) {
    if (!club.isManaged) clubs.push_back(world.numberOf(club));
  }
  std::ranges::stable_sort(clubs, {}, [&](int club) { return world.clubs()[std::size_t(club)].ladder; });
  for (int i = 0; i < Rules::ladderMatchesInRound && clubs.size() > 1; ++i) {
    const auto place = std::size_t(world.dice().pick(1, int(clubs.size()) - 1));
    Matches::arrange(world, clubs[place - 1], clubs[place], "ld", world.round());
  }
}

void close(World& world, int league, const std::vector<int>& clubs) {
  for (std::size_t i = 0; i < clubs.size(); ++i) {
    Club& club = world.clubs()[std::size_t(clubs[i])];
    const int place = int(i) + 1;
    if (!club.isManaged) pay(club, PrizeMoney, Rules::leaguePrize(league, place));  // a manager is given his
    club.history.push_back(review(world, club, firstRound(world) - Rules::roundsInSeason));
    club.history.back()["season"] = world.seasonNumber() - 1;  // the next one has just begun
    if (club.isManaged && place == 1) ++club.deeds["champion"];
  }
}

}  // namespace

void begin(World& world) {
  for (int league = 0; league < int(Rules::leagues.size()); ++league) {
    std::vector<int> clubs = table(world, league);
    std::shuffle(clubs.begin(), clubs.end(), world.dice());
    arrangeLeague(world, clubs);
  }
  Cups::begin(world);
}

void playRound(World& world) {
  arrangeLadder(world);
  for (Match& match : world.matches()) {
    if (match.round != world.round() || match.isPlayed()) continue;
    if (Matches::waitsForManager(world, match))
      ++match.round;
    else
      Matches::playOut(world, match);
  }
  const auto isManaged = [&](int club) { return world.clubs()[std::size_t(club)].isManaged; };
  std::erase_if(world.matches(), [&](const Match& match) {  // nobody will ask for it again
    return match.type == "ld" && !isManaged(match.home) && !isManaged(match.away);
  });
  Cups::continueAfterRound(world);
  Market::trade(world);
  for (Club& club : world.clubs()) {
    payRound(world, club);
    rest(world, club);
  }
  for (auto& [token, user] : world.users()) payLoyalty(world, user);
}

void turn(World& world) {
  std::vector<std::vector<int>> tables;
  for (int league = 0; league < int(Rules::leagues.size()); ++league) {
    tables.push_back(table(world, league));
    close(world, league, tables.back());
  }
  for (int league = 0; league + 1 < int(tables.size()); ++league) {
    exchange(world, league, tables[std::size_t(league)], tables[std::size_t(league + 1)]);
  }
  for (auto& [token, user] : world.users()) {
    if (!World::hasClub(user)) continue;
    pay(user["credits"], world.clubOf(user).boost(Secretary));
    evaluate(world, user);
  }
  award(world, "ladder", [](const Club& club) { return club.ladder; });
  award(world, "world_tour", [](const Club& club) { return club.tour.seasonPoints; });
  for (Club& club : world.clubs()) {
    club.tally = {};
    club.form.clear();
    club.tour.seasonPoints = 0;
    club.books.lastSeason = std::exchange(club.books.season, {});
    grow(world, club);
    Inbox::fromStaff(world, club, Inbox::News::NewSeason);
    Inbox::fromGame(world, club, "A new season", "All leagues start afresh. May the best club win!");
  }
  // Managers may look at the season that has just ended.
  std::erase_if(world.matches(), [&](const Match& match) {
    return match.round < firstRound(world) - Rules::roundsInSeason ||
           (!world.clubs()[std::size_t(match.home)].isManaged && !world.clubs()[std::size_t(match.away)].isManaged);
  });
  const std::size_t old = world.transfers().size() - std::min(world.transfers().size(), Rules::transfersKept);
  world.transfers().erase(world.transfers().begin(), world.transfers().begin() + std::ptrdiff_t(old));
  begin(world);
}

std::vector<int> table(const World& world, int league) {
  std::vector<int> clubs;
  for (std::size_t i = 0; i < world.clubs().size(); ++i) {
    if (world.clubs()[i].league == league) clubs.push_back(int(i));
  }
  std::ranges::sort(clubs, std::greater(),
                    [&](int club) { return std::pair(world.clubs()[std::size_t(club)].tally.standing(), -club); });
  return clubs;
}

namespace {

/// How far a club has come in a cup, as the client is told.
std::string roundReached(const World& world, int club, std::string_view cup, int firstRound) {
  const Match* last = nullptr;
  for (const Match& match : world.matches()) {
    const bool isOfCup = cup == "c" ? match.type == cup : match.type.starts_with(cup);
    if (isOfCup && match.round >= firstRound && match.has(club) && (!last || match.round >= last->round)) last = &match;
  }
  if (!last) return "not_qualified";
  if (last->type == "cl") return "GS";
  const int winner = Cups::winnerOf(world, *last);
  const bool isOut = winner >= 0 && winner != club;
  if (last->stage == 1 && winner >= 0) return isOut ? "runnerup" : "won";
  if (last->stage == 2 && isOut) return "semi";
  return "1/" + std::to_string(1 << (last->stage - 1));
}

}  // namespace

Json review(const World& world, const Club& club) { return review(world, club, firstRound(world)); }

Json review(const World& world, const Club& club, int firstRound) {
  const std::vector<int> clubs = table(world, club.league);
  const Club::Tally& tally = club.tally;
  return {{"season", world.seasonNumber()},
          {"division", Rules::leagues[std::size_t(club.league)].division},
          {"league_type", Rules::leagues[std::size_t(club.league)].type},
          {"matches", tally.played()},
          {"won", tally.won},
          {"drawn", tally.drawn},
          {"lost", tally.lost},
          {"goals", tally.goals},
          {"goals_against", tally.against},
          {"points", tally.points()},
          {"rank", std::ranges::find(clubs, world.numberOf(club)) - clubs.begin() + 1},
          {"cup", 0},
          {"cl", 0},
          {"cup_round", roundReached(world, world.numberOf(club), "c", firstRound)},
          {"cl_round", roundReached(world, world.numberOf(club), "cl", firstRound)}};
}

int lastPlace(const Club& club) {
  return club.history.empty() ? 1 + int(club.id() % Rules::clubsInLeague) : club.history.back()["rank"].get<int>();
}

std::vector<const Match*> matches(const World& world, const std::string& type) {
  std::vector<const Match*> found;
  for (const Match& match : world.matches()) {
    if (match.type == type && match.round >= firstRound(world)) found.push_back(&match);
  }
  return found;
}

}  // namespace Season
