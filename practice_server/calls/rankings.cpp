// Rankings: of clubs, of managers, on the ladder and on the world tour, with the prizes of the last season.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Names.h"

namespace {

/// A page of a ranking: all clubs of the world or of a country, best first, and the user's own.
template <typename Worth>
Json ranking(World& world, User& user, const Request& request, const char* name, Worth worth) {
  const std::string country = request["country"].toLower().toStdString();
  const qint64 franchise = request["franchise_id"].toLongLong();
  std::vector<const Club*> clubs;
  for (const Club& club : world.clubs()) {  // a country's ranking has all of its clubs, whomever they support
    const bool isListed =
        !country.empty() ? club.card["country"] == country : franchise == 0 || club.card["franchise_id"] == franchise;
    if (isListed) clubs.push_back(&club);
  }
  const auto worthOf = [&](const Club* club) { return worth(*club); };
  std::ranges::stable_sort(clubs, std::greater(), worthOf);
  const std::size_t offset = request["offset"].toUInt(), limit = std::clamp(request["limit"].toInt(), 1, 50);
  Json page = Json::array(), own;
  for (std::size_t i = 0; i < clubs.size(); ++i) {
    const bool isOwn = clubs[i] == &world.clubOf(user), isOnPage = i >= offset && i < offset + limit;
    if (!isOwn && !isOnPage) continue;
    Json card = rivalCard(world, *clubs[i]);
    const auto first = std::ranges::lower_bound(clubs, worthOf(clubs[i]), std::greater(), worthOf);
    card["rank"] = first - clubs.begin() + 1;  // equals share a place
    card["own_club"] = isOwn;
    if (isOwn) own = card;
    if (isOnPage) page.push_back(std::move(card));
  }
  return {{name, page}, {"own", own}, {"countries", Names::countries}};
}

Json getClubRanks(World& world, User& user, const Request& request) {
  Json data = ranking(world, user, request, "clubs", qualityOf);
  for (const Json& franchise : world.franchises()) {
    if (franchise["id"] == request["franchise_id"].toLongLong()) data["franchise"] = franchise;
  }
  return data;
}

Json getManagerRanks(World& world, User& user, const Request& request) {
  return ranking(world, user, request, "managers", [](const Club& club) {
    return std::pair(club.card["manager_reputation_level"].get<int>(), club.experience);
  });
}

/// A page of the clubs by their points, those around the user's own, and where it stands in each of the four rankings.
Json ranksBy(World& world, const User& user, const Request& request, Season::Ranking ranking, const char* name) {
  constexpr std::size_t clubsAround = 5;
  const auto isAhead = [=](const Club* club, const Club* other) { return Season::isAhead(*club, *other, ranking); };
  const Club& own = world.clubOf(user);
  const Rules::Scope* chosen = &Rules::scopes.front();
  for (const Rules::Scope& scope : Rules::scopes) {
    if (!request[scope.field].isEmpty()) chosen = &scope;
  }
  std::vector<const Club*> clubs;
  for (const Club& club : world.clubs()) {
    if (isInScope(*chosen, club, own)) clubs.push_back(&club);
  }
  std::ranges::stable_sort(clubs, isAhead);
  const auto rows = [&](std::size_t from, std::size_t count) {
    Json page = Json::array();
    for (std::size_t i = from; i < std::min(from + count, clubs.size()); ++i) {
      const auto better = std::ranges::count_if(clubs, [&](const Club* club) { return isAhead(club, clubs[i]); });
      Json& row = page.emplace_back(Json{{"club", rivalCard(world, *clubs[i])}, {"rank", better + 1}});
      row["rating"] = Season::pointsOf(*clubs[i], ranking);
      const int credits = Season::rankPrize(*clubs[i], ranking, int(better) + 1);
      if (credits == 0) continue;
      row["reward_credits"] = credits;
      row["reward"] = {{"type", "credits"}, {"values", credits}};
    }
    return page;
  };
  const std::size_t place = std::size_t(std::ranges::find(clubs, &own) - clubs.begin());
  const std::size_t last = clubs.size() - std::min(clubs.size(), clubsAround);
  return {{"own_ranks", ranksIn(world, own, ranking)},
          {name, rows(request["offset"].toUInt(), std::size_t(std::clamp(request["limit"].toInt(), 1, 50)))},
          {std::string(name) == "ladder" ? "own_ladder" : "surrounding_ranks",
           rows(std::min(place - std::min(place, clubsAround / 2), last), clubsAround)}};
}

Json getTourRanks(World& world, User& user, const Request& request) {
  using enum Season::Ranking;
  const bool isOver = request["season"].toInt() == world.seasonNumber() - 1;
  Json data = ranksBy(world, user, request, isOver ? LastWorldTour : WorldTour, "ranks");
  data["current_season"] = world.seasonNumber();
  data["show_season_tabs"] = world.season() > 0;
  data["season_end"] = world.endOfSeason();
  return data;
}

Json getLadder(World& world, User& user, const Request& request) {
  Json data = ranksBy(world, user, request, Season::Ranking::Ladder, "ladder");
  for (const char* list : {"ladder", "own_ladder"}) {
    for (Json& row : data[list]) row.erase("reward");
  }
  return data;
}

Json claimPrize(World& world, User& user, const Request& request) {
  Json& prizes = world.clubOf(user).prizes;
  for (auto prize = prizes.begin(); prize != prizes.end(); ++prize) {
    if ((*prize)["type"] != request["type"].toStdString()) continue;
    const Json row = (*prize)["reward"];
    prizes.erase(prize);
    reward(world, user, row);
    return {{"rewards", Json::array({row})}};
  }
  throw Error{"nothing_to_claim"};
}

}  // namespace

Json ranksIn(const World& world, const Club& own, Season::Ranking ranking) {
  Json ranks;
  for (const Rules::Scope& scope : Rules::scopes) {
    const auto isBetter = [&](const Club& club) { return isInScope(scope, club, own) && isAhead(club, own, ranking); };
    ranks[scope.name] = isInScope(scope, own, own) ? 1 + std::ranges::count_if(world.clubs(), isBetter) : 0;
  }
  return ranks;
}

Json prizesOf(const Club& club, const std::string& competition) {
  Json prizes = Json::array();
  for (const Json& prize : club.prizes) {
    if (prize["type"].get<std::string>().starts_with(competition)) prizes.push_back(prize);
  }
  return prizes;
}

Endpoints rankingEndpoints() {
  return {{"club/get-clubs-ranks", getClubRanks},         {"user/get-manager-reputation", getManagerRanks},
          {"world-tour/get-ranks", getTourRanks},         {"tournament/get-ladder", getLadder},
          {"world-tour/claim-season-reward", claimPrize}, {"tournament/claim-ladder-reward", claimPrize}};
}
