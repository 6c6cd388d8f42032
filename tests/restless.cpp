// A player who does whatever comes to mind, while his world moves on. See tools/restless.

#include <QDesktopServices>
#include <algorithm>
#include <array>
#include <atomic>
#include <random>

#include "Online.h"
#include "account/DataManager.h"
#include "app/AccountClosing_ModalContent.h"
#include "app/AppManager.h"
#include "app/OutsideServices.h"
#include "core/config/Config.h"
#include "platform/device/Http.h"
#include "platform/device/ImagePicker.h"
#include "platform/items/InputField.h"
#include "practice_server/world/World.h"
#include "testing/Sight.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

namespace {

int setting(const char* name, int otherwise) {
  return qEnvironmentVariableIsSet(name) ? qEnvironmentVariableIntValue(name) : otherwise;
}

/// What goes wrong between the client and the server.
Answer trouble(std::mt19937& random, const Answer& answer) {
  const std::vector<Answer> kinds{
      {.status = 500},
      {.status = 503},
      {.status = 403, .body = R"({"status": 403})"},
      {.isCut = true},
      {.body = answer.body, .isHalf = true},
      {.body = answer.body, .delay = 300},
      {.body = R"({"data": {}})"},
      {.body = R"({"error": "not_possible"})"},
      {.body = R"({"error": "not_enough_credits"})"},
      {.body = "<html>"},
  };
  return kinds[random() % kinds.size()];
}

const Answer maintenance{.body = R"({"backup": 1})"};

/// What somebody can order on another device, while the pages that offer it are open here.
constexpr std::array ordersElsewhere{"club/buy-cash",
                                     "club/claim-gifts?type=welcome_back",
                                     "club/claim-quest?quest_id=1",
                                     "club/claim-season-evaluation",
                                     "club/sign-sponsor?sponsor_type=1",
                                     "club/upgrade-facility?facility_name=seats",
                                     "personnel/hire-personnel?type=1",
                                     "player/pull-youth2?youth_type=0",
                                     "player/pull-youth2?youth_type=1",
                                     "player/sell-player?player_id=[player]",
                                     "shop/claim-timed-offer?type=gift1",
                                     "training/use-training-camp?camp_id=0",
                                     "tutorial/claim-gift2?gift_type=DAY_1",
                                     "world-tour/create-match",
                                     "world-tour/end-tour"};

}  // namespace

/// What would open in the browser.
class LinksToNowhere : public QObject {
  Q_OBJECT
 public Q_SLOTS:
  void open(const QUrl&) {}
};

/// Minutes of play pass in seconds, for frames are stepped by hand. The same seed plays the same way, as far as the
/// server's answers come in the same frames. What he does goes to the log, whose end is printed with a fault.
class Restless : public Online, public testing::WithParamInterface<int> {
 protected:
  static constexpr double longestLoading = 75;  // seconds; the loading ball itself gives up after a minute
  static constexpr int actionsBetweenChecks = 40;

  void SetUp() override {
    QDesktopServices::setUrlHandler("https", &links_, "open");
    imagePicker() = [](const QString&, const auto& onPicked) { onPicked({}); };
    server.rework([this, random = std::mt19937(unsigned(GetParam()))](const Request&, const Answer& answer) mutable {
      if (isDown_) return maintenance;
      if (random() % 100 >= unsigned(failing_)) return answer;
      hasFailed_ = true;
      return trouble(random, answer);
    });
    server.change([](World& world) { world.signup = World::Signup(setting("ZYK_PRACTICE_SIGNUP", world.signup)); });
    AppManager::Instance();
    OutsideServices::Instance();
    AppManager::Instance().GoToLoginPage();
    live(5);
    if (isOld()) growOld();
  }

  void TearDown() override {
    server.rework({});
    QDesktopServices::unsetUrlHandler("https");
  }

  /// Every other user has had his club for so long that the footballers he has sold have retired, and are forgotten.
  bool isOld() const { return GetParam() % 2 == 0; }
  void growOld() {
    constexpr int seasons = 4;
    for (int season = 0; season < seasons; ++season) {
      for (const char* order : ordersElsewhere) orderElsewhere(order);
      live(1);
      beAway(secondsToRound(Rules::roundsInSeason));
    }
  }

  // --- What he does ---

  int pick(int count) { return int(random_() % unsigned(count)); }

  void act() {
    if (isOld() && pick(8) == 0) return jump();  // there is much to look back on
    const int mood = pick(100);
    if (mood < 60) return tapSomething();
    if (mood < 68) return say("taps"), tap(somewhere());
    if (mood < 80) return swipe();
    if (mood < 86) return typeSomething();
    if (mood < 94) return say("goes back"), pressKey(Qt::Key_Back);
    if (mood < 95) return say("waits"), live(pick(10));
    if (mood < 96) return jump();
    if (mood < 98) return letTimePass();
    if (mood < 99) return useOtherDevice();
    changeServer();
  }

  void tapSomething() {
    std::vector<SceneItem*> items = Sight::tappable();
    if (items.empty()) return;
    SceneItem& item = *items[pick(int(items.size()))];
    say("taps " + Sight::nameOf(item));
    const QPointF place = item.worldPosition();
    tap(place);
    if (pick(6) == 0) tap(place);  // impatient
  }

