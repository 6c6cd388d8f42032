#pragma once

#include "platform/Event.h"

/// The lesson in which a new manager replaces his weakest player by a better one. It leads him over several pages, and
/// each of them asks here how far he is.
namespace FirstTransfer {

enum class Step {
  NotBegun,
  ChooseWeakest,  // on the pitch
  Search,         // for somebody better
  Buy,            // one of those who were found
  LineUp,         // gives him his place
  Over
};

Step step();
void goOnWith(Step next);
/// The user has bought a player, who now needs a place.
void goOnWithSigning(qint64 player);
/// The player that was bought in the lesson; 0 for nobody. The device remembers him, too.
qint64 signing();
/// Whichever step the user has reached.
void end();
/// Leaving the page ends a step that has begun.
void userLeavesPage();

inline bool isOver() { return step() == Step::Over; }
/// Also the gift that follows the lesson is spent, or no longer to come.
bool isGiftOver();

Event<>& ended();

}  // namespace FirstTransfer
