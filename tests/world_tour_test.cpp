/*
 * Plays the world tour, the current and the earlier one, through the real pages against a practice
 * server. A test usually changes the server's world first, then opens or reloads the page, so that
 * the client learns of it through its own requests. It taps what the user would tap and checks
 * both the screen and the requests that were sent. Several tests lose an answer on its way or tap
 * twice, since a prize, a ticket or a match must neither be taken double nor vanish. Slides are
 * rebuilt by a reload, so pointers to them are fetched again afterwards.
 */
#include "AtTheHub.h"
#include "NewDevice.h"
#include "account/DataManager.h"
#include "account/StoredOf.h"
#include "app/UntoldMatch.h"
#include "competitions/celebrations/LeagueUnlocked_ModalContent.h"
#include "competitions/ladder/LadderRanks_Slide.h"
#include "competitions/tour/WorldTourNew_Slide.h"
#include "competitions/tour/WorldTourTierUpgrade_ModalContent.h"
#include "competitions/tour/earlier/WorldTour_Slide.h"
#include "competitions/tour/prizes/SeasonRewards_ModalContent.h"
#include "competitions/tour/tickets/WorldTourTickets_ModalContent.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/sound/SoundManager.h"
#include "match_screens/full_time/PostMatch_ModalContent.h"
#include "platform/device/Preferences.h"
#include "platform/scene/childrenOf.h"
#include "practice_server/world/MatchPlay.h"
#include "practice_server/world/Matches.h"
#include "rewards/bonus/BonusPacks_ModalContent.h"
#include "rewards/opening/Rewards_ModalContent.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "squad/Squad_Slide.h"
#include "ui/chrome/Reminders.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"

class WorldTourTest : public HubTest {
 protected:
  // Gives null if the page isn't Done in time, so callers assert the result before they use it.
  // The slide from before must be gone first, as it may be of the same type and would be taken for
  // the new one.
  Found<WorldTourNew_Slide> open(const WorldTourPage& told = {}) {
    const QPointer<Slide> before = PageManager::Instance().CurrentSlide;
    PageManager::Instance().ShowPage(PageState::Page_New_World_Tour, told);
    const bool isThere = passUntil([&] {
      auto slide = shown<WorldTourNew_Slide>();
      return !before && slide && slide->waiting->stage() == Waiting::Stage::Done;
    });
    return isThere ? shown<WorldTourNew_Slide>() : nullptr;
  }

  /// The user's next match of the tour ends so.
  void play(int own, int theirs) {
    // Changes the server's world alone. A page that is open shows nothing of it until it loads
    // again.
    server.change([=](World& world) {
      Club& club = world.clubOf(*world.user(DataManager::ApiToken()));
      // The first match without a result is the next one. The search isn't checked, so the tour
      // must have begun and a match must still be open.
      const auto leg = std::ranges::find(club.tour.matches, "", &Tour::Leg::result);
      // A match that was arranged already keeps its id, another gets a new one.
      leg->match = leg->match ? leg->match : world.newId();
      leg->result = std::to_string(own) + "-" + std::to_string(theirs);
      // A win brings 3 points, a draw 1 and a defeat 0. They count for the tour and for the
      // season, so play(2, 0) adds 3 to both.
      leg->points = own > theirs ? 3 : own == theirs ? 1 : 0;
      club.tour.points += leg->points;
      club.tour.seasonPoints += leg->points;
    });
  }
};

