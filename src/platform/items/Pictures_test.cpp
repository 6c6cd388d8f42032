#include "platform/items/Pictures.h"

#include "testing/Play.h"

/// Rays and glows are yellow as they are drawn, and shine blue behind a blue card.
TEST(Tint, LightTakesItWhateverItsOwnColour) {
  QImage light(1, 1, QImage::Format_ARGB32_Premultiplied);
  light.setPixelColor(0, 0, QColor(255, 200, 0, 60));
  const QColor blue(0, 80, 255);
  const QColor shown = Pictures::tinted(light, blue, false).pixelColor(0, 0);
  EXPECT_EQ(shown.alpha(), 60);
  EXPECT_LT(shown.red(), 10);
  EXPECT_GT(shown.blue(), 180);
}

TEST(Tint, SolidColoursAreMultiplied) {
  QImage shirt(1, 1, QImage::Format_RGB32);
  shirt.fill(QColor(255, 128, 0));
  EXPECT_EQ(Pictures::tinted(shirt, QColor(100, 100, 100), false).pixelColor(0, 0), QColor(100, 50, 0));
  EXPECT_EQ(Pictures::tinted(shirt, QColor(255, 255, 255, 128), false).pixelColor(0, 0).alpha(), 128);
}

/// Shirts are dressed dot by dot: an image of another size would be read beyond its end.
TEST(Pictures, AMissingOneIsAsLargeAsWantedAndSeeThrough) {
  const QImage shirt = Pictures::draw("shirts/nobody wears this", {.size = {256, 256}, .tint = Qt::red});
  ASSERT_EQ(shirt.size(), QSize(256, 256));
  EXPECT_EQ(shirt.pixelColor(128, 128).alpha(), 0);
  EXPECT_EQ(takeLog().size(), 1);
}
