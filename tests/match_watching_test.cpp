/*
 * Watches a running match on the match page and disturbs it on the way: the live line is cut or
 * falls silent, the page is left, the program is put away or started again. passUntil waits for a
 * state and pass for a stretch of time, while score, minute and result are read from the page and
 * its controller. page() is empty while no match page is open, so it is asked anew after leaving.
 * What told() gives at the end of one viewing is the measure for the next.
 */
#include "AtTheMatch.h"
#include "account/OwnClub.h"
#include "app/UntoldMatch.h"
#include "core/config/PageState.h"
#include "match_screens/live_tactics/LiveTactics_ModalContent.h"

TEST_F(WatchingTest, TheMatchGoesOnAfterTheLineWasCut) {
  ASSERT_TRUE(passUntil([&] { return page()->Controller().currentMinute >= 10; }));
  BoosterCard& card = *page()->matchSlide->boosters->attack;
  tap(card);
  // The button has to be usable first, or finding it dead after the cut would prove nothing.
  ASSERT_TRUE(passUntil([&] { return card.isRaised() && card.activateButton->IsInteractable(); }));
  server.cutLive();
  ASSERT_TRUE(passUntil([&] { return page()->notice->again->isActiveInScene(); })) << "it says what to do";
  EXPECT_FALSE(page()->matchSlide->buttons->tacticsButton->IsInteractable());
  EXPECT_FALSE(card.activateButton->IsInteractable());

  // The first retry runs into a 500, so the way back takes two taps: the notice's button, then the
  // one that wayToTryAgain() finds.
  server.fail("match/get-match-info", {.status = 500});
  tap(*page()->notice->again);
  ASSERT_TRUE(passUntil([&] { return wayToTryAgain(); })) << "the server is gone as well";
  tap(*wayToTryAgain());
  ASSERT_TRUE(passUntil([&] { return page() && page()->Controller().matchActive; }));
  // Taken from the page that is open now; the card above belongs to the time before the retry and
  // is not used again.
  const MatchButtons& buttons = *page()->matchSlide->buttons;
  ASSERT_TRUE(passUntil([&] { return !page()->notice->isActive() && buttons.tacticsButton->IsInteractable(); }));
  EXPECT_GT(page()->Controller().currentMinute, 10);
}

TEST_F(WatchingTest, TheCameraKnowsOfAllButtonsOverThePicture) {
  const MatchButtons& buttons = *page()->matchSlide->buttons;
  const auto all = buttons.findChildren<MainButton*>();
  // Without a lower bound the loop below would pass on an empty list.
  EXPECT_GT(all.size(), 4);
  for (const MainButton* button : all) {
    // contains() expects a point in the container's own coordinates, so the button's middle is
    // mapped there first.
    const QPointF middle = button->mapToItem(&buttons, button->boundingRect().center());
    EXPECT_TRUE(buttons.contains(middle)) << button->metaObject()->className() << " at " << middle.x();
  }
}

TEST_F(WatchingTest, WhoComesBackReadsNothingOfTheMatchUntilItIsKnown) {
  ASSERT_TRUE(passUntil([&] { return page()->Controller().currentMinute >= 10; }));
  PageManager::Instance().GoBackHistory();
  ASSERT_TRUE(passUntil([&] { return !page(); }));
  ASSERT_TRUE(open());
  const MatchBar& bar = *page()->bar;
  // Score and minute are joined, so one comparison with "" covers both. The wait below ends as
  // soon as either has text; the checks after it then look at the two one by one.
  const auto read = [&] { return bar.textHomeScore->text() + bar.clock->property("minute").toString(); };
  EXPECT_EQ(read(), "");
  ASSERT_TRUE(passUntil([&] { return read() != ""; }));
  // The minute carries an apostrophe, as in 10', and toInt() would give 0 if it stayed.
  EXPECT_GE(bar.clock->property("minute").toString().remove("'").toInt(), 10);
  EXPECT_NE(bar.textHomeScore->text(), "");
}

/// A match slow enough to see how a goal comes about.
class BuildUpTest : public WatchingTest {
 protected:
  BuildUpTest() : WatchingTest(2) {}
};

