#pragma once

#include "app/UntoldMatch.h"
#include "match/MatchController.h"

/// What a match has brought, for the manager who sees how it ends; null when he watches it once more.
inline const Zarvo::PostMatch* newsOf(const MatchController& controller) {
  const bool isNews = controller.postMatchData || UntoldMatch::isWaiting(controller.matchId);
  return isNews ? controller.Verdict() : nullptr;
}
