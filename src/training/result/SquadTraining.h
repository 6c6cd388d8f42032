#pragma once

#include <optional>

#include "platform/Callback.h"

/// Sends the whole team to train: daily, after the dribbling game, or to a camp. The server is asked once and decides
/// what it costs; meanwhile nothing can be tapped, and afterwards the result is shown.
namespace SquadTraining {

struct Plan {
  int camp = 0;     // 1 to 3; the daily training has none
  int score = 100;  // of the dribbling game, 100 to 120
  bool skipsGame = false;
  std::optional<qint64> bonusPack;  // which pays for the camp
  // What the screen showed: nothing is sent if it has got worse.
  qint64 price = 0;  // credits
  int boost = 0;     // of a camp, per cent

  double readsFor = 0;  // seconds in which he still reads how he played; the result waits for him
};

enum class Outcome {
  Trained,  // and the result is being shown
  TooFewCredits,
  Refused,    // or nobody can tell any more
  NotArrived  // nothing has happened
};

/// What went wrong has been told when the callback runs.
void Start(const Plan& plan, const Callback<Outcome>& onEnd);

}  // namespace SquadTraining
