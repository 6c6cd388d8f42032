#include "training/dribble/DodgeAdvice.h"

#include <algorithm>

namespace {

std::ptrdiff_t tackles(const DribbleRun& run) { return std::ranges::count(run.duels(), DribbleRun::Duel::Tackle); }

/// Whether the runner is tackled soon if he stays in his lane.
bool isTackled(DribbleRun run) {
  constexpr double soon = 0.8;  // seconds
  const auto before = tackles(run);
  for (double time = 0; time < soon && tackles(run) == before; time += DribbleRun::step) run.advance();
  return tackles(run) > before;
}

bool isWayOut(DribbleRun run, double after) {
  for (double time = 0; time < after; time += DribbleRun::step) run.advance();
  run.tap(run.lane() == 0);
  return !isTackled(run);
}

}  // namespace

/// The sign appears only if the player has time to react, and stays until dodging is of no use.
void DodgeAdvice::look(const DribbleRun& run) {
  const bool isNeeded = !run.isChangingLane() && isTackled(run);
  isGiven_ = isNeeded && isWayOut(run, 0) && (isGiven_ || isWayOut(run, reaction));
}
