#pragma once

/// Finds the account whose club a login is linked with, and moves the game to it. When there is none, the user is told
/// so, and stays where he is.
namespace OldClub {

void findWithNetwork();
void findWithGamesService();

}  // namespace OldClub
