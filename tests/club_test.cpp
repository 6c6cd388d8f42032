/*
 * Opens club pages, their tabs, the search and the achievements in the client against a practice
 * server, and compares what is shown of the player's own club, a rival's and one that doesn't
 * exist. open() returns after the main slide has stopped waiting; page() then gives access to the
 * tabs and the row of slides, and inModal to the dialogs. A test that needs a special world for a
 * page changes the server before it opens that page. Some tests keep a slide from the start, to
 * see whether it learns of what is done elsewhere.
 */
#include "AtTheHub.h"
#include "account/OwnClub.h"
#include "club/achievements/AchievementRow.h"
#include "club/achievements/AchievementUnlocked_ModalContent.h"
#include "club/achievements/ClubAchievements_Slide.h"
#include "club/fixtures/ClubFixtures_Slide.h"
#include "club/history/ClubHistory_Slide.h"
#include "club/hub/ClubOwnHub_Slide.h"
#include "club/overview/Club_Page.h"
#include "club/search/ClubSearchRow.h"
#include "club/search/SearchClub_ModalContent.h"
#include "club/staff/ClubStaff_Slide.h"
#include "core/config/PageState.h"
#include "new_client.h"
#include "platform/scene/childrenOf.h"
#include "practice_server/world/Inbox.h"
#include "rewards/opening/Rewards_ModalContent.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialHandController.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/Messages.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"

class ClubTest : public HubTest {
 protected:
  Found<ClubMain_Slide> open(qint64 club) {
    PageManager::Instance().ShowPage(PageState::Page_Club, ClubPage{.club = club});
    EXPECT_TRUE(passUntil([] {
      const auto slide = shown<ClubMain_Slide>();
      // Relies on the order of the stages: Empty and those after it count as finished, so a club
      // that isn't found ends the wait as well.
      return slide && slide->waiting->stage() >= Waiting::Stage::Empty;
    }));
    pass(0.5);
    return shown<ClubMain_Slide>();
  }
  // Null when the current page is of another kind, so it is meant for use after a club page has
  // been opened.
  static Found<Club_Page> page() { return qobject_cast<Club_Page*>(PageManager::Instance().CurrentPage.data()); }
  template <class Content>
  static Found<Content> inModal() {
    return Modal::Instance().findChild<Content*>();
  }
  static qint64 own() { return ownClub().id; }
  // Either of two clubs that isn't his own: for 4300000001 it is 4300000002, otherwise 4300000001.
  qint64 rival() const { return ownClub().id == 4300000001 ? 4300000002 : 4300000001; }
};

TEST_F(ClubTest, TheHubLeadsToTheOwnClub) {
  PageManager::Instance().ShowPage(PageState::Page_Club_Own_Hub);
  ASSERT_TRUE(passUntil([] { return shown<ClubOwnHub_Slide>(); }));
  pass(1);
  tap(*shown<ClubOwnHub_Slide>()->btnOverview);
  ASSERT_TRUE(passUntil([] { return shown<ClubMain_Slide>() && shown<ClubMain_Slide>()->financesButton->isActive(); }));
  EXPECT_FALSE(shown<ClubMain_Slide>()->buttonChallenge->isActive());
}

TEST_F(ClubTest, ARivalIsBefriendedBlockedAndChallenged) {
  const auto slide = open(rival());
  ASSERT_TRUE(slide->buttonChallenge->isActive());
  EXPECT_FALSE(slide->financesButton->isActive());

  const QString add = slide->buttonAddFriend->labelText->text();
  tap(*slide->buttonAddFriend);
  EXPECT_TRUE(passUntil([&] { return slide->buttonAddFriend->labelText->text() != add; }));

  const QString block = slide->buttonBlockPlayer->labelText->text();
  pass(1);
  tap(*slide->buttonBlockPlayer);
  pass(1);
  EXPECT_EQ(slide->buttonBlockPlayer->labelText->text(), block);  // it asks first
  // Closed without confirming, so the rival stays unblocked and can be challenged below.
  Modal::Instance().Hide();
  pass(1);

  tap(*slide->buttonChallenge);
  EXPECT_TRUE(passUntil([] { return !shown<ClubMain_Slide>(); }));
}

