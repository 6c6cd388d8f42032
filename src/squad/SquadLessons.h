#pragma once

#include "records/Player.h"

/// What new managers learn about their squad in the first three days: to sell players they don't need, and to train the
/// best one. Each visit to the page teaches one of them; the player's card goes on from there.
namespace SquadLessons {

/// Removes the squad's badge, except in the account's first hour. True in its first three days, when the badge stands
/// for a lesson.
bool answerBadge();
/// Tells of the player whom the lesson is about, and returns his id: 0 when there is nothing to teach.
qint64 begin(std::vector<Zarvo::Player> players);
/// When the user leafs through the squad for the first time.
void firstPageTurned();

/// The least useful player that the club doesn't need; none in a small squad.
const Zarvo::Player* playerToSell(const std::vector<Zarvo::Player>& bestFirst);

}  // namespace SquadLessons
