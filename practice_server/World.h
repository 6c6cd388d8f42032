#pragma once

#include <QString>
#include <random>

#include "practice_server/Http.h"

/// The small world that is played in: a country's league of clubs, their squads and who manages them. It is one JSON
/// document in the forms in which the client is told of it, and one file, saved whole or not at all.
class World {
 public:
  /// The same seed makes the same world. Without a file it lives only as long as the program.
  World(unsigned seed, QString file);

  void save() const;

  /// The account of a login token, or none.
  Json* user(const QString& token);
  Json& addUser(const QString& token);
  Json& clubOf(const Json& user) { return clubs()[user["club"].get<int>()]; }

  Json& clubs() { return data_["clubs"]; }
  Json& data() { return data_; }
  std::mt19937& random() { return random_; }
  int pick(int from, int to) { return std::uniform_int_distribution<int>(from, to)(random_); }

 private:
  void make();

  QString file_;
  std::mt19937 random_;
  Json data_;
};

/// A club as matches and fixtures show it.
Json teamInfo(const Json& club);

/// Pays into an account of the world, such as a club's "cash".
void pay(Json& account, qint64 amount);

qint64 now();  // Unix time
