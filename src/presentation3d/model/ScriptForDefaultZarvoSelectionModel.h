#pragma once

#include "records/Player.h"

/// A built-in player, for wherever somebody has to stand and nobody real is known.
struct ScriptForDefaultZarvoSelectionModel {
  static const char* const jsonZarvo;  // in the form of the server's reply

  static const Zarvo::Player& Player();
};
