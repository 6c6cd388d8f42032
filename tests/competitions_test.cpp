#include "AtTheHub.h"
#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "account/SuperLeague.h"
#include "competitions/celebrations/LeagueLevelUp_ModalContent.h"
#include "competitions/fixtures/LeagueFixtures_Slide.h"
#include "competitions/hub/Tournaments_Slide.h"
#include "competitions/players/LeagueStats_Slide.h"
#include "competitions/players/LeagueTopPlayers_Slide.h"
#include "competitions/players/TopPlayerCellView.h"
#include "competitions/selector/SuperLeagueTable_ModalContent.h"
#include "competitions/table/LeagueTable_Slide.h"
#include "core/config/PageState.h"
#include "practice_server/world/World.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/widgets/lists/ShowMoreCellView.h"

class CompetitionsTest : public HubTest {
 protected:
  static constexpr int superLeague = 5;  // the world's first league above the normal ones

  /// The door as a club of this level finds it.
  Found<Tournaments_Slide> enterAs(Zarvo::Club::LeaguelLevelType level, bool isSuperLeagueOpen) {
    DataManager::Instance().Club.league_type = level;
    *::isSuperLeagueOpen = isSuperLeagueOpen;
    PageManager::Instance().ShowPage(PageState::Page_Tournaments);
    EXPECT_TRUE(passUntil([] { return shown<Tournaments_Slide>() && !PageManager::Instance().IsLoading(); }));
    pass(0.5);
    return shown<Tournaments_Slide>();
  }
  /// From now on the user's club is in that league of the world; the client has yet to hear of it.
  void playIn(int league) {
    server.change([=](World& world) { world.findClub(ownClub().id)->league = league; });
  }
  /// The page of a league, as soon as the server has told it.
  template <typename T = LeagueTable_Slide>
  Found<T> open(PageState page, const PageOptions& options = {}) {
    const QPointer<Slide> before = PageManager::Instance().CurrentSlide;
    PageManager::Instance().ShowPage(page, options);
    EXPECT_TRUE(
        passUntil([&] { return !before && shown<T>() && shown<T>()->waiting->stage() >= Waiting::Stage::Empty; }));
    pass(0.5);
    return shown<T>();
  }
};

TEST_F(CompetitionsTest, TheDoorLeadsToTheOwnLeague) {
  using League = Zarvo::Club::LeaguelLevelType;
  tap(*enterAs(League::normal, true)->buttonLeague);
  ASSERT_TRUE(passUntil([] { return shown<LeagueTable_Slide>() && !PageManager::Instance().IsLoading(); }));
  EXPECT_EQ(PageManager::Instance().CurrentPage->pageState, PageState::Page_Tournaments_League);
}

TEST_F(CompetitionsTest, WhatIsClosedIsExplained) {
  using League = Zarvo::Club::LeaguelLevelType;
  struct Case {
    League level;
    MainButton* Tournaments_Slide::*closed;
  };
  for (const auto& [level, closed] : {Case{League::normal, &Tournaments_Slide::buttonSuperLeague},
                                      Case{League::gold, &Tournaments_Slide::buttonMasterLeague}}) {
    Tournaments_Slide* slide = enterAs(level, false);
    EXPECT_TRUE(slide->comingSoonObj->isActive());
    tap(*(slide->*closed));
    pass(1);
    EXPECT_TRUE(opened<StaffModal_ModalContent>());
    EXPECT_EQ(PageManager::Instance().CurrentPage->pageState, PageState::Page_Tournaments);
    Modal::Instance().Reset();
    pass(1);
    PageManager::Instance().ShowPage(PageState::Page_ManagerHub);
    pass(1);
  }
}

