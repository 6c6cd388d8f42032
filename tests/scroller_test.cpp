/*
 * Moves a list of demo rows by jumps, drags, resizing and refilling, and checks its position, the
 * rows in sight and the views that show them. Each test gets a fresh copy of the template with
 * 10'000 rows, which some replace by a shorter set. Splitters stand at the indices that ten
 * divides, and the other rows carry their own index as text, so a text proves which data a view
 * shows. Time passes only when a test steps it, so glides and springs can be measured at chosen
 * moments.
 */
#include "ui/widgets/lists/Scroller.h"

#include "platform/Translations.h"
#include "platform/scene/Templates.h"
#include "testing/Play.h"
#include "testing/demo/DemoCell.h"

/// A list of 600 by 700 units in the middle of the canvas, every tenth row a thin splitter.
class ScrollerTest : public Play {
 protected:
  // A splitter and nine rows take 25 + 9 * 75 = 700 units, exactly the height the list starts
  // with.
  static constexpr double rowHeight = 75, splitterHeight = 25;

  void SetUp() override {
    list->setSize({600, 700});
    list->setLocalPosition({0, 0});
    list->AddKind<DemoCell>();
    list->AddKind<DemoSplitterCell>();
    list->SetRows(rows(10'000));
  }
  void TearDown() override { delete list; }

  static Scroller::Rows rows(int count) {
    Scroller::Rows rows;
    for (int i = 0; i < count; ++i) {
      if (i % 10 == 0)
        rows.push_back(std::make_shared<DemoSplitter>());
      else
        rows.push_back(std::make_shared<DemoRow>(i));
    }
    return rows;
  }

  // The row must be in sight and must not be a splitter, or there is no DemoCell to read from.
  QString textAt(int index) const { return qobject_cast<DemoCell*>(list->CellViewAt(index))->title->text(); }

  Scroller* list = copyTemplate<Scroller>("Widgets/Scroller", stage().canvas());
};

TEST_F(ScrollerTest, OnlyRowsInSightHaveAViewAndViewsAreUsedAgain) {
  const int views = int(list->content->childItems().size());
  EXPECT_LT(views, 14);
  list->JumpToDataIndex(5005);
  EXPECT_EQ(list->FirstVisibleIndex(), 5005);
  EXPECT_EQ(textAt(5006), "Row 5006");
  // After a jump over thousands of rows hardly a view more exists, so the old ones were filled
  // with new data.
  EXPECT_LE(list->content->childItems().size(), views + 2);

  bool hasArrived = false;
  list->JumpToDataIndex(0, 0.5, ease::outCubic, [&] { hasArrived = true; });
  EXPECT_TRUE(list->isScrolling());
  pass(1);
  EXPECT_TRUE(hasArrived);
  EXPECT_EQ(list->position(), 0);
}

TEST_F(ScrollerTest, FollowsTheFingerGlidesOnAndSpringsBack) {
  drag({0, -200}, {0, 200}, 0.2);
  const double let = list->position();
  EXPECT_GT(let, 300);
  pass(1);
  EXPECT_GT(list->position(), let + 100);

  list->setPosition(0);
  pass(3);
  // Set again, since what was left of the glide may have moved the list during the three seconds.
  list->setPosition(0);
  press({0, 0});
  for (int i = 1; i <= 10; ++i) moveTo({0, -20.0 * i});
  // The finger has pulled 200 units past the top; the list follows, but by less than that.
  EXPECT_LT(list->position(), -50);
  EXPECT_GT(list->position(), -200);
  lift();
  pass(2);
  EXPECT_EQ(list->position(), 0);
}

TEST_F(ScrollerTest, AListThatIsFilledAnewWhileItGlidesBeginsAtTheTop) {
  drag({0, -200}, {0, 200}, 0.2);
  list->SetRows(rows(100));
  pass(1);
  EXPECT_EQ(list->position(), 0);
}

TEST_F(ScrollerTest, TheOwnRowIsInSightInEveryWindow) {
  for (const int own : {0, 3, 9, 50, 98, 99}) {
    list->setSize({600, 700});
    list->SetRowsAround(own, rows(100));
    for (const double height : {700.0, 300.0}) {
      // Only the height changes here, so the list itself must keep the own row in sight.
      list->setSize({600, height});
      const CellView* row = list->CellViewAt(own);
      ASSERT_TRUE(row) << own;
      const double top = row->mapToItem(list, {0, 0}).y();
      EXPECT_GE(top, 0) << own;
      EXPECT_LE(top + row->height(), height) << own;
    }
    // Measured at height 300: row 3 ends at 25 + 3 * 75 = 250 and fits, while row 9 ends at 700
    // and needs scrolling.
    EXPECT_EQ(list->position() == 0, own <= 3) << "the list begins at its top where it can";
  }
}

TEST_F(ScrollerTest, AFingerFindsTheRowBelowWhatItCarries) {
  SceneItem carried(stage().canvas());
  carried.setSize({100, 100});
  // It would be found first under the finger, were it not named as the one to leave out.
  carried.takesTaps = true;
  for (const QString language : {"en-GB", "ar-QA"}) {
    translations().setLanguage(language);
    frame();
    press(list->CellViewAt(3)->worldPosition());
    carried.setWorldPosition(list->CellViewAt(3)->worldPosition());
    const QPointF finger = pointer().touches().front().position;
    EXPECT_EQ(pointer().itemUnder<DemoCell>(finger, &carried), list->CellViewAt(3)) << language.toStdString();
    lift();
    frame();
  }
  translations().setLanguage("en-GB");
}

TEST_F(ScrollerTest, KeepsItsPlaceWhenRowsAreAdded) {
  list->SetRows(rows(50));
  list->JumpToDataIndex(20);
  const double place = list->position();
  list->SetRows(rows(100), true);
  EXPECT_EQ(list->position(), place);
  EXPECT_EQ(textAt(21), "Row 21");
  list->setPaddingTop(100);
  // Before row 21 lie 18 rows and the splitters 0, 10 and 20: 100 + 1350 + 75 = 1525.
  EXPECT_EQ(list->CellViewAt(21)->y(), 100 + 18 * rowHeight + 3 * splitterHeight);
}

TEST_F(ScrollerTest, BeginsAtTheSameRowInEverySizeUntilItIsMoved) {
  const auto resize = [this](double height) { list->setHeight(height), pass(1); };
  list->SetRowsFrom(92, rows(100));
  resize(300);
  const double place = list->position();
  EXPECT_EQ(list->FirstVisibleIndex(), 92);
  // Rows 92 to 99 take only 600 units, so the list has to begin at 90. It still remembers 92 for
  // the next resize.
  resize(700);  // so much is not left below that row
  EXPECT_LT(list->FirstVisibleIndex(), 92);
  resize(300);
  EXPECT_EQ(list->position(), place);

  list->JumpToDataIndex(40);
  resize(300);
  EXPECT_EQ(list->FirstVisibleIndex(), 40);
}

TEST_F(ScrollerTest, AListThatFitsStandsStill) {
  list->SetRows(rows(5));
  press({0, -200});
  moveTo({0, 0});
  moveTo({0, 100});
  EXPECT_EQ(list->position(), 0);
  lift();
}
