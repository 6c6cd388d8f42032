#include "AtTheHub.h"
#include "match_screens/match/Match_Page.h"
#include "match_screens/match/PostMatch_ModalContent.h"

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

  /// What a player reads when it is over.
  QString told() const {
    QStringList words{page()->bar->textHomeScore->text() + " - " + page()->bar->textAwayScore->text()};
    for (const ClubNotes* notes : {page()->matchSlide->homeNotes, page()->matchSlide->awayNotes}) {
      for (const ClubNotes::Note& note : notes->notes()) words << note.icon + note.name + note.minutes;
    }
    return words.join("\n");
  }

  PracticeServer stadium{{.matchSpeed = 60}};
  qint64 match = 0;
};

TEST_F(WatchingTest, AMatchIsSeenToItsEndAndTheSameAgainAsAReplay) {
  int lines = 0;
  Match_Slide& pitch = *page()->matchSlide;
  QObject::connect(pitch.commentary->matchText, &Label::changed, &pitch,
                   [&] { lines += !pitch.commentary->matchText->text().isEmpty(); });
  ASSERT_TRUE(passUntil([&] { return isOver(); }, 60));
  pass(1);
  EXPECT_GT(lines, 20);
  EXPECT_TRUE(pitch.fulltimeButton->isActive());
  EXPECT_TRUE(page()->bar->image_Whistle->isActive());
  const QString live = told();

  auto* earnings = qobject_cast<PostMatch_ModalContent*>(Modal::Instance().CurrentContent());
  ASSERT_TRUE(earnings);
  tap(*earnings->buttonClose);
  ASSERT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));

  ASSERT_TRUE(open());
  EXPECT_TRUE(page()->matchSlide->buttons->speedBtn->isActive());
  tap(*page()->matchSlide->buttons->endButton);
  ASSERT_TRUE(passUntil([&] { return isOver(); }));
  pass(1);
  EXPECT_EQ(told(), live);
}
