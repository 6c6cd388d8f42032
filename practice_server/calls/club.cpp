// Club pages: who a club is, what it has done, where it stands among others, and how its manager changes it.

#include <QDateTime>

#include "practice_server/calls/Forms.h"
#include "practice_server/world/History.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Names.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"

namespace {

Json getClub(World& world, Json& user, const Request& request) {
  const Club& club = clubFrom(world, user, request);
  Json card = clubCard(world, club);
  card["ranks"] = ranksOf(world, club);
  card["kits"] = kitsOf(club);
  if (&club == &world.clubOf(user)) {
    card["own_club"] = true;
    card["sponsor_skip_cost"] = Rules::skipCost;
    card["sponsor_expiry"] = secondsWithSponsor(world, club);
  } else {
    card.erase("cash");
    card["is_blocked"] = isBlocked(user, club);
    if (user.value("friends", Json::object()).contains(card["user_id"].dump()))
      card["friend_info"] = {{"is_facebook_friend", 0}};
  }
  return card;
}

Json search(World& world, Json&, const Request& request) {
  constexpr std::size_t most = 30;
  const QString wanted = request["q"].trimmed();
  const auto isFound = [&](const Club& club) {
    const auto has = [&](const char* key) {
      return QString::fromStdString(club.card[key]).contains(wanted, Qt::CaseInsensitive);
    };
    return has("name") || has("manager_name") || wanted == QString::number(club.id());
  };
  Json clubs = Json::array();
  for (const Club& club : world.clubs()) {
    if (clubs.size() == most || !isFound(club)) continue;
    clubs.push_back(rivalCard(world, club));
    clubs.back()["ranks"] = ranksOf(world, club);
  }
  return {{"clubs", clubs}};
}

Json getFixtures(World& world, Json& user, const Request& request) {
  const Club& club = clubFrom(world, user, request);
  Json fixtures = Json::array();
  for (const Match* match : Matches::allOf(world, world.numberOf(club))) {
    const bool isOfSeason = match->round / Rules::roundsInSeason == world.season();
    if (isOfSeason) fixtures.push_back(Matches::fixture(world, *match, user["club"]));
  }
  return {{"league_status", club.leagueStatus()},
          {"wt_amount", Rules::matchesToLeague},
          {"has_live_match", isPlaying(world, user)},
          {"fixtures", fixtures}};
}

Json getHistoryStats(World& world, Json& user, const Request& request) {
  return {{"stats", History::seasonsOf(world, clubFrom(world, user, request))}};
}

Json transfersOf(World& world, const Club& club, std::size_t offset, std::size_t limit) {
  Json transfers = Json::array();
  for (auto transfer = world.transfers().rbegin(); transfer != world.transfers().rend(); ++transfer) {
    if (transfer->from != club.id()) continue;  // the client shows who was sold
    if (offset > 0 && offset--) continue;
    if (transfers.size() == limit) break;
    transfers.push_back(playerCard(world, transfer->player));
    transfers.back()["transfer_history"] = {{"time", transfer->time}, {"price", transfer->price}};
  }
  return transfers;
}

Json getHistoryTransfers(World& world, Json& user, const Request& request) {
  const std::size_t limit = std::clamp(request["limit"].toInt(), 1, 50);
  return {{"transfers", transfersOf(world, clubFrom(world, user, request), request["offset"].toUInt(), limit)}};
}

Json getRecords(World& world, Json& user, const Request& request) {
  return {{"records", History::recordsOf(world, clubFrom(world, user, request))}};
}

/// 1 for a cup that was won, 2 for a lost final; 0 for less.
int placeIn(const Json& season, const char* cup) {
  const std::string round = season.value(cup, "");
  return round == "won" ? 1 : round == "runnerup" ? 2 : 0;
}

/// The managers of the world look in every day.
qint64 lastSeen(World& world, const Club& club) {
  for (const auto& [token, user] : world.users()) {
    if (World::hasClub(user) && &world.clubOf(user) == &club) return user.value("last_seen", world.now());
  }
  return world.now();
}

Json getHistory(World& world, Json& user, const Request& request) {
  const Club& club = clubFrom(world, user, request);
  Json total{{"matches", 0}, {"won", 0}, {"drawn", 0}, {"lost", 0}, {"goals", 0}, {"goals_against", 0}, {"points", 0}};
  Json trophies;
  for (const char* competition : {"1", "2", "3"}) trophies[competition] = {{"1", 0}, {"2", 0}, {"3", 0}};
  for (const Json& season : History::seasonsOf(world, club)) {
    for (auto& [key, value] : total.items()) value = value.get<int>() + season[key].get<int>();
    if (season["season"] == world.seasonNumber()) continue;
    const auto count = [&](const char* competition, int place) {
      if (place > 0 && place <= 3) trophies[competition][std::to_string(place)].get_ref<Json::number_integer_t&>() += 1;
    };
    count("1", season["rank"]);
    count("2", placeIn(season, "cup_round"));
    count("3", placeIn(season, "cl_round"));
  }
  total["goals_diff"] = total["goals"].get<int>() - total["goals_against"].get<int>();
  const auto dateOf = [](qint64 time) {
    return QDateTime::fromSecsSinceEpoch(time).date().toString("d MMM yyyy").toStdString();
  };
  return {{"transfers", transfersOf(world, club, 0, 5)},
          {"trophies", {{"trophy_count", trophies}}},
          {"club",
           {{"entered_league", club.isInLeague()},
            {"created_date", dateOf(club.card["created"])},
            {"id", club.id()},
            {"last_login_date", dateOf(lastSeen(world, club))}}},
          {"performance_history", total},
          {"achievement", bestAchievement(club)},
          {"records", {{"match", History::recordsOf(world, club)["biggest_win"]}}}};
}

/// A page of a ranking: all clubs of the world or of a country, best first, and the user's own.
template <typename Worth>
Json ranking(World& world, Json& user, const Request& request, const char* name, Worth worth) {
  const std::string country = request["country"].toLower().toStdString();
  const qint64 franchise = request["franchise_id"].toLongLong();
  std::vector<const Club*> clubs;
  for (const Club& club : world.clubs()) {  // a country's ranking has all of its clubs, whomever they support
    const bool isListed =
        !country.empty() ? club.card["country"] == country : franchise == 0 || club.card["franchise_id"] == franchise;
    if (isListed) clubs.push_back(&club);
  }
  std::ranges::stable_sort(clubs, std::greater(), [&](const Club* club) { return worth(*club); });
  const std::size_t offset = request["offset"].toUInt(), limit = std::clamp(request["limit"].toInt(), 1, 50);
  Json page = Json::array(), own;
  for (std::size_t i = 0; i < clubs.size(); ++i) {
    const bool isOwn = clubs[i] == &world.clubOf(user), isOnPage = i >= offset && i < offset + limit;
    if (!isOwn && !isOnPage) continue;
    Json card = rivalCard(world, *clubs[i]);
    card["rank"] = i + 1;
    card["own_club"] = isOwn;
    if (isOwn) own = card;
    if (isOnPage) page.push_back(std::move(card));
  }
  return {{name, page}, {"own", own}, {"countries", Names::countries}};
}

Json getClubRanks(World& world, Json& user, const Request& request) {
  Json data = ranking(world, user, request, "clubs", qualityOf);
  for (const Json& franchise : world.franchises()) {
    if (franchise["id"] == request["franchise_id"].toLongLong()) data["franchise"] = franchise;
  }
  return data;
}

Json getManagerRanks(World& world, Json& user, const Request& request) {
  return ranking(world, user, request, "managers", [](const Club& club) {
    return std::pair(club.card["manager_reputation_level"].get<int>(), club.experience);
  });
}

Json getSettings(World& world, Json& user, const Request&) {
  Json card = clubCard(world, world.clubOf(user));
  card["kits"] = kitsOf(world.clubOf(user));
  return {{"club", card},
          {"countries", Names::countries},
          {"set_country_price", Rules::countryChangePrice},
          {"franchise_change_price", Rules::franchiseChangePrice},
          {"email", user["profile"].value("email", "")},
          {"languages", languagesOnOffer()}};
}

/// Answers a call that writes texts of the request into the own club.
Endpoint renaming(std::map<const char*, const char*> keys) {
  return [keys](World& world, Json& user, const Request& request) -> Json {
    Club& club = world.clubOf(user);
    for (const auto& [field, key] : keys) {
      if (!request[field].isEmpty()) club.card[key] = nameIn(request, field);
    }
    return {{"club", clubCard(world, club)}};
  };
}

Json setCountry(World& world, Json& user, const Request& request) {
  const std::string country = countryIn(request);
  charge(user, Rules::countryChangePrice);
  world.clubOf(user).card["country"] = country;
  return {{"club", clubCard(world, world.clubOf(user))}};
}

/// Managers come from everywhere, also from where no club is.
Json setManagerCountry(World& world, Json& user, const Request& request) {
  constexpr int longestCode = 6;
  const QString country = request["country"].toLower();
  if (country.size() < 2 || country.size() > longestCode) throw Error{"country_does_not_exist"};
  world.clubOf(user).card["manager_country"] = country.toStdString();
  return {{"success", true}};
}

Json setKit(World& world, Json& user, const Request& request) {
  Club& club = world.clubOf(user);
  const std::string type = request["type"] == "keeperary" ? "keeper" : request["type"].toStdString();
  Json kits = kitsOf(club);
  if (!kits.contains(type)) throw Error{"invalid_request"};
  kits[type] = kitFrom(request["kit"], kits[type]);
  if (kits["primary"]["shirt_color_1"] == kits["secondary"]["shirt_color_1"]) throw Error{"kits_too_similar"};
  club.card["kits"] = kits;
  club.card["kit"] = kits["primary"];
  return {{"club", clubCard(world, club)}};
}

Json setFranchise(World& world, Json& user, const Request& request) {
  const auto isChosen = [&](const Json& one) { return one["id"] == request["franchise_id"].toLongLong(); };
  if (std::ranges::none_of(world.franchises(), isChosen)) throw Error{"franchise_not_found"};
  if (world.clubOf(user).card["franchise_id"] != 0) charge(user, Rules::franchiseChangePrice);
  world.clubOf(user).card["franchise_id"] = request["franchise_id"].toLongLong();
  return {{"club", ownClubCard(world, user)}};
}

Json setEmail(World&, Json& user, const Request& request) {
  user["profile"]["email"] = request["email"].toStdString();
  return {{"success", true}};
}

}  // namespace

Endpoints clubEndpoints() {
  return {{"club/get-club", getClub},
          {"club/search", search},
          {"club/report-club", accept},
          {"club/get-fixtures-2", getFixtures},
          {"club/get-history2", getHistory},
          {"club/get-records", getRecords},
          {"club/get-history-stats-2", getHistoryStats},
          {"club/get-history-transfers", getHistoryTransfers},
          {"club/get-clubs-ranks", getClubRanks},
          {"user/get-manager-reputation", getManagerRanks},
          {"user/get-settings", getSettings},
          {"club/set-name", renaming({{"name", "name"}, {"name_medium", "name_medium"}})},
          {"club/set-city", renaming({{"city", "city"}})},
          {"club/set-stadium-name", renaming({{"stadium", "stadium"}, {"city", "city"}})},
          {"club/set-country", setCountry},
          {"user/set-user-country", setManagerCountry},
          {"club/set-kit", setKit},
          {"club/set-franchise", setFranchise},
          {"user/set-user-email", setEmail},
          {"user/save-rating", accept}};
}
