/*
 * Checks that labels, pictures, plates and paths look right when a property changes after they
 * were drawn. make() puts an item on the stage's canvas, and expectSeen() compares images of a
 * changed item with those of a new one that had the value before it was first looked at. Two
 * checks do without expectSeen(): a label that gets its width back, and a path that changes while
 * it is shown.
 */
#include "platform/items/Label.h"
#include "platform/items/PathPicture.h"
#include "platform/items/Picture.h"
#include "platform/items/Plate.h"
#include "testing/Play.h"

namespace {

struct Change {
  const char* property;
  QVariant value;
};

/// Items keep what they have drawn and laid out. Whatever changes later must look as if it had always been so.
class LateChangesTest : public Play {
 protected:
  template <class Item>
  std::unique_ptr<Item> make(const char* content, const QVariant& shown) {
    auto item = std::make_unique<Item>(stage().canvas());
    item->setSize({160, 90});
    item->setProperty(content, shown);
    return item;
  }

  // Each change has to pass twice: the image must differ from the one before, or the change went
  // unseen, and must equal that of a new item, or something old was left over.
  template <class Item>
  void expectSeen(const char* content, const QVariant& shown, const std::vector<Change>& changes) {
    // Every change starts from a new item, so that changes don't add up.
    for (const auto& [property, value] : changes) {
      auto item = make<Item>(content, shown);
      const QImage before = look();
      // setProperty() returns false for a property that the class doesn't declare, so a misspelt
      // name stops here.
      ASSERT_TRUE(item->setProperty(property, value)) << property;
      const QImage after = look();
      EXPECT_NE(after, before) << property;
      // The assignment destroys the changed item, which therefore can't show up in the next image.
      item = make<Item>(content, shown);
      item->setProperty(property, value);
      EXPECT_EQ(look(), after) << property;
    }
  }
};

TEST_F(LateChangesTest, AreSeenInTexts) {
  const std::vector<Change> changes{{"text", "Away"},
                                    {"font", Look::title()},
                                    {"color", QColor(Qt::red)},
                                    {"align", int(Label::Align::Right)},
                                    {"across", int(Label::Across::Top)},
                                    {"isOutlined", true},
                                    {"width", 30},
                                    {"height", 50}};
  for (const char* text : {"Home", "<b>Home</b>", "Home and away, again and again"}) {
    expectSeen<Label>("text", text, changes);
  }
  // Wrapping shows only in a text too long for one line; a short one would look the same before
  // and after.
  expectSeen<Label>("text", "Home and away, again and again", {{"wraps", true}});
}

TEST_F(LateChangesTest, ATextThatWasDrawnNarrowerTakesTheWidthThatItNeeds) {
  auto label = make<Label>("text", "Hohenschwangau");
  label->setWidth(150);
  look();
  const double needed = label->childItems().first()->implicitWidth();
  // If the text fitted into 150, nothing would have been squeezed and the rest would prove
  // nothing.
  ASSERT_GT(needed, label->width());
  label->setWidth(needed);
  const QImage widened = look();
  label = make<Label>("text", "Hohenschwangau");
  label->setWidth(needed);
  EXPECT_EQ(look(), widened);
}

TEST_F(LateChangesTest, AreSeenInPictures) {
  expectSeen<Picture>("sprite", "icons/attackCard",
                      {{"sprite", "icons/back"},
                       {"tint", QColor(Qt::red)},
                       {"isGrey", true},
                       {"fit", int(Picture::Fit::Stretch)},
                       {"fillAmount", 0.3},
                       {"isRound", true},
                       {"width", 50}});
}

TEST_F(LateChangesTest, AreSeenInPlates) {
  expectSeen<Plate>("edgeWidth", 4,
                    {{"color", QColor(Qt::red)},
                     {"low", QColor(Qt::red)},
                     {"radius", 20},
                     {"edge", QColor(Qt::red)},
                     {"edgeWidth", 9},
                     {"height", 50}});
}

TEST_F(LateChangesTest, AreSeenInPaths) {
  QQmlComponent component(&stage().engine());
  component.setData("import QtQuick; Path { PathLine { x: 90; y: 40 } PathLine { x: 20; y: 70 } }", {});
  const std::unique_ptr<QObject> path(component.create());
  expectSeen<PathPicture>("path", QVariant::fromValue(static_cast<QQuickPath*>(path.get())),
                          {{"color", QColor(Qt::red)}, {"low", QColor(Qt::red)}, {"edgeWidth", 9}});

  // Here the item keeps its path and the path itself changes, so the item has to notice without
  // another setPath().
  const auto line = make<PathPicture>("edgeWidth", 9);
  line->setPath(static_cast<QQuickPath*>(path.get()));
  const QImage before = look();
  path->setProperty("startX", 60);
  EXPECT_NE(look(), before);
}

}  // namespace
