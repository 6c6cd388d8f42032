/*
 * Reads the result of a match with its earnings, and works out goals and the leading club from a
 * score. Values for both clubs pass through the Sides template, which reads "home" and "away" with
 * the reader of the value inside.
 */
#include "records/PostMatch.h"

#include <QRegularExpression>

namespace Zarvo {

// The closing lookahead rejects a third digit, so "2-100" gives none instead of 2-10. Other text
// may follow the second number.
std::optional<Sides<int>> goalsOf(const QString& score) {
  static const QRegularExpression pattern(R"(^\s*(\d{1,2})\s*-\s*(\d{1,2})(?!\d))");
  const QRegularExpressionMatch found = pattern.match(score);
  if (!found.hasMatch()) return {};
  return Sides<int>{found.captured(1).toInt(), found.captured(2).toInt()};
}

// The first leg must be given from this match's point of view: home holds the goals of the present
// host, scored away.
int leadOf(Sides<int> goals, Sides<int> kicks, const std::optional<Sides<int>>& firstLeg) {
  const Sides<int> before = firstLeg.value_or(Sides<int>());
  // Tuples compare from left to right: total goals, away goals, kicks. A 2-1 after a first leg of
  // 0-1 makes (2, 0, ..) against (2, 1, ..), so the guest leads. Without a first leg away goals
  // count 0 for both, or a 1-1 would go to the guest.
  const std::tuple host(goals.home + before.home, before.home, kicks.home),
      guest(goals.away + before.away, firstLeg ? goals.away : 0, kicks.away);
  return (host > guest) - (host < guest);
}

static void read(const Json& json, PostMatch::TeamXP& xp) {
  const Members member(json);
  member("total_xp", xp.total_xp);
  if (!JsonUtilityFunctions::CheckIfJTokenExists(json, "breakdown")) return;
  for (const auto& [reason, points] : json["breakdown"].items()) {
    xp.breakdown.emplace_back(QString::fromStdString(reason), 0);
    ::read(points, xp.breakdown.back().second);
  }
}

template <class Value>
static void read(const Json& json, Sides<Value>& sides) {
  const Members member(json);
  member("home", sides.home);
  member("away", sides.away);
}

/// One for both clubs, or one for each and another for a club without its own.
static void readVerdict(const Json& json, Sides<QString>& verdict) {
  if (json.is_object()) {
    const Members member(json);
    member("personnel_text", verdict.home);
    // The common text goes to both clubs before their own texts are read over it; the other way
    // round it would erase them.
    verdict.away = verdict.home;
    read(json, verdict);
  } else {
    ::read(json, verdict.home);
    verdict.away = verdict.home;
  }
}

void read(const Json& json, PostMatch& postMatch) {
  const Members member(json);
  member.filled("xp", postMatch.xp);
  member.filled("ratings", postMatch.ratings);
  member("ladder_pts", postMatch.challengePoints);
  member("score", postMatch.score);
  member.filled("shoot_out", postMatch.shootOut);
  member("mom", postMatch.mom);
  member.filled("attendance_cash", postMatch.attendanceCash);
  member.filled("bonus_cash", postMatch.bonusCash);
  if (JsonUtilityFunctions::CheckIfJTokenExists(json, "personnel_text")) {
    readVerdict(json["personnel_text"], postMatch.personnelText);
  }
  member.filled("routine", postMatch.routine);
  member.filled("possession", postMatch.possession);
  member("entering_league", postMatch.enteringLeague);
}

// The ratings are keyed by text, so the id is converted first. An empty result keeps an unrated
// player apart from one rated 0.
std::optional<float> PostMatch::ratingOf(qint64 player) const {
  const QString id = QString::number(player);
  for (const Ratings* side : {&ratings.home, &ratings.away}) {
    if (const auto found = side->find(id); found != side->end()) return found->second;
  }
  return {};
}

}  // namespace Zarvo
