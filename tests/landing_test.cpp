#include "Found.h"
#include "core/config/PageState.h"
#include "testing/Play.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/Modal.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"

/// His lessons are over, but nothing lies behind a new club yet.
TEST_F(Play, WhoeverHasChangedHisClubIsShownTheMenu) {
  PageManager& pages = PageManager::Instance();
  TutorialProgress::MarkALLEventsAsCompleted();
  pages.ShowPage(PageState::Page_Landing_Page, {}, false);
  pass(1);
  Modal::Instance().Hide();
  pass(1);
  const TopAppBar& bar = *pages.topAppBar;
  ASSERT_TRUE(bar.buttonBack->isActive());
  ASSERT_FALSE(bar.buttonBack->IsInteractable());
  ASSERT_TRUE(bar.tutorialArrow->isActive());
  EXPECT_GT(bar.tutorialArrow->worldPosition().x(), bar.buttonBack->worldPosition().x()) << "it points back";
}

TEST_F(Play, ANewManagerIsWelcomedAndShownTheWayOn) {
  PageManager& pages = PageManager::Instance();
  TopAppBar& bar = *pages.topAppBar;
  pages.ShowPage(PageState::Page_Landing_Page);
  pass(1);
  ASSERT_TRUE(opened<StaffSpeech>());
  EXPECT_FALSE(bar.buttonCash->IsInteractable());
  EXPECT_EQ(bar.pageTitle->shownText(), "");

  Modal::Instance().Hide();
  pass(1);
  EXPECT_TRUE(bar.tutorialArrow->isActive());
  bar.DisableTutorialArrow();
  pages.ShowPage(PageState::Page_Server_Select);
  pass(1);
  EXPECT_TRUE(bar.buttonCash->IsInteractable());
}

TEST_F(Play, AHandPointsAtNothingThatIsSwitchedOff) {
  PageManager& pages = PageManager::Instance();
  pages.ShowPage(PageState::Page_Landing_Page);
  pass(1);
  Modal::Instance().Hide();
  pass(1);
  MainButton& button = *pages.burgerMenu->buttonMenu;
  TutorialHand hand;
  hand.pointAt(button);
  const auto isSeen = [&] {
    pass(0.1);
    return pages.effectsLayer->findChild<TutorialHandController*>()->opacity() > 0;
  };
  EXPECT_TRUE(isSeen());
  button.SetInteractable(false);
  EXPECT_FALSE(isSeen());
  button.SetInteractable(true);
  EXPECT_TRUE(isSeen());
}
