#pragma once

/// The first gift of a new manager is mostly a player. Until he has been shown that player's place, the lessons about
/// line-up and transfers wait.
namespace FirstDay {

bool isOn();
void begin();
/// The player has his place, or the gift was another one.
void end();

}  // namespace FirstDay
