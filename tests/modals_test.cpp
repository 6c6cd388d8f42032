/*
 * Tests how modals open, close and answer: stacked, while another is leaving, under the loading
 * overlay and after the one who asked is gone. The tests open them through ModalConfig or
 * openModal on a demo page and look at the one shared Modal. Opening and closing take time, so
 * pass(1) lets them finish; where a test leaves it out, it means to act in the middle of the
 * change.
 */
#include "Found.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "testing/Play.h"
#include "ui/modals/Modal.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

// Asks for a content under a name that has none, so openModal has to fall back on a message.
struct ModalToCome {
  static constexpr auto modal = "NobodyHasBuiltThis";
};

class ModalsTest : public Play {
 protected:
  void SetUp() override {
    PageConfig::AddPage({PageState::Page_Squad, "DemoPage"});
    PageConfig::AddPage({PageState::Page_Next_Match, "DemoPage"});
    PageManager::Instance().ShowPage(PageState::Page_Squad);
    pass(1);
  }

  // Empty when no error message is open, so a comparison with a text also proves that there is
  // one.
  static QString said() {
    const auto message = opened<DataError_MoadalContent>();
    return message ? message->errorMsg->text() : QString();
  }

  Modal& modal = Modal::Instance();
};

TEST_F(ModalsTest, ThePageCanBeSwipedAgainWhenTheLastModalIsGone) {
  ModalConfig::PopStaffModal(StaffMembers::PRESIDENT, "Welcome!", "Thanks");
  ModalConfig::PopErrorMessage("Broken");
  pass(1);
  // Takes away the upper modal alone. The lower one still blocks the swiping, which is free again
  // after the second Hide.
  modal.Hide();
  pass(1);
  EXPECT_TRUE(PageManager::IsSlidingBlocked());
  modal.Hide();
  pass(1);
  EXPECT_FALSE(PageManager::IsSlidingBlocked());
}

TEST_F(ModalsTest, WhatOpensWhileAnotherLeavesStays) {
  ModalConfig::PopErrorMessage("first");
  pass(1);
  modal.Hide();
  // No time passes after Hide, so the first message is still leaving when this one opens. Its end
  // must not take the new one along.
  ModalConfig::PopErrorMessage("second");
  pass(1);
  EXPECT_EQ(said(), "second");
}

TEST_F(ModalsTest, AContentThatIsClosedDoesNotWakeUpAgain) {
  struct Content : SceneItem {
    using SceneItem::SceneItem;
    void onEnable() override { ++*count; }
    int* count = nullptr;
  };
  int woken = 0;
  ModalConfig::PopErrorMessage("first");
  auto* content = new Content;
  // Set before the item gets a parent and is switched on, as onEnable writes through this pointer,
  // which starts as null.
  content->count = &woken;
  content->setParentItem(modal.CurrentContent()->parentItem());
  content->setActive(false);
  content->setActive(true);
  // Forgets the wakings of the setup; from here on, closing the modal must not cause another.
  woken = 0;
  pass(1);
  modal.Hide();
  pass(1);
  EXPECT_EQ(woken, 0);
}

TEST_F(ModalsTest, AMessageThatArrivesWhileSomethingLoadsCanBeAnswered) {
  PageManager::ShowLoadingOverlay();
  pass(1);
  ModalConfig::PopStaffModal(StaffMembers::PRESIDENT, "Welcome!", "Thanks");
  pass(1);
  // The overlay is still shown, so the tap arrives only if the message lies above it.
  tap(*opened<StaffModal_ModalContent>()->mainButton);
  pass(1);
  EXPECT_FALSE(modal.IsVisible());
  PageManager::HideLoadingOverlay();
}

TEST_F(ModalsTest, TheLoadingBallLetsGoAtOnce) {
  ModalConfig::PopConfirmModal("Users/confirm_closeaccount", {});
  PageManager::ShowLoadingOverlay();
  pass(1);
  PageManager::HideLoadingOverlay();
  // No frame is let pass after hiding the overlay: it has to stop catching taps at once, even if
  // it is still fading.
  tap(*onTop<ConfirmModal_ModalContent>()->confirmButton);
  EXPECT_FALSE(modal.IsVisible());
}

