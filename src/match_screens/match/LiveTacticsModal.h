#pragma once

class MatchController;

/// Opens the tactics of a match that is being played.
struct LiveTacticsModal {
  static constexpr auto modal = "LiveTactics_ModalContent";
  MatchController* match;
  bool wasReset = false;  // the match changed something that was being planned
};
