/*
 * Turns a match's absolute kick-off time into a running countdown and points the button at that
 * match.
 */
#include "competitions/brackets/NextTie.h"

#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "ui/navigation/goTo.h"

void NextTie::show(const QString& roundName, const Zarvo::Fixture& match) {
  const qint64 left = match.match_time - gameClock().unixTime();
  round->setText(roundName);
  kickOff->onZero = text("Game/Are you ready");
  // A kick-off 5 seconds past gives -5, which is raised to 0.
  kickOff->ResetSeconds(double(std::max<qint64>(left, 0))).Play();
  buttonMatch->ButtonClick = [id = match.match_id] { goToMatch(id); };
}
