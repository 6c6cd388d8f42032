#pragma once

#include "core/util/Json.h"

/// The club has won its place in a league.
struct LeagueUnlockedModal {
  static constexpr auto modal = "LeagueUnlocked_ModalContent";
  static constexpr auto news = "league_unlocked";
};

inline Json toJson(const LeagueUnlockedModal&) { return Json::object(); }
inline void read(const Json&, LeagueUnlockedModal&) {}

/// The club has won promotion.
struct LeagueLevelUpModal {
  static constexpr auto modal = "LeagueLevelUp_ModalContent";
  static constexpr auto news = "promotion";
  QString badge;  // the league's picture
  QString level;  // such as "4" or "SL2"
};

inline Json toJson(const LeagueLevelUpModal& promotion) {
  return {{"badge", promotion.badge.toStdString()}, {"level", promotion.level.toStdString()}};
}

inline void read(const Json& json, LeagueLevelUpModal& promotion) {
  const Members member(json);
  member("badge", promotion.badge);
  member("level", promotion.level);
}
