/*
 * Plays several touches at once against buttons, a slider and a scrolling list, and checks which
 * of them end as taps. The fixtures build their scene in the constructor and count taps in members
 * that the callbacks raise. The tests then send numbered fingers through a Touchscreen. A frame()
 * after a gesture lets it be handled before the next one comes, and where it is left out, events
 * pile up on purpose.
 */
#include "core/config/PageState.h"
#include "platform/items/Slider.h"
#include "platform/scene/Pointer.h"
#include "platform/scene/Templates.h"
#include "put.h"
#include "testing/Play.h"
#include "testing/Touchscreen.h"
#include "testing/demo/DemoCell.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"

/// Two buttons, one for each thumb, and fingers of flesh.
class FingersTest : public Play {
 protected:
  static constexpr QPointF left{-500, 0}, right{500, 0};

  FingersTest() {
    pass(0.5);  // a quick second tap means what the first one did
    for (const auto& [place, taps] : {std::pair(left, &leftTaps), std::pair(right, &rightTaps)}) {
      auto* button = put<ButtonClickBehaviour>(&ground);
      button->setSize({200, 200});
      button->setWorldPosition(place);
      button->OnButtonClick = [taps] { ++*taps; };
    }
  }

  SceneItem ground{stage().canvas()};
  Touchscreen glass;
  int leftTaps = 0, rightTaps = 0;
};

TEST_F(FingersTest, TwoThatMoveInTurnsDoNotHoldUpTheGame) {
  glass.press(1, left);
  glass.press(2, right);
  // The 120 rounds send 240 moves but draw only 30 frames, so about eight moves wait for each
  // frame. The y of 0 or 1 makes successive moves differ, yet stays small enough for the touch to
  // remain a tap.
  for (int i = 0; i < 120; ++i) {
    for (int finger : {1, 2}) glass.move(finger, (finger == 1 ? left : right) + QPointF(0, i % 2));
    if (i % 4 == 0) frame();
  }
  glass.lift(2, right);
  pass(0.1);
  EXPECT_EQ(rightTaps, 1);
  // Finger 1 is still down here, so exactly one touch must be left. A backlog of moves would delay
  // the lift of finger 2 and show up in both counts.
  EXPECT_EQ(pointer().touches().size(), 1U);
  glass.lift(1, left), frame();
}

TEST_F(FingersTest, EachTapsWhateverTheOtherIsDoing) {
  for (int round = 0; round < 3; ++round) {
    pass(0.2);
    glass.press(1, left), frame();
    glass.press(2, right), frame();
    glass.lift(1, left), frame();
    glass.lift(2, right), frame();
  }
  EXPECT_EQ(leftTaps, 3);
  EXPECT_EQ(rightTaps, 3);

  // The point lies outside both buttons, which reach from -100 to 100 in height.
  glass.press(1, {0, -300}), frame();  // a thumb that holds the phone
  glass.press(2, right), frame();
  glass.lift(2, right), frame();
  glass.lift(1, {0, -300}), frame();
  EXPECT_EQ(rightTaps, 4);
}

TEST_F(FingersTest, OneHoldsASliderAndTheOtherTaps) {
  // A QPointer turns null when the slider is destroyed further down, while finger 1 still holds
  // it.
  QPointer<Slider> slider = put<Slider>(&ground);
  slider->setSize({400, 60});
  slider->setWorldPosition({0, 0});
  const auto tapRight = [this] {
    pass(0.2);
    glass.press(2, right), frame();
    glass.lift(2, right), frame();
  };
  glass.press(1, {0, 0}), frame();
  glass.press(2, right), frame();
  glass.move(1, {100, 0}), frame();
  glass.lift(2, right), frame();
  EXPECT_EQ(rightTaps, 1) << "that began before the slider moved";
  tapRight();
  EXPECT_EQ(rightTaps, 2);

  glass.press(2, {-150, 0}), frame();
  glass.lift(2, {-150, 0}), frame();
  // The slider is 400 wide around 0, so finger 1 at 100 gives (100 + 200) / 400 = 0.75. Had finger
  // 2 at -150 been obeyed, the value would be 0.125.
  EXPECT_DOUBLE_EQ(slider->value(), 0.75) << "the other would pull it away";

  slider->destroy();  // as its window closes
  tapRight();
  EXPECT_EQ(rightTaps, 3);
  glass.lift(1, {100, 0}), frame();
}

