/*
 * Plays the client by looking at the screen and tapping what it points out. goOnUntil() lets half
 * a second pass, asks whether the goal is reached, and otherwise takes one step from next().
 * Nothing is planned ahead: next() looks at the screen afresh each time. A step is a name and a
 * closure, and nothing is touched until onStep runs it.
 */
#include "testing/Beginner.h"

#include "core/config/PageState.h"
#include "first_steps/browser/ClubCellView.h"
#include "first_steps/welcome/ConfirmClub.h"
#include "platform/Translations.h"
#include "platform/scene/Pointer.h"
#include "platform/scene/Stage.h"
#include "testing/Life.h"
#include "testing/Sight.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialHandController.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/Modal.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"

namespace {

// Takes the first match in the order of the object tree, which need not be the order on the
// screen. Covered and disabled buttons are passed over, so a tap on the result reaches it.
MainButton* button(const std::function<bool(const MainButton&)>& isIt) {
  for (MainButton* one : stage().canvas()->findChildren<MainButton*>()) {
    if (one->isActiveInScene() && one->IsInteractable() && isIt(*one) && Sight::isWithinReach(*one)) return one;
  }
  return nullptr;
}
MainButton* buttonThatSays(const char* term) {
  return button([=](const MainButton& one) { return one.labelText && one.labelText->text() == text(term); });
}

// Until the first tactics lesson is done the way leads to the tactics page, afterwards to the next
// match.
MainButton* wayInMenu() {
  const MenuPanel& menu = PageManager::Instance().burgerMenu->Panel();
  const bool isLinedUp = isDone(TutorialEvent::TACTICS_LONGPRESS_TUTORIAL_A);
  return menu.entryTo(isLinedUp ? PageState::Page_Next_Match : PageState::Page_Tactics).button;
}

const TutorialHandController* shownHand() {
  for (const auto* hand : stage().canvas()->findChildren<TutorialHandController*>()) {
    if (hand->isActiveInScene()) return hand;
  }
  return nullptr;
}

}  // namespace

// The goal is checked after each pause and before the next step, so no tap follows once it is
// reached. The limit of 900 seconds in pauses of 0.5 allows 1800 rounds.
bool Beginner::goOnUntil(const std::function<bool()>& isThere) {
  constexpr double longest = 15 * 60, pause = 0.5;  // seconds; a whole match takes about five minutes of them
  for (double passed = 0; passed < longest; passed += pause) {
    life_.live(pause);
    if (isThere()) return true;
    const Step step = next();
    if (!step.take) continue;
    qInfo("%s", qPrintable(step.name));
    onStep(step);
  }
  return false;
}

// The first case that fits wins, so the order of the cases is their priority. A retry button and
// an unanswered question for the name come before everything else, since they would block the
// rest.
Beginner::Step Beginner::next() {
  const BurgerMenu& menu = *PageManager::Instance().burgerMenu;
  if (MainButton* again = buttonThatSays("Game/Retry")) return to(*again);
  const auto* question = Modal::Instance().findChild<ConfirmClub*>();
  if (Modal::Instance().IsVisible() && question && question->playerName->isEmpty()) {
    return {"says his name", [question] { question->playerName->setText("Ada"); }};
  }
  if (menu.MenuIsOpen()) return to(*wayInMenu());
  const bool isShownMenu = topBar().tutorialArrow->isActiveInScene();
  if (isShownMenu && Sight::isWithinReach(*menu.buttonMenu)) return to(*menu.buttonMenu);
  // While a staff speech is open the hand is not followed, and the search goes on with the
  // buttons.
  if (!Modal::Instance().Find<StaffSpeech>()) {
    const auto* hand = shownHand();
    const Step step = hand ? follow(*hand) : Step{};
    if (step.take) return step;
  }
  const auto isGreen = [](const MainButton& one) { return one.kind() == "go" && !one.labelText->text().isEmpty(); };
  if (MainButton* green = button(isGreen)) return to(*green);
  if (MainButton* club = button([](const MainButton& one) { return qobject_cast<const ClubTile*>(&one); })) {
    return to(*club);
  }
  if (isImpatient) {
    if (MainButton* skip = buttonThatSays("Misc/Skip")) return to(*skip);
  }
  // With nothing else to do he opens the menu, where wayInMenu() then chooses the entry.
  return Sight::isWithinReach(*menu.buttonMenu) ? to(*menu.buttonMenu) : Step{};
}

// The closure keeps a reference to the button, so the step has to be taken while that button still
// exists. goOnUntil() takes it before another frame passes.
Beginner::Step Beginner::to(MainButton& button) {
  return {button.labelText ? button.labelText->shownText() : "the menu", [this, &button] { life_.tap(button); }};
}

/// The button below the hand's fingertip, named by its words. None when something covers it.
Beginner::Step Beginner::follow(const TutorialHandController& hand) {
  const QPointF place = hand.Fingertip();
  const SceneItem* canvas = stage().canvas();
  // The fingertip is counted from the canvas's middle with y upwards, items from the upper left
  // with y downwards. On a canvas of 1000 by 2000 the place (100, 300) becomes (600, 700).
  const auto* item =
      pointer().itemAt(canvas->mapToScene({canvas->width() / 2 + place.x(), canvas->height() / 2 - place.y()}));
  while (item && !dynamic_cast<const PressHandler*>(item)) item = item->parentItem();
  if (!item) return {};
  const auto* button = qobject_cast<const MainButton*>(item);
  // The tap goes to the place and not to a button, so it also works for items that answer a press
  // without being a MainButton. Their name in the log stays blank.
  return {"the hand at " + (button && button->labelText ? button->labelText->shownText() : QString()),
          [this, place] { life_.tap(place); }};
}
