/*
 * Works out the step of the lesson from marks on the device instead of a variable, so that it
 * survives a restart. Moving on sets the mark of the next step, and step() reads the marks back.
 */
#include "ui/lessons/FirstTransfer.h"

#include <array>

#include "account/Stored.h"
#include "ui/lessons/FirstDay.h"
#include "ui/lessons/TutorialProgress.h"

namespace FirstTransfer {
namespace {

using enum TutorialEvent;

/// What the device remembers when a step begins, from ChooseWeakest on.
constexpr std::array begun{TRANSFER_TUTORIAL_1, TRANSFER_SELECT, TRANSFER_TUTORIAL_2, TRANSFER_TUTORIAL_3,
                           TRANSFER_TUTORIAL_4};
// Mark i belongs to Step i + 1, since NotBegun has none; a new step needs its mark at the same
// place.
static_assert(begun.size() == std::size_t(Step::Over));

StoredText signedPlayer{"FirstTransferSigning"};  // an id has more digits than a StoredInt

}  // namespace

Step step() {
  // Searches from the end, so the furthest mark counts even if earlier ones are missing: with
  // TRANSFER_TUTORIAL_2 set, at index 2, last stays 3, which is Buy.
  std::size_t last = begun.size();
  while (last > 0 && !isDone(begun[last - 1])) --last;
  return Step(last);
}

// Not for NotBegun, whose index would lie before the array.
void goOnWith(Step next) { markDone(begun[std::size_t(next) - 1]); }

void goOnWithSigning(qint64 player) {
  // Stored before the step changes, so that whoever sees LineUp also finds the player.
  signedPlayer = QString::number(player);
  goOnWith(Step::LineUp);
}

qint64 signing() { return QString(signedPlayer).toLongLong(); }

void end() {
  for (const TutorialEvent event : begun) markDone(event);
  ended().raise();
}

void userLeavesPage() {
  // While the first day is on, leaving a page ends nothing: the player still waits for his place.
  if (step() != Step::NotBegun && !FirstDay::isOn()) end();
}

bool isGiftOver() { return isOver() && isDone(TRANSFER_AFTER_TUT_DONE_COMPLETED); }

Event<>& ended() {
  static Event<> event;
  return event;
}

}  // namespace FirstTransfer
