#pragma once

#include "core/util/Json.h"

namespace Zarvo {

/// Something that both clubs of a match have.
template <class Value>
struct Sides {
  Value home{}, away{};
};

/// The goals of a score such as "2-1" or "2 - 1"; none for any other text.
std::optional<Sides<int>> goalsOf(const QString& score);
/// Above 0 when the host is ahead, below 0 when its guest is. In a second leg the goals of both count, then those away
/// from home; in the end it is kicks that decide.
int leadOf(Sides<int> goals, Sides<int> kicks, const std::optional<Sides<int>>& firstLeg);

/// The result of a match and what it earned.
struct PostMatch {
  struct TeamXP {
    int total_xp = 0;
    std::vector<std::pair<QString, int>> breakdown;  // by reason, as the server orders them
  };
  /// By player id, written as a text.
  using Ratings = std::map<QString, float>;

  QString score;
  std::optional<Sides<int>> shootOut;  // how many penalties were scored, which are no part of the score
  Sides<TeamXP> xp;
  Sides<Ratings> ratings;
  qint64 mom = 0;  // id of the man of the match
  std::optional<Sides<int>> possession;
  int challengePoints = 0;
  Sides<qint64> attendanceCash;
  Sides<qint64> bonusCash;
  Sides<QString> personnelText;
  Sides<float> routine;
  bool enteringLeague = false;

  /// None for a player who wasn't rated.
  std::optional<float> ratingOf(qint64 player) const;
};

/// A value that makes no sense is an error.
void read(const Json& json, PostMatch& postMatch);

}  // namespace Zarvo
