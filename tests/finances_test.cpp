#include "AtTheHub.h"
#include "account/Negotiation.h"
#include "club/finances/Finances_Slide.h"
#include "club/sponsors/MinigameHandshake.h"
#include "club/sponsors/Sponsor_Slide.h"
#include "core/config/PageState.h"
#include "core/util/Numbers.h"
#include "new_client.h"
#include "platform/device/Preferences.h"
#include "practice_server/world/World.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/messages/ReminderScheduler.h"
#include "shop/counter/Shop_Modal.h"
#include "ui/modals/StaffModal_ModalContent.h"

class FinancesTest : public HubTest {
 protected:
  Found<Finances_Slide> open() {
    PageManager::Instance().ShowPage(PageState::Page_Club_Finances);
    EXPECT_TRUE(passUntil([this] { return slide() && slide()->waiting->stage() == Waiting::Stage::Done; }));
    pass(0.5);
    return slide();
  }
  Found<Finances_Slide> slide() const { return shown<Finances_Slide>(); }

  static qint64 figure(const Label& label) {
    QString text = label.text();
    return text.remove(',').remove('+').toLongLong();
  }
  static qint64 sum(const SceneItem& rows) {
    qint64 all = 0;
    for (QQuickItem* row : rows.childItems()) all += figure(*qobject_cast<FinanceRow*>(row)->nowLabel);
    return all;
  }
};

TEST_F(FinancesTest, TheRowsOfEachPeriodAddUpToItsTotal) {
  const auto slide = open();
  const QString day = slide->currentTotal->text();
  for (int period : {0, 1}) {
    slide->periodToggle->choose(period);
    slide->periodToggle->OnChosen(period);
    EXPECT_EQ(sum(*slide->incomeRows), figure(*slide->incomeSum));
    EXPECT_EQ(sum(*slide->expenseRows), figure(*slide->expensesSum));
    EXPECT_EQ(figure(*slide->incomeSum) + figure(*slide->expensesSum), figure(*slide->currentTotal));
    EXPECT_NE(figure(*slide->incomeSum), 0);
  }
  EXPECT_NE(slide->currentTotal->text(), day);
}

TEST_F(FinancesTest, AClubOfTodayHasNoFiguresOfWhatWasBefore) {
  const Json nothing = Json::array();
  server.alter("club/get-finances", {{"data", {{"finances", {{"yesterday", nothing}, {"last_season", nothing}}}}}});
  const auto slide = open();
  EXPECT_EQ(slide->waiting->stage(), Waiting::Stage::Done);
  EXPECT_NE(figure(*slide->incomeSum), 0);
}

TEST_F(FinancesTest, TheBooksFollowTheCash) {
  const auto slide = open();
  server.change([](World& world) { world.clubOf(world.users().begin()->second).cash = 7'000'000; });
  APICallManager::Instance().Ask({"club/get-club"});  // every reply tells how the user stands
  EXPECT_TRUE(passUntil([slide] { return slide->currentBalance->text() == "7,000,000"; }));
  EXPECT_EQ(server.requests("club/get-finances").size(), 2u);
}

class SponsorTest : public FinancesTest {
 protected:
  void SetUp() override {
    FinancesTest::SetUp();
    server.alter("club/get-sponsors", offers);
  }

  Found<Sponsor_Slide> openContract() {
    PageManager::Instance().ShowPage(PageState::Page_Club_Finances, {}, true, 1);
    EXPECT_TRUE(passUntil([] {
      const auto slide = shown<Sponsor_Slide>();
      return slide && slide->waiting->stage() == Waiting::Stage::Done;
    }));
    pass(2);
    return shown<Sponsor_Slide>();
  }

  const Json offers = Json::parse(R"({"data": {"sponsors": {"sponsor_id": 3, "sponsor_expiry": null, "deal_info": [
      {"days": 3, "total_cash": 90000, "cash_per_day": 30000, "bonus_percent": 0},
      {"days": 7, "total_cash": 250000, "cash_per_day": 35714, "bonus_percent": 0, "credits": 4}]}}})");
};