TEST_F(CompetitionsTest, TheRedirectFindsThePageOfALeague) {
  using enum PageState;
  struct Case {
    const char* code;  // none: the user's own league
    int division;
    Zarvo::Club::LeaguelLevelType own;
    PageState page;
  };
  using League = Zarvo::Club::LeaguelLevelType;
  for (const auto& [code, division, own, page] : {Case{"sl", 3, League::normal, Page_Tournaments_SuperLeague},
                                                  {"ll", 2, League::gold, Page_Tournaments_League},
                                                  {nullptr, 0, League::normal, Page_Tournaments_League},
                                                  {nullptr, 0, League::bronze, Page_Tournaments_SuperLeague}}) {
    DataManager::Instance().Club.league_type = own;
    playIn(own == League::bronze ? superLeague : Rules::firstLeague);
    open(PageState::Page_League_Redirect,
         code ? LeaguePage{.division = division, .type = code, .group = 1} : LeaguePage{});
    EXPECT_EQ(PageManager::Instance().CurrentPageState, page);
    EXPECT_EQ(PageManager::Instance().GetPageOptions().Get<LeaguePage>().division.value_or(0), division);
    EXPECT_TRUE(PageManager::Instance().GoBackHistory());
    pass(1);
    EXPECT_EQ(PageManager::Instance().CurrentPageState, Page_ManagerHub) << "back leads past the redirect";
  }
}

TEST_F(CompetitionsTest, TheTableTellsOfTheMatchesThatItsFixturesShow) {
  const auto slide = open(PageState::Page_Tournaments_League);
  ASSERT_EQ(slide->scroller->GetNumberOfCells(), 14);
  EXPECT_EQ(server.requests("tournament/get-league-2").back()["club_id"], QString::number(ownClub().id));
  for (const auto& row : slide->scroller->GetRows()) {
    const Zarvo::Club& club = static_cast<const LeagueTableCellData&>(*row).club;
    std::map<Zarvo::Club::outcome, int> form;
    for (const auto outcome : club.club_form) ++form[outcome];
    EXPECT_EQ(form[Zarvo::Club::outcome::win], club.league_info->won);
    EXPECT_EQ(form[Zarvo::Club::outcome::draw], club.league_info->drawn);
    EXPECT_EQ(form[Zarvo::Club::outcome::loss], club.league_info->lost);
  }
}

TEST_F(CompetitionsTest, ALinkMayLeadToTheFixtures) {
  EXPECT_TRUE(open<LeagueFixtures_Slide>(PageState::Page_Tournaments_League, PageOptions().SetSlide("SecondSlide")));
}

TEST_F(CompetitionsTest, BackFromAClubLeadsToTheTabThatWasOpen) {
  open(PageState::Page_Tournaments_League);
  Modal::Instance().Reset();
  pass(1);
  PageManager::Instance().GoToSlide(2, false);
  pass(1);
  PageManager::Instance().ShowPage(PageState::Page_Club);
  ASSERT_TRUE(passUntil([] { return !shown<LeagueTable_Slide>() && !PageManager::Instance().IsLoading(); }));
  pass(1);
  ASSERT_TRUE(PageManager::Instance().GoBackHistory(true));
  pass(1);
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Tournaments_League);
  EXPECT_EQ(PageManager::Instance().CurrentSlideIndex, 2);
}

TEST_F(CompetitionsTest, TheFirstVisitIsExplainedOnce) {
  TutorialProgress::MarkEventAsUncompleted(TutorialEvent::LEAGUE_EVENT);
  const auto says = [] { return opened<StaffModal_ModalContent>(); };
  open(PageState::Page_Tournaments_League);
  for (const char* term : {"Staff/Staff_modals/league_firstvisit2", "Staff/Staff_modals/Finish top 7"}) {
    ASSERT_TRUE(passUntil(says)) << term;
    pass(1);
    EXPECT_EQ(says()->mainLabel->text(), text(term).replace("[day]", "3"));
    tap(*says()->mainButton);
    pass(0.1);
  }
  pass(1);
  open(PageState::Page_Tournaments_League);
  EXPECT_FALSE(says());
}

