#include <set>

#include "Beginner.h"
#include "account/OwnClub.h"
#include "new_client.h"
#include "ui/navigation/OrvanePage.h"

namespace {

enum class Trouble { LineIsCut, ProgramEnds };

struct Newcomer {
  const char* name;
  World::Signup signup;
  Trouble trouble;
};
void PrintTo(const Newcomer& newcomer, std::ostream* stream) { *stream << newcomer.name; }

}  // namespace

/// A beginner for whom something goes wrong at every step that is new to him.
class FirstTenMinutesTest : public Beginner, public testing::WithParamInterface<Newcomer> {
 protected:
  void SetUp() override {
    expect(GetParam().signup);
    // Whose line is bad skips the match, whose last lessons the others get.
    isImpatient = GetParam().trouble == Trouble::LineIsCut;
    start();
  }
  void TearDown() override { server.rework({}); }

  void take(const Step& step) override {
    if (!known_.insert(step.name).second) return step.take();
    if (GetParam().trouble == Trouble::ProgramEnds) {
      step.take();
      endProgram();
      return start();
    }
    server.rework([](const Request&, const Answer&) { return Answer{.isCut = true}; });
    step.take();
    live(2);
    server.rework({});
  }

 private:
  std::set<QString> known_;
};

TEST_P(FirstTenMinutesTest, NothingOnTheWayLocksHimIn) {
  goOnUntil([] {
    return isDone(TutorialEvent::FIRST_MATCH_DONE) &&
           PageManager::Instance().CurrentPageState == PageState::Page_ManagerHub;
  });
  EXPECT_GT(ownClub().id, 0);
}

INSTANTIATE_TEST_SUITE_P(Newcomers, FirstTenMinutesTest,
                         testing::Values(Newcomer{"TakesOverAndIsCutOff", World::ChoosesTeam, Trouble::LineIsCut},
                                         Newcomer{"TakesOverAndLeaves", World::ChoosesTeam, Trouble::ProgramEnds},
                                         Newcomer{"FoundsAndIsCutOff", World::FoundsClub, Trouble::LineIsCut},
                                         Newcomer{"FoundsAndLeaves", World::FoundsClub, Trouble::ProgramEnds}),
                         testing::PrintToStringParamName());
