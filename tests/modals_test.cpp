#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "testing/Play.h"
#include "ui/modals/Modal.h"
#include "ui/modals/ModalConfig.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

class ModalsTest : public Play {
 protected:
  static void SetUpTestSuite() {
    PageConfig::AddPage({PageState::Page_Squad, "DemoPage"});
    PageConfig::AddPage({PageState::Page_Next_Match, "DemoPage"});
  }

  void SetUp() override {
    StaffMembers::hired().clear();
    PageManager::Instance().ShowPage(PageState::Page_Squad);
    pass(1);
  }

  void TearDown() override {
    general.Reset();
    staff.Reset();
    frame();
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
  ModalConfig::PopErrorMessage("second");
  pass(1);
  EXPECT_EQ(general.CurrentContent(), nullptr);
  EXPECT_FALSE(general.IsVisible());
  EXPECT_FALSE(PageManager::IsSlidingBlocked());

  ModalConfig::PopErrorMessage("third");
  pass(1);
  EXPECT_TRUE(general.IsVisible());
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
  ModalConfig::PopConfirmModal(
      "Users/confirm_closeaccount", [&] { ++yes; }, [&] { ++no; });
  pass(1);
  auto* question = qobject_cast<ConfirmModal_ModalContent*>(general.CurrentContent());
  ASSERT_TRUE(question);
  tap(*question->confirmButton);
  tap(*question->cancelButton);
  pass(1);
  EXPECT_EQ(yes, 1);
  EXPECT_EQ(no, 1);
  EXPECT_FALSE(general.IsVisible());
}

TEST_F(ModalsTest, AFeatureToComeSaysSo) {
  ModalConfig::PopInviteFriends();
  pass(1);
  EXPECT_TRUE(general.IsVisible());
  EXPECT_TRUE(qobject_cast<DataError_MoadalContent*>(general.CurrentContent()));
}
