/*
 * Plays the daily training, the camps, the personal training and the dribbling game by tapping on
 * their pages, with a practice server behind them. A test brings the world into the state it needs
 * with server.change(), or spoils replies with alter(), rework() or fail(), then taps and waits
 * with passUntil() for what should come. It looks at both sides: at what the pages show, and at
 * the requests the server has counted, so that neither a double tap nor a lost reply trains or
 * charges twice. Some tests change the world only after the page has opened, to make what it shows
 * out of date.
 */
#include "AtTheHub.h"
#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "players/PlayerCard.h"
#include "players/card/PlayerCardController3D.h"
#include "practice_server/world/Squads.h"
#include "practice_server/world/TourPrizes.h"
#include "training/camps/TrainingCamp_Slide.h"
#include "training/daily/Training_Slide.h"
#include "training/dribble/DoubleDribbleUI.h"
#include "training/personal/PersonalTrainingCellView.h"
#include "training/personal/TrainingPersonal_Slide.h"
#include "training/report/TrainingReportCellView.h"
#include "training/report/TrainingReport_Slide.h"
#include "training/result/StatOverlayScript.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"

/// The daily training is due.
class TrainingTest : public HubTest {
 protected:
  // The daily training, the camps and the dribbling game all send their request here, so
  // trainings() counts them together. The personal training has a path of its own.
  static constexpr auto call = "training/use-training-camp";

  // The result is looked for below the whole PageManager and not as a page, and is null while
  // there is none.
  static Found<StatOverlayScript> result() { return PageManager::Instance().findChild<StatOverlayScript*>(); }

  void openTraining() {
    PageManager::Instance().ShowPage(PageState::Page_Training_Redirect);
    ASSERT_TRUE(passUntil([] { return shown<Training_Slide>(); }));
    pass(1);
  }
  // The page can be in view before its rows are, so this waits for the first row as well.
  bool reportIsThere() {
    return passUntil([] {
      const auto report = shown<TrainingReport_Slide>();
      return report && report->scroller->GetNumberOfCells() > 0;
    });
  }
  int trainings() const { return int(server.requests(call).size()); }
};

// The other tests come by Page_Training_Redirect. Without that detour the options of the page must
// still get a skipCost above 0.
TEST_F(TrainingTest, WhoComesStraightHereIsToldThePriceOfSkippingToo) {
  PageManager::Instance().ShowPage(PageState::Page_Training);
  EXPECT_TRUE(passUntil([] { return PageManager::Instance().GetPageOptions().Get<TrainingPage>().skipCost > 0; }));
}

TEST_F(TrainingTest, TheTeamTrainsOnceAndTheReportTellsWhatItGained) {
  openTraining();
  // The taps follow each other without waiting for the reply; trainings() has to be 1 in the end.
  for (int i = 0; i < 3; ++i) tap(*shown<Training_Slide>()->startDailyTrainingMainButton);
  ASSERT_TRUE(passUntil([] { return result(); }));
  // Going back while the show runs must not bring back the page below, nor its top bar.
  PageManager::Instance().GoBackHistory();
  EXPECT_FALSE(PageManager::Instance().panelTopBar->isActive());
  pass(9);  // the show
  ASSERT_TRUE(result()->proceedButton->isActive());
  const QString total = result()->totalLabel->shownText();
  EXPECT_NE(total, "+0");
  Modal::Instance().Reset();
  pass(1);
  // The second tap comes while the first is already leading on, and must do no harm.
  tap(*result()->proceedButton);
  tap(*result()->proceedButton);
  ASSERT_TRUE(reportIsThere());
  EXPECT_EQ(trainings(), 1);
  pass(6);
  EXPECT_FALSE(result());
  EXPECT_TRUE(PageManager::Instance().panelTopBar->isActive());
  const TrainingReport_Slide& report = *shown<TrainingReport_Slide>();
  // The report loads its own data, so its total is compared with the one the result has shown.
  EXPECT_EQ(report.totalLabel->shownText(), total);
  EXPECT_TRUE(report.countdownHolder->isActive());
  EXPECT_FALSE(report.buttonDailyTraining->isActive());

  // Until the next one is due, all ways lead to the report.
  PageManager::Instance().ShowPage(PageState::Page_Training_Redirect);
  // Gives the redirect time to start, as reportIsThere() could otherwise be content with the
  // report that is still open.
  pass(0.1);
  ASSERT_TRUE(reportIsThere());
}

