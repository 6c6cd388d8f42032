#pragma once

/// The club that somebody without one may have had before.
namespace OldClub {

/// Finds the account whose club a login is linked with, and moves the game to it. When there is none, the user is told
/// so, and stays where he is.
void findWithNetwork();
void findWithGamesService();

/// Whether the user has just come back to his club. The landing page asks once.
bool wasFound();

/// Tells a user whose club was deleted after a long absence why he has to choose a new one.
void tellIfDeleted();

}  // namespace OldClub
