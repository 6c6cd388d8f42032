#pragma once

/// The club that somebody without one may have had before.
namespace OldClub {

/// Finds the account whose club a login is linked with, and moves the game to it. When there is none, the user is told
/// so, and stays where he is.
void findWithNetwork();
void findWithGamesService();

/// Whoever was away too long hears why he starts anew.
void tellIfDeleted();

}  // namespace OldClub
