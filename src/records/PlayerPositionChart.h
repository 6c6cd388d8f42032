#pragma once

#include "records/MatchPlayer.h"

/// Which places suit which type of player.
namespace PlayerPositionChart {

/// In the order of Look::suits().
enum class Suits { Not, Hardly, Fairly, Well };

Suits HowWell(Zarvo::Player::PlayerType type, Zarvo::MatchPlayer::FieldPositions place);
inline bool PlayerFitsMatch(Zarvo::Player::PlayerType type, Zarvo::MatchPlayer::FieldPositions place) {
  return HowWell(type, place) >= Suits::Fairly;
}

}  // namespace PlayerPositionChart
