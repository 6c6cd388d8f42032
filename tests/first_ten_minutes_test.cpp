#include <set>

#include "NewManager.h"
#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "new_client.h"
#include "testing/Beginner.h"
#include "testing/Sight.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/navigation/OrvanePage.h"

/// Somebody on his way from the first start to the home screen behind his first match.
class Newcomer : public NewManager {
 protected:
  void arrive() {
    const auto isHome = [] {
      return isDone(TutorialEvent::FIRST_MATCH_DONE) &&
             PageManager::Instance().CurrentPageState == PageState::Page_ManagerHub;
    };
    start();
    EXPECT_TRUE(beginner.goOnUntil(isHome)) << "nothing leads on from " << qPrintable(Sight::where());
    EXPECT_GT(ownClub().id, 0);
  }

  Beginner beginner{*this};
};

namespace {

enum class Trouble { LineIsCut, ProgramEnds };

struct Misfortune {
  const char* name;
  World::Signup signup;
  Trouble trouble;
};
void PrintTo(const Misfortune& misfortune, std::ostream* stream) { *stream << misfortune.name; }

}  // namespace

/// Something goes wrong at every step that is new to him.
class FirstTenMinutesTest : public Newcomer, public testing::WithParamInterface<Misfortune> {
 protected:
  void SetUp() override {
    expect(GetParam().signup);
    // With cut connections he skips the match; in the other cases he plays it to the end with all lessons.
    beginner.isImpatient = GetParam().trouble == Trouble::LineIsCut;
    beginner.onStep = [this](const Beginner::Step& step) {
      known_.insert(step.name).second ? getIntoTrouble(step) : step.take();
    };
  }
  void TearDown() override { server.rework({}); }

 private:
  void getIntoTrouble(const Beginner::Step& step) {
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

  std::set<QString> known_;
};

TEST_P(FirstTenMinutesTest, NothingOnTheWayLocksHimIn) { arrive(); }

INSTANTIATE_TEST_SUITE_P(Newcomers, FirstTenMinutesTest,
                         testing::Values(Misfortune{"TakesOverAndIsCutOff", World::ChoosesTeam, Trouble::LineIsCut},
                                         Misfortune{"TakesOverAndLeaves", World::ChoosesTeam, Trouble::ProgramEnds},
                                         Misfortune{"FoundsAndIsCutOff", World::FoundsClub, Trouble::LineIsCut},
                                         Misfortune{"FoundsAndLeaves", World::FoundsClub, Trouble::ProgramEnds}),
                         testing::PrintToStringParamName());

/// Before each step he presses whatever else looks as if it could be pressed.
class CuriousNewcomer : public Newcomer, public testing::WithParamInterface<World::Signup> {
 protected:
  void SetUp() override {
    expect(GetParam());
    beginner.onStep = [this](const Beginner::Step& step) {
      const QString place = Sight::where();
      if (isOnTheWay()) pressEverything();
      if (Sight::where() == place) step.take();
    };
  }

 private:
  /// The pages where he tries all buttons; on the others there are too many.
  static bool isOnTheWay() {
    using enum PageState;
    static constexpr std::array way{Page_Login_Select_Team, Page_ClubCreate, Page_Landing_Page,
                                    Page_Tactics,           Page_Next_Match, Page_MatchCenter};
    const PageManager& pages = PageManager::Instance();
    return !pages.burgerMenu->MenuIsOpen() && std::ranges::find(way, pages.CurrentPageState) != way.end();
  }

  void pressEverything() {
    const QString place = Sight::where();
    for (MainButton* button = next(place); button; button = next(place)) {
      const QPoint middle = button->worldPosition().toPoint();
      const QString name = Sight::nameOf(*button), before = impression();
      const std::size_t open = Modal::Instance().Contents().size();
      tap(*button);
      live(0.6);
      EXPECT_TRUE(impression() != before)
          << qPrintable(name) << " at " << middle.x() << ", " << middle.y() << " does nothing on " << qPrintable(place);
      while (Modal::Instance().Contents().size() > open) Modal::Instance().Hide();
      live(0.6);
      if (Sight::where() != place) return;
    }
  }

  /// Bright, and not pressed before. A white one is chosen already.
  Found<MainButton> next(const QString& place) {
    for (SceneItem* item : Sight::tappable()) {
      auto* button = qobject_cast<MainButton*>(item);
      if (!button || button->ButtonColor() == MainButton::ButtonColors::White) continue;
      const QPoint middle = button->worldPosition().toPoint();
      if (pressed_.insert({place, middle.x(), middle.y()}).second) return button;
    }
    return nullptr;
  }

  /// What he sees, as far as it doesn't move by itself.
  static QString impression() {
    QStringList seen{Sight::where()};
    for (const Sight::Text& text : Sight::texts()) seen += text.words;
    for (const auto* item : stage().canvas()->findChildren<SceneItem*>()) {
      if (!item->isActiveInScene()) continue;
      for (const char* look : {"text", "sprite", "color"}) seen += item->property(look).toString();
    }
    return seen.join('\n');
  }

  std::set<std::tuple<QString, int, int>> pressed_;
};

TEST_P(CuriousNewcomer, GetsAnAnswerFromEveryBrightButton) { arrive(); }

INSTANTIATE_TEST_SUITE_P(Newcomers, CuriousNewcomer, testing::Values(World::ChoosesTeam, World::FoundsClub));
