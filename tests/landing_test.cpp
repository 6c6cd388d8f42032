#include "Found.h"
#include "core/config/PageState.h"
#include "testing/Play.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/Modal.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"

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
