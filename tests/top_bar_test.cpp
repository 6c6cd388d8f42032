/*
 * Checks the slide markers, the counts of cash and credits and the lifting of the bar above a demo
 * page. SetUp() puts known amounts into the DataManager and on the labels. A test then changes the
 * amounts with own(), calls UpdateCurrencies() and lets time run with pass() to see a count begin,
 * go on or end. The bar belongs to the one PageManager, which the tests reach by Instance().
 */
#include "Found.h"
#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "testing/Play.h"
#include "testing/demo/Demo.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/PageAssistantButton.h"
#include "ui/chrome/SlideMarker.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/navigation/LoadingSpinner.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

/// The bar above a page of three slides.
class TopBarTest : public Play {
 protected:
  void SetUp() override {
    PageConfig::AddPage({PageState::Page_Training, "DemoPage"});
    TutorialProgress::MarkALLEventsAsCompleted();
    own(1000, 50);
    pages.ShowPage(PageState::Page_Training);
    pass(1);
    // own() changes only the stored amounts, so the labels are brought up to date here; the tests
    // rely on starting from 1K and 50.
    bar.UpdateCurrencyLabelsNow();
    bar.UpdateZarvoLabelNow(false);
  }

  static void own(qint64 cash, qint64 credits) {
    DataManager::Instance().CASH = cash;
    DataManager::Instance().ZARVO = credits;
  }

  // value() gives null past the last marker, so ASSERT_TRUE(marker(2)) fails instead of reading
  // out of range.
  Found<SlideMarker> marker(int index) const {
    QList<SlideMarker*> markers = bar.scrollContainer->findChildren<SlideMarker*>(Qt::FindDirectChildrenOnly);
    return markers.value(index);
  }

  QString cash() const { return bar.buttonCash->labelText->shownText().trimmed(); }
  QString credits() const { return bar.buttonZarvo->labelText->shownText().trimmed(); }

  PageManager& pages = PageManager::Instance();
  TopAppBar& bar = *pages.topAppBar;
};

TEST_F(TopBarTest, AMarkerForEachSlideFollowsTheSwipeAndLeadsThere) {
  EXPECT_TRUE(bar.pageTitle->shownText().endsWith(" left")) << bar.pageTitle->text().toStdString();
  ASSERT_TRUE(marker(2));
  // Half way on from slide 1: with markers 1 and 2 at x 100 and 200, the active one has to stand
  // at 150.
  pages.OnSwipe.raise(0.5, 1);
  EXPECT_DOUBLE_EQ(bar.activeSlide->x(), (marker(1)->x() + marker(2)->x()) / 2);

  tap(*marker(2));
  pass(0.1);
  const double underWay = bar.activeSlide->x();
  pages.OnSwipe.raise(0, 0);
  EXPECT_EQ(bar.activeSlide->x(), underWay) << "a marker on its way takes no notice of the row";
  pass(1);
  EXPECT_EQ(pages.CurrentSlideIndex, 2);
  EXPECT_DOUBLE_EQ(bar.activeSlide->x(), marker(2)->x());
  EXPECT_TRUE(bar.pageTitle->shownText().endsWith(" right"));
}

TEST_F(TopBarTest, MarkersShareTheRoomOfEachWindow) {
  tap(*marker(2));
  pass(1);
  QWindow& window = stage().window();
  const QSize before = window.size();
  // The size from the start comes last, so the window is left as it was found.
  for (const QSize size : {QSize(1560, 720), QSize(1280, 720), before}) {
    window.resize(size);
    pass(0.1);
    EXPECT_NEAR(marker(2)->x() + marker(2)->width(), bar.scrollContainer->width(), 0.01) << size.width();
    EXPECT_DOUBLE_EQ(bar.activeSlide->x(), marker(2)->x());
  }
}

TEST_F(TopBarTest, CountsToWhatTheUserOwns) {
  own(3000, 50);
  bar.UpdateCurrencies();
  pass(1);
  EXPECT_NE(cash(), "1K");
  EXPECT_NE(cash(), "3K");

  own(9000, 40);  // the next reply, while the first count runs
  bar.UpdateCurrencies();
  // 1.9 seconds after the first amount the label must have got to 3K at least, although a new goal
  // has come in between.
  pass(0.9);
  EXPECT_EQ(cash().left(1).toInt() >= 3, true) << cash().toStdString();
  pass(1);
  EXPECT_EQ(cash(), "9K");
  EXPECT_EQ(credits(), "40");
}

TEST_F(TopBarTest, ACounterWaitsForTheRewardThatFliesToIt) {
  // Holds back the cash alone: the credits reach 60 while the cash stays at 1K until
  // ResumeCurrencies().
  bar.delayCurrencyCount = true;
  own(5000, 60);
  bar.UpdateCurrencies();
  pass(2);
  EXPECT_EQ(cash(), "1K");
  EXPECT_EQ(credits(), "60");
  bar.ResumeCurrencies();
  pass(2);
  EXPECT_EQ(cash(), "5K");
}

TEST_F(TopBarTest, MoneyThatComesWhileTheBarReturnsNeitherStopsItNorLosesItsPlace) {
  const QPointF place = bar.currencyCanvas->worldPosition();
  bool isBack = false;
  bar.LiftTopBarUp();
  pass(1);
  bar.LiftTopBarDown([&] { isBack = true; });
  pass(0.1);
  own(5000, 60);
  bar.UpdateCurrencies();
  pass(1);
  EXPECT_TRUE(isBack);
  EXPECT_EQ(bar.localPosition().y(), 0);
  pass(2);
  EXPECT_EQ(bar.currencyCanvas->worldPosition(), place);
}

TEST_F(TopBarTest, ShowsAmountsAtOnceWhenTheBarIsHidden) {
  pages.ShowTopBar(false);
  own(7000, 70);
  bar.UpdateCurrencies();
  // No time passes before the labels are read, so a count that needs frames would still show 1K.
  pages.ShowTopBar(true);
  EXPECT_EQ(cash(), "7K");
  EXPECT_EQ(credits(), "70");
}

TEST_F(TopBarTest, TheCreditsWaitForTheStoreBeforeTheShopOpens) {
  std::function<void()> isLoaded;
  bar.loadStore = [&](std::function<void()> whenLoaded) { isLoaded = std::move(whenLoaded); };
  tap(*bar.buttonZarvo);
  pass(0.1);
  ASSERT_TRUE(isLoaded);
  EXPECT_TRUE(pages.loadingSpinner->IsShown());
  isLoaded();
  EXPECT_FALSE(pages.loadingSpinner->IsShown());
  // The function refers to a local of this test, so it must not stay in the bar.
  bar.loadStore = nullptr;
}
