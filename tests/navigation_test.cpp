/*
 * Drives the PageManager singleton through page changes, slide moves, finger drags and modals,
 * then reads back the page, the slide and the place of the row. The fixture registers three page
 * states for one demo page and starts on the first of them with an empty history. Moves take time,
 * so the checks come after pass() has let the frames run. Numbers in the drags are scene units on
 * a page 1280 wide, where the row lies at 0, -1280 or -2560 for slides 0, 1 and 2.
 */
#include "Found.h"
#include "core/config/PageState.h"
#include "platform/scene/Pointer.h"
#include "testing/Play.h"
#include "testing/Touchscreen.h"
#include "testing/demo/Demo.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/Messages.h"
#include "ui/modals/Modal.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageHold.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

using testing::DoubleNear;

/// Pages of three slides under several names, and a manager whom no tutorial holds back.
class NavigationTest : public Play {
 protected:
  static constexpr auto first = PageState::Page_Tactics;
  static constexpr auto second = PageState::Page_Squad;

  void SetUp() override {
    // All three states lead to the same demo page, so a change of page leaves the number and names
    // of the slides as they were.
    for (const PageState state : {first, second, PageState::Page_Club}) PageConfig::AddPage({state, "DemoPage"});
    TutorialProgress::MarkALLEventsAsCompleted();
    open(first);
    // Cleared after the first page is open, so that nothing from before it can be gone back to.
    manager.ClearHistory();
  }

  void open(PageState state, PageOptions options = {}, int slide = 0) {
    manager.ShowPage(state, options, true, slide);
    pass(1);
  }

  // Null when the item at this index is no DemoSlide.
  Found<DemoSlide> slide(int index) const { return qobject_cast<DemoSlide*>(manager.CurrentUI_Page->SlideAt(index)); }
  double rowPlace() const { return manager.CurrentUI_Page->slideContainer->localPosition().x(); }

  PageManager& manager = PageManager::Instance();
};

// Each change of page puts the page that is left into the history together with its slide. At the
// end it holds first, second, club on slide 2, club on slide 0; the second call for the same page
// adds nothing. Going back therefore gives club at 0, then club at 2.
TEST_F(NavigationTest, GoesBackToWhereTheUserWas) {
  open(second);
  open(PageState::Page_Club);
  manager.GoToSlide(2, false);
  open(PageState::Page_Club);  // another club: each stays in the history
  open(second);
  open(second);  // the same page again does not

  EXPECT_TRUE(manager.GoBackHistory());
  pass(1);
  EXPECT_EQ(manager.CurrentPageState, PageState::Page_Club);
  EXPECT_EQ(manager.CurrentSlideIndex, 0);
  EXPECT_TRUE(manager.GoBackHistory());
  pass(1);
  EXPECT_EQ(manager.CurrentPageState, PageState::Page_Club);
  EXPECT_EQ(manager.CurrentSlideIndex, 2);
}

// The history is first, club, second, first when he stands on second again. Popping takes the last
// first away, which leaves second on top, the page he is on. Going back must skip that entry and
// reach the club.
TEST_F(NavigationTest, WhoComesRoundInACircleDoesNotGoBackToWhereHeIs) {
  const PageState places[]{PageState::Page_Club, second, first, second};
  for (const PageState place : places) open(place);
  EXPECT_TRUE(manager.PopPageOutOfHistory());
  EXPECT_TRUE(manager.GoBackHistory());
  pass(1);
  EXPECT_EQ(manager.CurrentPageState, PageState::Page_Club);
}

TEST_F(NavigationTest, TheTutorialForbidsGoingBack) {
  manager.ClearHistory();
  EXPECT_FALSE(manager.GoBackHistory());
  open(second);
  TutorialProgress::MarkEventAsUncompleted(TutorialEvent::TRANSFER_TUTORIAL_4);
  // True although the page stays, so the result alone doesn't say that a page was left.
  EXPECT_TRUE(manager.GoBackHistory());
  // Completed again before time passes: a return that was merely put off would show in the check
  // below.
  TutorialProgress::MarkEventAsCompleted(TutorialEvent::TRANSFER_TUTORIAL_4);
  pass(0.5);
  EXPECT_EQ(manager.CurrentPageState, second);
}

TEST_F(NavigationTest, APageThatNobodyHasBuiltYetIsComingSoon) {
  // A number for which no page was registered. The old page must stay, with a message on top.
  manager.ShowPage(PageState(12345));
  pass(0.5);
  EXPECT_EQ(manager.CurrentPageState, first);
  EXPECT_TRUE(onTop<DataError_MoadalContent>());
  Modal::Instance().Reset();
}

TEST_F(NavigationTest, AModalThatStaysWhileThePageChangesKeepsItFromMoving) {
  ModalConfig::PopErrorMessage("Broken");
  open(second);
  // 600 of 1280 units in a tenth of a second is plenty for a turn, as the same drag shows once the
  // modal is hidden.
  drag({300, 0}, {-300, 0}, 0.1);
  pass(1);
  EXPECT_EQ(manager.CurrentSlideIndex, 0);
  Modal::Instance().Hide();
  pass(1);
  drag({300, 0}, {-300, 0}, 0.1);
  pass(1);
  EXPECT_EQ(manager.CurrentSlideIndex, 1);
}