TEST_F(TrainingTest, BackLeadsOnFromTheResultAndNotFromThePageBelow) {
  openTraining();
  tap(*shown<Training_Slide>()->startDailyTrainingMainButton);
  ASSERT_TRUE(passUntil([] { return result(); }));
  // The first time round the show still runs, and going back leaves the training page where it is.
  // After 9 seconds the show is over, and going back a second time leads on to the report.
  for (const bool isOver : {false, true}) {
    PageManager::Instance().GoBackHistory();
    live(1);
    EXPECT_EQ(shown<Training_Slide>() == nullptr, isOver);
    pass(9);  // the show
    Modal::Instance().Reset();
  }
  EXPECT_TRUE(reportIsThere());
}

TEST_F(TrainingTest, TheReportShowsPlayersAsTheyAreNow) {
  openTraining();
  tap(*shown<Training_Slide>()->startDailyTrainingMainButton);
  ASSERT_TRUE(passUntil([] { return result(); }));
  PageManager::Instance().ShowPage(PageState::Page_Training_Report);  // leaving costs nothing but the show
  ASSERT_TRUE(reportIsThere());
  std::map<qint64, int> best;
  // The best skills are taken from the server's own squad after the training, so a report with
  // values from before it would differ.
  server.change([&](World& world) {
    for (const Player& player : world.clubOf(world.users().begin()->second).squad) {
      best[player.id] = skillSumOf(player).best();
    }
  });
  int rows = 0;
  for (const auto& row : shown<TrainingReport_Slide>()->scroller->GetRows()) {
    const auto* trained = dynamic_cast<const TrainingReportCellData*>(row.get());
    // The list may hold rows of other kinds, which are passed over. Counting the rest makes sure
    // that every player of the squad has a row, and that an empty list doesn't pass.
    if (!trained) continue;
    EXPECT_EQ(trained->player.TopSkillValue(), best[trained->player.id]);
    ++rows;
  }
  EXPECT_EQ(rows, int(best.size()));

  const TrainingReport_Slide& report = *shown<TrainingReport_Slide>();
  // The same button opens and closes: the skills start folded, the first tap shows them all and
  // the second folds them again.
  for (const bool showsAllSkills : {true, false}) {
    tap(*report.buttonExpand);
    pass(0.5);
    EXPECT_EQ(report.isExpanded(), showsAllSkills);
  }
}

TEST_F(TrainingTest, OneThatHasBroughtNothingHasTakenPlaceAllTheSame) {
  // The gains are null here and not an empty list. The report must still fill its rows, since
  // reportIsThere() waits for one, and count the total as 0.
  server.alter("training/get-player-gains", {{"data", {{"gains", nullptr}}}});
  PageManager::Instance().ShowPage(PageState::Page_Training_Report);
  ASSERT_TRUE(reportIsThere());
  EXPECT_EQ(shown<TrainingReport_Slide>()->totalLabel->shownText(), "+0");
}

/// What may come instead of a result.
struct TrainingTrouble {
  // Becomes the last part of the test's name, so it may hold only letters, digits and underscores,
  // and no name may come twice.
  const char* name;
  // Whether the training counts although the reply was spoiled. It decides what the test expects:
  // the report, or an apology and a second try.
  bool hasTrained;
  std::function<Answer(Answer)> change;  // what the server has answered, after it has done it
  // Chooses server.fail() over server.rework(). There is no real answer to change then, so
  // change() is given an empty one.
  bool isRefused = false;
};
// GoogleTest finds this by its name and prints the case with it when a test fails, instead of the
// bytes of the struct.
void PrintTo(const TrainingTrouble& trouble, std::ostream* stream) { *stream << trouble.name; }

