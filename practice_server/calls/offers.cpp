// What the client is to offer at certain points of the game: videos for credits, the shop, a sale.

#include "practice_server/calls/Forms.h"

namespace {

Json runningSale(const World& world, const User& user) {
  const Json camp = campOffer(world, user);
  return camp.is_null() ? searchOffer(world, user) : camp;
}

/// Whether he comes from a high win, from the third one in a row, or from a season that has led him up.
bool isJubilant(const Club& club) {
  if (club.tally.played() == 0) {  // the season has just begun
    return !club.history.empty() && club.league > Season::leagueOf(club.history.back());
  }
  constexpr int high = 3;  // goals, and matches
  const auto& results = club.results;
  const auto lead = [&](std::size_t back) {
    return results[results.size() - back].own - results[results.size() - back].theirs;
  };
  return results.size() >= high && lead(1) > 0 && (lead(1) >= high || (lead(2) > 0 && lead(3) > 0));
}

/// Nobody is bothered in his first days, nor twice a day.
Json advice(const World& world, User& user, const QString& point) {
  const qint64 firstDays = 3 * Rules::roundsInDay * world.roundLength();
  if (point == "first_offer") return {{"action", "show_store"}, {"shop_section", "first"}};
  if (world.now() - user.profile.created < firstDays || user.shop.lastAdvice == world.day()) return {};
  Json advice;
  if (point == "league" && isJubilant(world.clubOf(user))) advice = {{"action", "app_rating"}};
  if (const Json sale = runningSale(world, user); point == "manager_hub" && !sale.is_null()) {
    advice = {{"action", "bonus_offer"}, {"offer", sale}};
  }
  if (!advice.is_null()) user.shop.lastAdvice = world.day();
  return advice;
}

/// Each once a day. The transaction names what it brings.
Json tasksOfToday(const World& world, User& user) {
  Json tasks = Json::array();
  for (const int credits : {2, 3, 5}) {
    const std::string transaction = "task-" + std::to_string(world.day()) + "-" + std::to_string(credits);
    const bool isDone = !user.shop.videos.try_emplace(transaction, false).second && user.shop.videos[transaction];
    if (!isDone) tasks.push_back({{"transactionID", transaction}, {"credits", credits}});
  }
  return tasks;
}

/// Once a day a video brings a ticket for the world tour.
std::string ticketOfToday(const World& world) { return "ticket-" + std::to_string(world.day()); }

/// Where videos are offered there is always one to watch.
Json requestEngagement(World& world, User& user, const Request& request) {
  const QString point = request["decision_point"];
  if (!user.isKnown()) return Json::object();
  if (point == "offer_wall") return {{"engagement", {{"parameters", {{"tasks", tasksOfToday(world, user)}}}}}};
  if (!point.startsWith("rewarded_video")) {
    const Json parameters = advice(world, user, point);
    return parameters.is_null() ? Json::object() : Json{{"engagement", {{"parameters", parameters}}}};
  }
  const std::string action = point == "rewarded_videos" ? "rewarded_video" : point.toStdString();
  const bool isForTicket = point == "rewarded_video_world_tour";
  if (isForTicket && !hasVideoForTicket(world, user)) return Json::object();
  const std::string transaction =
      isForTicket ? ticketOfToday(world) : "video-" + std::to_string(user.shop.videos.size());
  user.shop.videos[transaction] = false;
  return {{"engagement", {{"transactionID", transaction}, {"parameters", {{"action", action}}}}}};
}

Json claimEngagement(World& world, User& user, const Request& request) {
  const std::string transaction = request["transaction_id"].toStdString();
  if (!user.isKnown() || !user.shop.videos.contains(transaction) || user.shop.videos[transaction]) {
    throw Error{"nothing_to_claim"};
  }
  user.shop.videos[transaction] = true;
  if (transaction.starts_with("ticket-")) {
    ++world.clubOf(user).tour.tickets;
    return {{"rewards", {{{"type", "wt-ticket"}, {"amount", 1}}}}, {"rarity", 0}};
  }
  const int credits = transaction.starts_with("task-") ? transaction.back() - '0' : 5;
  user.credits += credits;
  return {{"rewards", {{{"type", "credits"}, {"amount", credits}}}}, {"rarity", 0}};
}

}  // namespace

bool hasVideoForTicket(const World& world, const User& user) {
  const auto watched = user.shop.videos.find(ticketOfToday(world));
  return user.hasClub() && (watched == user.shop.videos.end() || !watched->second);
}

Endpoints offerEndpoints() {
  return {{"delta-dna/request-engagement", requestEngagement}, {"delta-dna/claim-engagement", claimEngagement}};
}
