/*
 * Plays one manager's seasons through the same JSON requests that a client would send, and holds
 * the replies against each other and against the state of the world. playSeason goes round by
 * round until the season has turned, then runs the checks that need a closed season. They share
 * one Season record: promised and paid are summed from different sources and must be equal at the
 * end, and what doesn't hold becomes a sentence in its faults. checkBooks has to run before
 * checkLeagues, which reads the averages it has filled in.
 */
#include "practice_server/Auditor.h"

#include <numeric>

#include "practice_server/world/Kits.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"

namespace {

// The qint64 zero makes the whole sum run in 64 bits; a plain 0 would add up in int.
qint64 sumOf(const Books::Page& page) { return std::accumulate(page.begin(), page.end(), qint64(0)); }

// With 13 fit players and 10 on the pitch a club is short; with 10 fit and 10 on the pitch it
// isn't, because it had nobody else to send.
bool isShort(const World& world, const Club& club) {
  constexpr int eleven = 11;
  const Team team = teamOf(world, club);
  const auto fit = std::ranges::count_if(club.squad, [&](const Player& player) { return canPlay(world, player); });
  return fit >= eleven && std::ranges::count_if(team.men, isOnPitch, &Team::Man::place) < eleven;
}

std::string nameOf(const Club& club) { return club.card["name"]; }

/// The line-up that a manager is shown before a match.
Team teamIn(const Json& lineup) {
  Team team;
  for (const Json& player : lineup) team.men.push_back({player["id"], player["match_position"], player["skill_sum"]});
  return team;
}

/// Each fault is reported once a season.
void note(Auditor::Season& season, const std::string& fault) {
  if (std::ranges::find(season.faults, fault) == season.faults.end()) season.faults.push_back(fault);
}

}  // namespace

Auditor::Auditor(World& world) : world_(world) { ask("public/connect"); }

// The token is set last and so replaces one in the fields. A reply without "data" makes at()
// throw, so a refused request ends the run instead of passing unnoticed.
Json Auditor::ask(const QString& path, QMap<QString, QString> fields) {
  fields["token"] = manager;
  return Json::parse(router_.answer({"POST", "/api/v1/" + path, fields, {}}).body.toStdString()).at("data");
}

/// Compares what the home screen, the page of the next match and the page before the match tell of it.
void Auditor::checkNextMatch(Season& season) {
  const Match* match = Matches::nextOf(world_, world_.numberOf(own()));
  if (!match) return;
  const Json home = ask("club/get-manager-hub")["next_match"], blocks = ask("match/get-next-match")["match"];
  // The reply holds several blocks, and its match_tab names the one that applies now.
  const Json& next = blocks[blocks["match_status"]["match_tab"].get<std::string>()];
  if (home["play_info"] != next["play_info"]) note(season, "home tells another time of the next match");
  if (lookAlike(home["own_kit"], home["opponent_info"]["kit"])) note(season, "home shows two teams alike");
  if (lookAlike(next["home_team"]["kit"], next["away_team"]["kit"]))
    note(season, "the next match shows two teams alike");

  const Json info = ask("match/get-match-info", {{"match_id", QString::number(match->id)}});
  for (const auto& [side, team] : {std::pair("home", "home_team"), std::pair("away", "away_team")}) {
    const Json& before = info["prematch"][side];
    // The strength is worked out again from the line-up on the page, then both strengths the page
    // gives are held against it.
    const bool isTrue = before["strength"] == Json(lineStrengths(teamIn(before["lineup"])));
    if (!isTrue || before["strength"] != info[team]["team_strength"])
      note(season, "a team is stronger than its players");
  }
}

// Read from the last to the first, the strengths must never fall: 90, 80, 80, 70 passes, ties
// included, while 80, 90 is a fault.
void Auditor::checkRanking(Season& season) {
  const Json clubs = ask("club/get-clubs-ranks", {{"limit", "50"}})["clubs"];
  const auto strength = [](const Json& club) { return club["team_strength"].get<SkillSum>().all(); };
  if (!std::is_sorted(clubs.rbegin(), clubs.rend(),
                      [&](const Json& one, const Json& other) { return strength(one) < strength(other); })) {
    note(season, "a weaker club ranks higher");
  }
}

void Auditor::playRound(Season& season) {
  checkNextMatch(season);
  for (const Club& club : world_.clubs()) season.shortTeams += isShort(world_, club);
  // A deal that has run out is replaced before the sponsors' page is read, so that the new deal
  // counts in what is promised for this round.
  if (own().sponsor.until <= world_.round()) ask("club/sign-sponsor", {{"sponsor_type", "1"}});
  // A round counts as half a day: 100'000 a day promises 50'000.
  season.promised += ask("club/get-sponsors")["sponsors"]["sponsor_income"]["cash_per_day"].get<qint64>() / 2;
  const auto earned = [&](const Books::Page& page) { return page[Sponsor] + page[Stadium] + page[PrizeMoney]; };
  const qint64 before = earned(own().books.season);
  // Kept from before the skip, since the matches to ask about are those of the round that is then
  // over.
  const int round = world_.round();
  world_.skip(world_.roundLength());
  const Books& books = own().books;
  // If this round closed the season, its entries are on the page of the last season. With 300
  // earned before and 340 on the closed page, 40 is paid; the new page would give a wrong
  // difference.
  season.paid += earned(world_.roundOfSeason() == 0 ? books.lastSeason : books.season) - before;
  season.promised += toldAfterMatches(round);
}

