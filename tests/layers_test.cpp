#include "AtTheHub.h"
#include "core/config/PageState.h"
#include "platform/items/InputField.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "services/support/RateApp_ModalContent.h"
#include "testing/modal_examples.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/LoadingSpinner.h"

struct HowToClose {
  const char* name;
  void (*open)(const Callback<>& onClosed);
  MainButton* (*button)();  // none for the back key
};

static Found<ConfirmModal_ModalContent> question() { return opened<ConfirmModal_ModalContent>(); }
static void ask(const Callback<>& onClosed) {
  openModal(ConfirmModal{.term = "Users/confirm_logout", .onConfirm = {}}, onClosed);
}

constexpr HowToClose waysToClose[]{
    {"a question's cross", ask, [] { return question()->closeButton; }},
    {"a question's yes", ask, [] { return question()->confirmButton; }},
    {"back from a question", ask, nullptr},
    {"a message's answer", [](const Callback<>& onClosed) { openModal(MessageModal{.words = "Broken"}, onClosed); },
     [] { return opened<DataError_MoadalContent>()->buttonClose; }},
    {"back from the staff",
     [](const Callback<>& onClosed) {
       openModal(StaffModal{.personnelType = 1, .mainText = "Look!", .buttonText = "Okay"}, onClosed);
     },
     nullptr},
};

class LayersTest : public HubTest {
 protected:
  Modal& modal = Modal::Instance();
};

/// Whatever is open: something comes, is read and closed, and he goes on where he was.
TEST_F(LayersTest, WhatLiesBelowIsFoundAsItWas) {
  for (const ModalExample& example : modalExamples()) {
    SCOPED_TRACE(example.name);
    example.show();
    pass(0.5);
    const QPointer<SceneItem> below = modal.CurrentContent();
    ASSERT_TRUE(below);
    auto* field = below->findChild<InputField*>();
    if (field) field->setText("Ada");
    for (const HowToClose& way : waysToClose) {
      SCOPED_TRACE(way.name);
      int ends = 0;
      way.open({owner, [&ends] { ++ends; }});
      pass(0.7);
      ASSERT_TRUE(below && modal.CurrentContent() != below);
      EXPECT_FALSE(below->isEnabled()) << "it sleeps";
      way.button ? tap(*way.button()) : pressKey(Qt::Key_Escape);
      pass(0.7);
      ASSERT_TRUE(below);
      EXPECT_EQ(modal.CurrentContent(), below);
      EXPECT_TRUE(below->isEnabled());
      EXPECT_EQ(ends, 1) << "whoever opened it hears of its end";
      if (field) EXPECT_EQ(field->text(), "Ada");
    }
    modal.Reset();
  }
}

TEST_F(LayersTest, AnotherPageTakesAllButMessagesAway) {
  ask({});
  ModalConfig::PopStaffModal(1, "Welcome to your home!");
  openModal(staffNews(1, "It worked!"));
  ModalConfig::PopErrorMessage("Broken");
  PageManager::Instance().ShowPage(PageState::Page_Squad);
  pass(1);
  EXPECT_FALSE(question());
  const auto staff = opened<StaffModal_ModalContent>();
  ASSERT_TRUE(staff);
  EXPECT_EQ(staff->mainLabel->text(), "It worked!");
  EXPECT_EQ(modal.Contents().size(), 2u);
  EXPECT_TRUE(opened<DataError_MoadalContent>());
}

TEST_F(LayersTest, ThePageThatAMessageOpensDoesNotLieBehindTheMenu) {
  BurgerMenu& menu = *PageManager::Instance().burgerMenu;
  menu.OpenMenuPanel();
  pass(1);
  PageManager::Instance().ShowPage(PageState::Page_Squad);
  EXPECT_FALSE(menu.MenuIsOpen());
}

TEST_F(LayersTest, NobodyIsAskedForARatingWhileSomethingIsOpen) {
  using namespace Zarvo::DeltaDNA_Engage;
  const Json engagement{{"parameters", {{"action", "app_rating"}}}};
  ask({});
  RunGameParEngagement(engagement);
  EXPECT_EQ(modal.Contents().size(), 1u);
  modal.Reset();
  RunGameParEngagement(engagement);
  EXPECT_TRUE(opened<RateApp_ModalContent>());
}

TEST_F(LayersTest, WhatIsKnownIsNotToldTwice) {
  for (int calls = 0; calls < 3; ++calls) ModalConfig::PopLostConnection();
  EXPECT_EQ(modal.Contents().size(), 1u);
}

TEST_F(LayersTest, AHangingOrderCanBeLeftAfterAWhile) {
  LoadingSpinner& ball = *PageManager::Instance().loadingSpinner;
  PageManager::ShowLoadingOverlay();
  pass(5);
  pressKey(Qt::Key_Escape);
  EXPECT_TRUE(ball.IsShown());
  pass(6);
  EXPECT_TRUE(ball.abortButton->isActiveInScene());
  pressKey(Qt::Key_Escape);
  EXPECT_FALSE(ball.IsShown());
}

TEST_F(LayersTest, OnlyAScreenThatLoadsIsGivenUp) {
  LoadingSpinner& ball = *PageManager::Instance().loadingSpinner;
  ball.ShowUntilHidden();
  pass(70);
  EXPECT_TRUE(ball.IsShown());
  EXPECT_FALSE(modal.IsVisible()) << "an order tells itself how it ends";
  PageManager::HideLoadingOverlay();

  PageManager::ShowLoadingOverlay();
  pass(61);
  EXPECT_FALSE(ball.IsShown());
  EXPECT_TRUE(opened<DataError_MoadalContent>());
}