class TroubledTrainingTest : public TrainingTest, public testing::WithParamInterface<TrainingTrouble> {};

TEST_P(TroubledTrainingTest, IsFollowedByTheTruth) {
  openTraining();
  if (GetParam().isRefused) {
    server.fail(call, GetParam().change({}));
  } else {
    // The server has already trained the team when its answer is changed here. Requests to other
    // paths keep their answers, so the report can load.
    server.rework([](const Request& request, Answer answer) {
      return request.path.endsWith(call) ? GetParam().change(std::move(answer)) : answer;
    });
  }
  tap(*shown<Training_Slide>()->startDailyTrainingMainButton);
  if (GetParam().hasTrained) {
    EXPECT_TRUE(reportIsThere());
    // The page has to find out by itself that the training took place; sending it again would make
    // this 2.
    EXPECT_EQ(trainings(), 1);
    return server.rework({});
  }
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>() != nullptr; }));
  EXPECT_FALSE(result());
  Modal::Instance().Hide();

  pass(1);
  // After a refusal the training page has to be back and done with loading before another tap can
  // count.
  ASSERT_TRUE(passUntil([] { return shown<Training_Slide>() && !PageManager::Instance().IsLoading(); }));
  pass(1);
  // The refusal was for one request only, so the same button now leads to a result.
  tap(*shown<Training_Slide>()->startDailyTrainingMainButton);
  EXPECT_TRUE(passUntil([] { return result(); }));
}

static const std::array troubles{
    TrainingTrouble{"CutAfterTheTraining", true, [](Answer) { return Answer{.isCut = true}; }},
    TrainingTrouble{"HalfAReply", true,
                    [](Answer answer) {
                      // Keeps the real answer and only marks it, unlike the case above, which puts
                      // a new one in its place.
                      answer.isHalf = true;
                      return answer;
                    }},
    TrainingTrouble{"Refused", false, [](Answer) { return Answer{.body = R"({"error": "closed"})"}; }, true},
};
INSTANTIATE_TEST_SUITE_P(Answers, TroubledTrainingTest, testing::ValuesIn(troubles),
                         [](const auto& info) { return std::string(info.param.name); });

/// The other ways to train.
class MoreTrainingTest : public TrainingTest {
 protected:
  // Waits until the page's own loading is done, not only until it is in view, so that a test can
  // read prices and rows at once. Expected must have a member waiting. The function returns void
  // because ASSERT_TRUE leaves it with a plain return.
  template <class Expected>
  void open(PageState page) {
    PageManager::Instance().ShowPage(page);
    ASSERT_TRUE(
        passUntil([] { return shown<Expected>() && shown<Expected>()->waiting->stage() == Waiting::Stage::Done; }));
    pass(1);
  }
  // What the program believes the user owns, not what stands in the books of the server.
  static qint64 credits() { return DataManager::Instance().ZARVO; }
  /// The middle one.
  static void winCamp(World& world) {
    // The prize is found by its image and used without a check, so the list must hold one with
    // exactly this name.
    const auto& prizes = TourPrizes::all();
    TourPrizes::open(world, world.users().begin()->second,
                     *std::ranges::find(prizes, "trainingcamp2", &TourPrizes::Prize::image));
  }
};