TEST_F(ClubTest, WhatIsDoneOnOneTabIsKnownOnTheOthers) {
  server.change([](World& world) {
    // Enough experience for a level makes the level-up button active on both the overview and the
    // staff tab.
    for (Club& club : world.clubs()) club.experience = Rules::experienceFor(1);
  });
  const auto overview = open(own());
  ASSERT_TRUE(overview->buttonLevelUp->isActive());
  Modal::Instance().Reset();
  // The staff slide is the last tab and the overview the first, hence back() here and front()
  // further down.
  tap(*childrenOf<MainButton>(*page()->tabs->row).back());
  live(2);
  Modal::Instance().Reset();
  tap(*page()->findChild<ClubStaff_Slide*>()->buttonLevelUp);
  live(2);
  ASSERT_EQ(server.requests("club/add-booster").size(), 1u);
  tap(*childrenOf<MainButton>(*page()->tabs->row).front());
  live(3);
  // This is the slide that was opened at the beginning. It has to take in what the staff slide
  // did, or it would offer the level a second time.
  EXPECT_FALSE(overview->buttonLevelUp->isActive()) << "the booster is spent";
}

TEST_F(ClubTest, AClubThatIsGoneSaysSoAndHasNothingElseToShow) {
  EXPECT_EQ(open(77)->waiting->stage(), Waiting::Stage::Empty);
  EXPECT_EQ(page()->row->Slides().size(), 1u);
  EXPECT_FALSE(page()->tabs->isActive());
}

TEST_F(ClubTest, OnlyTheOwnClubShowsItsStaff) {
  // Cleared so that the history opened below has no transfers to show.
  server.change([](World& world) { world.transfers().clear(); });
  open(rival());
  EXPECT_EQ(page()->tabs->count(), 4);
  open(own());
  EXPECT_EQ(page()->tabs->count(), 5);
  tap(*childrenOf<MainButton>(*page()->tabs->row)[1]);
  ASSERT_TRUE(passUntil([] {
    const auto history = shown<ClubHistory_Slide>();
    return history && history->waiting->stage() == Waiting::Stage::Done;
  }));
  EXPECT_FALSE(shown<ClubHistory_Slide>()->transfersObj->isActive()) << "nothing has been sold yet";
  EXPECT_EQ(shown<ClubHistory_Slide>()->league->won(), 0);
}

TEST_F(ClubTest, WhoAsksForOneSlideGetsItAlone) {
  PageManager::Instance().ShowPage(PageState::Page_Club, ClubPage{.onlySlide = "Fixtures"});
  ASSERT_TRUE(passUntil([] { return shown<ClubFixtures_Slide>(); }));
  EXPECT_EQ(page()->row->Slides().size(), 1u);
}

TEST_F(ClubTest, ABlockedManagerIsNoFriendAndHisMessagesStayAway) {
  const auto slide = open(rival());
  tap(*slide->buttonAddFriend);
  // The friendship has to reach the server before the block, since the test is about a block that
  // ends it.
  ASSERT_TRUE(passUntil([&] { return !server.requests("user/add-friend").empty(); }));
  live(1);
  tap(*slide->buttonBlockPlayer);
  pass(1);
  tap(*inModal<ConfirmModal_ModalContent>()->confirmButton);
  ASSERT_TRUE(passUntil([&] { return !slide->buttonAddFriend->IsInteractable(); }));
  EXPECT_EQ(slide->buttonAddFriend->labelText->text(), text("Users/FriendsCenter/Add friend"));

  std::size_t messages = 0;
  server.change([&](World& world) {
    // Counted before the blocked rival writes. The total that the server reports must still be
    // this number, so his message is left out of the count too.
    messages = world.findClub(own())->messages.size();
    Inbox::fromManager(world, *world.findClub(own()), *world.findClub(rival()), "It is me again");
  });
  EXPECT_EQ(answerTo("user/get-messages", {{"limit", "60"}, {"offset", "0"}})["total_count"], messages);
}

