/*
 * Tries single widgets on a bare stage, without a page or a server. Each test puts its widget
 * below one root item, acts on it, lets some time pass where something moves or is laid out, and
 * compares positions, sizes or texts. The root is destroyed after the test.
 */
#include <QQmlComponent>

#include "platform/items/Label.h"
#include "platform/scene/Templates.h"
#include "put.h"
#include "testing/Play.h"
#include "ui/effects/Shaking.h"
#include "ui/widgets/clubs/TeamForm.h"
#include "ui/widgets/lists/CustomSwipe.h"
#include "ui/widgets/panels/CalendarIcon.h"

class WidgetsTest : public Play {
 protected:
  void TearDown() override { root->destroy(); }

  SceneItem* root = copyTemplate<SceneItem>("CalendarIcon", stage().canvas());
};

TEST_F(WidgetsTest, ATemplateThatLacksAWidgetIsTold) {
  // In this style the test program is started anew for the death test and runs up to it again,
  // instead of being forked while other threads are running.
  testing::GTEST_FLAG(death_test_style) = "threadsafe";  // templates are read in a thread of their own
  QQmlComponent row(&stage().engine());
  const auto make = [&row](const QByteArray& content) {
    row.setData("import Zyk.Demo\nimport Zyk.Platform\nStandingCellViewBehaviour {" + content + "}", QUrl("Row.qml"));
    delete row.create();
  };
  make("Label { id: place } Label { id: club } Label { id: points }");
  // An id alone isn't enough: the club is there, but as a SceneItem, and so it counts as lacking.
  // The complete row above shows that the builder itself doesn't end the program.
  EXPECT_DEATH(make("Label { id: place } SceneItem { id: club }"), "Row.qml: no Label.* with the id club for Standing");
}

TEST_F(WidgetsTest, AFallenPriceShowsWhatItLost) {
  auto* price = copyTemplate<Label>("TextThatShakesOff", root);
  price->setSize({200, 40});
  const QPointF home = price->worldPosition();
  ZarvoHelper::ShakeIt(1300, 5000, *price);
  pass(0.25);
  EXPECT_NE(price->worldPosition(), home);
  price->setLocalPosition(price->localPosition() + QPointF(20, 0));  // its row has other words now
  pass(0.25);
  // Comes while the first loss is still on the screen. 5000 - 1300 = 3700 and 3700 - 700 = 3000,
  // hence 3K. The price has to rest at its shifted place, not at the one where the first shaking
  // began.
  ZarvoHelper::ShakeIt(700, 3700, *price);
  pass(0.6);
  EXPECT_EQ(price->text(), "<sprite=3>3K");
  EXPECT_EQ(price->worldPosition(), home + QPointF(20, 0));
  EXPECT_EQ(price->findChild<Label*>()->text(), "-1,300");
  pass(3);
  EXPECT_EQ(price->findChild<Label*>(), nullptr);
}

TEST_F(WidgetsTest, WhatShakesComesToRestWhereItWas) {
  // A place other than the origin, so that a shaking that ends at zero would be noticed.
  root->setLocalPosition({30, 40});
  ZarvoHelper::ScreenShake(*root, 4);
  pass(0.1);
  EXPECT_NE(root->localPosition(), QPointF(30, 40));
  pass(0.6);
  EXPECT_EQ(root->localPosition(), QPointF(30, 40));
}

TEST_F(WidgetsTest, TextGrowsAgainWhenItsPlaceGetsNarrower) {
  auto* words = put<Label>(root);
  words->setProperty("wraps", true);
  words->setText("Every great club needs a name that fans can sing");
  words->setWidth(600);
  pass(0.1);
  const double before = words->height();
  words->setWidth(200);
  pass(0.1);
  EXPECT_GT(words->height(), before);
}

TEST_F(WidgetsTest, OnlyAQuickSwipeLeafsThroughAPlace) {
  auto* place = put<CustomSwipe>(root);
  place->setSize(root->size());
  QStringList seen;
  place->OnSwipeLeft = [&] { seen << "left"; };
  place->OnSwipeRight = [&] { seen << "right"; };
  const QPointF middle = place->worldPosition();
  // A drag to the right calls OnSwipeLeft, and one to the left OnSwipeRight.
  drag(middle, middle + QPointF(200, 0), 0.2);
  drag(middle, middle - QPointF(200, 0), 0.2);
  drag(middle, middle + QPointF(50, 0), 0.2);  // too short
  drag(middle, middle + QPointF(70, 0), 1);    // too slow
  EXPECT_EQ(seen, QStringList({"left", "right"}));
}

TEST_F(WidgetsTest, TheFormFadesTowardsThePast) {
  using testing::ElementsAre;
  auto* form = copyTemplate<TeamForm>("TeamForm", root);
  const auto strengths = [form] {
    std::vector<double> found;
    for (const QQuickItem* box : form->boxes->childItems()) found.push_back(box->opacity());
    return found;
  };
  form->ShowForm("wwdlw");
  // The oldest match comes first. The strength rises from 0.25 to 1 in equal steps, here 0.75 / 4
  // = 0.1875. A form of one match has no steps and stands at full strength.
  EXPECT_THAT(strengths(), ElementsAre(0.25, 0.4375, 0.625, 0.8125, 1));
  pass(0.1);
  form->ShowForm("LLWWWWWWWWWD");
  pass(0.1);
  EXPECT_EQ(strengths().size(), 10) << "the oldest make way";
  form->ShowForm("d");
  pass(0.1);
  EXPECT_THAT(strengths(), ElementsAre(1));
}