TEST_F(FingersTest, OneThatIsCancelledAtOnceIsGone) {
  // No frame runs between press and cancel, so both are still waiting when pass() begins.
  glass.press(1, left);
  glass.cancel();
  pass(0.1);
  EXPECT_TRUE(pointer().touches().empty());
  EXPECT_EQ(leftTaps, 0);
}

TEST_F(FingersTest, BackIsTheGamesOwnKey) {
  int times = 0;
  Owner owner;
  pointer().backKey.add(owner, [&] { ++times; });
  // Press and release must both be accepted, but together they count as one use of the key.
  for (const auto type : {QEvent::KeyPress, QEvent::KeyRelease}) {
    QKeyEvent event(type, Qt::Key_Back, Qt::NoModifier);
    QCoreApplication::sendEvent(&stage().window(), &event);
    EXPECT_TRUE(event.isAccepted()) << "a phone would close the game";
  }
  frame();
  EXPECT_EQ(times, 1);
}

/// A list of rows that count their taps.
class FingerOnListTest : public Play {
 protected:
  FingerOnListTest() {
    list->setSize({600, 700});
    list->setLocalPosition({0, 0});
    list->AddKind<DemoCell>([this](const DemoRow&) { ++taps; });
    Scroller::Rows rows;
    for (int i = 0; i < 1000; ++i) rows.push_back(std::make_shared<DemoRow>(i));
    list->SetRows(rows);
  }
  // The list goes first, while taps, which its cell callback reaches through this, still exists.
  ~FingerOnListTest() override { delete list; }

  void slide(double millimetres) {
    const QPointF to(0, Touchscreen::millimetres(millimetres));
    glass.press(1, {0, 0}), frame();
    glass.move(1, to), frame();
    glass.lift(1, to), frame();
    pass(0.2);
  }

  Scroller* list = copyTemplate<Scroller>("Widgets/Scroller", stage().canvas());
  Touchscreen glass;
  int taps = 0;
};

// The border between tap and drag lies somewhere between 1.7 and 4 millimetres of travel. The
// second slide must leave the count at 1.
TEST_F(FingerOnListTest, ATapMaySlipAndADragOnlyScrolls) {
  slide(1.7);
  EXPECT_EQ(taps, 1);
  EXPECT_EQ(list->position(), 0);
  slide(4);
  EXPECT_EQ(taps, 1);
  EXPECT_GT(list->position(), 0);
}

TEST_F(FingerOnListTest, ATapStopsAGlidingListAndOpensNothing) {
  drag({0, -200}, {0, 200}, 0.2);
  // The drag leaves the list gliding. The place is read after the frame of the press, so it is
  // where the finger stopped the list.
  glass.press(1, {0, 0}), frame();
  const double place = list->position();
  pass(0.5);
  EXPECT_EQ(list->position(), place) << "also while the finger rests";
  glass.lift(1, {0, 0}), frame();
  EXPECT_EQ(taps, 0);
  slide(0);
  EXPECT_EQ(taps, 1);
}

// Finger 2 goes down before the scroll begins and finger 3 after it. Neither may count as a tap,
// though both are lifted where they were pressed.
TEST_F(FingerOnListTest, AFingerThatScrollsEndsTheTapOfAnother) {
  glass.press(2, {0, 200}), frame();
  glass.press(1, {0, 0}), frame();
  glass.move(1, {0, 100}), frame();
  glass.press(3, {0, -200}), frame();
  glass.lift(2, {0, 200}), frame();
  glass.lift(3, {0, -200}), frame();
  glass.lift(1, {0, 100}), frame();
  EXPECT_EQ(taps, 0);
  EXPECT_GT(list->position(), 0);
}
