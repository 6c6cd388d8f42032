// The figures that say whether the client is quick: start, change of page, frames, memory. Rooms add theirs beside the
// code that they measure, as X_bench.cpp.

#include <benchmark/benchmark.h>

#include <QFile>
#include <QGuiApplication>
#include <QMouseEvent>
#include <QTemporaryDir>
#include <chrono>
#include <cstdio>

#include "academy/Youth_Slide.h"
#include "community/friends/Friends_Slide.h"
#include "community/inbox/Inbox_Slide.h"
#include "competitions/table/LeagueTable_Slide.h"
#include "core/config/Config.h"
#include "core/config/PageState.h"
#include "home/ManagerHub_Slide.h"
#include "match_screens/match/Match_Page.h"
#include "platform/device/Assets.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "practice_server/PracticeServer.h"
#include "stadium/facilities/ClubStadium_Slide.h"
#include "tactics/page/Tactics_Slide.h"
#include "testing/tellTimes.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

namespace {

using Clock = std::chrono::steady_clock;
// Set before main runs, so the first figure also holds the making of the application, the assets
// and the practice server.
const Clock::time_point programStart = Clock::now();

void drawFrame() {
  // Moves the scene on by hand, then handles what is queued, then draws. grabWindow renders and
  // hands back a picture, so the drawing is part of the time, and DoNotOptimize keeps the unused
  // picture from being dropped.
  frameLoop().step();
  QCoreApplication::processEvents();
  benchmark::DoNotOptimize(stage().window().grabWindow());
}

bool isShown(const QPointer<OrvanePage>& before) {
  const PageManager& pages = PageManager::Instance();
  // Any opacity above 0 counts, so the wait ends with the first visible frame and not at the end
  // of the fade. With a null before, any page will do.
  return pages.CurrentPage && pages.CurrentPage != before && pages.CurrentUI_Page->opacity() > 0;
}

/// Each benchmark can be run alone: the first one starts the client.
void start() {
  // Also lets each benchmark call this without care: once a page is there it returns at once.
  if (PageManager::Instance().CurrentPage) return;
  copyTemplate("Scenes/AppInitializer", stage().canvas());
  while (!isShown(nullptr)) drawFrame();
}

/// From the start of the program until the first page can be seen.
void StartToFirstPage(benchmark::State& state) {
  for (auto _ : state) {
    start();
    // Counted from programStart and not from the loop, hence the manual time.
    state.SetIterationTime(std::chrono::duration<double>(Clock::now() - programStart).count());
  }
}
// Registered first, since a benchmark that ran earlier would have started the client and its time
// would be counted here. One iteration, as the client starts once.
BENCHMARK(StartToFirstPage)->Iterations(1)->UseManualTime()->Unit(benchmark::kMillisecond);

/// From the wish for another page until it can be seen; the frames in between don't wait for the clock.
void PageSwap(benchmark::State& state) {
  start();
  for (auto _ : state) {
    // Turns null if the old page is destroyed, so a new page that happens to get the same address
    // is not taken for the old one.
    const QPointer<OrvanePage> before = PageManager::Instance().CurrentPage;
    PageManager::Instance().ReloadPage();
    while (!isShown(before)) drawFrame();
  }
}
BENCHMARK(PageSwap)->Iterations(10)->Unit(benchmark::kMillisecond);

/// Frames in which something moves: most players feel the slow ones, so these count.
template <class Move>
void measureFrames(benchmark::State& state, const Move& move) {
  std::vector<double> times;
  for (auto _ : state) {
    const Clock::time_point start = Clock::now();
    move();
    drawFrame();
    times.push_back(std::chrono::duration<double, std::milli>(Clock::now() - start).count());
  }
  tellTimes(state, std::move(times));
}

void FrameOfTheHome(benchmark::State& state) {
  start();
  // Nothing is moved from outside: this is the page left to itself.
  measureFrames(state, [] {});
}
BENCHMARK(FrameOfTheHome)->Iterations(200)->Unit(benchmark::kMillisecond);

/// A list of so many rows, like the ones that it has, is scrolled.
void measureList(benchmark::State& state, Scroller& list, std::size_t length) {
  // Also guards the remainder below, which would divide by zero.
  if (list.GetRows().empty()) return state.SkipWithError("The list is empty");
  // Repeats the rows in turn until there are enough: 3 rows and a length of 500 give 0, 1, 2, 0, 1
  // and so on. They are gathered aside because the list's own rows are read until the end.
  Scroller::Rows rows;
  while (rows.size() < length) rows.push_back(list.GetRows()[rows.size() % list.GetRows().size()]);
  list.SetRows(rows);
  measureFrames(state, [&] { list.setPosition(list.position() + 60); });
}

template <class Screen>
Screen& openPage(PageState page) {
  // Waits for a slide of the wanted type and for full opacity, so that the fade of the page does
  // not weigh on the measured frames. The reference holds as long as that slide stays.
  start();
  PageManager::Instance().ShowPage(page);
  const auto shown = [] { return qobject_cast<Screen*>(PageManager::Instance().CurrentSlide.data()); };
  while (!shown() || PageManager::Instance().CurrentUI_Page->opacity() < 1) drawFrame();
  return *shown();
}

void FrameOfALongList(benchmark::State& state) {
  start();
  // Takes the slide that is there instead of opening the home page, and skips the measurement when
  // a benchmark before it has left another one.
  const auto* home = qobject_cast<ManagerHub_Slide*>(PageManager::Instance().CurrentSlide.data());
  if (!home) return state.SkipWithError("This is not the home page");
  measureList(state, *home->fixtures, 10'000);
}
BENCHMARK(FrameOfALongList)->Iterations(1000)->Unit(benchmark::kMillisecond);

void FrameOfTheInbox(benchmark::State& state) {
  const Inbox_Slide& inbox = openPage<Inbox_Slide>(PageState::Page_Inbox);
  while (!inbox.Selected()) drawFrame();
  measureList(state, *inbox.inboxScroller, 1000);
}
BENCHMARK(FrameOfTheInbox)->Iterations(500)->Unit(benchmark::kMillisecond);

/// Its table, fixtures, strengths and transfers, by their slides.
void FrameOfALeague(benchmark::State& state) {
  openPage<ManagerHub_Slide>(PageState::Page_ManagerHub);  // each slide on a page of its own
  openPage<LeagueTable_Slide>(PageState::Page_Tournaments_League);
  const int slide = int(state.range());
  PageManager::Instance().GoToSlide(slide, false);
  // Takes the first list found inside the slide, so a measured slide must have one.
  auto& list = *PageManager::Instance().CurrentUI_Page->SlideAt(slide)->findChild<Scroller*>();
  while (list.GetRows().empty()) drawFrame();
  measureList(state, list, 500);
}
// The argument is the index of the slide; 3 is not measured.
BENCHMARK(FrameOfALeague)->Arg(0)->Arg(1)->Arg(2)->Arg(4)->Iterations(400)->Unit(benchmark::kMillisecond);

/// Each of them has a shirt of his own.
void FrameOfTheFriends(benchmark::State& state) {
  constexpr int friends = 500;
  Friends_Slide& page = openPage<Friends_Slide>(PageState::Page_Friends_Center);
  while (page.friendList->GetRows().empty()) drawFrame();
  FriendsReply all{.total = friends};
  for (int i = 0; i < friends; ++i) {
    Zarvo::Club& club = all.friends.emplace_back();
    club.id = club.userId = i + 1;
    club.managerName = "Manager " + QString::number(i);
    club.kit = Zarvo::ClubKit::ReturnDefault();
    // The hue moves on by 7 degrees a friend, so neighbours differ: friend 52 gets 364 % 360 = 4.
    // mid(1) drops the # that name() puts in front.
    club.kit->shirt_color_1 = QColor::fromHsv(i * 7 % 360, 200, 200).name().mid(1);
  }
  // Comes after the page's own friends have arrived, so that their answer does not replace these.
  page.OnData(all);
  measureList(state, *page.friendList, friends);
}
BENCHMARK(FrameOfTheFriends)->Iterations(500)->Unit(benchmark::kMillisecond);

/// A live match from its kick-off on, with its clips: from one picture of them to the next, which other threads draw.
void FrameOfTheMatch(benchmark::State& state) {
  PageManager& pages = PageManager::Instance();
  openPage<ManagerHub_Slide>(PageState::Page_ManagerHub);
  Owner owner;
  // 0 means that no answer has come. The callback writes to this local variable, so the loop below
  // must see the id before the function goes on.
  qint64 match = 0;
  APICallManager::Instance().Ask({"match/get-next-match"}, {owner, [&match](const Json& reply) {
                                                              match = reply["data"]["match"]["l"]["match_id"];
                                                            }});
  while (match == 0) drawFrame();
  pages.ShowPage(PageState::Page_MatchCenter, MatchPage{.match = match});
  const auto page = [&] { return qobject_cast<Match_Page*>(pages.CurrentPage.data()); };
  while (!page() || !page()->Controller().matchActive) drawFrame();
  // Ends the connection with this function, so that a later picture does not write to an isNew
  // that is gone.
  const QObject whileMeasured;
  bool isNew = false;
  QObject::connect(page()->matchSlide->rendertexture, &Picture::changed, &whileMeasured, [&] { isNew = true; });
  // Draws until a new picture is reported. exchange clears the flag in the same step, so each
  // picture ends one wait.
  measureFrames(state, [&] {
    while (!std::exchange(isNew, false)) drawFrame();
  });
}
BENCHMARK(FrameOfTheMatch)->Iterations(600)->Unit(benchmark::kMillisecond);

void touch(QEvent::Type type, QPointF place) {
  const Qt::MouseButtons held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
  // A move names no button that caused it but still reports the left one as held; a release names
  // the button and holds none. Without this Qt would not see one continuous drag.
  QMouseEvent event(type, place, place, type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton, held, {});
  QCoreApplication::sendEvent(&stage().window(), &event);
}

/// A player is carried across the pitch and over the list.
void FrameOfTheLineUp(benchmark::State& state) {
  const Tactics_Slide& slide = openPage<Tactics_Slide>(PageState::Page_Tactics);
  while (slide.tacticsField->GetLineUp().squad().empty()) drawFrame();
  // Lets a second's worth of frames go by before the player is touched.
  for (int frame = 0; frame < FrameLoop::framesPerSecond; ++frame) drawFrame();
  // Must lie on a player on a stage of 1280 by 720, since the loop after the press waits for the
  // sidebar.
  const QPointF player(1060, 180);
  touch(QEvent::MouseButtonPress, player);
  while (!slide.sidebar->isActive()) drawFrame();
  double way = 0;
  measureFrames(state, [&] {
    way += 0.05;
    // An ellipse round (640, 400), from 140 to 1140 across and 150 to 650 down. A round takes 2π /
    // 0.05, about 126 frames, so 300 frames make more than two.
    touch(QEvent::MouseMove, QPointF(640 + 500 * std::cos(way), 400 + 250 * std::sin(way)));
  });
  // Lets go where he was picked up, so that no drag is left to the next benchmark.
  touch(QEvent::MouseButtonRelease, player);
}
BENCHMARK(FrameOfTheLineUp)->Iterations(300)->Unit(benchmark::kMillisecond);

/// A pack bursts, and three cards fly out and turn.
void FrameOfAYouthSearch(benchmark::State& state) {
  const Youth_Slide& slide = openPage<Youth_Slide>(PageState::Page_Youth);
  while (!slide.coach->welcomeHolder->isActiveInScene()) drawFrame();
  // Needs a user whose welcome search is still to come; the wait above has no end without it.
  slide.coach->buttonWelcomePull->ButtonClick();
  while (!slide.youthCards->isActive()) drawFrame();
  measureFrames(state, [] {});
}
BENCHMARK(FrameOfAYouthSearch)->Iterations(350)->Unit(benchmark::kMillisecond);

/// The grown stadium is turned: from one picture of it to the next.
void TurnOfTheStadium(benchmark::State& state) {
  const ClubStadium_Slide& slide = openPage<ClubStadium_Slide>(PageState::Page_Club_Stadium);
  while (!slide.view->world()) drawFrame();
  StadiumView& view = *slide.view;
  view.show(std::make_shared<StadiumWorld>(island::evenLevels(island::highestLevel), lookOf({})));
  const Owner owner;
  int pictures = 0;
  bool isNew = false;
  view.OnDrawn.add(owner, [&] { ++pictures, isNew = true; });
  measureFrames(state, [&] {
    using enum StadiumCamera::CameraHorizontalPostion;
    constexpr int picturesOfATurn = 40;
    // Changes sides every 40 pictures: 0 to 39 head for POS4, 40 to 79 for POS1. Counting pictures
    // and not frames keeps the turn in step with what has been drawn.
    view.camera.UpdateHorizontalCameraPosition(0, pictures / picturesOfATurn % 2 == 0 ? POS4 : POS1);
    while (!std::exchange(isNew, false)) drawFrame();
  });
}
BENCHMARK(TurnOfTheStadium)->Iterations(200)->Unit(benchmark::kMillisecond);

void printMemory() {
  // Linux keeps the memory in use here as VmRSS. Where the file can't be opened, nothing is
  // printed.
  QFile status("/proc/self/status");
  if (!status.open(QIODevice::ReadOnly)) return;
  for (const QByteArray& line : status.readAll().split('\n')) {
    if (line.startsWith("VmRSS")) std::printf("%s\n", line.constData());
  }
}

}  // namespace

int main(int argc, char** argv) {
  // Declared first and so destroyed last, after the stage and the server that may still use the
  // folder.
  const QTemporaryDir data;
  qputenv("ZYK_DATA", data.path().toUtf8());
  // Has to be set before the application is made, which picks its platform then. A platform given
  // from outside is kept.
  if (qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  benchmark::Initialize(&argc, argv);
  QGuiApplication application(argc, argv);
  openAssets();
  const PracticeServer server({.matchSpeed = 20});
  // Comes before the stage opens, so that the client's calls go to the practice server from the
  // start.
  Config::SetDomain(server.address());
  Stage stage;
  stage.open(QSize(1280, 720));
  benchmark::RunSpecifiedBenchmarks();
  printMemory();
  return 0;
}
