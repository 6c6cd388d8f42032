/*
 * Runs the client and its practice server by one simulated clock. When a frame begins, the game
 * clock's time is copied to now_, which the server reads as its own. start, settle and liveRounds
 * let time pass through live, frame by frame, while away moves the clock in leaps. After such
 * leaps and after each round, letWorldCatchUp waits in real time until the server has played what
 * is due.
 */
#include "Life.h"

#include <QCoreApplication>
#include <QNetworkReply>
#include <QThread>
#include <algorithm>

#include "app/AppManager.h"
#include "core/config/Config.h"
#include "platform/Workers.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/SceneItem.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "ui/navigation/PageManager.h"

namespace {

bool isAsking() {
  const auto replies = qApp->findChildren<QNetworkReply*>();
  return std::ranges::any_of(replies, [](const QNetworkReply* reply) { return reply->isRunning(); });
}

}  // namespace

// now_ is declared before server_ and so is set first; the server's clock reads it.
Life::Life(const Options& options)
    : now_(options.now != 0 ? options.now : QDateTime::currentSecsSinceEpoch()),
      server_({.file = options.worldFile, .matchSpeed = options.matchSpeed, .signup = options.signup, .clock = [this] {
                 return now_.load();
               }}) {
  gameClock().setWallTime(QDateTime::fromSecsSinceEpoch(now_, Qt::UTC));
  frameLoop().frameBegins.add(owner_, [this] { now_ = gameClock().unixTime(); });
  Config::SetDomain(server_.address());
}

Life::~Life() { gameClock().setWallTime({}); }

void Life::start() {
  copyTemplate("Scenes/AppInitializer", stage().canvas());
  live(2);
  while (PageManager::Instance().CurrentPageState == PageState::Page_Connecting) live(0.2);
  settle();
}

void Life::live(double seconds, double frame) {
  constexpr int patience = 400;  // half milliseconds that a frame waits for an answer
  // The frame at 0 runs too: one second in frames of 0.5 makes three frames, and live(0) still
  // makes one.
  for (double left = seconds; left >= 0; left -= frame) {
    Hands::frame(frame);
    // No frame passes while a reply is running, so a slow answer costs no game time until the
    // patience is used up.
    for (int waits = 0; waits < patience && isAsking(); ++waits) {
      QCoreApplication::processEvents(QEventLoop::AllEvents, 1);
      QThread::usleep(500);
    }
    QCoreApplication::processEvents();
  }
}

void Life::liveRounds(int count) {
  for (int round = 0; round < count; ++round) {
    // The extra second carries the clock past the start of the round.
    live(double(secondsToNextRound()) + 1, 0.5);
    letWorldCatchUp();
  }
  live(1);
}

void Life::settle() {
  for (int i = 0; i < 200 && PageManager::Instance().IsLoading(); ++i) live(0.1);
  for (int i = 0; i < 3; ++i) {
    workers().waitForDone();
    live(0.3);
  }
}

void Life::away(qint64 seconds) {
  constexpr qint64 atOnce = 300;  // a round: the world misses what is due after a season of silence
  // 700 seconds pass as 300, 300 and 100, and the world catches up after each.
  for (qint64 left = seconds; left > 0; left -= atOnce) {
    gameClock().setWallTime(gameClock().utcNow().addSecs(std::min(left, atOnce)));
    now_ = gameClock().unixTime();
    letWorldCatchUp();
  }
  // Raised after the last leap, so that listeners already find the new time on the clock.
  frameLoop().wasAway.raise(double(seconds));
  AppManager::Instance().CheckAppResume();
  live(2);
}

qint64 Life::secondsToNextRound() {
  qint64 left = 0;
  server_.change([&](const World& world) { left = world.startOf(world.round() + 1) - world.now(); });
  return left;
}

/// The world plays one due round after the other, and none while a match is told live.
void Life::letWorldCatchUp() {
  while (secondsToNextRound() <= 0) {
    QCoreApplication::processEvents();
    QThread::msleep(10);
  }
}