TEST_F(SponsorTest, ADealIsNegotiatedAndThenSigned) {
  const auto contract = openContract();
  tap(*contract->secondOffer);
  pass(0.5);
  tap(*contract->buttonSignContract);  // nothing is negotiated yet
  ASSERT_TRUE(passUntil([] { return shown<MinigameHandshake>(); }));
  auto game = shown<MinigameHandshake>();
  pass(1);
  tap(*game->startNegotiationButton);
  pass(2);
  tap(*game->skipHowTo);  // the first one begins with a lesson
  ASSERT_TRUE(passUntil([game] { return game->CurrentStage() == MinigameHandshake::Stage::Play; }));
  const auto grip = [game] { return game->playerHand->worldPosition() - QPointF(200, 0); };
  QPointF finger = grip();
  press(finger);
  for (int i = 0; i < 700 && game->CurrentStage() == MinigameHandshake::Stage::Play; ++i) {
    if (const auto loud = game->distractedBy().indexOf(true); loud >= 0) {
      lift();
      tap(*qobject_cast<SceneItem*>(game->distractions->childItems()[loud]));
      press(finger = grip());
    }
    finger.rx() += qBound(-40.0, game->his() + 440 - game->own(), 40.0);
    moveTo(finger);
    frame();
  }
  lift();
  pass(1);
  const int bonus = Negotiation::Bonus();
  EXPECT_GE(bonus, 10);
  ASSERT_TRUE(passUntil([] { return shown<Sponsor_Slide>(); }));

  const auto slide = openContract();
  pass(4);
  EXPECT_EQ(slide->paperContract->contractAmountMoneyLabel->text(),
            UtilityFunctions::CashToString(double(250000 + 2500 * bonus), false))
      << "he still wants the second offer";
  server.alter("club/sign-sponsor", {{"error", nullptr}, {"data", {{"success", true}}}});
  tap(*slide->buttonSignContract);
  EXPECT_TRUE(passUntil([slide] { return slide->contractExpiration->isActive(); }));
  EXPECT_EQ(Negotiation::Bonus(), 0);
  EXPECT_TRUE(passUntil([] { return shown<Finances_Slide>(); }));
}

TEST_F(SponsorTest, WhatTheHandshakeWonIsPinnedToTheContract) {
  Negotiation::Keep(12, false);
  const auto slide = openContract();
  pass(4);
  const auto placeOf = [](const SceneItem& item) { return item.mapRectToScene(item.boundingRect()); };
  EXPECT_TRUE(placeOf(*slide->paperContract).intersects(placeOf(*slide->bonusSeal)));
  EXPECT_EQ(slide->negotiationPerformanceLabel->text(), "112%");
}

TEST_F(SponsorTest, AContractRunsThoughTheReplyToItsSignatureWasLost) {
  server.rework({});
  server.alter("club/get-sponsors", Json::object());
  server.change([](World& world) { world.clubOf(world.users().begin()->second).sponsor = {}; });
  Negotiation::Keep(12, false);
  const auto slide = openContract();
  pass(4);
  server.rework([](const Request& request, Answer answer) {
    return request.path.endsWith("club/sign-sponsor") ? Answer{.isCut = true} : answer;
  });
  for (int i = 0; i < 3; ++i) tap(*slide->buttonSignContract);
  EXPECT_TRUE(passUntil([slide] { return slide->contractExpiration->isActive(); }));
  EXPECT_EQ(server.requests("club/sign-sponsor").size(), 1u);
  EXPECT_FALSE(Negotiation::IsWaitingToBeSigned());
  Modal::Instance().Hide();
  pass(1);
}

TEST_F(SponsorTest, WhoClosesTheGameWhileHeSignsIsNotToldThatHeWasTooLate) {
  server.change([](World& world) { world.clubOf(world.users().begin()->second).sponsor = {}; });
  const auto isLineDead = std::make_shared<std::atomic<bool>>(false);
  server.rework([=](const Request& request, Answer answer) {
    if (request.path.endsWith("club/sign-sponsor")) *isLineDead = true;
    answer.isCut = *isLineDead;
    return answer;
  });
  Negotiation::Keep(12, false);
  const auto slide = openContract();
  pass(4);
  tap(*slide->buttonSignContract);
  ASSERT_TRUE(passUntil([&] { return isLineDead->load(); }));
  endProgram();
  *isLineDead = false;
  AppManager::Instance().GoToLoginPage();
  ASSERT_TRUE(passUntil([] { return opened<StaffModal_ModalContent>(); })) << "he is told that it has worked";
  pass(1);
  tap(*opened<StaffModal_ModalContent>()->mainButton);
  ASSERT_TRUE(passUntil([] {
    return shown<Sponsor_Slide>() && shown<Sponsor_Slide>()->contractExpiration->isActive();
  })) << "it leads to the contract";
  EXPECT_FALSE(opened<StaffSpeech>()) << qPrintable(opened<StaffSpeech>()->mainLabel->text());
  takeLog();
}