/// He has left the match that decides it, and comes back a round later.
TEST_F(WorldTourTest, APlaceInTheLeagueIsToldHoweverLateHeReturns) {
  answerTo("world-tour/get-world-tour", {{"start", "1"}});
  // With one match to go, the match that is arranged next decides about the league.
  server.change([](World& world) { world.clubOf(*world.user(DataManager::ApiToken())).tour.toLeague = 1; });
  const qint64 match = answerTo("world-tour/create-match")["match_id"];
  UntoldMatch::begin(match);
  // The match ends on the server alone. The client was told above that it has begun, and has yet
  // to learn the result.
  server.change([match](World& world) { Matches::playOut(world, Matches::find(world, QString::number(match))); });
  HubTest::open<Squad_Slide>(PageState::Page_Squad);
  liveRounds(1);
  PageManager::Instance().ShowPage(PageState::Page_ManagerHub);
  ASSERT_TRUE(passUntil([] { return opened<PostMatch_ModalContent>(); }));
  // The result has to be closed first. The news about the league comes after it.
  pressKey(Qt::Key_Escape);
  EXPECT_TRUE(passUntil([] { return opened<LeagueUnlocked_ModalContent>(); }));
}

TEST_F(WorldTourTest, TheFirstPrizeIsClaimedBeforeTheNextMatch) {
  auto tour = open({.isFirst = true});
  ASSERT_TRUE(tour);
  // A first visit offers the start without asking the server for a tour that doesn't exist yet.
  EXPECT_TRUE(server.requests("world-tour/get-world-tour").empty());
  tap(*tour->startWorldTourBtn);
  ASSERT_TRUE(passUntil([&] { return tour->rival->isActiveInScene(); }));
  EXPECT_TRUE(tour->rival->buttonKickOff->IsInteractable());

  play(2, 0);
  PageManager::Instance().ReloadPage();
  // The reload builds a new slide, so the old pointer is replaced within the wait. The 3 points of
  // the win are enough for the first prize, which blocks the kick-off until it is claimed.
  ASSERT_TRUE(passUntil([&] { return (tour = shown<WorldTourNew_Slide>()) && tour->claims(); }));
  pass(4);
  EXPECT_EQ(tour->pointsLabel->text(), "3");
  EXPECT_FALSE(tour->rival->buttonKickOff->IsInteractable());
  MainButton* claim = nullptr;
  for (RewardStep* step : tour->findChildren<RewardStep*>()) {
    if (step->isClaimable()) claim = step->buttonClaimLifetimeReward;
  }
  ASSERT_TRUE(claim);
  const qint64 cash = DataManager::Instance().CASH;
  tap(*claim);
  // The second tap comes before the first answer could be shown. One request and 50,000 more in
  // cash prove that it did nothing.
  tap(*claim);
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  EXPECT_EQ(server.requests("world-tour/claim-lifetime-reward").size(), 1u);
  EXPECT_EQ(DataManager::Instance().CASH, cash + 50'000);
  // The money is there without the show, too, and so is the way to the next match.
  Modal::Instance().Hide();
  ASSERT_TRUE(passUntil(
      [&] { return (tour = shown<WorldTourNew_Slide>()) && tour->rival->isActiveInScene() && !tour->claims(); }));
  EXPECT_TRUE(tour->rival->buttonKickOff->IsInteractable());
}

TEST_F(WorldTourTest, PrizesAreClaimedOneAfterTheOther) {
  server.change([](World& world) { world.clubOf(*world.user(DataManager::ApiToken())).tour.points = 30; });
  auto tour = open({.startsNext = true});
  ASSERT_TRUE(tour);
  const QList<RewardStep*> steps = tour->track->findChildren<RewardStep*>();
  EXPECT_EQ(std::ranges::count_if(steps, &RewardStep::isClaimable), 3);
  const auto hasButton = [](const RewardStep* step) { return step->buttonClaimLifetimeReward->isActiveInScene(); };
  // Three prizes are within reach of 30 points, but the button stands on the first of them alone.
  // The others have to wait their turn.
  EXPECT_EQ(std::ranges::count_if(steps, hasButton), 1);
  EXPECT_TRUE(hasButton(steps.front()));
}

TEST_F(WorldTourTest, APrizeWhoseAnswerIsLostIsOnTheAccount) {
  server.change([](World& world) { world.clubOf(*world.user(DataManager::ApiToken())).tour.points = 3; });
  auto tour = open({.startsNext = true});
  ASSERT_TRUE(tour && tour->claims());
  const qint64 cash = DataManager::Instance().CASH;
  // The handler gets the answer after the world has acted, so the prize has been paid and just the
  // news of it is lost. The client has to find the money by loading again.
  server.rework([](const Request& request, const Answer& answer) {
    return request.path.endsWith("claim-lifetime-reward") ? Answer{.isCut = true} : answer;
  });
  tap(*tour->track->findChildren<RewardStep*>().front()->buttonClaimLifetimeReward);
  EXPECT_TRUE(passUntil(
      [&] { return (tour = shown<WorldTourNew_Slide>()) && tour->rival->isActiveInScene() && !tour->claims(); }));
  EXPECT_EQ(DataManager::Instance().CASH, cash + 50'000);
  server.rework({});
}

TEST_F(WorldTourTest, AfterTheLastMatchTheClubFliesOn) {
  ASSERT_TRUE(open({.startsNext = true}));
  // A defeat brings no points, so no unclaimed prize stands between the last match and the flight.
  // These five matches use up the tour, and play() would find no open one after them.
  for (int i = 0; i < 5; ++i) play(0, 1);
  auto tour = open();
  ASSERT_TRUE(tour);
  ASSERT_TRUE(passUntil([&] { return tour->travel->travelCountdown->isActiveInScene(); }));
  EXPECT_EQ(server.requests("world-tour/end-tour").size(), 1u);
  // The server's world and the client's time are moved on separately, and the arrival is awaited
  // on the screen after both.
  server.change([](World& world) { world.skip(60); });
  pass(18);
  ASSERT_TRUE(tour->travel->arrivedAtDestinationBtn->isActive());
  tap(*tour->travel->arrivedAtDestinationBtn);
  EXPECT_TRUE(passUntil([&] { return (tour = shown<WorldTourNew_Slide>()) && tour->rival->isActiveInScene(); }));
}

TEST_F(WorldTourTest, TheLastMatchMayEndWhileThePageIsOpen) {
  auto tour = open({.startsNext = true});
  ASSERT_TRUE(tour);
  for (int i = 0; i < 5; ++i) play(0, 1);
  // Nothing reloads the page here, it has to notice the end by itself. It gets up to 900 * 0.1 =
  // 90 s, and the loop stops as soon as the flight is shown.
  for (int step = 0; step < 900 && !tour->travel->isActive(); ++step) live(0.1);
  EXPECT_TRUE(tour->travel->isActive()) << "there would be no way on";
}

TEST_F(WorldTourTest, WhatWasWonOnAnotherDeviceIsNoNews) {
  // Opens the page and tells whether it celebrates points and a new level. The gain is read after
  // 0.5 s, the level after 4 s more. The modal is taken away at the end, so that the next call
  // doesn't find it again.
  const auto isNews = [this] {
    auto tour = open();
    pass(0.5);
    const bool isGain = tour && tour->gain->isActive();
    pass(4);
    const bool isLevel = opened<WorldTourTierUpgrade_ModalContent>();
    Modal::Instance().Reset();
    return std::pair(isGain, isLevel);
  };
  const auto win = [this](int points) {
    server.change([=](World& world) {
      Tour& tour = world.clubOf(*world.user(DataManager::ApiToken())).tour;
      // The points are added first, then the sum is noted as claimed. No prize is left open that
      // could hold up the page.
      tour.claimed = tour.points += points;
    });
  };
  ASSERT_TRUE(open({.startsNext = true}));
  play(2, 0);
  win(170);
  // The device now remembers nothing, as if the 3 points of the match and the 170 had been won
  // elsewhere. They become the starting point without a celebration. The 300 that follow are news
  // once, and the last visit finds nothing new.
  Reminders::forget();
  EXPECT_EQ(isNews(), std::pair(false, false));
  win(300);
  EXPECT_EQ(isNews(), std::pair(true, true));
  EXPECT_EQ(isNews(), std::pair(false, false));
}

TEST_F(WorldTourTest, FromASeasonWithoutPointsAWayLeadsToTheLast) {
  // Without a row the list is Empty and not Failed, and the tabs still lead to another season.
  server.alter("world-tour/get-ranks", {{"data", {{"show_season_tabs", true}, {"ranks", Json::array()}}}});
  PageManager::Instance().ShowPage(PageState::Page_Ladder_Ranks, LadderRanksPage{.isOfWorldTour = true});
  LadderRanks_Slide* ranking = nullptr;
  ASSERT_TRUE(passUntil(
      [&] { return (ranking = shown<LadderRanks_Slide>()) && ranking->waiting->stage() == Waiting::Stage::Empty; }));
  // The altered answer has to be taken back before the tap, or the other season would be empty,
  // too.
  server.rework({});
  tap(*childrenOf<MainButton>(*ranking->seasons->row).front());
  ASSERT_TRUE(passUntil([&] { return ranking->waiting->stage() == Waiting::Stage::Done; }));
  EXPECT_EQ(ranking->seasons->current(), 0);
  // The request must name a season, since one without it would not ask for the season that was
  // tapped.
  EXPECT_NE(server.requests("world-tour/get-ranks").back()["season"], "");
}

TEST_F(WorldTourTest, ARefusedWayToTheTicketsIsNoFaultOfTheClient) {
  auto tour = open({.isFirst = true});
  ASSERT_TRUE(tour);
  tap(*tour->startWorldTourBtn);
  ASSERT_TRUE(passUntil([&] { return tour->head->ticketsBtn->isActiveInScene(); }));
  live(2);
  server.fail("world-tour/get-world-tour", {.body = R"({"error": "not_now"})"});
  tap(*tour->head->ticketsBtn);
  EXPECT_TRUE(passUntil([] { return opened<DataError_MoadalContent>(); }));
  // Gives a report time to leave. A look right after the message could miss it.
  live(1);
  EXPECT_TRUE(server.requests("public/log-error").empty());
}

/// Nothing reaches the server, but there are more tickets than before.
class UnsentTicketTest : public WorldTourTest {
 protected:
  static constexpr auto call = "world-tour/buy-tickets";
  // The club of the user who is logged in on this client, found by the token.
  static Club& own(World& world) { return world.clubOf(*world.user(DataManager::ApiToken())); }

  // Prepares the offers for a club without tickets and without a video to watch. The world is
  // changed before the page loads it, and the purchase is cut off when the offers stand. The
  // reference holds as long as the modal is open.
  const WorldTourTickets_ModalContent& openOffers() {
    server.alter("world-tour/get-world-tour", {{"data", {{"video_ticket_available", false}}}});
    server.change([](World& world) { own(world).tour.tickets = 0; });
    tap(*open({.startsNext = true})->head->ticketsBtn);
    EXPECT_TRUE(passUntil([] { return opened<WorldTourTickets_ModalContent>(); }));
    live(1);
    // This answer stands in for that of the world, so nothing is bought. A handler given to
    // rework() would come after the purchase.
    server.fail(call, {.isCut = true});
    return *opened<WorldTourTickets_ModalContent>();
  }
  void expectNotBought() {
    ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
    EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Game/Orders/Not arrived"));
    // The lost call is expected here, so what it has left in the log is taken out.
    takeLog();
  }
};

TEST_F(UnsentTicketTest, IsNotTakenForOneThatComesByItself) {
  tap(*openOffers().ticketCenterButton);
  ASSERT_TRUE(passUntil([this] { return !server.requests(call).empty(); }));
  // A whole round passes after the request has left, which brings a ticket by itself. More tickets
  // than before are therefore no proof of a purchase.
  server.change([](World& world) { world.skip(world.roundLength()); });
  expectNotBought();
}

TEST_F(UnsentTicketTest, IsNotTakenForOneThatAnotherDeviceHasBought) {
  const MainButton& buy = *openOffers().buttonBuyTicketsWithCash;
  // Comes after the offers were loaded, so the client still counts with the old number. When it
  // looks again, the purchase of the other device must not pass for its own.
  server.change([](World& world) { own(world).tour.boughtForCash = 1; });
  tap(buy);
  pass(1);
  tap(buy);  // so much needs a second tap
  ASSERT_TRUE(passUntil([this] { return !server.requests(call).empty(); }));
  expectNotBought();
}

TEST_F(WorldTourTest, ATicketThatComesElsewhereIsTold) {
  const Json offered = answerTo("delta-dna/request-engagement", {{"decision_point", "rewarded_video_world_tour"}});
  // The id is the one the server has just handed out, and the page of the tour isn't open. The
  // user has to be told wherever he is.
  Orvane_DeltaDNA::ClaimTicket(QString::fromStdString(offered["engagement"]["transactionID"]));
  EXPECT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
}

TEST_F(WorldTourTest, AMatchIsArrangedOnceHoweverOftenItIsTapped) {
  auto tour = open({.startsNext = true});
  ASSERT_TRUE(tour);
  tap(*tour->rival->buttonKickOff);
  // Both taps come before the page of the match is there, yet they must lead to a single request.
  tap(*tour->rival->buttonKickOff);
  EXPECT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_PreMatch; }));
  EXPECT_EQ(server.requests("world-tour/create-match").size(), 1u);
}

