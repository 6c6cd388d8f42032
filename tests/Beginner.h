/*
 * Plays the first steps of the game by looking at the screen instead of following a script.
 * goOnUntil lets time pass, checks whether the goal is reached, asks next for one Step and hands
 * it to take, which a subclass may override. The screen is searched afresh each time, so no plan
 * is carried from one step to the next.
 */
#pragma once

#include "NewManager.h"
#include "Sight.h"
#include "platform/scene/Pointer.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/TutorialHandController.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/widgets/TutorialProgress.h"

/// Somebody who only does what he is shown: he follows the hand, then the arrow, then the green button.
class Beginner : public NewManager {
 protected:
  using NewManager::NewManager;

  // Without a function in take there is nothing to do yet; goOnUntil then lets more time pass but
  // still counts the round.
  struct Step {
    QString name;
    std::function<void()> take;
  };

  void goOnUntil(const std::function<bool()>& isThere) {
    // Rounds of mere waiting count too, so a dead end fails after about 200 seconds of game time,
    // plus what the steps take.
    constexpr int mostSteps = 400;
    for (int steps = 0;; ++steps) {
      live(0.5);
      if (isThere()) return;
      ASSERT_LT(steps, mostSteps) << "nothing leads on from " << qPrintable(Sight::where());
      const Step step = next();
      if (!step.take) continue;
      qInfo("%s", qPrintable(step.name));
      take(step);
    }
  }
  virtual void take(const Step& step) { step.take(); }

  /// He wants to see the end of a match, not the match, and misses its last lessons.
  bool isImpatient = false;

 private:
  // The first case that applies wins, so a retry goes before the question, the open menu, the hand
  // and the green button.
  Step next() {
    BurgerMenu& menu = *PageManager::Instance().burgerMenu;
    if (MainButton* again = buttonThatSays("Game/Retry")) return to(*again);
    if (question() && question()->playerName->isEmpty()) {
      return {"says his name", [] { question()->playerName->setText("Ada"); }};
    }
    if (menu.MenuIsOpen()) return to(*wayInMenu());
    const bool isShownMenu = PageManager::Instance().topAppBar->tutorialArrow->isActiveInScene();
    if (isShownMenu && Sight::isWithinReach(*menu.buttonMenu)) return to(*menu.buttonMenu);
    // While a staff speech is open the hand is passed over, and the search goes on with the green
    // button.
    if (!Modal::Instance().Find<StaffSpeech>()) {
      if (const auto* hand = shownHand()) return follow(*hand);
    }
    if (MainButton* green = button([](const MainButton& one) { return one.kind() == "go"; })) return to(*green);
    // tileOf throws when this slide isn't shown, so shown has to be asked first.
    if (shown<TeamSelect_Slide>() && tileOf(0) && Sight::isWithinReach(*tileOf(0))) return to(*tileOf(0));
    if (isImpatient) {
      if (MainButton* skip = buttonThatSays("Misc/Skip")) return to(*skip);
    }
    return Sight::isWithinReach(*menu.buttonMenu) ? to(*menu.buttonMenu) : Step{};
  }

  // The step keeps a reference to the button, so it has to be taken before the button can go.
  Step to(MainButton& button) {
    return {button.labelText ? button.labelText->shownText() : "the menu", [this, &button] { tap(button); }};
  }

  static MainButton* wayInMenu() {
    const BurgerMenu& menu = *PageManager::Instance().burgerMenu;
    const bool isLinedUp = isDone(TutorialEvent::TACTICS_LONGPRESS_TUTORIAL_A);
    return menu.EntryTo(isLinedUp ? PageState::Page_Next_Match : PageState::Page_Tactics).button;
  }

  static TutorialHandController* shownHand() {
    for (auto* hand : stage().canvas()->findChildren<TutorialHandController*>()) {
      if (hand->isActiveInScene()) return hand;
    }
    return nullptr;
  }
  /// To where its finger points, which is told by the words there.
  Step follow(const TutorialHandController& hand) {
    constexpr QPointF fingertip(-34, 34);
    const QPointF place = hand.worldPosition() + fingertip;
    const SceneItem* canvas = stage().canvas();
    // World positions count from the middle of the canvas with y upwards, items from the top left
    // with y downwards. A hand at (100, 50) points to (66, 84), which on a canvas of 1000 by 600
    // is (566, 216).
    const auto* item =
        pointer().itemAt(canvas->mapToScene({canvas->width() / 2 + place.x(), canvas->height() / 2 - place.y()}));
    while (item && !qobject_cast<const MainButton*>(item)) item = item->parentItem();
    const auto* button = qobject_cast<const MainButton*>(item);
    return {"the hand at " + (button && button->labelText ? button->labelText->shownText() : QString()),
            [this, place] { tap(place); }};
  }

  static MainButton* buttonThatSays(const char* term) {
    return button(
        [=](const MainButton& one) { return one.labelText && one.labelText->text() == translations().text(term); });
  }
  static MainButton* button(const std::function<bool(const MainButton&)>& isIt) {
    for (MainButton* one : stage().canvas()->findChildren<MainButton*>()) {
      if (one->isActiveInScene() && one->IsInteractable() && isIt(*one) && Sight::isWithinReach(*one)) return one;
    }
    return nullptr;
  }
};
