#include "AtTheHub.h"
#include "practice_server/world/Squads.h"
#include "training/daily/Training_Page.h"
#include "training/report/TrainingReportCellView.h"
#include "training/report/TrainingReport_Slide.h"
#include "training/result/StatOverlayScript.h"

/// The daily training is due.
class TrainingTest : public HubTest {
 protected:
  static constexpr auto call = "training/use-training-camp";

  template <class Expected>
  static Expected* slide() {
    return qobject_cast<Expected*>(PageManager::Instance().CurrentSlide.data());
  }
  static StatOverlayScript* result() { return PageManager::Instance().findChild<StatOverlayScript*>(); }

  void openTraining() {
    PageManager::Instance().ShowPage(PageState::Page_Training_Redirect);
    ASSERT_TRUE(passUntil([] { return slide<Training_Slide>(); }));
    pass(1);
  }
  bool reportIsThere() {
    return passUntil([] {
      const auto* report = slide<TrainingReport_Slide>();
      return report && report->scroller->GetNumberOfCells() > 0;
    });
  }
  int trainings() const { return int(server.requests(call).size()); }
};

TEST_F(TrainingTest, TheTeamTrainsOnceAndTheReportTellsWhatItGained) {
  openTraining();
  for (int i = 0; i < 3; ++i) tap(*slide<Training_Slide>()->startDailyTrainingMainButton);
  ASSERT_TRUE(passUntil([] { return result(); }));
  PageManager::Instance().GoBackHistory();
  EXPECT_FALSE(PageManager::Instance().panelTopBar->isActive());
  ASSERT_TRUE(passUntil([] { return result()->proceedButton->isActive(); }));
  const QString total = result()->totalLabel->shownText();
  EXPECT_NE(total, "+0");
  Modal_Staff::Instance().Reset();
  pass(1);
  tap(*result()->proceedButton);
  tap(*result()->proceedButton);
  ASSERT_TRUE(reportIsThere());
  EXPECT_EQ(trainings(), 1);
  pass(6);
  EXPECT_FALSE(result());
  EXPECT_TRUE(PageManager::Instance().panelTopBar->isActive());
  const TrainingReport_Slide& report = *slide<TrainingReport_Slide>();
  EXPECT_EQ(report.totalLabel->shownText(), total);
  EXPECT_TRUE(report.countdownHolder->isActive());
  EXPECT_FALSE(report.buttonDailyTraining->isActive());

  // Until the next one is due, all ways lead to the report.
  PageManager::Instance().ShowPage(PageState::Page_Training_Redirect);
  pass(0.1);
  ASSERT_TRUE(reportIsThere());
}

TEST_F(TrainingTest, TheReportShowsPlayersAsTheyAreNow) {
  openTraining();
  tap(*slide<Training_Slide>()->startDailyTrainingMainButton);
  ASSERT_TRUE(passUntil([] { return result(); }));
  PageManager::Instance().ShowPage(PageState::Page_Training_Report);  // whoever leaves misses the show, nothing else
  ASSERT_TRUE(reportIsThere());
  std::map<qint64, int> best;
  server.change([&](World& world) {
    for (const Player& player : world.clubOf(world.users().begin()->second).squad) {
      best[player.id] = skillSumOf(player).best();
    }
  });
  int shown = 0;
  for (const auto& row : slide<TrainingReport_Slide>()->scroller->GetRows()) {
    const auto* trained = dynamic_cast<const TrainingReportCellData*>(row.get());
    if (!trained) continue;
    EXPECT_EQ(trained->player.topSkillValue(), best[trained->player.id]);
    ++shown;
  }
  EXPECT_EQ(shown, int(best.size()));
}

/// What may come instead of a result.
struct TrainingTrouble {
  const char* name;
  bool hasTrained;
  std::function<Answer(Answer)> change;  // what the server has answered, after it has done it
  bool isRefused = false;
};
void PrintTo(const TrainingTrouble& trouble, std::ostream* stream) { *stream << trouble.name; }

class TroubledTrainingTest : public TrainingTest, public testing::WithParamInterface<TrainingTrouble> {};

TEST_P(TroubledTrainingTest, IsFollowedByTheTruth) {
  openTraining();
  if (GetParam().isRefused) {
    server.fail(call, GetParam().change({}));
  } else {
    server.rework([](const Request& request, Answer answer) {
      return request.path.endsWith(call) ? GetParam().change(std::move(answer)) : answer;
    });
  }
  tap(*slide<Training_Slide>()->startDailyTrainingMainButton);
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  EXPECT_FALSE(result());
  Modal::Instance().Reset();
  server.rework({});
  EXPECT_EQ(trainings(), 1);
  if (GetParam().hasTrained) {
    EXPECT_TRUE(reportIsThere());
    return;
  }

  pass(1);
  ASSERT_TRUE(passUntil([] { return slide<Training_Slide>() && !PageManager::Instance().IsLoading(); }));
  pass(1);
  tap(*slide<Training_Slide>()->startDailyTrainingMainButton);
  EXPECT_TRUE(passUntil([] { return result(); }));
}

static const std::array troubles{
    TrainingTrouble{"CutAfterTheTraining", true, [](Answer) { return Answer{.isCut = true}; }},
    TrainingTrouble{"HalfAReply", true,
                    [](Answer answer) {
                      answer.isHalf = true;
                      return answer;
                    }},
    TrainingTrouble{"Refused", false, [](Answer) { return Answer{.body = R"({"error": "closed"})"}; }, true},
};
INSTANTIATE_TEST_SUITE_P(Answers, TroubledTrainingTest, testing::ValuesIn(troubles),
                         [](const auto& info) { return std::string(info.param.name); });