TEST_F(MoreTrainingTest, ACampCostsWhatItSaysAndOnlyOnce) {
  // Skips to the next day whose number leaves 1 when divided by 4, or stays if it is such a day.
  // On day 6, 6 % 4 is 2, (5 - 2) % 4 is 3, and day 9 leaves 1. On day 5 the result is 4 % 4, so
  // nothing is skipped.
  server.change(
      [](World& world) { world.skipDays((5 - world.round() / Rules::roundsInDay % 4) % 4); });  // cheaper today
  open<TrainingCamp_Slide>(PageState::Page_Training_Camp);
  const TrainingCamp& camp = *shown<TrainingCamp_Slide>()->campMiddle;
  ASSERT_TRUE(camp.oldPrice->isActive());
  // The price is read from the button itself, so the test compares what was taken with what the
  // user saw.
  const int price = camp.buttonTrain->property("price").value<Label*>()->shownText().trimmed().toInt();
  const qint64 before = credits();
  // A first tap on a price only asks for confirmation and the second one buys. The third must
  // neither train nor charge again.
  for (int i = 0; i < 3; ++i) tap(*camp.buttonTrain);
  ASSERT_TRUE(passUntil([] { return result(); }));
  EXPECT_EQ(trainings(), 1);
  EXPECT_EQ(before - credits(), price);
  PageManager::Instance().ShowPage(PageState::Page_Training_Report);
  ASSERT_TRUE(reportIsThere());
  EXPECT_TRUE(shown<TrainingReport_Slide>()->squadValueHolder->isActive());

  open<TrainingCamp_Slide>(PageState::Page_Training_Camp);
  EXPECT_FALSE(shown<TrainingCamp_Slide>()->campMiddle->buttonTrain->isActive());
  EXPECT_TRUE(shown<TrainingCamp_Slide>()->campMiddle->inactive->isActive());
}

TEST_F(MoreTrainingTest, AQuestionAboutAPriceEndsWithItsOffer) {
  // The middle camp is number 2 in these lists: it costs 200, and 30 percent off makes 140. The
  // offer ends after 6 seconds, while the question is still open.
  server.alter("training/get-camp-cost", Json::parse(R"({"data": {
      "cost": {"camp_open": [true, true, true, true], "camp_cost": [0, 0, 200, 400]},
      "offer": {"type": "training_camp_price", "expires_in": 6, "price_off": {"2": 30, "3": 30}}}})"));
  open<TrainingCamp_Slide>(PageState::Page_Training_Camp);
  MainButton& button = *shown<TrainingCamp_Slide>()->campMiddle->buttonTrain;
  const auto price = [&button] { return button.property("price").value<Label*>()->shownText().trimmed().toInt(); };
  const QString question = text("Misc/Buttons/Confirm");
  EXPECT_EQ(price(), 140);
  tap(button);
  pass(0.5);
  EXPECT_EQ(button.labelText->text(), question);
  // The end of the offer has to take the question back along with the old price. Otherwise a tap
  // meant for 140 would confirm 200.
  ASSERT_TRUE(passUntil([&] { return price() == 200; }));
  EXPECT_NE(button.labelText->text(), question);
  EXPECT_EQ(trainings(), 0);
}

TEST_F(MoreTrainingTest, NobodyPaysForACampWhenHeHasWonOneSince) {
  open<TrainingCamp_Slide>(PageState::Page_Training_Camp);
  // The page is already loaded and still shows a price, while the server now has a camp that was
  // won.
  server.change(winCamp);
  for (int i = 0; i < 2; ++i) tap(*shown<TrainingCamp_Slide>()->campMiddle->buttonTrain);
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Game/Orders/Changed"));
  // Nothing may have been trained or paid by the two taps. The page then loads anew and offers the
  // camp for free.
  EXPECT_EQ(trainings(), 0);
  EXPECT_TRUE(passUntil([] {
    const auto camps = shown<TrainingCamp_Slide>();
    return camps && camps->campMiddle->buttonTrainFree->isActiveInScene();
  }));
}

