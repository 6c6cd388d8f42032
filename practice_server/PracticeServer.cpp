/*
 * Runs an HTTP server, a feed of live matches and the timer that moves the world on, together on
 * one thread. A request passes through answer(), which records it, takes a planned answer or asks
 * the router, stamps the world's time and lets a rework change the result. Answers, ticks of the
 * timer, results of live matches and change() take turns at the world by one mutex. What belongs
 * to the sockets goes through runThere(), which hands a deed to that thread and waits for it.
 */
#include "practice_server/PracticeServer.h"

#include <QSemaphore>
#include <QTimer>
#include <chrono>
#include <stdexcept>

#include "practice_server/network/LiveFeed.h"
#include "practice_server/world/MatchPlay.h"
#include "practice_server/world/Matches.h"

using namespace std::chrono_literals;

/// Of real time. No machine is so slow: the server hangs.
constexpr std::chrono::milliseconds longestWait = 60s;

[[noreturn]] static void complain() { throw std::runtime_error("the practice server doesn't answer any more"); }

PracticeServer::PracticeServer(Options options)
    : world_(std::make_unique<World>(World::Options{options.seed, options.file, options.roundLength,
                                                    World::Signup(options.signup), options.clock})) {
  // Takes the mutex itself, and the mutex isn't recursive: nobody may hold it while making the
  // feed finish a match. So runThere() has to do without a lock.
  const auto finish = [this](qint64 id, const Json& clubs, const MatchSimulation& simulation) {
    const std::scoped_lock lock(mutex_);
    Match& match = Matches::find(*world_, QString::number(id));
    const Json result = Matches::settle(*world_, match, clubs, simulation);
    world_->touch();
    return result;
  };
  feed_ = new LiveFeed(options.matchSpeed, finish, options.stopwatch);
  liveAddress_ = feed_->address();
  const auto router = std::make_shared<Router>(*world_, *feed_);
  route_ = [router](const Request& request) { return router->answer(request); };

  // While a match is live, the end of the round is put off. Rounds that are overdue follow each other at once.
  auto* time = new QTimer;
  QObject::connect(time, &QTimer::timeout, feed_, [this, time] {
    const std::scoped_lock lock(mutex_);
    world_->keep();
    const bool isWatched = feed_->isBusy();
    isWatched ? world_->wait() : world_->live();
    // With 0 the timer fires again once the event loop has dealt with what is waiting, so requests
    // get their turn between overdue rounds.
    time->start(!isWatched && world_->isRoundOver() ? 0 : 100);
  });
  // A timer can only be started from the thread it lives on.
  QObject::connect(&thread_, &QThread::started, time, [time] { time->start(100); });

  server_ = new HttpServer([this](const Request& request) { return answer(request); }, options.stopwatch);
  // Done before the thread starts, so that a failure reaches the caller as an exception and the
  // port is known.
  if (!server_->listen(QHostAddress::LocalHost, options.port)) {
    throw std::runtime_error("the practice server cannot listen: " + server_->errorString().toStdString());
  }
  address_ = QStringLiteral("http://127.0.0.1:%1").arg(server_->serverPort());
  for (QObject* one : std::initializer_list<QObject*>{server_, feed_, time}) {
    one->moveToThread(&thread_);
    QObject::connect(&thread_, &QThread::finished, one, &QObject::deleteLater);
  }
  thread_.start();
}

/// Live matches are played to their end, so that their results are kept.
PracticeServer::~PracticeServer() {
  // Must come before quit(), because the deed needs a running event loop.
  playOutLive();
  thread_.quit();
  thread_.wait();
}

// The mutex is held to the end, also during the rework: a rework that calls requests(), fail() or
// change() would block itself.
Answer PracticeServer::answer(const Request& request) {
  const std::scoped_lock lock(mutex_);
  constexpr std::size_t mostRemembered = 10'000;
  if (received_.size() == mostRemembered) received_.pop_front();
  received_.push_back(request);
  Answer answer = plannedAnswer(request);
  answer.time = world_->now();
  return rework_ ? rework_(request, answer) : answer;
}

Answer PracticeServer::plannedAnswer(const Request& request) {
  const QString path = request.path.section("/api/v1/", -1);
  const auto planned = planned_.find(planned_.contains(path) ? path : everyPath);
  if (planned == planned_.end()) return route_(request);
  const Answer answer = planned->second.answer;
  // A plan for 2 requests goes from 2 to 1 to 0 and is erased; "always" starts at -1 and counts
  // away from 0. The answer is copied first, since erasing destroys it.
  if (--planned->second.times == 0) planned_.erase(planned);
  return answer;
}

void PracticeServer::fail(const QString& path, Answer answer, int times) {
  const std::scoped_lock lock(mutex_);
  planned_.erase(path);
  if (times != 0) planned_[path] = {std::move(answer), times};
}

void PracticeServer::rework(Rework rework) {
  const std::scoped_lock lock(mutex_);
  rework_ = std::move(rework);
}

// Wraps the rework set before, which still runs first, so several changes add up. Only replies
// with status 200 are parsed, and their body must be JSON.
void PracticeServer::alter(const QString& path, const Json& change) {
  rework([=, next = rework_](const Request& request, Answer answer) {
    if (next) answer = next(request, std::move(answer));
    if (!request.path.endsWith("/" + path) || answer.status != 200) return answer;
    Json reply = Json::parse(answer.body.begin(), answer.body.end());
    reply.merge_patch(change);
    answer.body = QByteArray::fromStdString(reply.dump());
    return answer;
  });
}

std::vector<Request> PracticeServer::requests(const QString& path) const {
  const std::scoped_lock lock(mutex_);
  std::vector<Request> found;
  for (const Request& request : received_) {
    if (request.path.endsWith("/" + path)) found.push_back(request);
  }
  return found;
}

void PracticeServer::plug(bool isIn) {
  const auto listen = [this] { server_->listen(QHostAddress::LocalHost, quint16(QUrl(address_).port())); };
  runThere([=, this] { isIn ? void(listen()) : server_->unplug(); });
}

void PracticeServer::catchUpLive() {
  if (feed_->isLate()) runThere([this] { feed_->catchUp(); });
}

void PracticeServer::cutLive() {
  runThere([this] { feed_->cut(); });
}

void PracticeServer::playOutLive() {
  runThere([this] { feed_->playOut(); });
}

void PracticeServer::runThere(const std::function<void()>& deed) {
  // Shared, because after a wait that was given up the deed may still run and release it. Called
  // on the server's own thread, the deed runs directly and the wait ends at once.
  const auto isDone = std::make_shared<QSemaphore>();
  QMetaObject::invokeMethod(server_, [=] {
    deed();
    isDone->release();
  });
  if (!isDone->tryAcquire(1, int(longestWait.count()))) complain();
}

void PracticeServer::change(const std::function<void(World&)>& change) {
  const std::unique_lock lock(mutex_, longestWait);
  if (!lock) complain();
  change(*world_);
}
