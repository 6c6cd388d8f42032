#include "shop/codes/PromoGames.h"

namespace {

constexpr std::array sisterGames{
    SisterGame{"zarvo", "Zarvo", "shop/gameZarvo"}, SisterGame{"kavelund", "Kavelund", "shop/gameKavelund"},
    SisterGame{"zyk", "Tessaly", "logo"}, SisterGame{"qeb", "Meridane", "shop/gameMeridane"},
    SisterGame{"vorn", "Orvane Manager", "shop/gameOrvane"}};

}  // namespace

SisterGame sisterGame(const QString& key) {
  const auto game = std::ranges::find_if(sisterGames, [&](const SisterGame& one) { return key == one.key; });
  return game == sisterGames.end() ? SisterGame{"", "", "logo"} : *game;
}

static void read(const Json& json, PromoGame& game) {
  const Members member(json);
  member("claimed", game.isClaimed);
  member("reward", game.reward);
}

void read(const Json& json, PromoGamesReply& reply) {
  const Members member(json);
  Json games = Json::object(), codes;
  std::vector<QString> enabled;
  member.filled("games", games);
  member("promos_enabled", enabled);
  const bool isOpen = member("promo_codes", codes);
  for (const SisterGame& one : sisterGames) {
    if (games.contains(one.key)) {
      PromoGame game;
      read(games[one.key], game);
      game.key = one.key;
      reply.games.push_back(game);
    }
    if (std::ranges::find(enabled, one.key) == enabled.end()) continue;
    PromoCode code;
    code.key = one.key;
    code.isOpen = isOpen;
    bool isShown = true;
    if (codes.is_object() && codes.contains(one.key)) {
      const Members known(codes[one.key]);
      known("code", code.code);
      known("claimed", code.isUsed);
      known("show", isShown);
    }
    if (!code.isUsed || isShown) reply.codes.push_back(code);
  }
}