TEST_F(NavigationTest, AnItemThatIsNoSlideMayStandInTheRow) {
  auto* ground = new QQuickItem(manager.CurrentUI_Page->slideContainer);
  // Siblings alone can be stacked, so the item got the container as its parent first. It now
  // stands before slide 0, and neither the count of 3 nor index 2 may shift because of it.
  ground->stackBefore(slide(0));
  manager.CurrentUI_Page->ReplacePages();
  pass(1);
  manager.GoToSlide(2, true);
  pass(1);
  EXPECT_EQ(manager.CurrentNumberOfSlides, 3);
  EXPECT_EQ(manager.CurrentSlideName, "right");
}

TEST_F(NavigationTest, AWindowOfAnotherSizeDoesNotKeepTheNextSlideFromComing) {
  manager.GoToSlide(2, true);
  pass(0.1);
  // Raised while the row is still on its way to slide 2, since a tenth of the time has passed.
  stage().resized.raise();
  pass(1);
  EXPECT_EQ(manager.CurrentSlide, slide(2));
}

TEST_F(NavigationTest, ChoosesTheStartSlide) {
  open(second, {}, 2);
  EXPECT_EQ(manager.CurrentSlideIndex, 2);

  PageOptions named;
  named.SetSlide("Right ");
  // The name beats the number 1 given beside it, and it is matched in spite of the capital and the
  // trailing space: "Right " finds "right", index 2.
  open(first, named, 1);
  EXPECT_EQ(manager.CurrentSlideIndex, 2);

  manager.GoToSlide(1, false);
  manager.UpdateOptionsSlideIndex();
  manager.ShowPage(first, manager.GetPageOptions());  // the slide remembered in the options wins
  pass(1);
  EXPECT_EQ(manager.CurrentSlideIndex, 1);
}

// The options travel with the page, both through a reload and through the history, so match 7 and
// slide 1 have to survive both ways.
TEST_F(NavigationTest, APageComesBackWhereItWasLeftAndAboutTheSame) {
  const PageOptions about = MatchPage{.match = 7};
  open(second, about);
  manager.GoToSlide(1, false);
  manager.ReloadPage();
  pass(1);
  EXPECT_EQ(manager.GetPageOptions().Get<MatchPage>().match, 7);
  EXPECT_EQ(manager.CurrentSlideIndex, 1);

  open(first);
  ASSERT_TRUE(manager.GoBackHistory(true));
  pass(1);
  EXPECT_EQ(manager.GetPageOptions().Get<MatchPage>().match, 7);
  EXPECT_EQ(manager.CurrentSlideIndex, 1);
}

// Distance and speed both count. 256 units in a second fall back, 154 in a tenth of a second turn
// the page, and so do 500 in a second, about 39 percent of the width.
TEST_F(NavigationTest, ASlowShortDragSettlesBackAFlickAndALongOneTurn) {
  drag({200, 0}, {-56, 0}, 1);  // a fifth of the width
  pass(1);
  EXPECT_EQ(manager.CurrentSlideIndex, 0);
  EXPECT_EQ(rowPlace(), 0);

  drag({200, 0}, {46, 0}, 0.1);  // an eighth, at once
  pass(1);
  EXPECT_EQ(manager.CurrentSlideIndex, 1);
  EXPECT_EQ(rowPlace(), -1280);

  drag({300, 0}, {-200, 0}, 1);
  pass(1);
  EXPECT_EQ(manager.CurrentSlideIndex, 2);
  EXPECT_EQ(slide(1)->opacity(), 0);
  EXPECT_EQ(slide(2)->opacity(), 1);
}

TEST_F(NavigationTest, TheRowGivesWayLikeRubberBeyondItsEnds) {
  press({0, 0});
  // The first 20 units get the drag going and are left out of the measurement. Of the next 100 the
  // row follows 30.
  moveTo({20, 0});
  const double atTheEnd = rowPlace();
  moveTo({120, 0});
  EXPECT_NEAR(rowPlace() - atTheEnd, 30, 0.1);
  lift();
  pass(1);
  EXPECT_EQ(rowPlace(), 0);
}

TEST_F(NavigationTest, ASlideIsShownOnceOrEachTimeAsItIsSet) {
  EXPECT_EQ(slide(0)->shown, 1);
  // Slide 1 is entered twice and counts 2. Slide 0 is also entered twice more but stays at the 1
  // it had from the opening.
  for (const int index : {1, 0, 1, 0}) {
    manager.GoToSlide(index, true);
    pass(1);
  }
  EXPECT_EQ(slide(0)->shown, 1);
  EXPECT_EQ(slide(1)->shown, 2);
}

