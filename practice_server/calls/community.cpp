// Other people: the inbox, friends, and the fan clubs that many teams share.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Inbox.h"

namespace {

Json& messageIn(Club& club, const Request& request) {
  const auto found = std::ranges::find_if(
      club.messages, [&](const Json& message) { return message["id"] == request["message_id"].toInt(); });
  if (found == club.messages.end()) throw Error{"message_not_found"};
  return *found;
}

/// The newest come first.
Json getMessages(World& world, Json& user, const Request& request) {
  const std::vector<Json>& all = world.clubOf(user).messages;
  const std::size_t offset = request["offset"].toUInt(), limit = std::clamp(request["limit"].toInt(), 1, 60);
  Json page = Json::array();
  for (std::size_t i = offset; i < std::min(offset + limit, all.size()); ++i) {
    page.push_back(all[all.size() - 1 - i]);
    if (!page.back().contains("buttons")) continue;
    for (Json& button : page.back()["buttons"]) {
      if (button["type"] == "player") button["player"] = playerCard(world, button["player"]["id"].get<qint64>());
    }
  }
  return {{"total_count", all.size()}, {"messages", page}};
}

Json readMessage(World& world, Json& user, const Request& request) {
  messageIn(world.clubOf(user), request)["is_read"] = true;
  return {{"success", true}};
}

Json deleteMessage(World& world, Json& user, const Request& request) {
  Club& club = world.clubOf(user);
  club.messages.erase(club.messages.begin() + (&messageIn(club, request) - club.messages.data()));
  return {{"success", true}};
}

Json claimMessage(World& world, Json& user, const Request& request) {
  Json& message = messageIn(world.clubOf(user), request);
  if (!message.contains("gift")) throw Error{"nothing_to_claim"};
  const Json gift = message["gift"];
  message.erase("gift");
  reward(world, user, gift);
  return {{"type", gift["type"] == "credits" ? "zarvo" : "cash"}};
}

Json sendMessage(World& world, Json& user, const Request& request) {
  constexpr int longest = 1000;
  Club& to = clubFrom(world, user, request);
  const QString text = request["content"].trimmed().left(longest);
  if (text.isEmpty()) throw Error{"empty_message"};
  Inbox::fromManager(world, to, world.clubOf(user), text.toStdString());
  return {{"success", true}};
}

Club& clubOfUser(World& world, const Request& request) {
  for (Club& club : world.clubs()) {
    if (club.card["user_id"] == request["user_id"].toLongLong()) return club;
  }
  throw Error{"user_not_found"};
}

/// Answers a call that puts a manager on one of the user's lists, or takes him off it.
Endpoint listing(const char* list, bool isOn) {
  return [=](World& world, Json& user, const Request& request) -> Json {
    const std::string id = clubOfUser(world, request).card["user_id"].dump();
    if (isOn)
      user[list][id] = true;
    else if (user.contains(list))
      user[list].erase(id);
    return {{"success", true}};
  };
}

Json getFriends(World& world, Json& user, const Request& request) {
  constexpr std::size_t friendsOnPage = 20;
  std::vector<const Club*> all;
  for (const Club& club : world.clubs()) {
    if (user.contains("friends") && user["friends"].contains(club.card["user_id"].dump())) all.push_back(&club);
  }
  Json page = Json::array();
  const std::size_t offset = request["offset"].toUInt();
  for (std::size_t i = offset; i < std::min(offset + friendsOnPage, all.size()); ++i) {
    page.push_back(rivalCard(world, *all[i]));
    page.back()["rank"] = ranksOf(world, *all[i])["world"];
  }
  Json own = rivalCard(world, world.clubOf(user));
  own["rank"] = ranksOf(world, world.clubOf(user))["world"];
  return {{"total", all.size()}, {"own_club", own}, {"friends", page}, {"gifts_credits", 0}, {"gift_value", 1}};
}

struct Fans {
  const Json* franchise = nullptr;
  std::vector<const Club*> clubs = {};
  double quality = 0;
};

/// All fan clubs, the one with the best teams first.
std::vector<Fans> fanClubs(const World& world) {
  std::vector<Fans> all;
  for (const Json& franchise : world.franchises()) {
    Fans fans{&franchise};
    for (const Club& club : world.clubs()) {
      if (club.card["franchise_id"] == franchise["id"]) fans.clubs.push_back(&club);
    }
    std::ranges::stable_sort(fans.clubs, std::greater(), [](const Club* club) { return qualityOf(*club); });
    for (const Club* club : fans.clubs) fans.quality += qualityOf(*club) / double(fans.clubs.size());
    all.push_back(std::move(fans));
  }
  std::ranges::stable_sort(all, std::greater(), &Fans::quality);
  return all;
}

Json fansCard(const Fans& fans, std::size_t rank) {
  Json card = *fans.franchise;
  card["clubs_count"] = card["reputation"] = fans.clubs.size();
  card["rank"] = card["world_rank"] = rank;
  int won = 0, drawn = 0;
  for (const Club* club : fans.clubs) won += club->tally.won, drawn += club->tally.drawn;
  card["won"] = won;
  card["draw"] = drawn;
  card["p"] = card["fan_score"] = 3 * won + drawn;
  return card;
}

qint64 franchiseIn(World& world, Json& user, const Request& request) {
  const qint64 id = request["franchise_id"].toLongLong();
  return id > 0 ? id : world.clubOf(user).card["franchise_id"].get<qint64>();
}

Json getFanRanks(World& world, Json& user, const Request& request) {
  const std::vector<Fans> all = fanClubs(world);
  const qint64 id = franchiseIn(world, user, request);
  const auto own = std::ranges::find_if(all, [&](const Fans& fans) { return (*fans.franchise)["id"] == id; });
  if (own == all.end()) throw Error{"no_franchise"};
  const auto isBetterAtHome = [&](const Fans& fans) {
    return fans.quality > own->quality && (*fans.franchise)["country"] == (*own->franchise)["country"];
  };
  Json clubs = Json::array();
  for (std::size_t i = 0; i < std::min<std::size_t>(own->clubs.size(), 5); ++i) {
    clubs.push_back(rivalCard(world, *own->clubs[i]));
    clubs.back()["ranks"] = {{"club", i + 1}, {"franchise", i + 1}};
  }
  const std::size_t rank = std::size_t(own - all.begin()) + 1;
  return {{"franchise", fansCard(*own, rank)},
          {"rank_info",
           {{"clubs_count", own->clubs.size()},
            {"clubs_ranks", {{"clubs", clubs}}},
            {"world_rank", std::to_string(rank)},
            {"country_rank", std::to_string(1 + std::ranges::count_if(all, isBetterAtHome))}}},
          {"new_clubs", clubs}};
}

Json getFanStandings(World& world, Json& user, const Request& request) {
  const std::vector<Fans> all = fanClubs(world);
  const std::string country = request["country"].toLower().toStdString();
  const std::size_t offset = request["offset"].toUInt(), limit = std::clamp(request["limit"].toInt(), 1, 50);
  Json rows = Json::array(), own, countries = Json::array();
  std::size_t place = 0;
  for (std::size_t i = 0; i < all.size(); ++i) {
    const Json& franchise = *all[i].franchise;
    if (std::ranges::find(countries, franchise["country"]) == countries.end())
      countries.push_back(franchise["country"]);
    const Json card = fansCard(all[i], i + 1);
    if (franchise["id"] == world.clubOf(user).card["franchise_id"]) own = card;
    if (!country.empty() && country != "world" && franchise["country"] != country) continue;
    if (place >= offset && place < offset + limit) rows.push_back(card);
    ++place;
  }
  return {{"franchises", rows}, {"own", own}, {"countries", countries}};
}

Json getFanLeague(World& world, Json& user, const Request& request) {
  constexpr std::size_t clubsInFanLeague = 10;
  const std::vector<Fans> all = fanClubs(world);
  const qint64 id = franchiseIn(world, user, request);
  const auto own = std::ranges::find_if(all, [&](const Fans& fans) { return (*fans.franchise)["id"] == id; });
  if (own == all.end()) throw Error{"franchise_inactive"};
  const std::size_t from = std::size_t(own - all.begin()) / clubsInFanLeague * clubsInFanLeague;
  Json standings = Json::array();
  for (std::size_t i = from; i < std::min(from + clubsInFanLeague, all.size()); ++i) {
    standings.push_back(fansCard(all[i], i - from + 1));
  }
  std::stable_sort(standings.begin(), standings.end(), [](const Json& a, const Json& b) { return a["p"] > b["p"]; });
  for (std::size_t i = 0; i < standings.size(); ++i) standings[i]["rank"] = i + 1;
  const int points = world.clubOf(user).tally.points();
  return {{"tournament_countdown", world.startOf((world.season() + 1) * Rules::roundsInSeason) - world.now()},
          {"data", {{"standings", standings}}},
          {"rewards",
           {{"personal", {{"gift_rarity", 1}, {"claimable", false}}},
            {"team", {{"gift_rarity", 2}, {"claimable", false}}}}},
          {"personal_score", {{"points", points}, {"franchise_points", fansCard(*own, 0)["p"]}}}};
}

Json getLinks(World&, Json&, const Request&) { return {{"news", ""}, {"int", ""}}; }
Json getInvitable(World&, Json&, const Request&) { return {{"fb_data", {{"data", Json::array()}}}}; }
Json sendGifts(World&, Json&, const Request&) { return {{"success", true}}; }
Json refuseClaim(World&, Json&, const Request&) { throw Error{"nothing_to_claim"}; }

}  // namespace

Endpoints communityEndpoints() {
  return {{"user/get-messages", getMessages},
          {"user/read-message", readMessage},
          {"user/delete-message", deleteMessage},
          {"user/claim-message", claimMessage},
          {"user/send-message", sendMessage},
          {"user/get-friends", getFriends},
          {"user/add-friend", listing("friends", true)},
          {"user/delete-friend", listing("friends", false)},
          {"user/block-user", listing("blocked", true)},
          {"user/unblock-user", listing("blocked", false)},
          {"user/claim-friend-gifts", refuseClaim},
          {"user/send-friend-gifts", sendGifts},
          {"user/get-facebook-invitable-friends", getInvitable},
          {"user/get-community-links", getLinks},
          {"club/get-club-fan-ranks2", getFanRanks},
          {"club/get-fan-league-standings", getFanStandings},
          {"tournament/get-fan-league-2", getFanLeague},
          {"tournament/claim-fan-league-reward", refuseClaim}};
}