TEST_F(ModalsTest, WordsWithoutASpeakerKeepTheirPlaceInAnotherWindow) {
  QQuickWindow& window = stage().window();
  const QSize before = window.size();
  ModalConfig::PopStaffModal(StaffMembers::NONE, "Welcome!", "Thanks");
  pass(1);
  const SceneItem& words = *opened<StaffModal_ModalContent>()->frames;
  const QPointF place = words.localPosition();
  // Twice as wide as high, to make the layout move whatever depends on the window's shape.
  window.resize(before.height() * 2, before.height());
  frameWithAnswers();
  EXPECT_EQ(words.localPosition(), place);
  // The window outlives this test, so it gets its old size back.
  window.resize(before);
  frameWithAnswers();
}

TEST_F(ModalsTest, OnlyTheAnswerToTheStaffActsAndLeadsOn) {
  const auto invite = [this] {
    ModalConfig::PopStaffModal(StaffMembers::SECRETARY, "Your match is near.", "Go", PageState::Page_Next_Match, 1);
    pass(1);
  };
  const PageState before = PageManager::Instance().CurrentPageState;
  invite();
  // The Back key closes the message without counting as its answer, so the page stays. The button,
  // further down, leads on to the page and its slide 1.
  pressKey(Qt::Key_Back);
  pass(2);
  EXPECT_FALSE(modal.IsVisible());
  EXPECT_EQ(PageManager::Instance().CurrentPageState, before);

  invite();
  auto message = opened<StaffModal_ModalContent>();
  ASSERT_TRUE(message);
  EXPECT_EQ(message->staffMember->staffTitleLabel->text(),
            text("Staff/Titles/ClubPresident"));  // no secretary hired
  tap(*message->mainButton);
  pass(2);
  EXPECT_FALSE(modal.IsVisible());
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Next_Match);
  EXPECT_EQ(PageManager::Instance().CurrentSlideIndex, 1);
}

TEST_F(ModalsTest, AQuestionIsAnsweredOnce) {
  int yes = 0, no = 0;
  ModalConfig::PopConfirmModal("Users/confirm_closeaccount", {modal, [&] { ++yes; }}, {modal, [&] { ++no; }});
  pass(1);
  auto question = onTop<ConfirmModal_ModalContent>();
  ASSERT_TRUE(question);
  tap(*question->confirmButton);
  // Tapped right after the first answer, without a pause: the question may still be in sight, but
  // must take no second one.
  tap(*question->cancelButton);
  pass(1);
  EXPECT_EQ(yes, 1);
  EXPECT_EQ(no, 0);
  EXPECT_FALSE(modal.IsVisible());
}

TEST_F(ModalsTest, AnAnswerReachesNobodyWhoIsGone) {
  int answers = 0;
  {
    // Lives until the closing brace. The tap comes straight after that, before a frame can take
    // the question away, and must reach no callback.
    const Owner asker;
    ModalConfig::PopConfirmModal("Users/confirm_closeaccount", {asker, [&] { ++answers; }});
    pass(1);
  }
  tap(*onTop<ConfirmModal_ModalContent>()->confirmButton);
  pass(1);
  EXPECT_EQ(answers, 0);
  EXPECT_FALSE(modal.IsVisible());
}

TEST_F(ModalsTest, AQuestionGoesWithWhoeverAskedIt) {
  auto asker = std::make_unique<Owner>();
  ModalConfig::PopConfirmModal("Users/confirm_closeaccount", {*asker, [] {}});
  pass(1);
  EXPECT_TRUE(modal.IsVisible());
  // Unlike in the test before, time passes after the asker is gone, and the question closes
  // without a tap.
  asker.reset();
  pass(1);
  EXPECT_FALSE(modal.IsVisible());
}

TEST_F(ModalsTest, AFeatureToComeSaysSo) {
  openModal(ModalToCome{});
  pass(1);
  EXPECT_TRUE(modal.IsVisible());
  EXPECT_TRUE(onTop<DataError_MoadalContent>());
}
