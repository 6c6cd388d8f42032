// Fan clubs: a team that many managers support together, and what they win with it.

#include <cmath>

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Fans.h"

namespace {

/// Most managers of a great club play in leagues that this world leaves out.
std::size_t crowdOf(const Fans& fans) {
  // Worked out from the id, so a franchise keeps its crowd from call to call. Id 10 gives 40 +
  // 610, and the clubs of this world come on top.
  return 40 + std::size_t((*fans.franchise)["id"].get<qint64>() * 61 % 900) + fans.clubs.size();
}

// The caller gives the rank, counted from one: the place in the world for the ranks and standings,
// the place in the league for getFanLeague.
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
  // A missing or unreadable id is read as 0, and so means the franchise of the user's own club.
  return id > 0 ? id : world.clubOf(user).card["franchise_id"].get<qint64>();
}

/// What a manager can win with his fan club in each season. It waits until he takes it.
struct FanReward {
  // Both the reward_type that the client sends and the key under which the chest waits in the
  // user's fanChests.
  const char* type;
  int rarity, credits;
  qint64 cash;
};
// The order matters: duel takes the first, getFanLeague the second, and teamReward and
// claimFanReward count on the team's being last.
constexpr std::array fanRewards{FanReward{"fan", 1, 3, 250'000}, FanReward{"personal", 1, 3, 250'000},
                                FanReward{"team", 2, 8, 750'000}};
constexpr FanReward gold{"gold", 3, 7, 750'000};  // on top of the team's, for the first three of the fan league

// A waiting gold chest lifts only the rarity shown, from 2 to 3. Its credits and cash are added by
// claimFanReward.
FanReward teamReward(const User& user) {
  FanReward won = fanRewards[2];
  if (hasFanChest(user, gold.type)) won.rarity = gold.rarity;
  return won;
}

/// A chest is for the user's own fan club, whichever he looks at.
bool isClaimable(const World& world, const User& user, const Fans& fans, const char* type) {
  return (*fans.franchise)["id"] == world.clubOf(user).card["franchise_id"] && hasFanChest(user, type);
}

/// All chests of a kind are opened together: a claim that is sent again must find nothing.
Json claimFanReward(World& world, User& user, const Request& request) {
  // The team's reward is worked out before anything is erased, while the gold chest can still
  // raise its rarity. Gold is not in this list, so it can't be claimed by its own name.
  const std::array all{fanRewards[0], fanRewards[1], teamReward(user)};
  const auto won = std::ranges::find(all, request["reward_type"], &FanReward::type);
  if (won == all.end() || !hasFanChest(user, won->type)) throw Error{"nothing_to_claim"};
  // erase tells how many chests it removed, and the sums are multiplied by that. Two team chests
  // and one gold chest give 2 * 8 + 7 = 23 credits and 2,250,000 cash.
  const auto chests = qint64(user.fanChests.erase(won->type));
  const auto golden = won == &all.back() ? qint64(user.fanChests.erase(gold.type)) : 0;
  const Json rewards{{{"type", "credits"}, {"amount", chests * won->credits + golden * gold.credits}},
                     {{"type", "cash"}, {"amount", chests * won->cash + golden * gold.cash}}};
  for (const Json& row : rewards) reward(world, user, row);
  return {{"rewards", rewards}, {"rarity", won->rarity}};
}

// own must point into all and not to its end, as it is read at once. Callers check that first.
Json duel(const World& world, const User& user, const std::vector<Fans>& all, Fans::Place own) {
  const Fans& rival = Fans::rivalOf(world, all, *own);
  return {{"quest",
           {{"type", "cl_wins"},
            {"ends", world.endOfSeason() - world.now()},
            {"score", {own->winsAbroad(world), rival.winsAbroad(world)}},
            {"replace", Json::object()}}},
          {"rewards",
           Json::array({{{"rarity", fanRewards[0].rarity}, {"claimable", isClaimable(world, user, *own, "fan")}}})},
          {"franchises", {*own->franchise, *rival.franchise}}};
}

/// The newest managers. One who has been promoted since he began is no new manager any more.
Json newestOf(const World& world, const Fans& fans) {
  // A copy of the pointers, so that filtering and sorting leave the fans' own list as it was.
  std::vector<const Club*> clubs = fans.clubs;
  std::erase_if(clubs, [](const Club* club) { return club->league > Rules::firstLeague; });
  // Latest creation first. Clubs with the same time keep the order they had.
  std::ranges::stable_sort(clubs, std::greater(), [](const Club* club) { return club->card["created"].get<qint64>(); });
  Json cards = Json::array();
  for (const Club* club : clubs) cards.push_back(rivalCard(world, *club));
  return cards;
}

/// Among those of its country, in the order of the world.
int placeAtHome(const std::vector<Fans>& all, Fans::Place place) {
  // Counts the compatriots in front of the place, so the list must be in the order of rank. If
  // franchises of one country stand first, fourth and sixth, the sixth gets 1 + 2 = 3.
  const Json& country = (*place->franchise)["country"];
  return 1 + int(std::count_if(all.begin(), place,
                               [&](const Fans& better) { return (*better.franchise)["country"] == country; }));
}

Json getFanRanks(World& world, User& user, const Request& request) {
  const std::vector<Fans> all = Fans::of(world);
  const qint64 id = franchiseIn(world, user, request);
  const auto own = Fans::find(all, id);
  if (own == all.end()) throw Error{"no_franchise"};
  std::vector<const Club*> best = own->clubs;
  // Best quality first, of which the loop below shows five at most.
  std::ranges::stable_sort(best, std::greater(), [](const Club* club) { return qualityOf(*club); });
  Json clubs = Json::array();
  for (std::size_t i = 0; i < std::min<std::size_t>(best.size(), 5); ++i) {
    clubs.push_back(rivalCard(world, *best[i]));
    const Json rank = ranksOf(world, *best[i])["club"];
    clubs.back()["ranks"] = {{"club", rank}, {"franchise", rank}};
  }
  const std::size_t rank = std::size_t(own - all.begin()) + 1;
  return {{"franchise", fansCard(*own, rank)},
          {"rank_info",
           {{"clubs_count", crowdOf(*own)},
            {"clubs_ranks", {{"clubs", clubs}}},
            {"world_rank", std::to_string(rank)},
            {"country_rank", std::to_string(placeAtHome(all, own))}}},
          {"new_clubs", newestOf(world, *own)},
          {"quest_info", duel(world, user, all, own)}};
}

Json getFanStandings(World& world, User& user, const Request& request) {
  const std::vector<Fans> all = Fans::of(world);
  const std::string country = request["country"].toLower().toStdString();
  // A missing limit is read as 0 and raised to 1, and a larger one than 50 is cut to 50. A missing
  // offset starts at the top.
  const std::size_t offset = request["offset"].toUInt(), limit = std::clamp(request["limit"].toInt(), 1, 50);
  Json rows = Json::array(), own, countries = Json::array();
  std::size_t place = 0;
  for (std::size_t i = 0; i < all.size(); ++i) {
    const Json& franchise = *all[i].franchise;
    // Gathered before the filter below, so the client can offer the other countries even while it
    // shows one. For this the loop also runs on after the page is full.
    if (std::ranges::find(countries, franchise["country"]) == countries.end())
      countries.push_back(franchise["country"]);
    Json card = fansCard(all[i], i + 1);
    card["country_rank"] = placeAtHome(all, all.begin() + std::ptrdiff_t(i));
    // Taken before the filter as well: the user's own franchise is shown whichever country or page
    // he looks at. If it isn't in the list, own stays null.
    if (franchise["id"] == world.clubOf(user).card["franchise_id"]) own = card;
    if (!country.empty() && country != "world" && franchise["country"] != country) continue;
    // place counts only the rows that pass the filter, so the offset pages through one country
    // without gaps. The rank on the card is still that of the world.
    if (place >= offset && place < offset + limit) rows.push_back(card);
    ++place;
  }
  return {{"franchises", rows}, {"own", own}, {"countries", countries}};
}

Json getFanLeague(World& world, User& user, const Request& request) {
  const std::vector<Fans> all = Fans::of(world);
  const qint64 id = franchiseIn(world, user, request);
  const auto own = Fans::find(all, id);
  if (own == all.end()) throw Error{"franchise_inactive"};
  Json standings = Json::array();
  // The size before the row is added gives the rank, so the first row gets 1.
  for (const Fans& fans : own->league(world)) standings.push_back(fansCard(fans, standings.size() + 1));
  const auto chest = [&](const FanReward& won) {
    return Json{{"gift_rarity", won.rarity}, {"claimable", isClaimable(world, user, *own, won.type)}};
  };
  return {{"tournament_countdown", world.endOfSeason() - world.now()},
          {"data", {{"standings", standings}}},
          {"rewards", {{"personal", chest(fanRewards[1])}, {"team", chest(teamReward(user))}}},
          {"personal_score",
           {{"points", world.clubOf(user).tally.points()},
            {"franchise_points", std::round(own->averageFor(world.clubOf(user)) * 10) / 10}}}};
}

}  // namespace

// Tells only that at least one such chest waits. How many there are comes out when claimFanReward
// erases them.
bool hasFanChest(const User& user, const char* type) { return user.fanChests.contains(type); }

Endpoints fanEndpoints() {
  return {{"club/get-club-fan-ranks2", getFanRanks},
          {"club/get-fan-league-standings", getFanStandings},
          {"tournament/get-fan-league-2", getFanLeague},
          {"tournament/claim-fan-league-reward", claimFanReward}};
}
