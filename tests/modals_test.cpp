#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "testing/Play.h"
#include "ui/modals/Modal.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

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

  Modal& general = Modal::Instance();
  Modal_Staff& staff = Modal_Staff::Instance();
};

TEST_F(ModalsTest, ThePageCanBeSwipedAgainWhenTheLastModalIsGone) {
  ModalConfig::PopStaffModal(StaffMembers::PRESIDENT, "Welcome!", "Thanks");
  ModalConfig::PopErrorMessage("Broken");
  pass(1);
  general.Hide();
  pass(1);
  EXPECT_TRUE(PageManager::IsSlidingBlocked());
  staff.Hide();
  pass(1);
  EXPECT_FALSE(PageManager::IsSlidingBlocked());
}

TEST_F(ModalsTest, AContentShownTooSoonAfterAHideIsWipedWithoutATrace) {
  ModalConfig::PopErrorMessage("first");
  pass(1);
  general.Hide();
  pass(0.1);
  general.SetContent("Modals/ComingSoon_ModalContent");
  general.Show();
  pass(1);
  EXPECT_EQ(general.CurrentContent(), nullptr);
  EXPECT_FALSE(general.IsVisible());
  EXPECT_FALSE(PageManager::IsSlidingBlocked());

  ModalConfig::PopErrorMessage("third");
  pass(1);
  EXPECT_TRUE(general.IsVisible());
}

TEST_F(ModalsTest, AModalThatIsOpenedWhileAnotherLeavesComesAfterIt) {
  ModalConfig::PopErrorMessage("first");
  pass(1);
  general.Hide();
  ModalConfig::PopErrorMessage("second");
  pass(1);
  const auto* message = qobject_cast<DataError_MoadalContent*>(general.CurrentContent());
  ASSERT_TRUE(message);
  EXPECT_EQ(message->errorMsg->text(), "second");
  EXPECT_TRUE(general.IsVisible());
}

TEST_F(ModalsTest, AContentThatIsClosedDoesNotWakeUpAgain) {
  struct Content : SceneItem {
    using SceneItem::SceneItem;
    void onEnable() override { ++*count; }
    int* count = nullptr;
  };
  int woken = 0;
  general.Show();
  auto* content = new Content;
  content->count = &woken;
  content->setParentItem(general.contentContainer);
  content->setActive(false);
  content->setActive(true);
  woken = 0;
  pass(1);
  general.Hide();
  pass(1);
  EXPECT_EQ(woken, 0);
}

TEST_F(ModalsTest, AMessageThatArrivesWhileSomethingLoadsCanBeAnswered) {
  PageManager::ShowLoadingOverlay();
  pass(1);
  ModalConfig::PopStaffModal(StaffMembers::PRESIDENT, "Welcome!", "Thanks");
  pass(1);
  tap(*qobject_cast<StaffModal_ModalContent*>(staff.CurrentContent())->mainButton);
  pass(1);
  EXPECT_FALSE(staff.IsVisible());
  PageManager::HideLoadingOverlay();
}

TEST_F(ModalsTest, TheLoadingBallLetsGoAtOnce) {
  ModalConfig::PopConfirmModal("Users/confirm_closeaccount", {});
  PageManager::ShowLoadingOverlay();
  pass(1);
  PageManager::HideLoadingOverlay();
  tap(*qobject_cast<ConfirmModal_ModalContent*>(general.CurrentContent())->confirmButton);
  EXPECT_FALSE(general.IsVisible());
}

TEST_F(ModalsTest, ANewContentTakesThePlaceOfTheOld) {
  ModalConfig::PopErrorMessage("first");
  ModalConfig::PopLostConnection();
  pass(1);
  EXPECT_EQ(general.contentContainer->childItems().size(), 1);
}

TEST_F(ModalsTest, AnAnswerToTheStaffActsAndLeadsOn) {
  ModalConfig::PopStaffModal(StaffMembers::SECRETARY, "Your match is near.", "Go", PageState::Page_Next_Match, 1);
  pass(1);
  auto* message = qobject_cast<StaffModal_ModalContent*>(staff.CurrentContent());
  ASSERT_TRUE(message);
  EXPECT_EQ(message->staffMember->staffTitleLabel->text(),
            translations().text("Staff/Titles/ClubPresident"));  // no secretary hired
  tap(*message->mainButton);
  pass(2);
  EXPECT_FALSE(staff.IsVisible());
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Next_Match);
  EXPECT_EQ(PageManager::Instance().CurrentSlideIndex, 1);
}

TEST_F(ModalsTest, AQuestionIsAnsweredOnce) {
  int yes = 0, no = 0;
  ModalConfig::PopConfirmModal("Users/confirm_closeaccount", {general, [&] { ++yes; }}, {general, [&] { ++no; }});
  pass(1);
  auto* question = qobject_cast<ConfirmModal_ModalContent*>(general.CurrentContent());
  ASSERT_TRUE(question);
  tap(*question->confirmButton);
  tap(*question->cancelButton);
  pass(1);
  EXPECT_EQ(yes, 1);
  EXPECT_EQ(no, 0);
  EXPECT_FALSE(general.IsVisible());
}

TEST_F(ModalsTest, AnAnswerReachesNobodyWhoIsGone) {
  int answers = 0;
  {
    const Owner asker;
    ModalConfig::PopConfirmModal("Users/confirm_closeaccount", {asker, [&] { ++answers; }});
    pass(1);
  }
  tap(*qobject_cast<ConfirmModal_ModalContent*>(general.CurrentContent())->confirmButton);
  pass(1);
  EXPECT_EQ(answers, 0);
  EXPECT_FALSE(general.IsVisible());
}

TEST_F(ModalsTest, AFeatureToComeSaysSo) {
  openModal(ModalToCome{});
  pass(1);
  EXPECT_TRUE(general.IsVisible());
  EXPECT_TRUE(qobject_cast<DataError_MoadalContent*>(general.CurrentContent()));
}
