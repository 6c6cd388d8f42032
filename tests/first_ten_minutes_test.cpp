#include <set>

#include "FrameDriver.h"
#include "NewManager.h"
#include "new_client.h"
#include "platform/scene/Pointer.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/TutorialHandController.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/widgets/TutorialProgress.h"

namespace {

enum class Trouble { LineIsCut, ProgramEnds };

struct Newcomer {
  const char* name;
  World::Signup signup;
  Trouble trouble;
};
void PrintTo(const Newcomer& newcomer, std::ostream* stream) { *stream << newcomer.name; }

}  // namespace

/// Somebody who only does what he is shown: he follows the hand, then the arrow, then the green button. At every step
/// that is new to him something goes wrong.
class FirstTenMinutesTest : public NewManager, public testing::WithParamInterface<Newcomer> {
 protected:
  void SetUp() override {
    expect(GetParam().signup);
    start();
  }
  void TearDown() override { server.rework({}); }

  void goOnUntil(const std::function<bool()>& isThere) {
    constexpr int mostSteps = 400;
    for (int steps = 0;; ++steps) {
      live(0.5);
      if (isThere()) return;
      ASSERT_LT(steps, mostSteps) << "nothing leads on";
      const Step step = next();
      if (!step.take) continue;
      qInfo("%s", qPrintable(step.name));
      known_.insert(step.name).second ? getIntoTrouble(step) : step.take();
    }
  }

 private:
  struct Step {
    QString name;
    std::function<void()> take;
  };

  void getIntoTrouble(const Step& step) {
    if (GetParam().trouble == Trouble::ProgramEnds) {
      step.take();
      endProgram();
      return start();
    }
    server.rework([](const Request&, const Answer&) { return Answer{.isCut = true}; });
    step.take();
    live(2);
    server.rework({});
  }

  Step next() {
    BurgerMenu& menu = *PageManager::Instance().burgerMenu;
    if (MainButton* again = buttonThatSays("Game/Retry")) return to(*again);
    if (question() && question()->playerName->isEmpty()) {
      return {"says his name", [] { question()->playerName->setText("Ada"); }};
    }
    if (menu.MenuIsOpen()) return to(*wayInMenu());
    const bool isShownMenu = PageManager::Instance().topAppBar->tutorialArrow->isActiveInScene();
    if (isShownMenu && canTap(*menu.buttonMenu)) return to(*menu.buttonMenu);
    if (!Modal_Staff::Instance().IsVisible()) {
      if (const auto* hand = shownHand()) return follow(*hand);
    }
    if (MainButton* green = button([](const MainButton& one) { return one.kind() == "go"; })) return to(*green);
    if (shown<TeamSelect_Slide>() && tileOf(0) && canTap(*tileOf(0))) return to(*tileOf(0));
    // Whose line is bad wants to see the end: he skips the match, whose last lessons the others get.
    if (GetParam().trouble == Trouble::LineIsCut) {
      if (MainButton* skip = buttonThatSays("Misc/Skip")) return to(*skip);
    }
    return canTap(*menu.buttonMenu) ? to(*menu.buttonMenu) : Step{};
  }

  Step to(MainButton& button) {
    return {button.labelText ? button.labelText->shownText() : "the menu", [this, &button] { tap(button); }};
  }

  static MainButton* wayInMenu() {
    const BurgerMenu& menu = *PageManager::Instance().burgerMenu;
    return isDone(TutorialEvent::TACTICS_LONGPRESS_TUTORIAL_A) ? menu.buttonMenuNextMatch : menu.buttonMenuTactics;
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
      if (one->isActiveInScene() && one->IsInteractable() && isIt(*one) && canTap(*one)) return one;
    }
    return nullptr;
  }
  /// Nothing lies above its middle.
  static bool canTap(const MainButton& button) {
    const QQuickItem* hit = pointer().itemAt(button.mapToScene({button.width() / 2, button.height() / 2}));
    while (hit && hit != &button) hit = hit->parentItem();
    return hit;
  }

  FrameDriver driver_;
  std::set<QString> known_;
};

TEST_P(FirstTenMinutesTest, NothingOnTheWayLocksHimIn) {
  goOnUntil([] {
    return isDone(TutorialEvent::FIRST_MATCH_DONE) &&
           PageManager::Instance().CurrentPageState == PageState::Page_ManagerHub;
  });
  EXPECT_GT(DataManager::Instance().CLUBID, 0);
}

INSTANTIATE_TEST_SUITE_P(Newcomers, FirstTenMinutesTest,
                         testing::Values(Newcomer{"TakesOverAndIsCutOff", World::ChoosesTeam, Trouble::LineIsCut},
                                         Newcomer{"TakesOverAndLeaves", World::ChoosesTeam, Trouble::ProgramEnds},
                                         Newcomer{"FoundsAndIsCutOff", World::FoundsClub, Trouble::LineIsCut},
                                         Newcomer{"FoundsAndLeaves", World::FoundsClub, Trouble::ProgramEnds}),
                         testing::PrintToStringParamName());
