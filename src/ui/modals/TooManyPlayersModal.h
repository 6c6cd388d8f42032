#pragma once

/// The squad is full.
struct TooManyPlayersModal {
  static constexpr auto modal = "TooManyPlayers_ModalContent";
  int numberOfPlayersToSell;
};
