/*
 * Drives the frame loop by hand through the Play fixture and checks what runs, when and in what
 * order. Most tests hand out callbacks that append a word to one shared list, run frames, and
 * compare the list with the expected sequence. Others check the clock, the real timer and a Qt
 * animation.
 */
#include "platform/motion/FrameLoop.h"

#include <QEventLoop>
#include <QThread>
#include <QVariantAnimation>
#include <stdexcept>

#include "platform/motion/Tween.h"
#include "testing/Play.h"

using testing::ElementsAre;

class FrameLoopTest : public Play {
 public:  // the routines below are functions of their own
  Owner owner;
  std::vector<std::string> seen;

  auto note(std::string what) {
    return [this, what] { seen.push_back(what); };
  }
};

TEST_F(FrameLoopTest, RunsAFrameInItsOrder) {
  frameLoop().post(note("posted"));
  frameLoop().eachFrame(owner, note("step"));
  frameLoop().eachFrameLate(owner, note("late step"));
  frameLoop().atFrameEnd(note("frame end"));
  tween::after(owner, 0, note("delayed call"));
  // The lambda captures nothing and gets the test as a parameter: parameters are copied into the
  // coroutine's frame, while captures would die with the lambda object at the end of this
  // statement.
  frameLoop().start(owner, [](FrameLoopTest* test) -> Routine {
    test->seen.push_back("started");
    co_await nextFrame();
    test->seen.push_back("routine");
    co_await endOfFrame();
    test->seen.push_back("routine at the end");
  }(this));

  frame();

  // The calls above are made in another order than they run. "started" comes first because a
  // routine runs up to its first wait inside start(), before any frame.
  EXPECT_THAT(seen, ElementsAre("started", "posted", "routine", "step", "delayed call", "late step",
                                "routine at the end", "frame end"));
}

TEST_F(FrameLoopTest, ARoutineWaitsForTimeConditionsAndOtherRoutines) {
  static constexpr auto inner = [](FrameLoopTest* test) -> Routine {
    co_await seconds(0.5);
    test->seen.push_back("inner");
  };
  // The routine keeps this variable's address, so it has to outlive every frame in which the
  // condition is read.
  bool isOpen = false;
  frameLoop().start(owner, [](FrameLoopTest* test, bool* isOpen) -> Routine {
    co_await inner(test);
    test->seen.push_back("outer");
    co_await until([isOpen] { return *isOpen; });
    test->seen.push_back("open");
  }(this, &isOpen));

  pass(0.4);
  EXPECT_THAT(seen, ElementsAre());
  // After 0.6 s in all the 0.5 s are over. The outer routine goes on in the same frame in which
  // the inner one ends, so both words appear together.
  pass(0.2);
  EXPECT_THAT(seen, ElementsAre("inner", "outer"));
  isOpen = true;
  frame();
  EXPECT_THAT(seen, ElementsAre("inner", "outer", "open"));
}

TEST_F(FrameLoopTest, EverythingEndsWithItsOwner) {
  auto gone = std::make_unique<Owner>();
  Event<> event;
  event.add(*gone, note("event"));
  frameLoop().eachFrame(*gone, note("step"));
  tween::after(*gone, 0.1, note("delayed call"));
  tween::every(*gone, 0, 0.1, note("repeated call"));
  frameLoop().start(*gone, [](FrameLoopTest* test) -> Routine {
    co_await nextFrame();
    test->seen.push_back("routine");
  }(this));

  // The owner goes before the first frame, so even the repeated call that is due after 0 seconds
  // must stay silent.
  gone.reset();
  event.raise();
  pass(0.5);

  EXPECT_THAT(seen, ElementsAre());
  EXPECT_FALSE(event.hasListeners());
}

TEST_F(FrameLoopTest, AnExceptionIsLoggedAndTheFrameGoesOn) {
  frameLoop().eachFrame(owner, [] { throw std::runtime_error("broken step"); });
  frameLoop().eachFrame(owner, note("next step"));

  frame();

  EXPECT_THAT(seen, ElementsAre("next step"));
  const QStringList log = takeLog();
  ASSERT_EQ(log.size(), 1);
  EXPECT_TRUE(log.first().contains("broken step"));
}