TEST_F(NavigationTest, AFingerThatSwipesDoesNotTapAndABlockedPageStays) {
  int taps = 0;
  auto* button = slide(0)->findChild<MainButton*>("button");
  button->ButtonClick = [&] { ++taps; };

  drag({0, 0}, {60, 0}, 0.1);
  pass(1);
  EXPECT_EQ(taps, 0);
  tap(*button);
  EXPECT_EQ(taps, 1);

  PageHold lesson, other;
  lesson.set(true);
  other.set(true);
  // Two holds were set and one is released, so the page must still be blocked by the other.
  other.set(false);
  drag({300, 0}, {-300, 0}, 0.2);
  pass(1);
  EXPECT_EQ(manager.CurrentSlideIndex, 0);
  lesson.set(false);
  EXPECT_FALSE(PageManager::IsSlidingBlocked());
}

TEST_F(NavigationTest, ATapThatSlipsIsNoSwipe) {
  int taps = 0;
  auto* button = slide(0)->findChild<MainButton*>("button");
  button->ButtonClick = [&] { ++taps; };
  // Lengths on the glass, turned into scene units. A finger may slip 1.7 mm to either side, and 4
  // mm up or down, where no page would turn.
  const double slip = Touchscreen::millimetres(1.7), further = Touchscreen::millimetres(4);
  for (const QPointF way : {QPointF(slip, 0), {-slip, 0}, {0, further}}) {
    drag(button->worldPosition(), button->worldPosition() + way, 0.03);
    pass(1);
  }
  EXPECT_EQ(taps, 3);
}

TEST_F(NavigationTest, ThePageFollowsTheFingerThatSwipesWhereverAnotherRests) {
  Touchscreen glass;
  const QPointF edge(-600, -300);
  // This finger rests at the edge during the whole drag, and the row must follow the other one.
  glass.press(1, edge), frame();
  drag({300, 0}, {-200, 0}, 0.5);
  pass(1);
  EXPECT_EQ(rowPlace(), -1280);
  glass.lift(1, edge), frame();

  press({300, 0});
  moveTo({-200, 0});
  // Now the resting finger comes in the middle of the swipe, and the swipe must still end with a
  // turn when its own finger lifts.
  glass.press(1, edge), frame();
  lift();
  pass(1);
  EXPECT_EQ(rowPlace(), -2560);
  glass.lift(1, edge), frame();
}

TEST_F(NavigationTest, RemovingASlideKeepsTheCurrentOne) {
  manager.GoToSlide(2, false);
  Slide* right = manager.CurrentSlide;
  // The slide before the current one goes: the index falls from 2 to 1 and the place from 2560 to
  // 1280, but the current slide stays the same object.
  manager.CurrentPage->RemoveSlide(slide(1));
  pass(0.5);
  EXPECT_EQ(manager.CurrentSlide, right);
  EXPECT_EQ(manager.CurrentSlideIndex, 1);
  EXPECT_EQ(manager.CurrentNumberOfSlides, 2);
  EXPECT_EQ(right->localPosition().x(), 1280);
}

TEST_F(NavigationTest, AModalThatInterruptsASwipeCanBeAnswered) {
  press({0, 0});
  moveTo({-200, 0});
  ModalConfig::PopErrorMessage("Broken");
  frame();
  lift();
  pass(1);
  tap(*onTop<DataError_MoadalContent>()->buttonClose);
  EXPECT_FALSE(Modal::Instance().IsVisible());
  pass(1);
  EXPECT_EQ(rowPlace(), 0);  // the row does not stay where the finger left it
}

TEST_F(NavigationTest, AFingerThatWasThereBeforeThePageCouldMoveCountsFromThen) {
  manager.GoToSlide(1, false);
  // Leaves an old touch far to the left. A swipe measured from there to 340 would be 940 units
  // long.
  tap({-600, 0});
  PageHold hold;
  hold.set(true);
  press({400, 0});
  hold.set(false);
  // The page was held when the finger came down at 400, so the way from there to here must not
  // count towards a turn.
  moveTo({370, 0});
  moveTo({340, 0});
  lift();
  pass(1);
  EXPECT_EQ(manager.CurrentSlideIndex, 1);
}

TEST_F(NavigationTest, SlidesCanBeRemovedWhileThePageOpens) {
  manager.ShowPage(second);
  // A QPointer becomes null when its page is destroyed, which lets the loop stop at the first
  // frame where the old page is gone and the new one is there.
  const QPointer<OrvanePage> old = manager.CurrentPage;
  while (old || !manager.CurrentPage) frame();
  manager.CurrentPage->RemoveSlide(slide(2));
  stage().resized.raise();  // a keyboard opens at this moment
  pass(1);
  EXPECT_EQ(manager.CurrentNumberOfSlides, 2);
  EXPECT_EQ(manager.CurrentSlide, slide(0));
}

TEST_F(NavigationTest, AnotherSlideTakesThePlaceOfARemovedOne) {
  manager.GoToSlide(2, false);
  // Posted to the frame loop, so the current slide disappears from within a frame and not between
  // two.
  frameLoop().post([&] { manager.CurrentPage->RemoveSlide(slide(2)); });
  pass(0.5);
  ASSERT_TRUE(manager.CurrentSlide);
  EXPECT_EQ(manager.CurrentSlide->opacity(), 1);
  EXPECT_EQ(rowPlace(), -manager.CurrentSlide->localPosition().x());
}
