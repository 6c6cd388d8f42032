// What the client costs a phone: processor time and memory, each beside its goal. The practice server is a process of
// its own, so that it doesn't count. Other programs may keep the machine busy: only the client's own work is measured.
// A phone's graphics chip puts the window together; here a device takes its place that does everything but fill pixels.
// With QT_QUICK_BACKEND=software the processor fills them, too, as on a computer without such a chip.
// A busy machine stretches milliseconds, but not the number of instructions: compare these where it can count them.
// Names of pages measure these alone; so do "start", "card", "memory", "games" and "hour".

#include <QtGui/private/qwindow_p.h>
#include <QtQuick/private/qquickitem_p.h>
#include <QtQuick/private/qquickwindow_p.h>
#include <linux/perf_event.h>
#include <qpa/qplatformwindow.h>
#include <sys/prctl.h>
#include <sys/syscall.h>
#include <unistd.h>

#include <QElapsedTimer>
#include <QEventLoop>
#include <QFile>
#include <QGuiApplication>
#include <QQmlContext>
#include <QSet>
#include <QTemporaryDir>
#include <QThread>
#include <QThreadPool>
#include <QTimer>
#include <algorithm>
#include <csignal>
#include <cstdio>
#include <ctime>

#include "core/config/Config.h"
#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/util/EnumUtils.h"
#include "match_screens/match/Match_Page.h"
#include "platform/Heap.h"
#include "platform/Workers.h"
#include "platform/device/Assets.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "players/PlayerCard.h"
#include "players/card/PlayerCardController3D.h"
#include "practice_server/PracticeServer.h"
#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"
#include "testing/Life.h"
#include "testing/page_examples.h"
#include "training/daily/Training_Slide.h"
#include "training/dribble/DoubleDribbleUI.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

namespace {

constexpr QSize phone(2340, 1080);

// What a second may cost.
constexpr int atRest = 20;
constexpr int atPlay = 300;

struct Work {
  double milliseconds = 0;
  double instructions = 0;  // in millions; none where the machine doesn't count them

  Work operator-(const Work& other) const {
    return {milliseconds - other.milliseconds, instructions - other.instructions};
  }
  Work operator/(double parts) const { return {milliseconds / parts, instructions / parts}; }
};

/// Counts from when it is first asked, in all threads that start later. Many virtual machines have no such counter.
int instructionCounter() {
  static const int counter = [] {
    perf_event_attr event{};
    event.size = sizeof event;
    event.type = PERF_TYPE_HARDWARE;
    event.config = PERF_COUNT_HW_INSTRUCTIONS;
    event.inherit = 1;
    event.exclude_kernel = 1;
    event.exclude_hv = 1;
    return int(syscall(SYS_perf_event_open, &event, 0, -1, -1, PERF_FLAG_FD_CLOEXEC));
  }();
  return counter;
}

/// What this program has worked itself, to see how far a page is.
Work watched;

double processorTime() {
  timespec spent{};
  clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &spent);
  return double(spent.tv_sec) * 1e3 + double(spent.tv_nsec) / 1e6;
}

/// What the client's threads have worked so far.
Work work() {
  quint64 instructions = 0;
  if (instructionCounter() >= 0 && read(instructionCounter(), &instructions, sizeof instructions) < 0) instructions = 0;
  return Work{processorTime(), double(instructions) / 1e6} - watched;
}

template <class Run>
Work workOf(const Run& run) {
  const Work before = work();
  run();
  return work() - before;
}

double megabytes() {
  QFile status("/proc/self/smaps_rollup");
  if (!status.open(QIODevice::ReadOnly)) return 0;
  for (const QByteArray& line : status.readAll().split('\n')) {
    if (line.startsWith("Pss:")) return line.mid(4).simplified().split(' ').first().toDouble() / 1024;
  }
  return 0;
}

void print(const QString& what, double measured, const char* unit, double goal, const QString& more = {}) {
  std::printf("%-52s %7.0f %-5s goal %4.0f%s%s\n", qPrintable(what), measured, unit, goal, qPrintable(more),
              measured > goal ? "   missed" : "");
  std::fflush(stdout);
}

QString instructionsOf(const Work& work) {
  return instructionCounter() < 0 ? QString() : QString("%1 M instructions").arg(work.instructions, 9, 'f', 1);
}

void print(const QString& what, const Work& work, double goal) {
  print(what, work.milliseconds, "ms", goal, instructionsOf(work));
}

