// Codes that lead from one game of the house to another, and back.

#include "practice_server/calls/Forms.h"

namespace {

// Other games of the house: their codes bring credits here, and this one has a code for each of them.
constexpr std::array otherGames{"zarvo", "kavelund", "qeb"};
constexpr int promoCredits = 25;

/// What such a game would show its players.
std::string promoCode(const std::string& game) {
  std::string code = game + "-2025";
  for (char& letter : code) letter = char(std::toupper(letter));
  return code;
}

std::string gameIn(const Request& request) {
  const auto game = std::ranges::find(otherGames, request["game"]);
  if (game == otherGames.end()) throw Error{"invalid_request"};
  return *game;
}

/// What he can use in the other games.
std::string codeOf(const User& user) { return "ZYK-" + std::to_string(user.profile.id); }

Json getPromoGames(World&, User& user, const Request&) {
  Json games = Json::object(), codes = Json::object();
  for (const std::string game : otherGames) {
    games[game] = {{"claimed", user.promoCodes.contains(game)}, {"reward", promoCredits}};
    if (user.promoCodes.contains("for " + game))
      codes[game] = {{"code", codeOf(user)}, {"claimed", false}, {"show", true}};
  }
  return {{"games", games}, {"promos_enabled", otherGames}, {"promo_codes", codes}};
}

Json getPromoCode(World&, User& user, const Request& request) {
  user.promoCodes.insert("for " + gameIn(request));
  return {{"promo", {{"code", codeOf(user)}}}};
}

Json claimPromo(World& world, User& user, const Request& request) {
  const std::string game = gameIn(request);
  if (request["code"].trimmed().toUpper().toStdString() != promoCode(game)) throw Error{"invalid_code"};
  if (user.promoCodes.contains(game)) throw Error{"already_claimed"};
  user.promoCodes.insert(game);
  const Json row{{"type", "credits"}, {"amount", promoCredits}};
  reward(world, user, row);
  return {{"success", true}, {"rewards", Json::array({row})}};
}

}  // namespace

Json promoCard(const User& user) {
  const auto claimed =
      std::ranges::count_if(otherGames, [&](const char* game) { return user.promoCodes.contains(game); });
  return {{"claimed", promoCredits * claimed}, {"total", promoCredits * otherGames.size()}};
}

Endpoints promoCodeEndpoints() {
  return {
      {"user/get-promo-games", getPromoGames}, {"user/get-promo-code", getPromoCode}, {"user/claim-promo", claimPromo}};
}