  /// As a push message or a way that is still to be built would lead him.
  void jump() {
    const PageUIDefinition& page = PageConfig::Pages()[std::size_t(pick(int(PageConfig::Pages().size())))];
    say(QString("jumps to ") + page.loadPath);
    pages().ShowPage(page.pageState);
  }

  void swipe() {
    const QPointF from = somewhere();
    const QPointF to = pick(2) ? QPointF(-from.x(), from.y()) : somewhere();
    say("drags");
    drag(from, to, 0.1 + pick(10) / 10.0);
  }

  void typeSomething() {
    static const QStringList texts{"Rovers", "a", " ", "العربية", "<b>&amp;", "12", "\b", "🙂"};
    const QString text = texts[pick(texts.size())];
    say("types " + text);
    type(text);
    if (pick(3) == 0) pressKey(Qt::Key_Return);
  }

  // --- What happens around him ---

  void letTimePass() {
    switch (pick(4)) {
      case 0:
        return say("waits for a round"), liveRounds(1);
      case 1:
        return say("waits for the next season"), beAway(secondsToRound(Rules::roundsInSeason - 1)), liveRounds(1);
      case 2:
        return say("is away for hours"), beAway(3600 * pick(24));
      case 3:
        return say("is away for days"), beAway(86'400 * pick(15));
    }
  }

  /// Of this season; the next one begins after its last round.
  qint64 secondsToRound(int round) {
    qint64 seconds = 0;
    server.change([&](const World& world) {
      seconds = std::max<qint64>(0, world.startOf(world.round() - world.roundOfSeason() + round) - world.now());
    });
    return seconds;
  }

  /// The client hears nothing of the answer.
  void useOtherDevice() { orderElsewhere(ordersElsewhere[std::size_t(pick(int(ordersElsewhere.size())))]); }

  void orderElsewhere(QString order) {
    say("orders on another device " + order);
    order.replace("[player]", oldestPlayer());
    const QUrl url(Config::API_URL() + "/" + order.section('?', 0, 0));
    const QByteArray fields = (order.section('?', 1) + "&token=" + DataManager::ApiToken()).toUtf8();
    Http::send({"POST", url, "application/x-www-form-urlencoded", fields}, [](const Http::Reply&) {});
  }

  /// Of his squad.
  QString oldestPlayer() {
    qint64 id = 0;
    server.change([&](World& world) {
      const User* user = world.user(DataManager::ApiToken());
      if (user && user->hasClub()) id = std::ranges::min_element(world.clubOf(*user).squad, {}, &Player::born)->id;
    });
    return QString::number(id);
  }

  void changeServer() {
    server.cutLive();
    isDown_ = pick(3) == 0;
    failing_ = pick(3) * 30;
    isDown_ ? qInfo("the server is under maintenance") : qInfo("the server fails in %d of 100 cases", failing_.load());
  }

  /// Nothing leads on from there: the program ends.
  static bool hasClosedAccount() {
    return Modal::Instance().Find<AccountClosing_ModalContent>() && DataManager::ApiToken().isEmpty();
  }

  // --- What must always hold ---

  /// Only what the failing server has sent may be complained of.
  void expectCleanLog() {
    for (const QString& problem : takeLog()) {
      const bool isOrdered = problem.contains("PARSE_ERROR") || (hasFailed_ && problem.contains("SUCCESS_ERROR"));
      if (!isOrdered) ADD_FAILURE() << qPrintable(problem);
    }
  }

  /// With a server that answers, all loading ends, and something that can be tapped leads on.
  void expectWayOn() {
    failing_ = 0;
    isDown_ = false;
    for (double waited = 0; pages().IsLoading(); waited += 1) {
      ASSERT_LT(waited, longestLoading) << "still loading: " << qPrintable(Sight::where());
      live(1);
    }
    const QString start = Sight::where();
    for (int tries = 0; tries < 60 && Sight::where() == start; ++tries) {
      tries % 20 > 14 ? pressKey(Qt::Key_Back) : tapSomething();
      live(1);
    }
    EXPECT_NE(Sight::where(), start) << "nothing leads on from here";
    expectCleanLog();
    hasFailed_ = false;
  }

 private:
  static PageManager& pages() { return PageManager::Instance(); }

  QPointF somewhere() { return {pick(1280) - 640.0, pick(720) - 360.0}; }
  void say(const QString& deed) { qInfo("%s on %s", qPrintable(deed), qPrintable(Sight::where())); }

  LinksToNowhere links_;
  std::mt19937 random_{unsigned(GetParam())};
  std::atomic<bool> isDown_ = false;     // the server, for maintenance
  std::atomic<int> failing_ = 0;         // percent of the requests
  std::atomic<bool> hasFailed_ = false;  // of late: such an answer may still be on its way
};

TEST_P(Restless, FindsNoFault) {
  for (int action = 1; action <= setting("ZYK_ACTIONS", 160) && !HasFailure() && !hasClosedAccount(); ++action) {
    act();
    live(pick(4) * 0.4);
    expectCleanLog();
    if (action % actionsBetweenChecks == 0) expectWayOn();
  }
}

INSTANTIATE_TEST_SUITE_P(Seed, Restless,
                         testing::Range(setting("ZYK_SEED", 1), setting("ZYK_SEED", 1) + setting("ZYK_SEEDS", 4)),
                         testing::PrintToStringParamName());

#include "restless.moc"
