// What is settled between two seasons: prizes, who goes up and down, and with whom the next one begins.

#include "practice_server/world/History.h"
#include "practice_server/world/Inbox.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"

namespace Season {
namespace {

using Table = std::vector<int>;  // clubs by number, best first

/// What everybody has played becomes a part of his career.
void closeCareers(const World& world, Club& club) {
  for (Player& player : club.squad) {
    Json played = seasonsOf(world, club, player);
    for (Json& row : played) row["season"] = world.seasonNumber() - 1;  // the next one has just begun
    player.career.insert(player.career.begin(), played.begin(), played.end());
    player.season = {};
    player.spells.clear();
  }
}

void close(World& world, int league, const Table& table) {
  for (std::size_t i = 0; i < table.size(); ++i) {
    Club& club = world.clubs()[std::size_t(table[i])];
    if (!club.isInLeague()) continue;
    const int place = int(i) + 1;
    const Json& season = club.history.emplace_back(review(world, club, world.round() - Rules::roundsInSeason));
    club.history.back()["season"] = world.seasonNumber() - 1;  // the next one has just begun
    if (!club.isManaged) {
      pay(club, PrizeMoney, prizeFor(season));  // a manager is given his
      continue;
    }
    const bool isChampion = place == 1, hasWonAbroad = season["cl_round"] == "won";
    club.deeds["champion"] += isChampion;
    club.deeds["the_big_ears"] += hasWonAbroad;
    club.deeds["treble"] += isChampion && hasWonAbroad && season["cup_round"] == "won";
  }
}

/// The last of a league change places with the best of the one below. A user who has come far enough always goes up.
void exchange(World& world, int lower, const Table& below, const Table& above) {
  const auto clubOf = [&](int number) -> Club& { return world.clubs()[std::size_t(number)]; };
  const auto isManaged = [&](int number) { return clubOf(number).isManaged; };
  const int firstDown = Rules::leagues[std::size_t(lower + 1)].firstDown;
  Table up(below.begin(), below.begin() + Rules::leagues[std::size_t(lower)].lastUp);
  Table down(above.begin() + firstDown - 1, above.end());
  const auto isNew = [&](int number) {  // such a club had less than a season for its points
    return !clubOf(number).isInLeague() || clubOf(number).tour.inLeagueSince > world.round() - Rules::roundsInSeason;
  };
  std::erase_if(up, [&](int number) { return !clubOf(number).isInLeague(); });
  std::erase_if(down, isNew);
  std::ranges::stable_partition(up, isManaged);
  const auto promised = std::size_t(std::ranges::count_if(up, isManaged));
  for (int place = firstDown - 1; down.size() < promised && place > 0; --place) {  // only for a crowd of users
    if (!isManaged(above[std::size_t(place - 1)])) down.push_back(above[std::size_t(place - 1)]);
  }
  up.resize(std::min(up.size(), down.size()));

  const auto move = [&](const Table& clubs, int by, Inbox::News news) {
    for (const int number : clubs) {
      clubOf(number).league += by;
      Inbox::fromStaff(world, clubOf(number), news);
    }
  };
  move(up, 1, Inbox::News::Promotion);
  move(down, -1, Inbox::News::Relegation);
}

/// By which a manager is judged. Nobody blames him for a season that was nearly over when he came.
int judgedPlace(const Json& season) {
  return Rules::areSeason(season["matches"]) ? deservedPlace(season) : Rules::clubsInLeague / 2;
}

/// How many leagues the last season has led a club up or, below 0, down.
int leaguesUp(const Club& club) { return club.league - leagueOf(club.history.back()); }

/// A manager makes his name with titles and promotions, and loses it at the bottom.
void judge(Club& club) {
  const Json& season = club.history.back();
  const int titles = (season["rank"] == 1) + (season["cup_round"] == "won") + (season["cl_round"] == "won");
  const bool isLast = judgedPlace(season) == Rules::clubsInLeague;
  Json& level = club.card["manager_reputation_level"];
  level = std::clamp(level.get<int>() + titles + leaguesUp(club) - isLast, 1, Rules::highestReputation);
}

/// The server counts back from the final; a group is what comes before the knock-out.
Json cupResult(const std::string& reached) {
  if (reached == "not_qualified") return {{"image", 1}, {"text", "dnq"}};
  static constexpr std::array rounds{"won", "runnerup", "semi", "1/4", "1/8", "1/16", "1/32", "1/64", "1/128", "1/256"};
  constexpr int groupStage = 6;
  const int round = reached == "GS" ? groupStage : 1 + int(std::ranges::find(rounds, reached) - rounds.begin());
  return {{"image", round == 1 ? 2 : 1}, {"round_number", round}};
}

/// What the board thinks of a season, and of where it leads. A cup makes up for much, but not for a relegation.
int commentOn(const Json& season, int leaguesUp) {
  const int place = judgedPlace(season);
  const bool hasCup = season["cup_round"] == "won" || season["cl_round"] == "won";
  if (season["rank"] == 1) return 1;
  if (leaguesUp > 0 || (hasCup && leaguesUp == 0)) return 2;
  if (place == Rules::clubsInLeague && !hasCup) return 7;
  if (leaguesUp < 0) return 6;
  return 2 * place > Rules::clubsInLeague ? 5 : 4;
}

/// The prize of a season, with those that the manager hasn't fetched yet.
qint64 prizeOf(const Club& club) {
  const Json& season = club.history.back();
  const qint64 before = club.evaluation.is_null() ? 0 : club.evaluation["rewards"][0]["amount"].get<qint64>();
  return before + prizeFor(season);
}

/// How it went, as a manager is told as soon as everybody knows where he plays next.
void evaluate(User& user, Club& club) {
  const Json& season = club.history.back();
  if (season["matches"] == 0) return;  // there is nothing to tell
  const int place = season["rank"], moved = leaguesUp(club);
  Json league{{"image", 1}, {"text", std::to_string(place)}};
  if (moved > 0) league["image"] = 2;
  if (place == 1) league = {{"image", 3}, {"text", "win"}};
  club.evaluation = {
      {"tournament_status",
       {{"league", league}, {"cup", cupResult(season["cup_round"])}, {"cl", cupResult(season["cl_round"])}}},
      {"board_comment", commentOn(season, moved)},
      {"unique_daily_logins", user.visits.days},
      {"rewards", Json::array({{{"type", "cash"}, {"amount", prizeOf(club)}}})}};
}

/// A prize waits with those of the same ranking that its manager hasn't taken yet.
void addPrize(Club& club, const std::string& ranking, int credits) {
  const auto isSame = [&](const Json& prize) { return prize["type"] == ranking; };
  const auto waiting = std::ranges::find_if(club.prizes, isSame);
  if (waiting != club.prizes.end()) {
    credits += (*waiting)["reward"]["amount"].get<int>();
    club.prizes.erase(waiting);
  }
  club.prizes.push_back(
      {{"type", ranking}, {"reward", {{"type", "credits"}, {"values", credits}, {"amount", credits}}}});
}

/// The best managers of each ranking have a prize to take.
void award(World& world, const std::string& name, Ranking ranking) {
  for (Club& club : world.clubs()) {
    if (!club.isManaged) continue;
    for (const Rules::Scope& scope : Rules::scopes) {
      if (!isInScope(scope, club, club)) continue;
      const auto isBetter = [&](const Club& other) {
        return isAhead(other, club, ranking) && isInScope(scope, other, club);
      };
      const int credits = rankPrize(club, ranking, 1 + int(std::ranges::count_if(world.clubs(), isBetter)));
      if (credits > 0) addPrize(club, name + "_" + scope.name, credits);
    }
  }
}

void grow(World& world, Club& club) {
  Dice& dice = world.dice();
  std::vector<std::string> placesLeft;
  for (Player& player : club.squad) {
    if (retiresBefore(player, world.round())) {  // a youngster takes his place
      placesLeft.push_back(player.position);
      retire(world, club, player);
      continue;
    }
    const int age = ageOf(world, player);
    const int usual = Rules::growth(age, bloomOf(player)), talent = age <= 26 ? talentOf(player) / 2 : 0;
    constexpr int usualLead = 3;  // a player with more has nobody to learn from
    const int lead = Rules::leadOver(club.league, skillSumOf(player).best());
    double wanted = usual + talent + club.boost(AssistantManager) / 6;
    if (wanted > 0) wanted /= Rules::reluctance(lead - usualLead);
    const int growth = int(std::floor(wanted)) + dice.happens(wanted - std::floor(wanted));
    for (int& skill : player.skills) {  // what was trained beyond the usual stays
      skill = std::clamp(skill + growth + dice.pick(-1, 1), 1, std::max(skill, Rules::usualSkill));
    }
  }
  for (const std::string& place : placesLeft) fillPlace(world, club, place);
  if (!club.isManaged) chooseLineup(world, club);
}

void beginAnew(World& world, Club& club) {
  club.tally = {};
  club.form.clear();
  club.tour.lastSeasonPoints = std::exchange(club.tour.seasonPoints, 0);
  club.ladderMatches = 0;
  club.books.lastSeason = std::exchange(club.books.season, {});
  grow(world, club);
  Inbox::fromStaff(world, club, Inbox::News::NewSeason);
  Inbox::fromGame(world, club, "A new season", "All leagues start afresh. May the best club win!");
}

template <typename T>
void keepLatest(std::vector<T>& all, std::size_t count) {
  all.erase(all.begin(), all.end() - std::ptrdiff_t(std::min(all.size(), count)));
}

/// Managers may look at the season that has just ended; all else is forgotten.
void tidy(World& world) {
  for (Club& club : world.clubs()) {
    History::remember(world, club);
    if (!club.isManaged) keepLatest(club.results, Rules::resultsKept);
  }
  const auto isManaged = [&](int club) { return world.clubs()[std::size_t(club)].isManaged; };
  std::erase_if(world.matches(), [&](const Match& match) {
    return match.round < world.round() - Rules::roundsInSeason || (!isManaged(match.home) && !isManaged(match.away));
  });
  keepLatest(world.transfers(), Rules::transfersKept);
}

}  // namespace

void turn(World& world) {
  for (Club& club : world.clubs()) closeCareers(world, club);  // in the league where it was played
  std::vector<Table> tables;
  for (int league = 0; league < int(Rules::leagues.size()); ++league) {
    tables.push_back(table(world, league));
    close(world, league, tables.back());
  }
  award(world, "ladder", Ranking::Ladder);  // among those of the season that is over
  award(world, "world_tour", Ranking::WorldTour);
  for (std::size_t league = 0; league + 1 < tables.size(); ++league) {
    exchange(world, int(league), tables[league], tables[league + 1]);
  }
  for (Club& club : world.clubs()) {
    if (club.isInLeague()) judge(club);
  }
  for (auto& [token, user] : world.users()) {
    if (!user.hasClub()) continue;
    Club& club = world.clubOf(user);
    if (const int credits = club.boost(Secretary); credits > 0) {
      Inbox::present(world, club, Inbox::News::Present, {{"type", "credits"}, {"amount", credits}});
    }
    if (club.isInLeague()) evaluate(user, club);
    user.visits.days = user.visits.lastDay = 0;
  }
  for (Club& club : world.clubs()) beginAnew(world, club);
  tidy(world);
  begin(world);
}

}  // namespace Season
