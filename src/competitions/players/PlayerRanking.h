#pragma once

#include "records/Player.h"

/// What the best players of a league are ranked by. The server knows each by its key.
struct PlayerRanking {
  const char* key;
  const char* term;   // what is counted
  const char* title;  // of the player who leads
  int decimals;
  double (*amount)(const Zarvo::Player::Stats&);

  double amountOf(const Zarvo::Player& player) const { return player.stats ? amount(*player.stats) : 0; }
  QString shown(const Zarvo::Player& player) const;

  /// None for an unknown key.
  static const PlayerRanking* find(const QString& key);
  static const std::array<PlayerRanking, 3>& all();
};

/// The player in his club's kit. Without it he would wear that of the user's club.
Zarvo::Player inShirtOf(const Zarvo::Club& club, Zarvo::Player player);

/// "stats" of the server's answer. A ranking in which nobody has anything yet is missing.
struct LeagueStatsReply {
  std::map<QString, std::vector<Zarvo::Player>> best;  // by the ranking's key
};

inline void read(const Json& json, LeagueStatsReply& reply) {
  Json stats = Json::object();
  Members{json}.filled("stats", stats);
  for (const PlayerRanking& ranking : PlayerRanking::all()) Members{stats}(ranking.key, reply.best[ranking.key]);
}
