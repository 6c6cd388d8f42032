#pragma once

#include <limits>

#include "platform/device/Http.h"
#include "records/Player.h"
#include "records/TransferSearchParameters.h"

/// What the manager is looking for: a player with a skill in one position, and whatever else he must bring. What isn't
/// set doesn't matter.
struct TransferSearch {
  enum Position { Attack, Midfield, Defense, Goalkeeper };

  // These two stand for "whatever the club can pay" and "any price".
  static constexpr qint64 affordable = 1;
  static constexpr qint64 anyPrice = std::numeric_limits<qint64>::max();
  /// What one can choose from, in the order of its buttons.
  static constexpr std::array<qint64, 7> prices{affordable, 5'000'000,   10'000'000, 20'000'000,
                                                50'000'000, 100'000'000, anyPrice};
  static constexpr std::array<int, 48> skills = [] {
    std::array<int, 48> values{};
    for (int i = 0; i < 48; ++i) values[std::size_t(i)] = 5 * (i + 1);
    values[46] = 240, values[47] = 250;
    return values;
  }();
  static constexpr int youngest = 17, oldest = 40;

  std::optional<Position> position;
  std::array<int, 4> values{};  // of the positions; only that of the chosen one counts
  /// The value is that of a player who is to be beaten, not the least that a new one must have.
  bool isToBeat = false;
  int minAge = 0, maxAge = 0;
  std::optional<qint64> maxPrice;
  std::optional<int> minRarity;
  std::optional<std::vector<int>> types;  // Zarvo::Player::PlayerType

  /// Somebody better than he, where he is best.
  void beat(const Zarvo::Player& player);
  /// Goalkeepers have types of their own, so that a search for the other kind of player forgets them.
  void choosePosition(std::optional<Position> chosen);
  void setSkill(Position chosen, int least);
  // Neither age passes the other.
  void setMinAge(int age) { minAge = maxAge > 0 ? std::min(age, maxAge) : age; }
  void setMaxAge(int age) { maxAge = age > 0 ? std::max(age, minAge) : 0; }

  /// What the server is asked for. A search for nothing at all is one for any midfielder.
  Http::Fields request() const;
  /// The same search, from another player on.
  static Http::Fields continued(const Http::Fields& request, int offset);

  // For the next visit.
  TransferSearchParameters parameters() const;
  void restore(const TransferSearchParameters& saved);

 private:
  void resetTypes();
  bool isForGoalkeepers() const { return position == Goalkeeper; }
};