/// The client stays open while a season ends and the club goes up.
TEST_F(CompetitionsTest, APromotionIsSeenAndCelebratedOnce) {
  TutorialProgress::MarkEventAsCompleted(TutorialEvent::LEAGUE_EVENT);
  const auto isCelebrated = [this] {
    open(PageState::Page_Tournaments_League);
    pass(1);
    const bool isIt = onTop<LeagueLevelUp_ModalContent>();
    Modal::Instance().Reset();
    pass(1);
    return isIt;
  };
  const auto header = [] {
    const LeagueSide& side = *shown<LeagueTable_Slide>()->side;
    return side.labelHeader->text() + " " + side.leagueLevel->text();
  };
  EXPECT_FALSE(isCelebrated()) << "the first league is none";
  EXPECT_EQ(header(), "League 3");

  playIn(3);
  EXPECT_TRUE(isCelebrated());
  EXPECT_EQ(header(), "League 4");
  EXPECT_FALSE(isCelebrated());
  playIn(2);
  EXPECT_FALSE(isCelebrated()) << "relegated";
  playIn(3);
  EXPECT_TRUE(isCelebrated()) << "back again";

  playIn(superLeague);
  EXPECT_TRUE(isCelebrated());
  EXPECT_EQ(header(), "Super League SL4");
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Tournaments_SuperLeague);
  EXPECT_EQ(enterAs(ownClub().league_type, true)->buttonLeague->labelText->text(), "Super League");
}

TEST_F(CompetitionsTest, ARelegationIsToldOnce) {
  TutorialProgress::MarkEventAsCompleted(TutorialEvent::LEAGUE_EVENT);
  const auto isTold = [this] {
    open(PageState::Page_Tournaments_League);
    pass(1);
    const auto staff = opened<StaffModal_ModalContent>();
    const bool isIt = staff && staff->mainLabel->text() == text("Staff/Messages/MSG_4");
    Modal::Instance().Reset();
    pass(1);
    return isIt;
  };
  EXPECT_FALSE(isTold()) << "nobody has gone down";
  playIn(Rules::firstLeague - 1);
  EXPECT_TRUE(isTold());
  EXPECT_FALSE(isTold());
}

TEST_F(CompetitionsTest, FixturesThatAreLeftOpenMoveWithTheirClubToTheSuperLeague) {
  open<LeagueFixtures_Slide>(PageState::Page_Tournaments_League, PageOptions().SetSlide("SecondSlide"));
  server.change([](World& world) { world.skip(qint64(Rules::roundsInSeason) * world.roundLength()); });
  playIn(superLeague);
  constexpr double untilItLooksAgain = 70;
  live(untilItLooksAgain, 1);
  EXPECT_TRUE(
      passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_Tournaments_SuperLeague; }));
}

TEST_F(CompetitionsTest, WhoHasNoLeagueReadsWhy) {
  for (const auto& [answer, words] : {std::pair{Json{{"league_status", "not_entered"}, {"wt_amount", 3}},
                                                "Play 3 world tour matches in all to earn your place in a league."},
                                      {Json{{"league_status", "entered"}, {"season_update", true}},
                                       "The season is being wound up. The new table will be here in a moment."}}) {
    server.alter("tournament/get-league-2", {{"data", answer}});
    const auto slide = open(PageState::Page_Tournaments_League);
    EXPECT_EQ(slide->waiting->words(), words);
    EXPECT_FALSE(slide->side->isActiveInScene());
  }
}

TEST_F(CompetitionsTest, TheTabsComeBackWithTheNewSeason) {
  server.alter("tournament/get-league-2", {{"data", {{"season_update", true}}}});
  const auto slide = open(PageState::Page_Tournaments_League);
  EXPECT_TRUE(PageManager::IsSlidingBlocked());
  server.rework({});
  for (int step = 0; step < 600 && slide->waiting->stage() != Waiting::Stage::Done; ++step) live(0.1);
  EXPECT_FALSE(PageManager::IsSlidingBlocked());
}

TEST_F(CompetitionsTest, ATableThatIsntSeenAsksNothingAndHoldsNobody) {
  open(PageState::Page_Tournaments_League);
  live(1);
  Modal::Instance().Reset();  // the welcome to the league
  Modal::Instance().Reset();
  live(1);
  PageManager::Instance().GoToSlide(1, false);
  server.alter("tournament/get-league-2", {{"data", {{"season_update", true}}}});
  const std::size_t before = server.requests("tournament/get-league-2").size();
  live(150, 0.5);
  EXPECT_EQ(server.requests("tournament/get-league-2").size(), before);
  EXPECT_FALSE(PageManager::IsSlidingBlocked());
  PageManager::Instance().GoToSlide(0, false);
  EXPECT_TRUE(passUntil([&] { return server.requests("tournament/get-league-2").size() > before; })) << "seen again";
}