/// Starts it aside and tells its address.
QString startServer(int argc, char** argv) {
  int pipes[2];
  if (pipe(pipes) != 0) qFatal("no pipe to the server");
  if (fork() == 0) {
    prctl(PR_SET_PDEATHSIG, SIGKILL);
    QCoreApplication application(argc, argv);
    openAssets();
    const PracticeServer server({.matchSpeed = 1});
    const QByteArray address = server.address().toUtf8();
    if (write(pipes[1], address.constData(), size_t(address.size())) > 0) QCoreApplication::exec();
    _exit(0);
  }
  char address[100] = {};
  if (read(pipes[0], address, sizeof address - 1) <= 0) qFatal("the server did not start");
  return address;
}

/// Runs a frame and draws it if something has changed. It comes no sooner than on the device: otherwise more frames
/// would be drawn while waiting for an answer.
void frame() {
  constexpr qint64 frameMilliseconds = 1000 / FrameLoop::framesPerSecond;
  static QElapsedTimer sinceLast;
  if (sinceLast.isValid()) QThread::msleep(quint64(std::max<qint64>(0, frameMilliseconds - sinceLast.elapsed())));
  sinceLast.start();
  frameLoop().step();
  QCoreApplication::processEvents();
  QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
  QWindow& window = stage().window();
  if (QWindowPrivate::get(&window)->updateRequestPending && window.handle()) window.handle()->deliverUpdateRequest();
}

bool hasPage() {
  const Work before = work();
  const PageManager& pages = PageManager::Instance();
  const bool isShown = pages.CurrentPage && pages.CurrentPage->pageState == pages.CurrentPageState;
  const bool isWhole = isShown && !pages.IsLoading();
  const Work looking = work() - before;
  watched = {watched.milliseconds + looking.milliseconds, watched.instructions + looking.instructions};
  return isWhole;
}

/// Until a page is shown whole, with all that is drawn aside. Where a film is shown, it is whole after a second.
void complete() {
  int shown = 0;
  for (int quiet = 0; quiet < 3 && shown < FrameLoop::framesPerSecond;) {
    frame();
    for (int patience = 2000; patience > 0 && Life::isAsking(); --patience) {
      usleep(300);
      QCoreApplication::processEvents();
    }
    const bool isBusy = workers().activeThreadCount() > 0;
    while (workers().activeThreadCount() > 0) QThread::msleep(1);  // waitForDone() would end the threads
    const bool isThere = hasPage();
    quiet = isThere && !isBusy ? quiet + 1 : 0;
    shown += isThere;
  }
}

/// As on the device: frames come by the clock.
void live(double seconds) {
  QEventLoop loop;
  QTimer::singleShot(int(seconds * 1000), Qt::PreciseTimer, &loop, &QEventLoop::quit);
  frameLoop().play();
  loop.exec();
  frameLoop().pause();
}

Work workASecond(double seconds) {
  return workOf([seconds] { live(seconds); }) / seconds;
}

/// How often the screen is drawn anew, and for whom.
struct Motion {
  int pictures = 0;
  QSet<QString> movers;
};

Motion motionIn(double seconds) {
  Motion motion;
  QQuickWindow& window = stage().window();
  const QObject whileLiving;
  QObject::connect(&window, &QQuickWindow::beforeSynchronizing, &whileLiving, [&] {
    ++motion.pictures;
    const QQuickItem* item = QQuickWindowPrivate::get(&window)->dirtyItemList;
    for (; item; item = QQuickItemPrivate::get(item)->nextDirtyItem) {
      const QQmlContext* context = qmlContext(item);
      motion.movers += context ? context->baseUrl().fileName() : item->metaObject()->className();
    }
  });
  live(seconds);
  return motion;
}

/// Waits until the page stands still but for countdowns, which change once a second.
void comeToRest() {
  live(2);
  for (int patience = 25; patience > 0 && motionIn(1).pictures > 2; --patience) {
  }
}

void measureRest(const QString& page) {
  comeToRest();
  const Work spent = workASecond(2);
  print("a second at rest: " + page, spent, atRest);
  if (spent.milliseconds > atRest)
    std::printf("    what moves: %s\n", qPrintable(motionIn(2).movers.values().join(", ")));
}

void open(PageState page, const PageOptions& options) {
  PageManager::Instance().ShowPage(page, options);
  complete();
}
void open(PageState page) { open(page, pageExample(page)); }

bool isVisited(PageState page) { return page != PageState::Page_Connecting && page != PageState::Page_Server_Select; }

/// What was named, or all.
bool isWanted(const QString& what) {
  static const QStringList wanted = QCoreApplication::arguments().mid(1);
  return wanted.isEmpty() || wanted.contains(what);
}