TEST_F(WorldTourTest, ASeasonsRewardIsOfferedOnce) {
  server.change([](World& world) {
    const Json reward{{"type", "cash"}, {"values", 1000}, {"amount", 1000}};
    Json& prizes = world.clubOf(*world.user(DataManager::ApiToken())).prizes;
    prizes = {{{"type", "world_tour_country"}, {"reward", reward}},
              {{"type", "world_tour_global"}, {"reward", reward}}};
  });
  auto tour = open({.startsNext = true});
  ASSERT_TRUE(tour);
  // Looks the rows up anew at each call, because the modal is closed and opened again in between.
  // Without the modal the list is empty.
  const auto offers = [] {
    const auto rewards = opened<SeasonRewards_ModalContent>();
    return rewards ? rewards->findChildren<SeasonRewardRow*>() : QList<SeasonRewardRow*>();
  };
  tap(*tour->head->seasonScoreBtn);
  ASSERT_EQ(offers().size(), 2);
  tap(*offers().first()->claimBtn);
  ASSERT_TRUE(passUntil([] { return opened<BonusPacks_ModalContent>(); }));
  // Closes the opened pack and uncovers the rewards below it. The claimed row is still there, but
  // its button is blocked.
  Modal::Instance().Hide();
  pass(1);
  EXPECT_FALSE(offers().first()->claimBtn->IsInteractable());
  pressKey(Qt::Key_Back);
  pass(1);
  ASSERT_TRUE(offers().empty()) << "the back key closes them";
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_New_World_Tour);

  tap(*tour->head->seasonScoreBtn);
  // Of the two rewards the claimed one is gone. When the second is claimed as well, nothing is
  // left to offer and the way leads to the ranks.
  ASSERT_EQ(offers().size(), 1);
  tap(*offers().first()->claimBtn);
  ASSERT_TRUE(passUntil([] { return opened<BonusPacks_ModalContent>(); }));
  Modal::Instance().Hide();
  EXPECT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_Ladder_Ranks; }));
}

