/*
 * Plays through the cup, the champions league and the ladder against the practice server, and
 * checks what their pages show. A test first brings the world to a certain state, by playing
 * rounds, changing the world directly or altering a single answer, and then opens the page, since
 * the page shows what it was told on opening. Taps and swipes follow on the stage, with time
 * passed for answers and movements.
 */
#include "AtTheHub.h"
#include "account/OwnClub.h"
#include "competitions/brackets/KnockOutTie.h"
#include "competitions/champions/ChampionsLeagueGroupView_Slide.h"
#include "competitions/champions/ChampionsLeagueKnockOut_Slide.h"
#include "competitions/champions/ChampionsLeagueNotQualified_Slide.h"
#include "competitions/champions/GroupClubCellView.h"
#include "competitions/cup/Cup_Schedule_Slide.h"
#include "competitions/ladder/LadderMatch_Slide.h"
#include "competitions/ladder/LadderRanks_Slide.h"
#include "core/config/PageState.h"
#include "match_screens/full_time/PostMatch_ModalContent.h"
#include "practice_server/world/MatchPlay.h"
#include "rewards/bonus/BonusPacks_ModalContent.h"

// Adds to the hub's fixture the passing of rounds on the server and the sideways swipe over a
// bracket.
class CupsTest : public HubTest {
 protected:
  // Skips one round's length at a time and compares for equality, so it is meant for a round that
  // is still to come.
  void playUntil(int round) {
    server.change([round](World& world) {
      while (world.roundOfSeason() != round) world.skip(world.roundLength());
    });
  }
  // A negative way leads from right to left, -500 from 250 to -250, and brings the next round into
  // sight. The pause lets the bracket come to rest.
  void swipe(double way) {
    drag({-way / 2, 0}, {way / 2, 0}, 0.2);
    pass(0.5);
  }
};

TEST_F(CupsTest, ASwipeMovesTheBracketByARoundAndLeadsToTheMainRounds) {
  playUntil(9);
  server.alter("tournament/get-cup", {{"data", {{"club_last_round", 9}}}});
  KnockOutScroller& board = *open<Cup_Schedule_Slide>(PageState::Page_Tournaments_Cup)->knockoutView;
  const auto header = [&] { return board.Column(board.FirstInSight()).header->text(); };
  EXPECT_EQ(header(), "Round 1");
  swipe(-500);
  EXPECT_EQ(header(), "Round 2");
  swipe(-500);
  EXPECT_EQ(header(), "Round of 32");
  swipe(500);
  EXPECT_EQ(header(), "Round 2");
  // The swipes belong to the bracket: they must not turn to another page as well.
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Tournaments_Cup);
}

TEST_F(CupsTest, TheColumnsOfABracketScrollTogether) {
  playUntil(12);
  server.alter("tournament/get-cup", {{"data", {{"status", "phase_2"}, {"club_last_round", 5}}}});
  KnockOutScroller& board = *open<Cup_Schedule_Slide>(PageState::Page_Tournaments_Cup)->knockoutView;
  drag({0, -200}, {0, 200}, 0.5);
  pass(2);
  const double share = board.Column(0).list->normalizedPosition();
  // Had the drag moved nothing, all columns would stand at 0 and agree without proving anything.
  EXPECT_GT(share, 0.1);
  for (const int next : {1, 2}) EXPECT_NEAR(board.Column(next).list->normalizedPosition(), share, 0.001);
  swipe(-500);
  EXPECT_NEAR(board.Column(1).list->normalizedPosition(), share, 0.01) << "it stays where it was";
}

TEST_F(CupsTest, TheBracketOpensAtTheOwnTie) {
  const KnockOutScroller& board = *open<Cup_Schedule_Slide>(PageState::Page_Tournaments_Cup)->knockoutView;
  const Scroller& ties = *board.Column(board.FirstInSight()).list;
  // The cast is unchecked, so this holds for columns whose rows are all ties.
  const auto isOwn = [](const auto& row) { return static_cast<const KnockOutTie&>(*row).has(ownClub().id); };
  const int own = int(std::ranges::find_if(ties.GetRows(), isOwn) - ties.GetRows().begin());
  ASSERT_LT(own, ties.GetNumberOfCells());
  // Among the first rows the tie would be visible without any scrolling, and the check below would
  // say nothing.
  ASSERT_GT(own, 3) << "it isn't in sight from the top";
  // Strictly between the two, because the first and last visible rows may be partly cut off.
  EXPECT_TRUE(own > ties.FirstVisibleIndex() && own < ties.LastVisibleIndex());
}

