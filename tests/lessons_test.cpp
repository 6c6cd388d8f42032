#include <QDir>

#include "AtTheHub.h"
#include "account/DataManager.h"
#include "account/EventMarks.h"
#include "account/Negotiation.h"
#include "practice_server/world/World.h"
#include "testing/Sight.h"
#include "testing/life_commands.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/LoadingSpinner.h"

// Lessons close other ways. When the server fails in the middle of one, its pupil still finds out, and the next time
// everything is as he knows it. A lesson that asks for something adds a row.

namespace {

using enum TutorialEvent;

struct LessonCall {
  const char* call;                     // that fails
  std::vector<const char*> way;         // in the words of tools/life; the last step asks
  std::vector<TutorialEvent> learnt{};  // before
  void (*prepare)(World& world, User& user, Club& club) = nullptr;
  const char* wayOut = "buttonMenu";
};
void PrintTo(const LessonCall& lesson, std::ostream* stream) { *stream << lesson.call; }

const std::vector<TutorialEvent> hasPlayed{TACTICS_ADD_PLAYER_TO_LINEUP,
                                           TACTICS_LONGPRESS_TUTORIAL_A,
                                           TACTICS_LONGPRESS_TUTORIAL_B,
                                           TACTICS_PRESET_SAVED,
                                           NEXTMATCH_ARROW,
                                           FIRST_MATCH_CHECK,
                                           FIRST_MATCH_UNDERWAY_CHECK,
                                           FIRST_MATCH_DONE};

std::vector<TutorialEvent> with(std::vector<TutorialEvent> more) {
  more.insert(more.end(), hasPlayed.begin(), hasPlayed.end());
  return more;
}

const LessonCall lessons[]{
    {"tactics/get-tactics", {"page Page_Tactics"}},
    {"tactics/set-full-lineup",
     {"page Page_Tactics", "tap Set line-up", "tap 4-4-2", "tap Best available", "tap applyButton"}},
    {"tutorial/get-fake-match", {"page Page_Next_Match"}, {TACTICS_LONGPRESS_TUTORIAL_A}},
    {"shop/get-shop", {"tap buttonZarvo"}, hasPlayed, nullptr, "closeButton"},
    {"shop/claim-timed-offer", {"tap buttonZarvo", "tap Claim"}, hasPlayed, nullptr, "closeButton"},
    {"training/get-next-training", {"page Page_Training"}, hasPlayed},
    {"training/use-training-camp", {"page Page_Training", "tap Train, no bonus"}, hasPlayed},
    {"player/get-youth", {"page Page_Youth"}, hasPlayed},
    {"player/pull-youth2", {"page Page_Youth", "tap First search"}, hasPlayed},
    {"club/get-sponsors", {"page Page_Club_Finances", "tap Sponsors"}, hasPlayed},
    {"club/sign-sponsor",
     {"page Page_Club_Finances", "tap Sponsors", "live 4", "tap buttonSignContract"},
     hasPlayed,
     [](World&, User&, Club& club) {
       club.sponsor = {};
       Negotiation::Keep(12, false);
     }},
    {"transfer/get-transfer", {"page Page_Transfer", "tap buttonSelectPlayer"}, hasPlayed},
    {"transfer/get-transfer-list", {"page Page_Transfer", "tap Search"}, with({TRANSFER_TUTORIAL_1, TRANSFER_SELECT})},
    {"player/buy-player",
     {"page Page_Transfer", "tap Search", "live 3", "at 440 300", "live 3", "tap Buy", "live 1", "tap Confirm"},
     with({TRANSFER_TUTORIAL_1, TRANSFER_SELECT}),
     nullptr,
     "buttonClose"},
    {"tutorial/claim-gift2", {"page Page_Transfer"}, with({TRANSFER_AFTER_TUT_DONE_SHOW_ALERT})},
    {"training/get-next-training",
     {"page Page_Training", "tap Train, no bonus", "live 12", "tap proceedButton"},
     hasPlayed},
    {"player/get-players", {"page Page_Squad"}, hasPlayed},
    {"personnel/get-personnel2", {"page Page_Club_Own_Staff"}, hasPlayed},
    {"personnel/hire-personnel",
     {"page Page_Club_Own_Staff", "tap hireButton"},
     hasPlayed,
     [](World& world, User&, Club& club) { club.nextStaff = world.round(); }},
    {"world-tour/get-world-tour", {"page Page_New_World_Tour first_world_tour 1", "tap startWorldTourBtn"}, hasPlayed},
    {"world-tour/create-match", {"page Page_New_World_Tour world_tour_is_started 1", "tap buttonKickOff"}, hasPlayed},
};

enum class Trouble { IsRefused, IsCut, IsLate };

class Lessons : public HubTest, public testing::WithParamInterface<std::tuple<LessonCall, Trouble>> {
 protected:
  void SetUp() override {
    HubTest::SetUp();
    TutorialProgress::MarkALLEventsAsCompleted();
    EventMarks<TutorialEvent>::forget();
    preferences().removeAll();
    for (const TutorialEvent event : lesson().learnt) markDone(event);
    server.change([this](World& world) {
      User& user = *world.user(DataManager::ApiToken());
      if (lesson().prepare) lesson().prepare(world, user, world.clubOf(user));
    });
  }
  void TearDown() override {
    server.rework({});
    takeLog();  // tells of the failures
  }