TEST_F(MoreTrainingTest, ACampThatWasWonIsThereOnceAndCostsNothing) {
  server.change([](World& world) {
    // With the next camp 9 rounds away, only the one that was won can be open, so the test can't
    // take a paid one by mistake.
    world.users().begin()->second.training.nextCamp = world.round() + 9;  // the others are closed
    winCamp(world);
  });
  open<TrainingCamp_Slide>(PageState::Page_Training_Camp);
  EXPECT_FALSE(shown<TrainingCamp_Slide>()->campLeft->isActiveInScene());
  const qint64 before = credits();
  // A single tap is enough, as there is no price to confirm.
  tap(*shown<TrainingCamp_Slide>()->campMiddle->buttonTrainFree);
  ASSERT_TRUE(passUntil([] { return result(); }));
  EXPECT_EQ(credits(), before);

  PageManager::Instance().ShowPage(PageState::Page_Training_Report);
  ASSERT_TRUE(reportIsThere());
  open<TrainingCamp_Slide>(PageState::Page_Training_Camp);
  // Once the won camp is used up, the usual camps are back in view, and still closed.
  EXPECT_TRUE(shown<TrainingCamp_Slide>()->campLeft->inactive->isActiveInScene());
}

TEST_F(MoreTrainingTest, APersonalTrainingAddsToTheChosenPlayerForThePriceShown) {
  server.change([](World& world) {
    // Makes one player dearer than the others, so that the list has a high price and a lower one
    // to choose between; the ASSERT_GT below makes sure of it.
    for (int& skill : world.clubOf(world.users().begin()->second).squad[10].skills) skill += 30;
  });
  open<TrainingPersonal_Slide>(PageState::Page_Training_Personal);
  const TrainingPersonal_Slide& page = *shown<TrainingPersonal_Slide>();
  // Gives back a copy of the row, since a lambda without a return type drops the reference. Each
  // call thus reads the list as it is now, while a value kept from an earlier call stays as it
  // was.
  const auto row = [&](int place) {
    return static_cast<const PersonalTrainingData&>(*page.scroller->GetRows()[place]);
  };
  ASSERT_GT(row(0).price, row(4).price);
  tap(*page.scroller->CellViewAt(4));
  pass(0.6);
  tap(*page.scroller->CellViewAt(0));  // whoever picks a dearer one knows it, and may train him at once
  const auto chosen = [&] { return row(0); };
  ASSERT_TRUE(chosen().isChosen);
  const Zarvo::Player before = chosen().player;
  const qint64 creditsBefore = credits(), price = chosen().price;
  for (int i = 0; i < 3; ++i) tap(*page.chosen->buttonUpgrade);
  // The taps have no result page to wait for, so the change of the skills in the row tells that
  // the reply has come.
  ASSERT_TRUE(passUntil([&] { return chosen().player.skills != before.skills; }));
  pass(2);
  EXPECT_EQ(server.requests("training/extra-train-player").size(), 1u);
  EXPECT_EQ(creditsBefore - credits(), price);
  // The row must still hold the same player: the list may not be sorted anew under the user's
  // finger.
  EXPECT_EQ(chosen().player.id, before.id);
}

/// Who wants to spend much on a player sees it by more than the button.
TEST_F(MoreTrainingTest, ADearTrainingIsAskedAboutWhereHisSkillsStand) {
  server.change([](World& world) {
    for (Player& player : world.clubOf(world.users().begin()->second).squad) {
      // Raises the price of the whole squad, so whoever is chosen at the start is dear enough for
      // the question.
      for (int& skill : player.skills) skill += 90;
    }
  });
  open<TrainingPersonal_Slide>(PageState::Page_Training_Personal);
  const ChosenPlayer& player = *shown<TrainingPersonal_Slide>()->chosen;
  live(1);
  tap(*player.buttonUpgrade);
  live(1);
  // The question takes the place of the skills, and nothing is sent before the second tap has
  // answered it.
  EXPECT_EQ(player.skills->opacity(), 0);
  EXPECT_TRUE(server.requests("training/extra-train-player").empty());
  tap(*player.buttonUpgrade);
  live(0.5);
  EXPECT_EQ(player.skills->opacity(), 1) << "to see them grow";
  EXPECT_TRUE(passUntil([this] { return !server.requests("training/extra-train-player").empty(); }));
  // Eight more taps at 0.4 seconds from each other, 3.2 seconds in all, must not be taken for a
  // question and its answer.
  for (int i = 0; i < 8; ++i) {
    tap(*player.buttonUpgrade);
    live(0.4);
  }
  EXPECT_EQ(server.requests("training/extra-train-player").size(), 1u) << "who taps on hasn't looked";
}

