/*
 * Holds the page closed around one button until the user has set up a team. begin() closes the
 * other parts and points at the button, wayIsFound() takes the hand away, and showWay() brings it
 * back if he returns without a team. teamIsSet() records the result and, a second later, opens the
 * page again and leads on to the match.
 */
#include "tactics/lessons/LineUpLesson.h"

#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/FirstDay.h"
#include "ui/lessons/closeInLesson.h"
#include "ui/lessons/sayOnce.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/controls/Tabs.h"

using enum TutorialEvent;

static void markTeamSet() {
  for (const TutorialEvent event :
       {TACTICS_ADD_PLAYER_TO_LINEUP, TACTICS_LONGPRESS_TUTORIAL_A, TACTICS_PRESET_SAVED, NEXTMATCH_ARROW}) {
    markDone(event);
  }
}

/// The top bar belongs to no page, so it has to be enabled again when the page ends.
static void closeBar(bool isClosed) { topBar().SetTopBarBlocking(isClosed); }

LineUpLesson::~LineUpLesson() {
  // Parts still in others_ mean that the page was left in mid-lesson, before hold(false) opened
  // the bar.
  if (!others_.empty() && PageManager::IsInstantiated()) closeBar(false);
}

bool LineUpLesson::beginsEmpty() { return !isDone(TACTICS_ADD_PLAYER_TO_LINEUP) && !FirstDay::isOn(); }

void LineUpLesson::begin(MainButton& wayToTeam, std::vector<QQuickItem*> others) {
  if (FirstDay::isOn()) return;
  if (isDone(TACTICS_LONGPRESS_TUTORIAL_A)) return showWayOn();
  wayToTeam_ = &wayToTeam;
  others_ = std::move(others);
  others_.push_back(PageManager::Instance().CurrentPage->tabs);
  hold(true);
  openModal(StaffModal{.personnelType = StaffMembers::ASSISTANT_MANAGER,
                       .mainText = text("Staff/Staff_modals/Lets prepare for our next match"),
                       .buttonText = text("Misc/Buttons/Got It"),
                       .pointsAt = &wayToTeam});
  Orvane_DeltaDNA::SendTutorialEvent(2, 2, 10);
  showWay();
}

void LineUpLesson::hold(bool isHeld) {
  for (QQuickItem* part : others_) closeInLesson(*part, isHeld);
  // Cleared after the loop, which still needs the parts to open them; from here on isRunning() is
  // false.
  if (!isHeld) others_.clear();
  closeBar(isHeld);
  pageHold_.set(isHeld);
}

void LineUpLesson::wayIsFound() {
  hand_.hide();
  if (beginsEmpty()) markDone(TACTICS_ADD_PLAYER_TO_LINEUP);
}

void LineUpLesson::showWay() {
  if (wayToTeam_) hand_.pointBeside(*wayToTeam_);
}

void LineUpLesson::teamIsSet() {
  // Lets the first call of a lesson through and no other. It also keeps showWay() from pointing
  // again during the second that follows.
  if (!std::exchange(wayToTeam_, nullptr)) return;
  markTeamSet();
  Orvane_DeltaDNA::SendTutorialEvent(2, 3, 10);
  constexpr double teamIsSeen = 1;  // seconds
  tween::after(*this, teamIsSeen, [this] {
    hold(false);
    showWayOn();
  });
}

/// Unless he has played a match by then.
void LineUpLesson::showWayOn() {
  if (isDone(TACTICS_LONGPRESS_TUTORIAL_B) || isDone(FIRST_MATCH_DONE)) return;
  sayOnce(TACTICS_LONGPRESS_TUTORIAL_B, StaffMembers::ASSISTANT_MANAGER,
          text("Staff/Staff_modals/When you are ready lets play a match"));
  topBar().ActivateTutorialArrow();
}

void LineUpLesson::markLearnt() {
  // With these marked, begin() goes to showWayOn(), and the mark below makes that return at once.
  markTeamSet();
  markDone(TACTICS_LONGPRESS_TUTORIAL_B);
}