/// The money from the user's matches of a round, as their pages tell it afterwards.
qint64 Auditor::toldAfterMatches(int round) {
  const int number = world_.numberOf(own());
  qint64 sum = 0;
  for (const Match& match : world_.matches()) {
    if (match.round != round || !match.isPlayed() || !match.has(number)) continue;
    const Json told = ask("match/get-match-info", {{"match_id", QString::number(match.id)}});
    const char* side = match.home == number ? "home" : "away";
    for (const char* money : {"bonus_cash", "attendance_cash"}) sum += told["postmatch"][money][side].get<qint64>();
  }
  return sum;
}

/// Leaves the prize of every third season for the next time, to check that it isn't lost.
void Auditor::fetchPrizes(Season& season) {
  // The prize of season 3 stays in waiting_. If it is 100 and that of season 4 is 80, the claim
  // after season 4 must pay 180.
  waiting_ += ::Season::prizeFor(own().history.back());
  if (season.number % 3 == 0) return;
  // The claim comes after the turn, so the prize is booked on the new page. playRound takes its
  // own starting value later and doesn't count it again.
  const qint64 before = own().books.season[PrizeMoney];
  ask("club/claim-season-evaluation");
  season.promised += std::exchange(waiting_, 0);
  season.paid += own().books.season[PrizeMoney] - before;
}

void Auditor::checkBooks(Season& season, const std::vector<Club>& before) const {
  for (std::size_t i = 0; i < before.size(); ++i) {
    const Club& club = world_.clubs()[i];
    // What was on the page when the copy was made is already in the old cash, so it is taken off.
    // With 1000 in cash, 200 of it booked, and a closed page of 500, the club must have 1300.
    // Clubs are matched by index, so their order must not change during a season.
    const qint64 expected = before[i].cash + sumOf(club.books.lastSeason) - sumOf(before[i].books.season);
    if (club.cash != expected) season.faults.push_back(nameOf(club) + " has other money than its books say");
    League& league = season.leagues[std::size_t(club.league)];
    league.cash += club.cash / Rules::clubsInLeague;
    league.fans += club.card["fans"].get<int>() / Rules::clubsInLeague;
    // Entries are split by their sign, so spent is zero or negative. Each share is divided before
    // it is added, which drops fractions.
    for (const qint64 sum : club.books.lastSeason)
      (sum > 0 ? league.income : league.spent) += sum / Rules::clubsInLeague;
  }
}

void Auditor::checkLeagues(Season& season) const {
  for (const Club& club : world_.clubs()) {
    const Json& last = club.history.back();
    // The club already stands in its new league, while its history tells the old one. A higher
    // number is a better league, so a rise gives 1.
    const int league = ::Season::leagueOf(last), place = last["rank"], moved = club.league - league;
    const Rules::League& rules = Rules::leagues[std::size_t(league)];
    const bool isPromised = place <= rules.lastUp && club.isManaged;
    // The order of the cases matters. If lastUp were 2, a managed club in second place must have
    // risen by one, while another club in that place may also have stayed.
    const bool isRight = isPromised                 ? moved == 1
                         : place >= rules.firstDown ? moved == -1
                         : place <= rules.lastUp    ? moved >= 0
                                                    : moved == 0;
    if (!isRight) season.faults.push_back(nameOf(club) + " plays in another league than its place has earned");
  }
  for (std::size_t league = 0; league < season.leagues.size(); ++league) {
    if (!Rules::isSwimmingInMoney(int(league), season.leagues[league].cash)) continue;
    season.faults.push_back("the clubs of league " + std::to_string(league) + " swim in money");
  }
}

void Auditor::checkSquads(Season& season) const {
  for (const Club& club : world_.clubs()) {
    if (std::ranges::none_of(club.squad, &Player::isKeeper)) note(season, nameOf(club) + " has no goalkeeper");
    for (const Player& player : club.squad) {
      if (player.career.empty() || player.career[0]["season"] != season.number) continue;
      // The history is used and not club.league, which may have changed at the turn. Players whose
      // newest entry is of another season are passed over.
      const Json &his = player.career[0]["club"], &played = club.history.back();
      if (his["league_type"] == played["league_type"] && his["league_division"] == played["division"]) continue;
      note(season, "players of " + nameOf(club) + " remember another league than it has played in");
    }
  }
}

Auditor::Season Auditor::playSeason() {
  Season season{.number = world_.seasonNumber(), .leagues = std::vector<League>(Rules::leagues.size())};
  // A copy, because the rounds change the clubs themselves and checkBooks needs their old cash and
  // pages.
  const std::vector<Club> before = world_.clubs();
  // The season begins at round 0, which is also the sign of its end, so the test must come after a
  // round.
  do {
    playRound(season);
  } while (world_.roundOfSeason() > 0);
  checkRanking(season);
  checkBooks(season, before);
  checkLeagues(season);
  checkSquads(season);
  // Follows checkBooks, whose sums leave out what is booked on the new page.
  fetchPrizes(season);
  if (season.promised != season.paid) season.faults.push_back("the manager got something else than he was promised");
  if (season.shortTeams > 0) season.faults.push_back("somebody played short");
  return season;
}
