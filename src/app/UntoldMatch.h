#pragma once

#include "platform/Callback.h"
#include "ui/modals/MatchModals.h"

/// The matches that the manager has kicked off or joined, until he has seen how they ended. If he leaves or loses the
/// connection before, the result and the earnings are shown later: on the home screen, or when he opens the match
/// again. A match that was refused or waits for its hour stays here, too: it is the server that knows when it was
/// played.
namespace UntoldMatch {

void begin(qint64 match);
std::vector<qint64> all();
bool isWaiting(qint64 match);
/// To be called when the user has seen how the match ended.
void end(qint64 match);
/// Asks the server. Nothing comes back until the match is over, or when nobody can say.
void ask(qint64 match, const Callback<const std::optional<PostMatchModal>&>& onResult);

}  // namespace UntoldMatch
