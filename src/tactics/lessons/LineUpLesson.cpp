#include "tactics/lessons/LineUpLesson.h"

#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/TutorialProgress.h"

using enum TutorialEvent;

static void say(const char* term, const char* answer) {
  ModalConfig::PopStaffModal(StaffMembers::ASSISTANT_MANAGER, translations().text(term), translations().text(answer));
}

LineUpLesson::~LineUpLesson() {
  if (isRunning_ && PageManager::IsInstantiated()) PageManager::Instance().topAppBar->SetTopBarBlocking(false);
}

bool LineUpLesson::beginsEmpty() { return !TutorialProgress::IsEventCompleted(TACTICS_ADD_PLAYER_TO_LINEUP); }

void LineUpLesson::begin(const SceneItem& wayToTeam) {
  const auto isDone = TutorialProgress::IsEventCompleted;
  const bool hasNewPlayer = isDone(RETENTION_DAY1_ISON) && !isDone(RETENTION_DAY1_ISDONE);
  if (isDone(TACTICS_LONGPRESS_TUTORIAL_A) || hasNewPlayer) return;
  isRunning_ = true;
  PageManager::Instance().topAppBar->SetTopBarBlocking(true);
  PageManager::BlockSliding();
  say("Staff/Staff_modals/Lets prepare for our next match", "Misc/Buttons/Got It");
  Orvane_DeltaDNA::SendTutorialEvent(2, 2, 10);
  hand_.pointAt(wayToTeam, {wayToTeam.width() / 2 - 50, 10 - wayToTeam.height() / 2});  // beside its words
}

void LineUpLesson::wayIsFound() {
  hand_.hide();
  if (beginsEmpty()) TutorialProgress::MarkEventAsCompleted(TACTICS_ADD_PLAYER_TO_LINEUP);
}

void LineUpLesson::teamIsSet(std::function<void()> onEnd) {
  if (!std::exchange(isRunning_, false)) return;
  for (const TutorialEvent event :
       {TACTICS_LONGPRESS_TUTORIAL_A, TACTICS_PRESET_SAVED, NEXTMATCH_ARROW, TACTICS_LONGPRESS_TUTORIAL_B}) {
    TutorialProgress::MarkEventAsCompleted(event);
  }
  Orvane_DeltaDNA::SendTutorialEvent(2, 3, 10);
  PageManager::Instance().topAppBar->SetTopBarBlocking(false);
  tween::after(*this, 1, [onEnd = std::move(onEnd)] {
    say("Staff/Staff_modals/When you are ready lets play a match", "Misc/Buttons/Okay");
    PageManager::UnblockSliding();
    PageManager::Instance().topAppBar->ActivateTutorialArrow();
    onEnd();
  });
}