  const LessonCall& lesson() const { return std::get<0>(GetParam()); }

  /// On the server's thread.
  Answer disturb(const Request& request, Answer answer) const {
    if (!request.path.endsWith(QString("/") + lesson().call)) return answer;
    switch (std::get<1>(GetParam())) {
      case Trouble::IsRefused:
        return {.body = R"({"error": "not_possible"})"};
      case Trouble::IsCut:
        return {.isCut = true};
      case Trouble::IsLate:
        answer.delay = 3000;
    }
    return answer;
  }

  void ask() {
    for (const char* step : lesson().way) {
      const bool isLast = step == lesson().way.back();
      if (isLast)
        server.rework([this](const Request& request, const Answer& answer) { return disturb(request, answer); });
      isLast&& QString(step).startsWith("tap ") ? tap(whereToTap(QString(step).mid(4))) : begin(step);
    }
  }
  void begin(const char* step) {
    obey(step, *this, QDir());
    readMessages();
  }
  void readMessages() {
    const auto isMessage = [](const SceneItem* item) {
      const auto* content = dynamic_cast<const AnyModalContent*>(item);
      return content && (content->IsMessage() || dynamic_cast<const StaffSpeech*>(item));
    };
    while (isMessage(Modal::Instance().CurrentContent())) {
      Modal::Instance().Hide();
      live(0.5);
    }
  }

  /// Without that key, which not every device has.
  bool findsWayOut() {
    constexpr int longest = 60;  // seconds
    for (int seconds = 0; seconds < longest && !canTap(lesson().wayOut); ++seconds) {
      live(1);
      readMessages();
    }
    return canTap(lesson().wayOut);
  }
  /// With the device's key.
  bool goesBackToThePage() {
    constexpr int longest = 60;  // seconds: a late answer brings a result that has to be read first
    for (int seconds = 0; seconds < longest && !canTap("buttonMenu"); ++seconds) {
      pressKey(Qt::Key_Back);
      live(1);
    }
    return canTap("buttonMenu");
  }

  static bool canTap(const char* name) {
    const auto* button = qobject_cast<const MainButton*>(Sight::findWidget(name));
    return button && button->IsInteractable();
  }
};

TEST_P(Lessons, NobodyIsLockedIn) {
  ask();
  ASSERT_TRUE(passUntil([this] { return !server.requests(lesson().call).empty(); }));
  if (std::get<1>(GetParam()) != Trouble::IsLate) {
    EXPECT_TRUE(findsWayOut()) << qPrintable(obey("see", *this, QDir()));
  }
  EXPECT_TRUE(goesBackToThePage()) << qPrintable(obey("see", *this, QDir()));
}

std::string nameOf(const testing::TestParamInfo<Lessons::ParamType>& row) {
  static constexpr std::array endings{"_refused", "_cut", "_late"};
  QString name = std::get<0>(row.param).call;
  return name.replace('/', '_').replace('-', '_').toStdString() + endings[std::size_t(std::get<1>(row.param))] +
         std::to_string(row.index);  // a call can belong to several lessons
}

INSTANTIATE_TEST_SUITE_P(Table, Lessons,
                         testing::Combine(testing::ValuesIn(lessons),
                                          testing::Values(Trouble::IsRefused, Trouble::IsCut, Trouble::IsLate)),
                         nameOf);

/// Advice counts as given when it was read.
struct Advice {
  PageState page;
  TutorialEvent event;
};
void PrintTo(const Advice& advice, std::ostream* stream) { *stream << "page " << int(advice.page); }

class AdviceTest : public HubTest, public testing::WithParamInterface<Advice> {
 protected:
  void leaveFor(PageState page) {
    PageManager::Instance().ShowPage(page);
    ASSERT_TRUE(passUntil([] { return !PageManager::Instance().IsLoading(); }));
    live(2);
  }
};

TEST_P(AdviceTest, IsGivenAgainToWhoLeavesBeforeHeHasReadIt) {
  const auto [page, event] = GetParam();
  TutorialProgress::MarkEventAsUncompleted(event);
  for (int visit = 0; visit < 2; ++visit) {
    leaveFor(page);
    ASSERT_TRUE(opened<StaffSpeech>()) << visit;
    EXPECT_FALSE(isDone(event));
    if (visit == 0) leaveFor(PageState::Page_Club_Own_Hub);
  }
  PageManager::Instance().ReloadPage();  // below him, as after an order
  for (int messages = 0; messages < 3 && opened<StaffSpeech>(); ++messages) {
    PageManager::Instance().modal->GoBack();
    live(2);
  }
  EXPECT_TRUE(isDone(event));
}

INSTANTIATE_TEST_SUITE_P(, AdviceTest,
                         testing::Values(Advice{PageState::Page_Tournaments_League, LEAGUE_EVENT},
                                         Advice{PageState::Page_FanSection, FANSECTION_EVENT},
                                         Advice{PageState::Page_Fan_League, FANLEAGUE_EVENT}));

}  // namespace