TEST_F(BuildUpTest, NobodyReadsOfAGoalBeforeItIsSeen) {
  const MatchController& match = page()->Controller();
  Match_Slide& pitch = *page()->matchSlide;
  const auto& [home, away] = match.match.clubs;
  const auto hasGoal = [](const auto& club) { return club.second.goals > 0; };
  // The statistics know of the goal before the picture shows it. What follows up to the change of
  // the score is checked within that gap.
  ASSERT_TRUE(passUntil([&] { return std::ranges::any_of(match.matchStats, hasGoal); }, 1500));
  tap(*pitch.buttons->tacticsButton);
  pass(0.3);
  const auto tactics = onTop<LiveTactics_ModalContent>();
  ASSERT_TRUE(tactics);
  for (const MatchBar* bar : {page()->bar, tactics->bar}) {
    // Home and away are joined: "00" is no goal yet, while "10" or "01" would give it away.
    EXPECT_EQ(bar->textHomeScore->text() + bar->textAwayScore->text(), "00");
  }
  pitch.homeNotes->show(match, home.id, {});  // as when a booster begins
  pitch.awayNotes->show(match, away.id, {});
  EXPECT_TRUE(pitch.homeNotes->notes().empty() && pitch.awayNotes->notes().empty());
  for (const Zarvo::MatchClub* club : {&home, &away}) {
    for (const MatchPlayerRow& row : playerRowsOf(match, *club)) {
      EXPECT_EQ(std::ranges::count(row.icons, Zarvo::MatchIcon::GOAL), 0) << row.player->name.lastName.toStdString();
    }
  }
  // Now the goal may be told, and the bar in the tactics has to show the same home score as the
  // page's.
  ASSERT_TRUE(
      passUntil([&] { return page()->bar->textHomeScore->text() + page()->bar->textAwayScore->text() != "00"; }));
  EXPECT_EQ(tactics->bar->textHomeScore->text(), page()->bar->textHomeScore->text());
}

class DeadLineTest : public WatchingTest {
 protected:
  // Made after the base class and before SetUp runs, so the match is already opened with the
  // tunnel in place. It is also destroyed before the base.
  LiveTunnel tunnel{server};
};

TEST_F(DeadLineTest, TheMatchGoesOnAfterTheLineDiedWithoutAWord) {
  ASSERT_TRUE(passUntil([&] { return page()->Controller().currentMinute >= 10; }));
  tunnel.silence();
  // News already on its way may still land before the minute is noted. Nobody taps anything after
  // that, so the page has to find its way back by itself.
  pass(0.2);
  const int before = page()->Controller().currentMinute;
  EXPECT_TRUE(passUntil([&] { return page()->Controller().currentMinute > before; }));
  EXPECT_TRUE(passUntil([&] { return isOver(); }));
}

TEST_F(WatchingTest, WhoeverPutsTheProgramAwayMissesNothing) {
  ASSERT_TRUE(passUntil([&] { return page()->Controller().currentMinute >= 10; }));
  pass(3);  // the match goes on, and its news reaches nobody
  frameLoop().wasAway.raise(600);
  // Read after wasAway was raised, so that minutes caught up at that moment do not count: the
  // match has to go on running too.
  const int before = page()->Controller().currentMinute;
  ASSERT_TRUE(passUntil([&] { return page()->Controller().currentMinute > before; }));
  ASSERT_TRUE(passUntil([&] { return isOver(); }));
  const QString seen = told();
  closeEarnings();
  ASSERT_TRUE(open());
  // The second viewing is a replay, which this button takes to full time. Its result must equal
  // the one told after the absence.
  tap(*page()->matchSlide->buttons->endButton);
  ASSERT_TRUE(passUntil([&] { return isOver(); }));
  EXPECT_EQ(told(), seen);
}

