// Fan clubs: a team that many managers support together, and what they win with it.

#include <cmath>

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Season.h"

namespace {

struct Fans {
  const Json* franchise = nullptr;
  std::vector<const Club*> clubs = {};

  int sum(int Club::Tally::*result) const {
    int all = 0;
    for (const Club* club : clubs) all += club->tally.*result;
    return all;
  }
  int points() const { return 3 * sum(&Club::Tally::won) + sum(&Club::Tally::drawn); }
};

/// All fan clubs, the one whose teams have won the most points first.
std::vector<Fans> fanClubs(const World& world) {
  std::vector<Fans> all;
  for (const Json& franchise : world.franchises()) {
    Fans fans{&franchise};
    for (const Club& club : world.clubs()) {
      if (club.card["franchise_id"] == franchise["id"]) fans.clubs.push_back(&club);
    }
    std::ranges::stable_sort(fans.clubs, std::greater(), [](const Club* club) { return qualityOf(*club); });
    all.push_back(std::move(fans));
  }
  std::ranges::stable_sort(all, std::greater(), &Fans::points);
  return all;
}

/// Most managers of a great club play in leagues that this world leaves out.
std::size_t crowdOf(const Fans& fans) {
  return 40 + std::size_t((*fans.franchise)["id"].get<qint64>() * 61 % 900) + fans.clubs.size();
}

Json fansCard(const Fans& fans, std::size_t rank) {
  Json card = *fans.franchise;
  card["clubs_count"] = card["reputation"] = crowdOf(fans);
  card["rank"] = card["world_rank"] = rank;
  card["won"] = fans.sum(&Club::Tally::won);
  card["draw"] = fans.sum(&Club::Tally::drawn);
  card["p"] = card["fan_score"] = fans.points();
  return card;
}

qint64 franchiseIn(World& world, User& user, const Request& request) {
  const qint64 id = request["franchise_id"].toLongLong();
  return id > 0 ? id : world.clubOf(user).card["franchise_id"].get<qint64>();
}

std::vector<Fans>::const_iterator find(const std::vector<Fans>& all, qint64 franchise) {
  return std::ranges::find_if(all, [&](const Fans& fans) { return (*fans.franchise)["id"] == franchise; });
}

/// How often the teams of a fan club have won in the international cup of this season.
int winsAbroad(const World& world, const Fans& fans) {
  int wins = 0;
  for (const Match::Type stage : {Match::InternationalGroup, Match::InternationalKnockout, Match::InternationalFinal}) {
    for (const Match* match : Season::matches(world, stage)) {
      for (const Club* club : fans.clubs) {
        const int number = world.numberOf(*club);
        wins += match->isPlayed() && Matches::takesPart(world, number, *match) &&
                match->goalsOf(number) > match->goalsAgainst(number);
      }
    }
  }
  return wins;
}

/// A duel lasts a season; then each of both meets somebody else.
const Fans& rivalOf(const World& world, const std::vector<Fans>& all, const Fans& own) {
  const int count = int(world.franchises().size()), number = int(own.franchise - world.franchises().data());
  const int other = (world.season() + count - number) % count;
  const int rival = other == number ? (number + count / 2) % count : other;
  return *std::ranges::find(all, &world.franchises()[std::size_t(rival)], &Fans::franchise);
}

double averagePoints(const Fans& fans) {
  int points = 0;
  for (const Club* club : fans.clubs) points += club->tally.points();
  return points / double(fans.clubs.size());
}

/// What a manager can win with his fan club, once in the second half of each season. It waits until he takes it.
struct FanReward {
  const char* type;
  int rarity, credits;
  qint64 cash;
};
constexpr std::array fanRewards{FanReward{"fan", 1, 3, 250'000}, FanReward{"personal", 1, 3, 250'000},
                                FanReward{"team", 2, 8, 750'000}};

bool isWon(const World& world, const User& user, const std::string& type) {
  constexpr int winners = 5;
  const std::vector<Fans> all = fanClubs(world);
  const auto own = find(all, world.clubOf(user).card["franchise_id"]);
  if (own == all.end()) return false;
  if (type == "fan") return winsAbroad(world, *own) > winsAbroad(world, rivalOf(world, all, *own));
  if (type == "personal") return world.clubOf(user).tally.points() > averagePoints(*own);
  return std::ranges::count_if(all, [&](const Fans& fans) { return averagePoints(fans) > averagePoints(*own); }) <
         winners;
}

/// A chest is for the user's own fan club, whichever he looks at.
bool isClaimable(const World& world, const User& user, const Fans& fans, const char* type) {
  return (*fans.franchise)["id"] == world.clubOf(user).card["franchise_id"] && hasFanChest(user, type);
}

Json claimFanReward(World& world, User& user, const Request& request) {
  for (const auto& [type, rarity, credits, cash] : fanRewards) {
    if (request["reward_type"] != type || !hasFanChest(user, type)) continue;
    user.fanChests.waiting.erase(type);
    const Json rewards{{{"type", "credits"}, {"amount", credits}}, {{"type", "cash"}, {"amount", cash}}};
    for (const Json& row : rewards) reward(world, user, row);
    return {{"rewards", rewards}, {"rarity", rarity}};
  }
  throw Error{"nothing_to_claim"};
}

/// The duel of this season, or the one that he has won, until he takes the chest.
Json duel(const World& world, const User& user, const std::vector<Fans>& all, std::vector<Fans>::const_iterator own) {
  const bool isWon = isClaimable(world, user, *own, "fan");
  if (isWon && !user.fanChests.duel.is_null()) return user.fanChests.duel;
  const Fans& rival = rivalOf(world, all, *own);
  return {{"quest",
           {{"type", "cl_wins"},
            {"ends", world.endOfSeason() - world.now()},
            {"score", {winsAbroad(world, *own), winsAbroad(world, rival)}},
            {"replace", Json::object()}}},
          {"rewards", Json::array({{{"rarity", fanRewards[0].rarity}, {"claimable", isWon}}})},
          {"franchises", {*own->franchise, *rival.franchise}}};
}

Json newestOf(const World& world, const Fans& fans) {
  std::vector<const Club*> clubs = fans.clubs;
  std::ranges::stable_sort(clubs, std::greater(), [](const Club* club) { return club->card["created"].get<qint64>(); });
  Json cards = Json::array();
  for (const Club* club : clubs) cards.push_back(rivalCard(world, *club));
  return cards;
}

Json getFanRanks(World& world, User& user, const Request& request) {
  const std::vector<Fans> all = fanClubs(world);
  const qint64 id = franchiseIn(world, user, request);
  const auto own = find(all, id);
  if (own == all.end()) throw Error{"no_franchise"};
  const auto isBetterAtHome = [&](const Fans& fans) {
    return fans.points() > own->points() && (*fans.franchise)["country"] == (*own->franchise)["country"];
  };
  Json clubs = Json::array();
  for (std::size_t i = 0; i < std::min<std::size_t>(own->clubs.size(), 5); ++i) {
    clubs.push_back(rivalCard(world, *own->clubs[i]));
    clubs.back()["ranks"] = {{"club", i + 1}, {"franchise", i + 1}};
  }
  const std::size_t rank = std::size_t(own - all.begin()) + 1;
  return {{"franchise", fansCard(*own, rank)},
          {"rank_info",
           {{"clubs_count", crowdOf(*own)},
            {"clubs_ranks", {{"clubs", clubs}}},
            {"world_rank", std::to_string(rank)},
            {"country_rank", std::to_string(1 + std::ranges::count_if(all, isBetterAtHome))}}},
          {"new_clubs", newestOf(world, *own)},
          {"quest_info", duel(world, user, all, own)}};
}

Json getFanStandings(World& world, User& user, const Request& request) {
  const std::vector<Fans> all = fanClubs(world);
  const std::string country = request["country"].toLower().toStdString();
  const std::size_t offset = request["offset"].toUInt(), limit = std::clamp(request["limit"].toInt(), 1, 50);
  Json rows = Json::array(), own, countries = Json::array();
  std::size_t place = 0;
  for (std::size_t i = 0; i < all.size(); ++i) {
    const Json& franchise = *all[i].franchise;
    if (std::ranges::find(countries, franchise["country"]) == countries.end())
      countries.push_back(franchise["country"]);
    Json card = fansCard(all[i], i + 1);
    card["country_rank"] = 1 + std::count_if(all.begin(), all.begin() + std::ptrdiff_t(i), [&](const Fans& better) {
                             return (*better.franchise)["country"] == franchise["country"];
                           });
    if (franchise["id"] == world.clubOf(user).card["franchise_id"]) own = card;
    if (!country.empty() && country != "world" && franchise["country"] != country) continue;
    if (place >= offset && place < offset + limit) rows.push_back(card);
    ++place;
  }
  return {{"franchises", rows}, {"own", own}, {"countries", countries}};
}

Json getFanLeague(World& world, User& user, const Request& request) {
  constexpr std::size_t clubsInFanLeague = 10;
  const std::vector<Fans> all = fanClubs(world);
  const qint64 id = franchiseIn(world, user, request);
  const auto own = find(all, id);
  if (own == all.end()) throw Error{"franchise_inactive"};
  const std::size_t from = std::size_t(own - all.begin()) / clubsInFanLeague * clubsInFanLeague;
  Json standings = Json::array();
  for (std::size_t i = from; i < std::min(from + clubsInFanLeague, all.size()); ++i) {
    standings.push_back(fansCard(all[i], i - from + 1));
  }
  std::stable_sort(standings.begin(), standings.end(), [](const Json& a, const Json& b) { return a["p"] > b["p"]; });
  for (std::size_t i = 0; i < standings.size(); ++i) standings[i]["rank"] = i + 1;
  const auto chest = [&](const FanReward& won) {
    return Json{{"gift_rarity", won.rarity}, {"claimable", isClaimable(world, user, *own, won.type)}};
  };
  return {{"tournament_countdown", world.endOfSeason() - world.now()},
          {"data", {{"standings", standings}}},
          {"rewards", {{"personal", chest(fanRewards[1])}, {"team", chest(fanRewards[2])}}},
          {"personal_score",
           {{"points", world.clubOf(user).tally.points()},
            {"franchise_points", std::round(averagePoints(*own) * 10) / 10}}}};
}

}  // namespace

void winFanChests(const World& world, User& user) {
  if (std::exchange(user.fanChests.lastLook, world.round()) == world.round()) return;
  if (world.roundOfSeason() < Rules::roundsInSeason / 2) return;
  for (const FanReward& one : fanRewards) {
    std::optional<int>& lastWon = user.fanChests.won[one.type];
    if (lastWon == world.season() || !isWon(world, user, one.type)) continue;
    lastWon = world.season();
    user.fanChests.waiting.insert(one.type);
    if (one.type != std::string("fan")) continue;
    const std::vector<Fans> all = fanClubs(world);
    user.fanChests.duel = {};
    user.fanChests.duel = duel(world, user, all, find(all, world.clubOf(user).card["franchise_id"]));
  }
}

bool hasFanChest(const User& user, const char* type) { return user.fanChests.waiting.contains(type); }

Endpoints fanEndpoints() {
  return {{"club/get-club-fan-ranks2", getFanRanks},
          {"club/get-fan-league-standings", getFanStandings},
          {"tournament/get-fan-league-2", getFanLeague},
          {"tournament/claim-fan-league-reward", claimFanReward}};
}