TEST_F(MoreTrainingTest, TheFirstVisitLeadsToTheCheapestOfThoseWhoPlay) {
  qint64 cheapest = 0;
  server.change([&](World& world) {
    for (Player& player : world.clubOf(world.users().begin()->second).squad) {
      if (!isOnPitch(player.position)) continue;  // the reserves cost as little as he does
      // The first player on the pitch keeps his skills and becomes the cheapest; the others on the
      // pitch get 40 more for each skill. 0 stands for nobody found yet, so no id may be 0.
      if (cheapest == 0) cheapest = player.id;
      for (int& skill : player.skills) skill += player.id == cheapest ? 0 : 40;
    }
  });
  // SetUp has to be undone for this one event, or the page would not take this for a first visit.
  TutorialProgress::MarkEventAsUncompleted(TutorialEvent::PERSONALTRAINING_ARWOW);
  open<TrainingPersonal_Slide>(PageState::Page_Training_Personal);
  const Scroller& list = *shown<TrainingPersonal_Slide>()->scroller;
  const auto chosen = std::ranges::find_if(list.GetRows(), [](const auto& row) {
    const auto* player = dynamic_cast<const PersonalTrainingData*>(row.get());
    return player && player->isChosen;
  });
  ASSERT_NE(chosen, list.GetRows().end());
  EXPECT_EQ(static_cast<const PersonalTrainingData&>(**chosen).player.id, cheapest);
  // A row has a cell only while it is in view, so the list must have scrolled to the chosen one.
  EXPECT_TRUE(list.CellViewAt(int(chosen - list.GetRows().begin()))) << "in sight";
}

/// His thumb taps twice, and the answer comes between the taps.
TEST_F(MoreTrainingTest, TwoQuickTapsTrainOnce) {
  open<TrainingPersonal_Slide>(PageState::Page_Training_Personal);
  MainButton& button = *shown<TrainingPersonal_Slide>()->chosen->buttonUpgrade;
  tap(button);
  // The second tap comes after the reply and after the cooldown of the button, so neither of the
  // two is what holds it back. After 2 more seconds a tap counts as a new wish.
  ASSERT_TRUE(passUntil([&] { return !button.isBusy(); }));
  pass(MainButton::SUBMIT_COOLDOWN);
  tap(button);
  live(2);
  EXPECT_EQ(server.requests("training/extra-train-player").size(), 1u);
  tap(button);
  EXPECT_TRUE(passUntil([this] { return server.requests("training/extra-train-player").size() == 2; }));
}

TEST_F(MoreTrainingTest, AnOfferOfAnyKindMayLowerThePricesOfTheSquad) {
  server.rework([](const Request& request, Answer answer) {
    // The same offer goes into the replies for the squad and for the single player, because the
    // two pages read it differently.
    if (!request.path.endsWith("get-extra-training-squad-cost") && !request.path.endsWith("get-player")) return answer;
    Json reply = Json::parse(answer.body.toStdString());
    reply["data"]["offer"] = {
        {"type", "training_ti"}, {"price_off", 50}, {"ti", {{"before", 3}, {"after", 4}}}, {"expires_in", 900}};
    answer.body = QByteArray::fromStdString(reply.dump());
    return answer;
  });
  open<TrainingPersonal_Slide>(PageState::Page_Training_Personal);
  const auto& row = static_cast<const PersonalTrainingData&>(*shown<TrainingPersonal_Slide>()->scroller->GetRows()[0]);
  const qint64 cost = row.player.trainingCost;
  // The price is half the cost in whole numbers, 25 becoming 12. A cost of 1 would come to 0,
  // which would prove little.
  ASSERT_GT(cost, 1);
  EXPECT_EQ(row.price, cost / 2);

  PlayerCard::GeneratePlayerCard3D(row.player.id);
  ASSERT_TRUE(passUntil([] { return PlayerCard::PlayerCard3DIsActive(); }));
  live(3);
  const QString price = PlayerCard::ActivePlayerCard()->skills->deal->price->text();
  EXPECT_TRUE(price.contains(QString::number(cost)))
      << "his own card has it only from an offer of prices: " << qPrintable(price);
}