TEST_F(FrameLoopTest, AListenerAddedWhileTheEventIsRaisedWaitsForTheNextRaise) {
  Event<> event;
  Owner removed;
  event.add(owner, [&] {
    seen.push_back("first");
    event.remove(removed);
    event.add(owner, note("added"));
  });
  // Registered after the first listener, which removes it during the raise: it must not be called
  // any more in that same raise.
  event.add(removed, note("removed"));

  event.raise();
  EXPECT_THAT(seen, ElementsAre("first"));
}

TEST_F(FrameLoopTest, StretchedTimeLeavesUnscaledWaitsAlone) {
  gameClock().setTimeScale(0);
  tween::after(owner, 0.1, note("scaled"));
  tween::after(owner, 0.1, note("unscaled")).unscaled();
  pass(0.2);
  // The scaled call has used up none of its 0.1 s while the scale was 0, so it needs the second
  // pass.
  gameClock().setTimeScale(1);
  EXPECT_THAT(seen, ElementsAre("unscaled"));
  pass(0.2);
  EXPECT_THAT(seen, ElementsAre("unscaled", "scaled"));
}

TEST_F(FrameLoopTest, TellsForHowLongTheGameStoodStill) {
  // The loop's timer fires only while Qt handles events, so this runs an event loop for the given
  // time.
  const auto play = [](int milliseconds) {
    QEventLoop events;
    QTimer::singleShot(milliseconds, &events, &QEventLoop::quit);
    events.exec();
  };
  double away = 0;
  frameLoop().wasAway.add(owner, [&](double seconds) { away += seconds; });

  frameLoop().play();
  play(100);
  EXPECT_EQ(away, 0);
  // Blocks the thread, so no tick can come until the next event loop runs and finds the gap.
  QThread::msleep(600);
  play(50);
  frameLoop().pause();

  EXPECT_THAT(away, testing::AllOf(testing::Ge(0.3), testing::Le(0.6)));
}

TEST(ClockTest, BelievesTheServerAsFarAsTheWayOfItsAnswerAllows) {
  struct Case {
    double said;  // seconds ahead of the device
    int took;     // milliseconds
    double ahead;
  };
  // A negative offset is expected to shrink towards zero by the answer's duration and one second
  // more: -20 s with 9000 ms gives -20 + 9 + 1 = -10, while 30'000 ms would lead past zero and
  // gives 0.
  for (const Case& one : {Case{3600, 0, 3600}, {-3600, 0, -3599}, {-0.5, 0, 0}, {-20, 30'000, 0}, {-20, 9000, -10}}) {
    Clock clock;
    const QDateTime before = clock.utcNow();
    clock.hearTime(before.addMSecs(qRound64(one.said * 1000)), one.took);
    EXPECT_NEAR(double(before.msecsTo(clock.utcNow())) / 1000, one.ahead, 0.2) << one.said;
  }
}

TEST_F(FrameLoopTest, MotionOfATemplateTakesItsTimeAfterARest) {
  QVariantAnimation motion;
  const auto play = [this](int frames) {
    for (int i = 0; i < frames; ++i) {
      frame();
      QCoreApplication::processEvents();
    }
  };
  // Lets frames pass with no animation running, so that a motion which counted this rest as its
  // own time would be over at once.
  play(60);
  motion.setStartValue(0.0);
  motion.setEndValue(1.0);
  motion.setDuration(500);
  motion.start();
  // Ten frames of 1/30 s are about 0.33 s of the 500 ms, so the value should be near 0.67.
  play(10);
  EXPECT_THAT(motion.currentValue().toDouble(), testing::AllOf(testing::Gt(0), testing::Lt(0.9)));
  play(60);
  EXPECT_EQ(motion.state(), QAbstractAnimation::Stopped);
}