TEST_F(WorldTourTest, TheLastRewardLeadsOnThoughItsAnswerIsLost) {
  server.change([](World& world) {
    const Json reward{{"type", "cash"}, {"values", 1000}, {"amount", 1000}};
    world.clubOf(*world.user(DataManager::ApiToken())).prizes = {{{"type", "world_tour_global"}, {"reward", reward}}};
  });
  auto tour = open({.startsNext = true});
  ASSERT_TRUE(tour);
  tap(*tour->head->seasonScoreBtn);
  // The first claim finds false, is cut and leaves true behind, so later claims get their answer.
  // The flag is shared because the handler may be copied, and a copy of its own would lose the
  // first answer again.
  server.rework([isLost = std::make_shared<bool>()](const Request& request, Answer answer) {
    if (request.path.endsWith("claim-season-reward")) answer.isCut = !std::exchange(*isLost, true);
    return answer;
  });
  tap(*Modal::Instance().CurrentContent()->findChild<SeasonRewardRow*>()->claimBtn);
  EXPECT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_Ladder_Ranks; }));
  EXPECT_TRUE(opened<StaffSpeech>()) << "he is told that it worked";
}

TEST_F(WorldTourTest, AllPrizesAreThereLevelByLevel) {
  auto tour = open({.startsNext = true});
  ASSERT_TRUE(tour);
  AllRewards& all = *tour->allRewards;
  all.Show(0);
  ASSERT_TRUE(passUntil([&] { return all.pages() == 3; }));
  EXPECT_FALSE(all.previousBtn->isActive());
  // Three steps from the first of three pages go one beyond the last level, and none waits for the
  // load before it. The list must still end up usable.
  for (int page = 0; page < 3; ++page) all.NextPage();
  ASSERT_TRUE(passUntil([&] { return !all.waiting->IsLoading(); }));
  EXPECT_TRUE(all.previousBtn->isActive());
  all.PreviousPage();
  ASSERT_TRUE(passUntil([&] { return !all.waiting->IsLoading(); }));
  EXPECT_FALSE(all.findChildren<RewardStep*>().isEmpty());
  // Going back closes the list and leaves the slide below as it is, which the comparison at the
  // end proves.
  PageManager::Instance().GoBackHistory();
  EXPECT_FALSE(all.isActive()) << "the key closes what lies on top";
  pass(0.5);
  EXPECT_EQ(shown<WorldTourNew_Slide>(), tour);
}