TEST_F(SponsorTest, TheHandFollowsTheFingerInEveryLanguage) {
  for (const char* language : {"en-GB", "ar-QA"}) {
    translations().setLanguage(language);
    PageManager::Instance().ShowPage(PageState::Page_Negotiation_Game);
    ASSERT_TRUE(passUntil([] { return shown<MinigameHandshake>(); }));
    auto game = shown<MinigameHandshake>();
    pass(1);
    tap(*game->startNegotiationButton);
    pass(2);
    if (game->CurrentStage() == MinigameHandshake::Stage::Lesson) tap(*game->skipHowTo);
    ASSERT_TRUE(passUntil([game] { return game->CurrentStage() == MinigameHandshake::Stage::Play; }));
    const double hand = game->playerHand->worldPosition().x();
    const double way = hand > 0 ? -1 : 1;  // to the middle
    const QPointF grip(hand + way * 200, game->playerHand->worldPosition().y());
    press(grip);
    for (int place : {50, 150}) moveTo(grip + QPointF(way * place, 0));  // from the first on it is a drag
    EXPECT_NEAR(game->playerHand->worldPosition().x(), hand + way * 100, 2) << language;
    lift();
    PageManager::Instance().ShowPage(PageState::Page_ManagerHub);
    ASSERT_TRUE(passUntil([this] { return hub(); }));
    pass(1);
  }
}

TEST_F(SponsorTest, TheHandshakesLessonIsDoneByHandToItsEnd) {
  preferences().setInt("NegotiationTutorialCompleted", 1);
  PageManager::Instance().ShowPage(PageState::Page_Negotiation_Game);
  ASSERT_TRUE(passUntil([] { return shown<MinigameHandshake>(); }));
  const auto game = shown<MinigameHandshake>();
  pass(1);
  tap(*game->startNegotiationButton);
  pass(2);
  for (int step = 0; step < 60 && game->CurrentStage() != MinigameHandshake::Stage::Play; ++step) {
    if (game->distractedBy().contains(true)) {
      tap(*qobject_cast<SceneItem*>(game->distractions->childItems()[game->distractedBy().indexOf(true)]));
    } else if (game->tutorialHolder->blocksTaps) {
      tap(QPointF(0, -250));
    } else {
      const QPointF hand = game->playerHand->worldPosition() - QPointF(200, 0);
      drag(hand, hand - QPointF(500, 0), 1);
    }
    pass(1);
  }
  EXPECT_EQ(game->CurrentStage(), MinigameHandshake::Stage::Play);
}

TEST_F(SponsorTest, APoorFirstHandshakeIsTriedAgainFromTheStart) {
  preferences().setInt("NegotiationTutorialCompleted", 1);
  PageManager::Instance().ShowPage(PageState::Page_Negotiation_Game);
  ASSERT_TRUE(passUntil([] { return shown<MinigameHandshake>(); }));
  const auto game = shown<MinigameHandshake>();
  const auto isPlaying = [game] { return game->CurrentStage() == MinigameHandshake::Stage::Play; };
  pass(1);
  tap(*game->startNegotiationButton);
  pass(2);
  tap(*game->skipHowTo);
  ASSERT_TRUE(passUntil(isPlaying));
  pass(HandshakeGame::length + 1);
  ASSERT_TRUE(game->retryOnce->isActive());
  tap(*game->retryOnceButton);
  ASSERT_TRUE(passUntil(isPlaying));
  EXPECT_FALSE(game->retryOnce->isActive());
  EXPECT_FALSE(Negotiation::IsWaitingToBeSigned()) << "he may leave now";
}

TEST_F(SponsorTest, ARefusedSignatureCountsForNothing) {
  Negotiation::Keep(12, false);
  const auto slide = openContract();
  pass(4);
  server.alter("club/sign-sponsor", {{"error", "no_such_deal"}});
  tap(*slide->secondOffer);
  pass(0.5);
  const QString chosen = slide->paperContract->contractAmountMoneyLabel->text();
  tap(*slide->buttonSignContract);
  pass(4);
  EXPECT_TRUE(passUntil([slide] { return slide->contractDetails->isActive(); }));
  EXPECT_FALSE(slide->paperContract->stamp->isActive());
  EXPECT_EQ(slide->paperContract->contractAmountMoneyLabel->text(), chosen);
  EXPECT_EQ(Negotiation::Bonus(), 12);
  Modal::Instance().Hide();
  pass(1);
}

