#pragma once

#include "platform/Callback.h"
#include "ui/modals/MatchModals.h"

/// The live match that the manager has begun to watch, until he has seen how it ended. Whatever takes him away, a cut
/// line or his bedtime, the result and what it has brought wait for him: at home, or where he comes back to the match.
namespace UntoldMatch {

void begin(qint64 match);
bool isWaiting();
bool isWaiting(qint64 match);
/// To be called when the user sees how the match has ended.
void end();
/// Asks the server. Nothing comes back as long as the match is played, or when nobody can say.
void ask(const Callback<const std::optional<PostMatchModal>&>& onResult);

}  // namespace UntoldMatch