void measurePages() {
  for (const PageUIDefinition& page : PageConfig::Pages()) {
    const QString name = UtilityFunctions::EnumUtils::NameOf(page.pageState);
    if (!isVisited(page.pageState) || !isWanted(name)) continue;
    pageExample(page.pageState);  // the first one makes a whole world, which is none of the client's work
    print("first visit: " + name, workOf([&] { open(page.pageState); }), 100);
    Modal::Instance().Reset();
    if (page.pageState != PageState::Page_MatchCenter) measureRest(name);  // a match never rests
  }
  if (isWanted("memory")) print("memory after each page", megabytes(), "MB", 250);
}

/// It turns to its second side by itself.
void measureCard() {
  Zarvo::Player player = ScriptForDefaultZarvoSelectionModel::Player();
  player.rarity = 4;  // with rays behind him
  PlayerCard::GeneratePlayerCard3D(player);
  constexpr double untilHeStandsStill = 26;
  live(untilHeStandsStill);
  measureRest("a player's card, turned");
  PlayerCard::ActivePlayerCard()->CardTurn(-1);
  live(untilHeStandsStill);
  measureRest("a player's card, its front");
  PlayerCard::ClosePlayerCard3D();
  live(1);  // otherwise its fading out would be counted for the next page
}

/// What moves all the time, also by what each of its pictures costs: how many there are depends on the machine.
void measureFilm(const QString& what, double seconds) {
  Motion motion;
  const Work spent = workOf([&] { motion = motionIn(seconds); });
  print("a second of " + what, spent / seconds, atPlay);
  const Work each = spent / std::max(1, motion.pictures);
  std::printf("    each of its %d pictures: %.1f ms%s\n", motion.pictures, each.milliseconds,
              qPrintable(instructionsOf(each)));
}

void measureGames() {
  open(PageState::Page_Training, TrainingPage{.skipCost = 1});
  DoubleDribbleUI::Open(1, false);
  live(3);
  measureFilm("the dribbling game", 5);

  open(PageState::Page_ManagerHub);
  const Owner owner;
  qint64 match = 0;
  APICallManager::Instance().Ask({"match/get-next-match"},
                                 {owner, [&](const Json& reply) { match = reply["data"]["match"]["l"]["match_id"]; }});
  while (match == 0) frame();
  open(PageState::Page_MatchCenter, MatchPage{.match = match});
  const auto page = [] { return qobject_cast<Match_Page*>(PageManager::Instance().CurrentPage.data()); };
  while (!page() || !page()->Controller().matchActive) live(0.5);
  Modal::Instance().Reset();  // the dribbling game may have ended and told its result, which would hide the match
  measureFilm("a match", 20);
  stage().window().hide();
  print("a second while hidden", workASecond(3), atRest);
  stage().window().show();
}

/// An hour of play visits every page several times.
void measureHour() {
  for (int round = 0; round < 6; ++round) {
    for (const PageUIDefinition& page : PageConfig::Pages()) {
      if (!isVisited(page.pageState)) continue;
      open(page.pageState);
      Modal::Instance().Reset();
    }
  }
  open(PageState::Page_ManagerHub);
  print("memory after an hour", megabytes(), "MB", 250);
}

}  // namespace

int main(int argc, char** argv) {
  setUpHeap();
  const QTemporaryDir data;
  if (qEnvironmentVariableIsEmpty("ZYK_DATA")) qputenv("ZYK_DATA", data.path().toUtf8());
  if (qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  if (qEnvironmentVariableIsEmpty("QT_QUICK_BACKEND")) {
    qputenv("QT_QUICK_BACKEND", "rhi");
    qputenv("QSG_RHI_BACKEND", "null");
  }
  const double before = processorTime();
  const QString server = startServer(argc, argv);
  watched.milliseconds = processorTime() - before;
  if (instructionCounter() < 0)
    std::printf("This machine doesn't count instructions; milliseconds depend on how busy it is.\n");
  QGuiApplication application(argc, argv);
  openAssets();
  Config::SetDomain(server);
  Stage stage;
  stage.open(phone);
  copyTemplate("Scenes/AppInitializer", stage.canvas());
  while (PageManager::Instance().CurrentPageState != PageState::Page_ManagerHub) frame();
  complete();
  print("start to a whole home", work(), 250);
  if (isWanted("card")) measureCard();
  measurePages();
  if (isWanted("games")) measureGames();
  if (isWanted("hour")) measureHour();
  std::fflush(stdout);
  _exit(0);
}
