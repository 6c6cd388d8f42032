#pragma once

#include "records/Player.h"

/// What new managers learn about their squad in the first three days: to sell whom they don't need, and to train the
/// best one. Each visit to the page teaches one of them; the player's card goes on from there.
namespace SquadLessons {

/// Tells of the player whom the lesson is about, and puts him first. False when there is nothing to teach.
bool Begin(std::vector<Zarvo::Player>& players);
/// When the user leafs through the squad for the first time.
void FirstPageTurned();

/// Whom the club would miss least among those it doesn't need; none in a small squad.
const Zarvo::Player* playerToSell(const std::vector<Zarvo::Player>& bestFirst);

}  // namespace SquadLessons