TEST_F(WatchingTest, AMatchIsSeenToItsEndAndTheSameAgainAsAReplay) {
  int lines = 0;
  Match_Slide& pitch = *page()->matchSlide;
  // The connection ends with the slide, which is its context. A text adds 1 and an emptied label
  // 0, so lines counts what could be read.
  QObject::connect(pitch.commentary->matchText, &Label::changed, &pitch,
                   [&] { lines += !pitch.commentary->matchText->text().isEmpty(); });
  ASSERT_TRUE(passUntil([&] { return isOver(); }));
  pass(1);
  EXPECT_GT(lines, 0);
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

  tap(*page()->outcome->fulltimeButton);
  ASSERT_TRUE(passUntil([&] { return !page(); })) << "on to its league";
  EXPECT_FALSE(PageManager::Instance().GetPageOptions().Get<LeaguePage>().division) << "his own, also next season";
  // Going back from the league has to lead to the hub and not into the finished match again.
  PageManager::Instance().GoBackHistory(true);
  pass(1);
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_ManagerHub);
}

TEST_F(WatchingTest, WhatWasWonIsOnTheAccountOnceThoughTheProgramEndsAtFullTime) {
  const qint64 before = DataManager::Instance().CASH;
  ASSERT_TRUE(passUntil([&] { return isOver(); }));
  const auto& earned = page()->Controller().postMatchData;
  ASSERT_TRUE(earned);
  const bool isHome = page()->Controller().match.clubs.home.id == ownClub().id;
  // Worked out before the restart, since earned refers into the controller of the open page. The
  // club gets the share of its own side: 300 from attendance and 50 as bonus make 350.
  const qint64 won = isHome ? earned->attendanceCash.home + earned->bonusCash.home
                            : earned->attendanceCash.away + earned->bonusCash.away;
  // With nothing won, the comparisons below would hold even if nothing was ever paid.
  ASSERT_GT(won, 0);

  startAgain();
  EXPECT_EQ(DataManager::Instance().CASH, before + won);

  goToTheMatch();
  ASSERT_TRUE(passUntil([&] { return page() && isOver(); }));
  live(1);
  EXPECT_EQ(DataManager::Instance().CASH, before + won) << "seen once more, it brings nothing";
}

TEST_F(WatchingTest, AMatchThatEndedWithoutHimIsToldWhereHeComesBack) {
  ASSERT_TRUE(passUntil([&] { return page()->Controller().currentMinute >= 10; }));
  server.cutLive();
  ASSERT_TRUE(passUntil([&] { return page()->notice->again->isActiveInScene(); }));
  // The rest is played while the program has no line, so the end is news to it at the next start.
  server.playOutLive();

  startAgain();
  ASSERT_TRUE(passUntil([] { return opened<PostMatch_ModalContent>(); })) << "at home";
  closeEarnings();

  // Begun again, the match counts as untold, and this time the match page has to tell it.
  UntoldMatch::begin(match);
  QSet<QString> read;
  const auto readToTheEnd = [&] {
    // Collects whatever the bar shows on the way. The set may end up with just two texts, "" and
    // the final home score, so the minute has to stay empty: a score of 1 at minute 10 would add
    // "110'".
    if (page()) read << page()->bar->textHomeScore->text() + page()->bar->clock->property("minute").toString();
    return page() && isOver();
  };
  goToTheMatch();
  ASSERT_TRUE(passUntil(readToTheEnd)) << "where he had left it";
  EXPECT_EQ(read, (QSet<QString>{"", page()->bar->textHomeScore->text()})) << "and not as it began";
  EXPECT_FALSE(page()->notice->isActive());
  closeEarnings();
  ASSERT_TRUE(open());
  pass(1);
  EXPECT_FALSE(isOver()) << "now he may see it again";
}

/// The login leads back to the match, which is over by then.
TEST_F(WatchingTest, ALoginThatExpiresAtFullTimeTellsTheResultOnce) {
  server.fail("user/session-info", {.status = 403, .body = R"({"status": 403})"});
  // The first request is the login at the start; the second shows that the program logged in anew
  // after the 403.
  ASSERT_TRUE(passUntil([this] { return server.requests("public/connect").size() == 2; }));
  ASSERT_TRUE(passUntil([this] { return page() && isOver(); }));
  closeEarnings();
}