TEST_F(MoreTrainingTest, WhoHasTrainedEnoughHasNoPriceUntilTheNextMatch) {
  server.change([](World& world) {
    for (Player& player : world.clubOf(world.users().begin()->second).squad) {
      // Leaves each player exactly one training before the limit, so a single tap uses it up.
      player.trainings = Rules::trainingsInRound - 1;
    }
  });
  open<TrainingPersonal_Slide>(PageState::Page_Training_Personal);
  const TrainingPersonal_Slide& page = *shown<TrainingPersonal_Slide>();
  const auto price = [&] { return static_cast<const PersonalTrainingData&>(*page.scroller->GetRows()[0]).price; };
  ASSERT_GT(price(), 0);
  tap(*page.chosen->buttonUpgrade);
  // A price below 0 means that he can't be trained now. The button still takes a tap, but answers
  // with a speech instead of a request.
  ASSERT_TRUE(passUntil([&] { return price() < 0; }));
  const QString name = static_cast<const PersonalTrainingData&>(*page.scroller->GetRows()[0]).player.name.fullName;
  pass(2);
  Modal::Instance().Reset();  // the first training is praised
  pass(1);
  tap(*page.chosen->buttonUpgrade);
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Staff/Staff_modals/enoughPT").replace("[player]", name));
  EXPECT_EQ(server.requests("training/extra-train-player").size(), 1u);
  // The page stays open while the next round begins, and has to find the new price without being
  // opened again.
  server.change([](World& world) { world.skip(world.roundLength()); });
  EXPECT_TRUE(passUntil([&] { return price() > 0; }));
}

TEST_F(MoreTrainingTest, ALostPersonalTrainingIsLookedUp) {
  open<TrainingPersonal_Slide>(PageState::Page_Training_Personal);
  const TrainingPersonal_Slide& page = *shown<TrainingPersonal_Slide>();
  const auto skills = [&] {
    return static_cast<const PersonalTrainingData&>(*page.scroller->GetRows()[0]).player.skills;
  };
  const auto before = skills();
  server.rework([](const Request& request, Answer answer) {
    // The server has trained the player, but the program never hears of it. The new skills can
    // only come from asking again.
    return request.path.endsWith("extra-train-player") ? Answer{.isCut = true} : answer;
  });
  tap(*page.chosen->buttonUpgrade);
  EXPECT_TRUE(passUntil([&] { return skills() != before; }));
  EXPECT_FALSE(page.chosen->buttonUpgrade->isBusy());
}

/// The dribbling game, by somebody who knows it.
class DribbleTest : public TrainingTest {
 protected:
  // The lessons are marked as done before the game is opened, so that none of them gets in the way
  // of the run.
  void SetUp() override {
    TrainingTest::SetUp();
    TutorialProgress::MarkALLEventsAsCompleted();
    openTraining();
    tap(*shown<Training_Slide>()->startGameBtn);
    pass(0.1);
    ASSERT_TRUE(game());
  }
  static Found<DoubleDribbleUI> game() { return PageManager::Instance().findChild<DoubleDribbleUI*>(); }
};

TEST_F(DribbleTest, TheRunnerChangesHisLaneInTheFrameOfTheTap) {
  // The run starts only after a short countdown, and before that a tap would change nothing.
  pass(1.6);
  ASSERT_FALSE(game()->isPaused);
  // Pressed and not yet lifted: the lane has to change on touch, within one frame, and not when
  // the finger leaves.
  press({300, -100});
  frame();
  EXPECT_EQ(game()->CurrentRun().lane(), 1);
  lift();
}