TEST_F(WorldTourTest, TheHighestLevelHasAsManyListsAsTheServerKnows) {
  auto tour = open({.startsNext = true});
  ASSERT_TRUE(tour);
  server.rework([](const Request& request, const Answer& answer) {
    if (!request.path.endsWith("get-lifetime-rewards")) return answer;
    // Whole numbers decide: 2500 / 2000 = 1 gives the list that ends at 2000 + 2000 = 4000. From
    // 6000 points on it stays the third, which ends at 8000, however far one leafs.
    const int list = std::min(3, request["points"].toInt() / 2000);
    const Json rewards{{{"points", 2000 * list + 100}}, {{"points", 2000 * list + 2000}}};
    return Answer{.body = QByteArray::fromStdString(Json{{"data", {{"rewards", rewards}}}}.dump())};
  });
  AllRewards& all = *tour->allRewards;
  // Waits for the load and reads the last step. If there is none the text is empty, so the
  // comparison fails instead of the program.
  const auto shownPoints = [&] {
    EXPECT_TRUE(passUntil([&] { return !all.waiting->IsLoading(); }));
    const auto steps = all.findChildren<RewardStep*>();
    return steps.isEmpty() ? QString() : steps.last()->points->text();
  };
  all.Show(2500);
  EXPECT_EQ(shownPoints(), "4000 pts");
  all.NextPage();
  EXPECT_EQ(shownPoints(), "6000 pts");
  all.NextPage();
  EXPECT_EQ(shownPoints(), "8000 pts");
  // The server repeats its last list, and that is how the client learns that it is the end. The
  // repetition must not count as a page, as a single step back has to show 6000.
  all.NextPage();
  EXPECT_EQ(shownPoints(), "8000 pts");
  EXPECT_FALSE(all.nextBtn->isActive());
  all.PreviousPage();
  EXPECT_EQ(shownPoints(), "6000 pts");
  server.rework({});
}

