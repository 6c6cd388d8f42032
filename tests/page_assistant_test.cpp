/*
 * Opens the page help as a player would, from the top bar or as a modal, and reads its topics,
 * pages and counter. Some help is complete on the device, while other help waits for words from
 * the server, so the tests also let that request fail and change its answer. The last test builds
 * the contents without opening them and collects the terms that have no translation.
 */
#include "AtTheHub.h"
#include "account/PlayerPrefsHelper.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "ui/chrome/PageAssistantButton.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialProgress.h"

using Help = PageAssistant_ModalContent;
using SlideState = Slide::SlideState;

class PageAssistantTest : public HubTest {
 protected:
  // Gives the modal time to open before looking for it on top, so it must be used after the hub is
  // there.
  Found<Help> open(Help::ContentPointer content) {
    openModal(PageAssistantModal{content});
    pass(1);
    return onTop<Help>();
  }
  // Counts the children of the topic holder, including buttons that are switched off; the index
  // must exist.
  static Found<MainButton> topic(const Help& help, int index) {
    return qobject_cast<MainButton*>(help.buttonsTopic->childItems()[index]);
  }
};

TEST_F(PageAssistantTest, TheHelpOfTheHubIsReadFromTheTopBar) {
  PageAssistantButton& button = *topBar().pageAssistantButton;
  PlayerPrefsHelper::MarkAsComplete(PlayerPrefsEvent::PAGE_ASSISTANT_FIRST_TIME_SHOWN);
  ASSERT_TRUE(button.isActiveInScene());
  tap(button);
  pass(1);
  auto help = onTop<Help>();
  ASSERT_TRUE(help);
  EXPECT_TRUE(Help::PageAssistantShownBefore(PageState::Page_ManagerHub, SlideState::EMPTY_IGNORE));
  // The fourth button exists but is off, as the hub's help doesn't fill it.
  EXPECT_FALSE(topic(*help, 3)->isActive());

  tap(*topic(*help, 0));
  EXPECT_EQ(help->labelCounter->text(), "1 / 9");
  const QString first = help->labelTextBody->text();
  tap(*help->buttonTextPrevious);
  // Going back from the first page leads to the last, and going on from there to the first again:
  // 1, 9, 1.
  EXPECT_EQ(help->labelCounter->text(), "9 / 9");
  pass(0.5);
  tap(*help->buttonTextNext);
  EXPECT_EQ(help->labelTextBody->text(), first);
  tap(*help->buttonHome);
  EXPECT_TRUE(help->holderTopicView->isActive());
  tap(*help->buttonClose);
  pass(1);
  EXPECT_FALSE(Modal::Instance().IsVisible());
  // The hub's help has to work without asking the server.
  EXPECT_TRUE(server.requests("user/get-page-assistant").empty());
}

TEST_F(PageAssistantTest, WordsOfTheServerAreThoseOfNow) {
  const auto content = Help::GetContent(PageState::Page_Tournaments_SuperLeague, SlideState::EMPTY_IGNORE);
  server.fail("user/get-page-assistant", {.status = 500});
  Help* help = open(content);
  // The failure must end in a stage that offers a way on. Tapping it asks again, and the topics
  // appear.
  ASSERT_TRUE(passUntil([&] { return help->waiting->stage() == Waiting::Stage::Failed; }));
  takeLog();
  tap(*help->waiting->wayOn);
  ASSERT_TRUE(passUntil([&] { return help->holderTopicView->isActiveInScene(); }));
  const auto firstAdvice = [&] {
    tap(*topic(*help, 0));
    return help->labelTextBody->text();
  };
  EXPECT_TRUE(firstAdvice().contains("Super League 4")) << qPrintable(help->labelTextBody->text());
  // The same content object is opened again with a new answer. "sl7" has to become "Super League
  // 7", which shows that the words of the first opening weren't kept.
  server.alter("user/get-page-assistant", {{"data", {{"replace", {{"[sllow]", "sl7"}}}}}});
  help = open(content);
  ASSERT_TRUE(passUntil([&] { return help->holderTopicView->isActiveInScene(); }));
  EXPECT_TRUE(firstAdvice().contains("Super League 7")) << qPrintable(help->labelTextBody->text());
}

TEST_F(PageAssistantTest, EveryPageHasItsCourseInWords) {
  QStringList missing;
  // Connected before any content is built, because building it is what reports missing terms.
  const auto listening =
      QObject::connect(&translations(), &Translations::termMissing, [&](const QString& term) { missing.append(term); });
  int courses = 0;
  // Walks through the pages by number; those without a course give null and aren't counted.
  for (int page = 0; page <= int(PageState::Page_Club_Stadium); ++page) {
    if (Help::GetContent(PageState(page), SlideState::EMPTY_IGNORE)) ++courses;
  }
  EXPECT_EQ(courses, 31);
  EXPECT_EQ(Help::GetContentPlayerCard()->Topics.size(), 3u);
  EXPECT_FALSE(Help::GetContent(PageState::Page_World_Tour, SlideState::EMPTY_IGNORE));

  const auto fixtures = Help::GetContent(PageState::Page_Club, SlideState::CLUB_FIXTURES);
  EXPECT_EQ(fixtures->Topics.size(), 4u);
  EXPECT_EQ(fixtures->Topics[3].Advices.size(), 6);
  EXPECT_EQ(Help::GetContent(PageState::Page_Club, SlideState::CLUB_STAFF)->PersonnelType, StaffMembers::SECRETARY);
  EXPECT_EQ(missing, QStringList());
  // The handler refers to a local list, so it must not outlive this test.
  QObject::disconnect(listening);

  TutorialProgress::MarkEventAsUncompleted(TutorialEvent::TACTICS_PRESET_SAVED);
  EXPECT_FALSE(Help::GetContent(PageState::Page_ManagerHub, SlideState::EMPTY_IGNORE));
}