TEST_F(CupsTest, BelowTheBracketTheOwnNextMatchWaits) {
  const NextTie& next = *open<Cup_Schedule_Slide>(PageState::Page_Tournaments_Cup)->knockoutView->nextTie;
  ASSERT_TRUE(next.isActive());
  tap(*next.buttonMatch);
  EXPECT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_PreMatch; }));
}

TEST_F(CupsTest, WhoIsNotInTheCupReadsWhy) {
  for (const auto& [answer, words] :
       {std::pair{Json{{"league_status", "not_entered"}}, "Earn a place in a league first, and the cup will follow."},
        {Json{{"status", "not_qualified"}}, "Your next chance at the cup comes with the new season."},
        {Json{{"status", "not_drawn"}}, "Waiting for the draw"}}) {
    server.alter("tournament/get-cup", {{"data", answer}});
    EXPECT_EQ(open<Cup_Schedule_Slide>(PageState::Page_Tournaments_Cup)->waiting->words(), words);
    // The first case has changed league_status. It is set to entered again so that in the next
    // cases the status decides which words appear.
    server.alter("tournament/get-cup", {{"data", {{"league_status", "entered"}}}});
  }
}

TEST_F(CupsTest, TheChampionsLeagueOpensWhereItHasCome) {
  using enum PageState;
  // One and the same page state leads to three different slides in this test: the groups, the
  // notice for those who aren't in, and later the knock-out rounds.
  const auto groups = open<ChampionsLeagueGroupView_Slide>(Page_Tournaments_ChampionsLeagueHub);
  const Scroller& table = *groups->groupViewPage->scrollerObject->table;
  const auto isOwn = [](const auto& row) { return static_cast<const GroupClubRow&>(*row).club.id == ownClub().id; };
  EXPECT_EQ(table.GetNumberOfCells(), 4);
  EXPECT_TRUE(std::ranges::any_of(table.GetRows(), isOwn)) << "it opens at the own group";
  // Four clubs with three opponents each, at home and away, make 4 * 3 = 12 matches.
  EXPECT_EQ(groups->groupViewPage->scrollerObject->fixtures->GetNumberOfCells(), 12);
  EXPECT_TRUE(PageManager::Instance().GoBackHistory());
  live(1);
  // The hub state only passes on to the right slide. If going back stopped there, it would lead
  // straight forward again.
  EXPECT_EQ(PageManager::Instance().CurrentPageState, Page_ManagerHub) << "back leads past the door";

  server.alter("tournament/get-international-cup", {{"data", {{"in_cup", false}}}});
  open<ChampionsLeagueNotQualified_Slide>(Page_Tournaments_ChampionsLeagueHub);
  // The club is still not in the cup, but from this round on the bracket is shown in place of the
  // notice.
  playUntil(17);
  KnockOutScroller& board = *open<ChampionsLeagueKnockOut_Slide>(Page_Tournaments_ChampionsLeagueHub)->knockOutScroller;
  EXPECT_EQ(board.Column(0).list->GetNumberOfCells(), 8) << "whoever is out may watch";
  EXPECT_EQ(board.Column(4).list->GetNumberOfCells(), 1);
}

TEST_F(CupsTest, ALadderMatchChangesTheRatingThatTheRankingShows) {
  auto ladder = open<LadderMatch_Slide>(PageState::Page_Ladder_Match);
  // The header writes thousands with commas, which toInt() can't read.
  const auto rating = [&] { return ladder->ladderHeader->text().remove(',').toInt(); };
  const int before = rating();
  // Calling the click directly and then tapping the other rival puts both challenges before the
  // first answer. Only one may reach the server.
  ladder->firstRival->challengeButton->ButtonClick();
  tap(*ladder->secondRival->challengeButton);
  ASSERT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_PreMatch; }));
  EXPECT_EQ(server.requests("tournament/create-ladder-match").size(), 1u) << "a quick second tap would cost another";
  live(1);
  int gain = 0;
  server.change([&](World& world) {
    // Looks for the match just created: a ladder match that is neither played nor running.
    const auto match = std::ranges::find_if(
        world.matches(), [&](const Match& one) { return one.type == Match::Ladder && !one.isPlayed() && !one.isLive; });
    // Inside the lambda a failed ASSERT leaves only the lambda. The gain then remains 0, and the
    // check after it ends the test.
    ASSERT_NE(match, world.matches().end());
    Matches::playOut(world, *match);
    gain = match->ladderGain;
  });
  ASSERT_NE(gain, 0);

  // The page is handed the gain although the server has already added it to the rating. It must be
  // shown once, as before + gain, and not counted twice; the two seconds leave time for the
  // display to settle.
  ladder = open<LadderMatch_Slide>(PageState::Page_Ladder_Match, LadderPage{gain});
  pass(2);
  EXPECT_EQ(rating(), before + gain);
  // Only a gain needs its sign added, since a negative number brings its own.
  EXPECT_EQ(ladder->ladderGainsLabel->text(), (gain > 0 ? "+" : "") + QString::number(gain));
  const Scroller& ranking = *open<LadderRanks_Slide>(PageState::Page_Ladder_Ranks)->ladderScroller;
  // The ranking also holds rows of other kinds, for which the dynamic_cast gives null; the one
  // found is of the right type, so the static_cast below is enough.
  const auto own = std::ranges::find_if(ranking.GetRows(), [](const auto& row) {
    const auto* place = dynamic_cast<const LadderRanksScrollerData*>(row.get());
    return place && place->club.id == ownClub().id;
  });
  ASSERT_NE(own, ranking.GetRows().end()) << "the own place is always in sight";
  EXPECT_EQ(static_cast<const LadderRanksScrollerData&>(**own).clubRating, before + gain);
}