TEST_F(WorldTourTest, TheEarlierTourEndsWithItsGrandPrize) {
  PageManager::Instance().ShowPage(PageState::Page_World_Tour);
  WorldTour_Slide* tour = nullptr;
  // Takes a pointer to a member, so that the part is looked up in the slide that stands there at
  // that moment. It also renews tour, which the lines after it use.
  const auto comes = [&](auto part) {
    return passUntil([&, part] { return (tour = shown<WorldTour_Slide>()) && (tour->*part)->isActiveInScene(); });
  };
  ASSERT_TRUE(comes(&WorldTour_Slide::startButton));
  Modal::Instance().GoBack();  // the greeting
  live(1);
  tap(*tour->startButton);
  EXPECT_TRUE(comes(&WorldTour_Slide::travel)) << "the flight to the first country";
  ASSERT_TRUE(passUntil([&] { return !tour->travel->isActive() && tour->rival->isActiveInScene(); }));

  constexpr qint64 match = 77;
  server.change([](World& world) {
    Tour& country = world.clubOf(*world.user(DataManager::ApiToken())).earlierTour.country;
    // The rival is kept and the rest of the entry replaced by a won match.
    country.matches[0] = {.rival = country.matches[0].rival, .match = match, .result = "2-0", .points = 3};
    country.points = 6;
  });
  // With this note the page first shows the points without that match, 6 - 3 = 3, and then counts
  // up to 6.
  StoredOfClub<QString>("ShowPointsOnReturn") = QString::number(match);
  PageManager::Instance().ReloadPage();
  ASSERT_TRUE(passUntil([&] { return (tour = shown<WorldTour_Slide>()) && tour->pointsLabel->text() == "3"; }));
  ASSERT_TRUE(passUntil([&] { return tour->pointsLabel->text() == "6"; }));
  const RewardStep* chest = tour->track->findChildren<RewardStep*>().first();
  EXPECT_TRUE(passUntil([&] { return chest->picture->localScale().x() > 1.2; })) << "it has just been reached";

  server.rework([isLost = std::make_shared<bool>()](const Request& request, Answer answer) {
    if (request.path.endsWith("create-world-tour-match")) answer.isCut = !std::exchange(*isLost, true);
    return answer;
  });
  tap(*tour->rival->buttonKickOff);
  // The note is 0 once the points have been shown. Another value means that the client has noted
  // the new match although the answer to its creation was lost.
  ASSERT_TRUE(passUntil([] { return StoredOfClub<QString>("ShowPointsOnReturn").value() != "0"; }));
  server.rework({});
  server.change([](World& world) {
    const Tour& country = world.clubOf(*world.user(DataManager::ApiToken())).earlierTour.country;
    // The id has to be that of the second match, which the world has created. The 77 of the first
    // would count the wrong points on the return.
    EXPECT_EQ(StoredOfClub<QString>("ShowPointsOnReturn").value(), QString::number(country.matches[1].match))
        << "not the first one's";
  });
  PageManager::Instance().ShowPage(PageState::Page_World_Tour);
  ASSERT_TRUE(comes(&WorldTour_Slide::rival));

  server.change([](World& world) {
    EarlierTour& all = world.clubOf(*world.user(DataManager::ApiToken())).earlierTour;
    // With points for five countries the tour is over, and the page shows the prize instead of a
    // rival.
    all.points = {12, 4, 9, 7, 12};
  });
  PageManager::Instance().ReloadPage();
  ASSERT_TRUE(passUntil([&] { return (tour = shown<WorldTour_Slide>()) && tour->prize->isActiveInScene(); }));
  live(0.5);
  tap(*tour->claimButton);
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  // The claimed prize lies above the page. Once it is closed, the page has to count down to the
  // next tour.
  Modal::Instance().Hide();
  EXPECT_TRUE(comes(&WorldTour_Slide::nextTourCountdown));
}

