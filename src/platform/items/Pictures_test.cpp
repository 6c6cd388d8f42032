#include "platform/items/Pictures.h"

#include <gtest/gtest.h>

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