TEST_F(CupsTest, TheLadderRestsAfterTheLastChallengeOfTheDay) {
  // The refusal carries the day's limit, and the 5 in the sentence comes from there. The page
  // learns of it only through the tap, so the rivals vanish after it, not on opening.
  server.alter("tournament/create-ladder-match", {{"data", nullptr}, {"error", {{"ladder_max_reached", 5}}}});
  const auto ladder = open<LadderMatch_Slide>(PageState::Page_Ladder_Match);
  tap(*ladder->secondRival->challengeButton);
  live(1);
  EXPECT_FALSE(ladder->secondRival->isActive());
  EXPECT_EQ(ladder->challengeBlockLabel->text(),
            "You've played all your 5 ladder matches for today. Come back tomorrow!");
}

TEST_F(CupsTest, TheLaddersRewardsComeBeforeTheNextRivals) {
  server.change([](World& world) {
    const Json credits{{"type", "credits"}, {"values", 9}, {"amount", 9}};
    // The prize is put straight into the club of the signed-in user, before the page is opened and
    // asks for it.
    world.clubOf(*world.user(DataManager::ApiToken())).prizes = {{{"type", "ladder_country"}, {"reward", credits}}};
  });
  const auto ladder = open<LadderMatch_Slide>(PageState::Page_Ladder_Match);
  const auto offer = [] { return opened<SeasonRewards_ModalContent>(); };
  ASSERT_TRUE(passUntil(offer));
  // Closing the offer doesn't settle it: the rivals stay hidden, and the button on the page brings
  // the offer back. They appear once the prize is claimed and its window closed.
  pressKey(Qt::Key_Back);
  live(2);
  EXPECT_FALSE(ladder->firstRival->isActiveInScene());
  tap(*ladder->claimRewardsBtn);
  ASSERT_TRUE(passUntil(offer));
  tap(*offer()->findChild<SeasonRewardRow*>()->claimBtn);
  ASSERT_TRUE(passUntil([] { return opened<BonusPacks_ModalContent>(); }));
  Modal::Instance().Hide();
  EXPECT_TRUE(passUntil([&] { return ladder->firstRival->isActiveInScene(); }));
}

// The own club is at home here, and both scores name its goals first. After 0-2 a 3-2 makes 3 to
// 4, so the evening is won and the tie lost. When the sums are equal, goals scored away decide:
// 2-1 after 0-1 is 2 to 2, but the own club has none away and the guest has one. With 1-1 twice
// even these are equal, and it stays a draw. An empty first leg leaves the score alone to decide.
TEST_F(CupsTest, ASecondLegEndsWithWhoGoesThrough) {
  struct Case {
    const char *score, *firstLeg, *header;
  };
  Zarvo::MatchClubs clubs;
  clubs.home.id = ownClub().id;
  for (const auto& [score, firstLeg, header] :
       {Case{"3-2", "", "Victory!"}, Case{"3-2", "0-2", "Knocked out"}, Case{"1-2", "2-0", "We're through!"},
        Case{"1-1", "1-1", "Draw"}, Case{"2-1", "0-1", "Knocked out"}, Case{"0-1", "2-1", "We're through!"}}) {
    SCOPED_TRACE(testing::Message() << score << " after " << firstLeg);
    Zarvo::PostMatch earned;
    earned.score = score;
    openModal(PostMatchModal{.earned = earned, .clubs = clubs, .firstLeg = Zarvo::goalsOf(firstLeg)});
    live(1);
    const auto window = opened<PostMatch_ModalContent>();
    ASSERT_TRUE(window);
    EXPECT_EQ(window->header->text(), QString("<uppercase>") + header);
    // Of the headers above, just the good ones end in an exclamation mark, so it stands for the
    // expected result.
    EXPECT_EQ(window->isWon(), QString(header).endsWith('!'));
    // Closed before the next case, so that opened() can't find this window again.
    Modal::Instance().Hide();
  }
}