TEST_F(WorldTourTest, CountriesAndStopsOfTheEarlierTourShareTheRoomOfAnotherWindow) {
  server.change([](World& world) {
    Tour& country = world.clubOf(*world.user(DataManager::ApiToken())).earlierTour.country;
    // One match played and one to come, so that the journey has a stop behind it whose place can
    // be measured.
    country.matches = {{.rival = 4300000002, .match = 77, .result = "2-0", .points = 3}, {.rival = 4300000003}};
  });
  QQuickWindow& window = stage().window();
  const QSize before = window.size();
  // Twice as wide as high. The places are measured in this window first and compared after the old
  // size is back.
  window.resize(before.height() * 2, before.height());
  const auto tour = HubTest::open<WorldTour_Slide>(PageState::Page_World_Tour);
  // The right edge of the last item, which needs a row that isn't empty.
  const auto endOf = [](const QQuickItem& row) {
    return row.childItems().back()->x() + row.childItems().back()->width();
  };
  const double wide = endOf(*tour->flags), firstStop = tour->journey->before->childItems().front()->x();
  window.resize(before);
  // The row and the stops are laid out anew in this time. The flags must then fit into their row,
  // and the first stop must have moved to the left.
  live(1);
  EXPECT_LT(endOf(*tour->flags), tour->flags->width());
  EXPECT_LT(endOf(*tour->flags), wide);
  EXPECT_LT(tour->journey->before->childItems().front()->x(), firstStop);
}

