#pragma once

#include <QString>

/// The club has won its place in a league.
struct LeagueUnlockedModal {
  static constexpr auto modal = "LeagueUnlocked_ModalContent";
};

/// The club has won promotion.
struct LeagueLevelUpModal {
  static constexpr auto modal = "LeagueLevelUp_ModalContent";
  QString badge;  // the league's picture
  QString level;  // such as "4" or "SL2"
};