TEST_F(ClubTest, TheSearchAsksOnceAndShowsNamesAsTheyWereTyped) {
  // Both names contain markup, and the row must show the tags as plain characters instead of
  // turning the text bold.
  server.change([&](World& world) { world.findClub(rival())->card["name_medium"] = "<b>Bold"; });
  server.change([&](World& world) { world.findClub(rival())->card["name"] = "<b>Bold</b> Rovers"; });
  open(own());
  tap(*shown<ClubMain_Slide>()->buttonSearch);
  pass(1);
  const auto search = inModal<SearchClub_ModalContent>();
  ASSERT_TRUE(search);
  for (const char* typed : {"bo", "bol", "bold"}) {
    search->searchfield->setText(typed);
    // The pauses are shorter than the search's own delay, so three texts typed 0.3 seconds apart
    // must end in a single request.
    live(0.3);
  }
  ASSERT_TRUE(passUntil([&] { return search->waiting->stage() == Waiting::Stage::Done; }));
  EXPECT_EQ(server.requests("club/search").size(), 1u);
  auto* row = qobject_cast<ClubSearchRow*>(search->scroller->CellViewAt(0));
  ASSERT_TRUE(row);
  EXPECT_TRUE(row->teamName->shownText().startsWith("<b>Bold"));
  tap(*row);
  EXPECT_TRUE(passUntil([&] { return PageManager::Instance().GetPageOptions().Get<ClubPage>().club == rival(); }));
}

TEST_F(ClubTest, ThreeChestsAreThreeRewards) {
  qint64 credits = 0;
  const auto creditsNow = [&] {
    server.change([&](World& world) { credits = world.users().begin()->second.credits; });
    return credits;
  };
  const qint64 before = creditsNow();
  server.change([&](World& world) { world.findClub(own())->deeds["play_ball"] = 600; });  // three levels at once
  PageManager::Instance().ShowPage(PageState::Page_Achievements);
  for (std::size_t chest = 1; chest <= 3; ++chest) {
    ClaimRow* row = nullptr;
    // The row is fetched anew for each chest, as the list may have been refilled since the last
    // claim.
    ASSERT_TRUE(passUntil([&] {
      const auto slide = shown<ClubAchievements_Slide>();
      row = slide ? qobject_cast<ClaimRow*>(slide->scroller->CellViewAt(0)) : nullptr;
      return row && row->first->claimButton->isActiveInScene();
    })) << chest;
    live(1);
    Modal::Instance().Hide();  // which tells of the new level
    live(1);
    tap(*row->first->claimButton);
    // The second tap must not claim again: the number of requests has to equal the number of the
    // chest, 1, then 2, then 3.
    tap(*row->first->claimButton);
    ASSERT_TRUE(passUntil([&] { return inModal<Rewards_ModalContent>(); })) << chest;
    EXPECT_EQ(server.requests("club/claim-achievement").size(), chest);
    live(1);
    Modal::Instance().Hide();
    live(2);
  }
  EXPECT_EQ(creditsNow(), before + 10 + 20 + 30);
  // With nothing left to claim, the first row is no longer a ClaimRow.
  EXPECT_FALSE(qobject_cast<ClaimRow*>(shown<ClubAchievements_Slide>()->scroller->CellViewAt(0)));
}