TEST_F(WorldTourTest, AFinishedCountryOfTheEarlierTourIsStamped) {
  server.change([](World& world) {
    Tour& country = world.clubOf(*world.user(DataManager::ApiToken())).earlierTour.country;
    // The country has this one match, and it has been played, so the page offers to claim instead
    // of a kick-off.
    country.matches = {{.rival = 4300000002, .match = 77, .result = "2-0", .points = 3}};
  });
  const auto tour = HubTest::open<WorldTour_Slide>(PageState::Page_World_Tour);
  // Nothing may lie above the button, or the tap wouldn't reach it.
  Modal::Instance().Reset();
  tap(*tour->claimButton);
  ASSERT_TRUE(passUntil([&] { return tour->travel->isActive(); }));
  // The stamp is proved by its sound: at least one source must hold the clip.
  EXPECT_TRUE(
      std::ranges::count(SoundManager::Instance().soundSources, sounds().sponsorStamp.clip, &AudioSource::clip));
}

// Runs in the server's world alone and taps nothing. The club starts outside the league with the
// full number of matches to go, plays them and must then be entered and have a league match ahead.
TEST_F(NewDevice, ANewClubPlaysItsWayIntoALeague) {
  server.change([](World& world) { world.signup = World::FoundsClub; });
  server.change([](World& world) {
    User& user = world.addUser("newcomer");
    world.giveClub(user);
    world.clubOf(user).tour.toLeague = Rules::matchesToLeague;
    EXPECT_STREQ(world.clubOf(user).leagueStatus(), "not_entered");
    EXPECT_FALSE(Matches::nextOf(world, user.club(), Match::League));
    for (int i = 0; i < Rules::matchesToLeague; ++i) {
      // The rival is club 0, or club 1 if the newcomer has got 0 itself, so that it doesn't play
      // against itself.
      Match& match = Matches::arrange(world, user.club(), user.club() == 0 ? 1 : 0, Match::WorldTour, world.round());
      world.clubOf(user).tour.matches.push_back({.rival = 0, .match = match.id});
      Matches::playOut(world, match);
    }
    EXPECT_STREQ(world.clubOf(user).leagueStatus(), "entered");
    EXPECT_TRUE(Matches::nextOf(world, user.club(), Match::League));
  });
}