TEST_F(DribbleTest, WaitsForTheShopAndWhileTheProgramIsAway) {
  pass(1.6);
  // Without credits the button can't buy anything and leads to the shop or to a speech; the run
  // has to stand still behind either.
  server.change([](World& world) { world.users().begin()->second.credits = 0; });
  tap(*game()->payToWinBtn);
  ASSERT_TRUE(passUntil([] { return PageManager::Instance().modal->IsVisible() || opened<StaffSpeech>(); }));
  const double stoppedAt = game()->CurrentRun().time();
  pass(3);
  EXPECT_EQ(game()->CurrentRun().time(), stoppedAt);
  Modal::Instance().Reset();
  pass(1);
  // Closing the shop doesn't start the run at once: it still stands after 1 second and moves
  // before 2 have gone by.
  EXPECT_EQ(game()->CurrentRun().time(), stoppedAt);  // it says "Get ready!" first
  pass(1);
  EXPECT_GT(game()->CurrentRun().time(), stoppedAt);

  // Tells the game that the program was away for 60 seconds. The run must not jump ahead by them,
  // but wait through the same countdown.
  frameLoop().wasAway.raise(60);
  const double leftAt = game()->CurrentRun().time();
  pass(1);
  EXPECT_EQ(game()->CurrentRun().time(), leftAt);
  pass(1);
  EXPECT_GT(game()->CurrentRun().time(), leftAt);
}

/// He has opened another page while he still read how he played.
TEST_F(DribbleTest, ItsResultDoesNotOpenOverAnotherPage) {
  while (game()->currentGameState != DoubleDribbleUI::GameState::EndScreen) frame();
  // The reply must have come before the page changes, so that a result is ready and could open
  // over the wrong page.
  ASSERT_TRUE(passUntil([this] { return trainings() > 0 && !isAsking(); }));
  ASSERT_FALSE(result());
  PageManager::Instance().ShowPage(PageState::Page_ManagerHub);
  live(3);
  EXPECT_FALSE(result());
  EXPECT_TRUE(opened<StaffSpeech>()) << "he is told that the team has trained";
}

TEST_F(DribbleTest, ABonusSurvivesALostRequestAndCountsOnce) {
  // Only the first request is lost. The one that follows gets its answer, so two are expected
  // below.
  server.fail(call, {.isCut = true});
  pass(1.6);
  while (game()->currentGameState != DoubleDribbleUI::GameState::EndScreen) {
    tap({-300, -100});
    frame();
  }
  ASSERT_TRUE(passUntil([] { return game()->proceedBtn->isActive(); }));
  Modal::Instance().Reset();
  pass(1);
  tap(*game()->proceedBtn);
  ASSERT_TRUE(passUntil([] { return result(); }));
  const auto requests = server.requests(call);
  ASSERT_EQ(requests.size(), 2u);
  // The second request must carry the same game as the first, or the bonus would be lost or
  // counted differently.
  EXPECT_EQ(requests[0]["minigame"], requests[1]["minigame"]);
  pass(0.1);
  EXPECT_FALSE(game());
}

TEST_F(DribbleTest, LeavingBringsTheTopBarBack) {
  const std::pair<PageState, std::function<void()>> ways[] = {
      {PageState::Page_Training, [] { pointer().backKey.raise(); }},
      {PageState::Page_ManagerHub, [] { PageManager::Instance().ShowPage(PageState::Page_ManagerHub); }}};
  for (const auto& [leadsTo, leave] : ways) {
    // The first way uses the game that SetUp() has opened. Leaving closes it, so the second way
    // needs a new one.
    if (!game()) DoubleDribbleUI::Open(1, false);
    pass(2);
    EXPECT_TRUE(topBar().isTopBarUp);
    leave();
    pass(1);
    EXPECT_FALSE(game());
    EXPECT_FALSE(topBar().isTopBarUp);
    EXPECT_EQ(PageManager::Instance().CurrentPageState, leadsTo);
  }
}
