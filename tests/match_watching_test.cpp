#include "AtTheHub.h"
#include "match_screens/full_time/PostMatch_ModalContent.h"
#include "match_screens/match/Match_Page.h"

/// A manager who has just kicked off, with the match before him.
class WatchingTest : public HubTest {
 protected:
  WatchingTest() { Config::SetDomain(stadium.address()); }

  void SetUp() override {
    HubTest::SetUp();
    Json next;
    APICallManager::Instance().Post("match/get-next-match", {owner, [&](const Json& reply) { next = reply["data"]; }});
    ASSERT_TRUE(passUntil([&] { return !next.is_null(); }));
    match = next["match"]["l"]["match_id"];
    ASSERT_TRUE(open());
  }

  /// Opens the match, and waits until it is shown.
  bool open() {
    PageManager::Instance().ShowPage(PageState::Page_MatchCenter, PageOptions::GetInstance("matchId", match));
    return passUntil([&] { return page() && page()->controller().matchActive; });
  }
  Match_Page* page() const { return qobject_cast<Match_Page*>(PageManager::Instance().CurrentPage.data()); }
  bool isOver() const { return page()->controller()._matchEnded; }

  void closeEarnings() {
    auto* earnings = qobject_cast<PostMatch_ModalContent*>(Modal::Instance().CurrentContent());
    ASSERT_TRUE(earnings);
    tap(*earnings->buttonClose);
    ASSERT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));
  }

  /// What a player reads when it is over.
  QString told() const {
    QStringList words{page()->bar->textHomeScore->text() + " - " + page()->bar->textAwayScore->text()};
    for (const ClubNotes* notes : {page()->matchSlide->homeNotes, page()->matchSlide->awayNotes}) {
      for (const ClubNotes::Note& note : notes->notes()) words << note.icon + note.name + note.minutes;
    }
    return words.join("\n");
  }

  PracticeServer stadium{{.matchSpeed = 120}};
  qint64 match = 0;
};

TEST_F(WatchingTest, TheMatchGoesOnAfterTheLineWasCut) {
  ASSERT_TRUE(passUntil([&] { return page()->controller().currentMinute >= 10; }));
  stadium.cutLive();
  ASSERT_TRUE(passUntil([&] { return wayToTryAgain(); })) << "it says what to do";
  EXPECT_FALSE(page()->matchSlide->buttons->tacticsButton->IsInteractable());

  stadium.fail("match/get-match-info", {.status = 500});
  tap(*wayToTryAgain());
  ASSERT_TRUE(passUntil([&] { return wayToTryAgain(); })) << "the server is gone as well";
  tap(*wayToTryAgain());
  ASSERT_TRUE(passUntil([&] { return page() && page()->controller().matchActive; }));
  const MatchButtons& buttons = *page()->matchSlide->buttons;
  ASSERT_TRUE(passUntil([&] { return !page()->notice->isActive() && buttons.tacticsButton->IsInteractable(); }));
  EXPECT_GT(page()->controller().currentMinute, 10);
}

TEST_F(WatchingTest, WhoeverPutsTheProgramAwayMissesNothing) {
  ASSERT_TRUE(passUntil([&] { return page()->controller().currentMinute >= 10; }));
  QThread::msleep(300);  // the match goes on, and its news reaches nobody
  frameLoop().wasAway.raise(600);
  const int before = page()->controller().currentMinute;
  ASSERT_TRUE(passUntil([&] { return page()->controller().currentMinute > before; }));
  ASSERT_TRUE(passUntil([&] { return isOver(); }, 60));
  const QString seen = told();
  closeEarnings();
  ASSERT_TRUE(open());
  tap(*page()->matchSlide->buttons->endButton);
  ASSERT_TRUE(passUntil([&] { return isOver(); }));
  EXPECT_EQ(told(), seen);
}

TEST_F(WatchingTest, AMatchIsSeenToItsEndAndTheSameAgainAsAReplay) {
  int lines = 0;
  Match_Slide& pitch = *page()->matchSlide;
  QObject::connect(pitch.commentary->matchText, &Label::changed, &pitch,
                   [&] { lines += !pitch.commentary->matchText->text().isEmpty(); });
  ASSERT_TRUE(passUntil([&] { return isOver(); }, 60));
  pass(1);
  EXPECT_GT(lines, 20);
  EXPECT_TRUE(page()->outcome->fulltimeButton->isActive());
  EXPECT_TRUE(page()->bar->image_Whistle->isActive());
  const QString live = told();

  closeEarnings();
  ASSERT_TRUE(open());
  EXPECT_TRUE(page()->matchSlide->buttons->speedBtn->isActive());
  tap(*page()->matchSlide->buttons->endButton);
  ASSERT_TRUE(passUntil([&] { return isOver(); }));
  pass(1);
  EXPECT_EQ(told(), live);
}
