#pragma once

/// Welcomes a club to its first league.
struct LeagueUnlockedModal {
  static constexpr auto modal = "LeagueUnlocked_ModalContent";
};