TEST_F(CompetitionsTest, ATapInTheStatisticsLeadsToTheRanking) {
  open(PageState::Page_Tournaments_League, LeaguePage{.division = 3, .type = "sl", .group = 1});
  pass(1);
  Modal::Instance().Reset();  // the welcome to the league
  Modal::Instance().Reset();
  pass(1);
  PageManager::Instance().GoToSlide(3, false);
  ASSERT_TRUE(passUntil([] {
    const auto stats = shown<LeagueStats_Slide>();
    return stats && stats->waiting->stage() == Waiting::Stage::Done;
  }));
  pass(1);
  tap(*shown<LeagueStats_Slide>()->topScorer->buttonShowMore);
  ASSERT_TRUE(passUntil([] { return shown<LeagueTopPlayers_Slide>(); }));
  const Scroller& list = *shown<LeagueTopPlayers_Slide>()->scroller;
  ASSERT_TRUE(passUntil([&] { return list.GetNumberOfCells() == 11; })) << "ten players, and the way to more";
  EXPECT_EQ(server.requests("tournament/get-league-stats").back()["division"], "sl3");
  pass(1);
  static_cast<const ShowMoreScrollerData&>(*list.GetRows().back()).onPress();
  ASSERT_TRUE(passUntil([&] { return list.GetNumberOfCells() > 11; }));
  for (int i = 1; i < 20; ++i) {
    const auto amount = [&](int row) {
      return static_cast<const TopPlayerRow&>(*list.GetRows()[std::size_t(row)]).amount.toInt();
    };
    EXPECT_GE(amount(i - 1), amount(i));
  }
}

TEST_F(CompetitionsTest, FromATableWithoutClubsAnotherOneCanBeChosen) {
  server.alter("tournament/get-league-2", {{"data", {{"clubs", Json::array()}}}});
  const auto table = open(PageState::Page_Tournaments_SuperLeague, LeaguePage{.division = 3, .type = "sl", .group = 1});
  ASSERT_EQ(table->waiting->stage(), Waiting::Stage::Empty);
  tap(*table->waiting->wayOn);
  pass(1);
  EXPECT_TRUE(onTop<SuperLeagueTable_ModalContent>());
}

TEST_F(CompetitionsTest, AnyTableOfTheSuperLeagueCanBeChosen) {
  const auto choice = [] { return onTop<SuperLeagueTable_ModalContent>(); };
  const std::vector<SuperLeagueDivision> divisions{{1, "pd", 1}, {1, "sl", 4}, {2, "sl", 32}, {3, "sl", 33}};
  const auto choose = [&] {
    openModal(SuperLeagueTableModal{.divisions = divisions,
                                    .shown = {.type = ShownLeague::Level::silver, .division = 2, .group = 8}});
    pass(1);
  };
  choose();
  EXPECT_EQ(choice()->Division(3).division, 2);
  EXPECT_FALSE(choice()->isSearched());
  choice()->SelectDivision(2);
  EXPECT_EQ(choice()->property("selectedGroup"), 1) << "there is no group 8";
  choice()->SelectDivision(4);
  EXPECT_TRUE(choice()->isSearched());
  choice()->groupSearchInputField->setText("one");
  tap(*choice()->updateLeagueSelection);
  pass(1);
  ASSERT_TRUE(choice()) << "that is no group";
  choice()->groupSearchInputField->setText("99");
  tap(*choice()->updateLeagueSelection);
  pass(1);
  const auto league = PageManager::Instance().GetPageOptions().Get<LeaguePage>();
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Tournaments_SuperLeague);
  EXPECT_EQ(league.type, "sl");
  EXPECT_EQ(league.division, 3);
  EXPECT_EQ(league.group, 33);
}