TEST_F(ClubTest, ANewLevelIsCelebratedOnceThoughItsAnswerWasLost) {
  server.change([&](World& world) { world.findClub(own())->deeds["play_ball"] = 10; });
  // exchange returns false only at the first call, so just the first answer about achievements is
  // cut. The path is tested first, so other requests don't use up the flag, and the shared pointer
  // lets copies of the handler share it.
  server.rework([isLost = std::make_shared<std::atomic<bool>>()](const Request& request, Answer answer) {
    answer.isCut = request.path.endsWith("club/get-achievements2") && !isLost->exchange(true);
    return answer;
  });
  const auto isCelebrated = [this] {
    // Becomes null once the old slide is destroyed. Without it, a second visit could take the
    // slide still on screen for the new one.
    const QPointer<Slide> before = PageManager::Instance().CurrentSlide;
    PageManager::Instance().ShowPage(PageState::Page_Achievements);
    EXPECT_TRUE(passUntil([&] { return !before && shown<ClubAchievements_Slide>() && !isAsking(); }));
    live(1);
    const bool isSo = inModal<AchievementUnlocked_ModalContent>();
    Modal::Instance().Hide();
    live(1);
    return isSo;
  };
  EXPECT_TRUE(isCelebrated());
  EXPECT_FALSE(isCelebrated());
  endProgram();
  // A fresh start after the end of the program: that the level was celebrated must be remembered
  // beyond one run.
  HubTest::SetUp();
  EXPECT_FALSE(isCelebrated());
  takeLog();
}

TEST_F(ClubTest, TheTopBarNamesTheClubThatOneReadsAbout) {
  const auto named = [] { return topBar().clubName->text(); };
  const QString own = ownClub().nameMed;
  EXPECT_EQ(named(), own);
  const QString rivals = open(rival())->clubName->text();
  EXPECT_NE(named(), own);
  // The bar may hold a shorter form than the slide, so only the beginning is compared.
  EXPECT_TRUE(rivals.startsWith(named())) << named().toStdString();
  // Another club in between changes the bar, so the records page has to set the rival's name
  // itself. For a rival 4300000002 this opens 4300000004.
  open(rival() + 2);  // and back to the first one
  PageManager::Instance().ShowPage(PageState::Page_ClubRecords, ClubPage{.club = rival()});
  live(1);
  EXPECT_TRUE(rivals.startsWith(named())) << named().toStdString();
  // Without a club in its options the page is about his own.
  PageManager::Instance().ShowPage(PageState::Page_ClubRecords);
  live(1);
  EXPECT_EQ(named(), own);
}

TEST_F(ClubTest, TheNextSlideIsFilledWhileTheFingerBringsIt) {
  open(own());
  press({300, -340});
  // Five moves, from 300 down to 220, with the finger still down. The history must be filled
  // before lift() lets the swipe end.
  for (int x = 300; x > 200; x -= 20) {
    moveTo({double(x), -340});
    frame();
  }
  const auto isFilled = [] {
    const auto* history = page()->findChild<ClubHistory_Slide*>();
    return history && history->waiting->stage() == Waiting::Stage::Done;
  };
  EXPECT_TRUE(passUntil(isFilled, 1));
  EXPECT_TRUE(shown<ClubMain_Slide>()) << "it has yet to arrive";
  lift();
}

TEST_F(ClubTest, TheHandThatSwipesRestsWhileSomethingIsOpen) {
  // A completed lesson would bring no hand, so it is marked as open before the page is shown.
  TutorialProgress::MarkEventAsUncompleted(TutorialEvent::CLUB_SWIPE_TUTORIAL);
  open(rival());
  const auto* hand = PageManager::Instance().effectsLayer->findChild<TutorialHandController*>();
  ASSERT_TRUE(hand);
  EXPECT_EQ(hand->opacity(), 1);
  ModalConfig::PopStaffModal(1, "Look!", "Okay");
  pass(1);
  EXPECT_EQ(hand->opacity(), 0) << "nobody can read below a hand";
  tap(*opened<StaffModal_ModalContent>()->mainButton);
  pass(1);
  EXPECT_EQ(hand->opacity(), 1);
}