TEST_F(SponsorTest, WhoCannotPayForSkippingTheHandshakeIsInTheShopAndNegotiatesAnew) {
  Negotiation::skipCost = 3;
  Negotiation::Keep(10, true);
  const auto slide = openContract();
  pass(4);
  server.alter("club/sign-sponsor", {{"error", "not_enough_credits"}});
  tap(*slide->buttonSignContract);
  EXPECT_TRUE(passUntil([slide] { return slide->negotiationPerformanceLabel->text() == "100%"; }));
  EXPECT_TRUE(opened<Shop_Modal>());
  EXPECT_FALSE(Negotiation::IsWaitingToBeSigned());
}

TEST_F(SponsorTest, WhoLacksTheCreditsForASkippedHandshakeIsInTheShopAndNegotiatesAnew) {
  Negotiation::skipCost = 3;
  Negotiation::Keep(10, true);
  const auto slide = openContract();
  pass(4);
  const auto saysPrice = [](const Label* label) { return label->text().endsWith("3"); };
  EXPECT_TRUE(std::ranges::any_of(slide->buttonSignContract->findChildren<Label*>(), saysPrice)) << "it is paid here";
  server.change([](World& world) { world.users().begin()->second.credits = 2; });
  APICallManager::Instance().Ask({"user/session-info"});
  ASSERT_TRUE(passUntil([] { return DataManager::Instance().ZARVO == 2; }));
  tap(*slide->buttonSignContract);
  EXPECT_TRUE(passUntil([] { return opened<Shop_Modal>(); }));
  EXPECT_FALSE(Negotiation::IsWaitingToBeSigned()) << "or he would find no sponsor until he has them";
  EXPECT_TRUE(server.requests("club/sign-sponsor").empty());
  Modal::Instance().Reset();

  preferences().setInt("NegotiationTutorialCompleted", 0);
  Negotiation::Forget();
  PageManager::Instance().ShowPage(PageState::Page_Negotiation_Game);
  ASSERT_TRUE(passUntil([] { return shown<MinigameHandshake>(); }));
  const auto game = shown<MinigameHandshake>();
  pass(1);
  game->skipNegotiation->ButtonClick();
  EXPECT_TRUE(passUntil([] { return opened<Shop_Modal>(); }));
  EXPECT_FALSE(Negotiation::IsWaitingToBeSigned());
}

TEST_F(SponsorTest, AHandshakeThatCostsMoreToSkipByNowIsNotPaid) {
  Negotiation::skipCost = 3;
  Negotiation::Keep(10, true);
  const auto slide = openContract();
  pass(4);
  server.alter("club/get-club", {{"data", {{"sponsor_skip_cost", 9}}}});
  tap(*slide->buttonSignContract);
  EXPECT_TRUE(passUntil([slide] { return slide->negotiationPerformanceLabel->text() == "100%"; }));
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Game/Orders/Changed"));
  EXPECT_TRUE(server.requests("club/sign-sponsor").empty());
}

TEST_F(SponsorTest, NothingIsStampedBeforeTheContractRuns) {
  Negotiation::Keep(12, false);
  const auto slide = openContract();
  pass(4);
  server.rework([](const Request& request, Answer answer) {
    if (request.path.endsWith("club/get-sponsors")) answer.delay = 5000;
    return answer;
  });
  tap(*slide->buttonSignContract);
  live(4);
  EXPECT_TRUE(server.requests("club/sign-sponsor").empty()) << "the offer is still being checked";
  EXPECT_FALSE(slide->paperContract->stamp->isActive());
}

TEST_F(SponsorTest, AHandshakeCountsOnceThoughItsManagerHasLeftBeforeTheAnswerCame) {
  LocalNotificationHelper::InitLocalNotifications();
  server.alter("club/get-sponsors", Json::object());
  server.change([](World& world) { world.clubOf(world.users().begin()->second).sponsor = {}; });
  server.rework([](const Request& request, Answer answer) {
    if (request.path.endsWith("club/sign-sponsor")) answer.delay = 500;
    return answer;
  });
  Negotiation::Keep(12, false);
  const auto slide = openContract();
  pass(4);
  tap(*slide->buttonSignContract);
  ASSERT_TRUE(passUntil([this] { return !server.requests("club/sign-sponsor").empty(); }));
  PageManager::Instance().ShowPage(PageState::Page_Achievements);
  EXPECT_TRUE(passUntil([] { return !Negotiation::IsWaitingToBeSigned(); }));
  server.rework({});

  // He is told when it ends, too.
  QStringList reminders;
  ReminderScheduler::Instance().OnShown.add(owner, [&](const QString&, const QString& text) { reminders << text; });
  gameClock().setWallTime(QDateTime::currentDateTimeUtc().addDays(30));
  live(2);
  EXPECT_EQ(reminders, QStringList(text("Push/sponsor2")));
}
