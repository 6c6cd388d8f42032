/*
 * Runs the client and a practice server on one clock. As each frame begins, the game's time is
 * copied into two atomics that the server reads, and the server catches up. live() passes time and
 * the waiting methods build on it, while beAway() moves the clock without frames. Calls that can
 * wait in vain end with an exception, except load(), which simply stops waiting.
 */
#include "testing/Life.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QThread>
#include <QThreadPool>
#include <stdexcept>

#include "app/AppManager.h"
#include "core/config/Config.h"
#include "core/config/PageState.h"
#include "platform/Workers.h"
#include "platform/scene/SceneItem.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "practice_server/world/World.h"
#include "ui/navigation/PageManager.h"

// The options keep references to both counters, so these must outlive the server. That is why they
// are declared before it in the class: members are built in that order and destroyed in reverse.
static PracticeServer::Options withClocks(PracticeServer::Options options, const std::atomic<qint64>& now,
                                          const std::atomic<qint64>& played) {
  options.clock = [&] { return now.load(); };
  options.stopwatch = [&] { return played.load(); };
  return options;
}

Life::Life(PracticeServer::Options world, qint64 beginsAt)
    : now_(beginsAt), server(withClocks(std::move(world), now_, played_)) {
  gameClock().setWallTime(QDateTime::fromSecsSinceEpoch(beginsAt, Qt::UTC));
  frameLoop().frameBegins.add(clock_, [this] {
    // The time has to be stored before the server catches up, or it would go by the time of the
    // frame before.
    now_ = gameClock().unixTime();
    played_ += qRound64(gameClock().unscaledDeltaTime() * 1000);
    server.catchUpLive();
  });
  Config::SetDomain(server.address());
}

Life::~Life() { gameClock().setWallTime({}); }

void Life::start() {
  copyTemplate("Scenes/AppInitializer", stage().canvas());
  live(2);
  const auto isConnected = [] { return PageManager::Instance().CurrentPageState != PageState::Page_Connecting; };
  if (!passUntil(isConnected)) throw std::runtime_error("the client never gets beyond its first page");
  settle();
}

void Life::live(double seconds, double frameLength) {
  // Half a frame of slack keeps rounding errors from changing the number of frames. A frame is
  // played at both ends: one second in frames of one second takes two, and no seconds at all still
  // take one.
  for (double left = seconds; left > -frameLength / 2; left -= frameLength) {
    frameWithAnswers(frameLength);
    if (isGivenUp()) throw std::runtime_error("nobody waits for it");
  }
}

void Life::liveRounds(int count) {
  for (int round = 0; round < count; ++round) {
    // One second beyond the start makes sure that the round is due. Frames of a whole second make
    // the hours short.
    live(double(secondsToNextRound()) + 1, 1);
    letWorldCatchUp();
  }
  live(1);
}

void Life::load() {
  constexpr double longest = 60;  // seconds
  live(0.3);
  for (double waited = 0; waited < longest && (PageManager::Instance().IsLoading() || isAsking()); waited += 0.1)
    live(0.1);
  live(0.3);
}

void Life::settle() {
  // Workers finish while no frame passes, so what they bring is only taken up by the load() after
  // it, which may ask for more.
  for (int i = 0; i < 3; ++i) {
    load();
    workers().waitForDone();
  }
}

QImage Life::picture() {
  look();  // asks for the pictures at this size
  for (int i = 0; i < 3; ++i) {
    workers().waitForDone();
    frame();
  }
  return look();
}

void Life::beAway(qint64 seconds) {
  gameClock().setWallTime(gameClock().utcNow().addSecs(seconds));
  // No frame begins here to copy the time, and without this the server would still be at the
  // moment he left.
  now_ = gameClock().unixTime();
  // The world plays what it missed before the client wakes, so the client comes back to a finished
  // state.
  letWorldCatchUp();
  frameLoop().wasAway.raise(double(seconds));
  AppManager::Instance().CheckAppResume();
  live(2);
}

qint64 Life::secondsToNextRound() {
  qint64 left = 0;
  server.change([&](const World& world) { left = world.startOf(world.round() + 1) - world.now(); });
  return left;
}

/// The world plays one due round after the other, and none before a match that somebody watches is over.
void Life::letWorldCatchUp() {
  constexpr int longestRound = 60'000;  // milliseconds of real time; a slow machine plays it in one or two thousand
  if (secondsToNextRound() <= 0) server.playOutLive();
  QDeadlineTimer patience(longestRound);
  for (qint64 left = secondsToNextRound(), before = left; left <= 0; left = secondsToNextRound()) {
    // The limit is for one round and not for all: whenever the time left changes, a round has been
    // played and the patience starts anew.
    if (std::exchange(before, left) != left) patience.setRemainingTime(longestRound);
    if (patience.hasExpired()) throw std::runtime_error("the world plays no more rounds");
    QCoreApplication::processEvents();
    QThread::msleep(10);
  }
}
