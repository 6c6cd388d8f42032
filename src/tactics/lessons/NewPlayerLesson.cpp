/*
 * Chooses the newcomer that the lesson is about and the starter who should make room for him, and
 * ends the lesson. player() returns 0 when there is nobody to teach with, and on the first day
 * asks whomToReplace() whether the gift would help. end() closes the first day if that is on, else
 * the first transfer; pageIsLeft() closes the first day alone.
 */
#include "tactics/lessons/NewPlayerLesson.h"

#include <algorithm>

#include "players/wonPlayer.h"
#include "records/PlayerPositionChart.h"
#include "tactics/lessons/LineUpLesson.h"
#include "tactics/lineup/Reserves.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/FirstDay.h"
#include "ui/lessons/FirstTransfer.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/widgets/controls/MainButton.h"

using enum TutorialEvent;

void NewPlayerLesson::endFirstDay() {
  FirstDay::end();
  // Otherwise beginsEmpty() could become true as the first day ends, and the pitch would be shown
  // empty.
  LineUpLesson::markLearnt();
}

void NewPlayerLesson::pageIsLeft() {
  if (beganOnFirstDay_ && FirstDay::isOn()) endFirstDay();
}

qint64 NewPlayerLesson::player(const LineUp& lineUp) {
  const bool isBuyingTaught = FirstTransfer::step() == FirstTransfer::Step::LineUp;
  if (!FirstDay::isOn() && !isBuyingTaught) return 0;
  const auto& won = *wonPlayer;  // unless the program was closed since
  const qint64 meant = FirstDay::isOn() ? (won ? won->id : 0) : FirstTransfer::signing();
  if (const LineUp::Player* newcomer = lineUp.find(meant)) {
    // A gift that improves nothing may stay on the bench.
    const bool isNoHelp = FirstDay::isOn() && !lineUp.starters().empty() && !whomToReplace(lineUp, meant);
    // A newcomer who is found settles the matter: if he can't play, no other is taken in his
    // place.
    return newcomer->status.canPlay() && !isNoHelp ? meant : 0;
  }
  auto [newcomers, others] = reservesOf(lineUp);
  std::erase_if(newcomers, [](const LineUp::Player* one) { return !one->status.canPlay(); });
  const auto best = std::ranges::max_element(newcomers, {}, &LineUp::Player::TopSkillValue);
  return best == newcomers.end() ? 0 : (*best)->id;
}

/// Where a player adds most to the team: on a place that suits him, else on any. Nobody when the team would gain
/// nothing.
const LineUp::Player* NewPlayerLesson::whomToReplace(const LineUp& lineUp, qint64 newcomer) {
  // Needs a newcomer who is in the line-up; player() has found him there before it asks.
  const LineUp::Player& who = *lineUp.find(newcomer);
  const auto suits = [&](const LineUp::Player* starter) {
    return PlayerPositionChart::PlayerFitsMatch(who.type_int, starter->fieldPositionEnum);
  };
  const auto gain = [&](const LineUp::Player* starter) {
    const Line line = lineOf(starter->fieldPositionEnum);
    // Both are rated in the starter's line: 60 against 52 there is a gain of 8, whatever either is
    // worth elsewhere.
    return qualityIn(line, who) - qualityIn(line, *starter);
  };
  std::vector<const LineUp::Player*> starters = lineUp.starters();
  std::erase_if(starters, [&](const LineUp::Player* starter) {
    return gain(starter) <= 0 || starter->status.red > 0 || starter->status.injury > 0;
  });
  const bool isAnySuited = std::ranges::any_of(starters, suits);
  // A suited place with a gain of 5 thus comes before an unsuited one with 12.
  if (isAnySuited) std::erase_if(starters, std::not_fn(suits));
  const auto best = std::ranges::max_element(starters, {}, gain);
  return best == starters.end() ? nullptr : *best;
}

void NewPlayerLesson::end() {
  hand_.hide();
  // The first day returns here, so the back button and the arrows below belong to the transfer
  // lesson.
  if (FirstDay::isOn()) return endFirstDay();
  FirstTransfer::end();
  topBar().buttonBack->setActive(true);
  if (isDone(SHOP_REWARD_EVENT) || isDone(SHOP_OPENED_FIRST_TIME))
    topBar().ActivateTutorialArrow();
  else
    topBar().ActivateTutorialArrowShop();
}
