#pragma once

/// Finds the account whose club a login is linked with, and moves the game to it. Who finds none is told so, and stays
/// where he is.
namespace OldClub {

void findWithNetwork();
void findWithGamesService();

}  // namespace OldClub
