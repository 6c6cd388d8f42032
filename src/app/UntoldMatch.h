#pragma once

#include "platform/Callback.h"
#include "ui/modals/MatchModals.h"

/// The live match that the manager has begun to watch, until he has seen how it ended. If he leaves or loses the
/// connection before, the result and the earnings are shown later: on the home screen, or when he opens the match
/// again.
namespace UntoldMatch {

void begin(qint64 match);
bool isWaiting();
bool isWaiting(qint64 match);
/// To be called when the user sees how the match has ended.
void end();
/// Asks the server. Nothing comes back as long as the match is played, or when nobody can say.
void ask(const Callback<const std::optional<PostMatchModal>&>& onResult);

}  // namespace UntoldMatch
