#include "match3d/stadium/Arena.h"

#include <gtest/gtest.h>

TEST(ArenaTest, SeesTheStandsStraightAhead) {
  const Camera camera{.eye = {0, 1.5f, 30}, .target = {0, 1.5f, 0}, .fieldOfView = 30};
  const QSize pixels(5, 21);  // the column in the middle looks along both sides
  const QImage picture = Arena().draw(camera, pixels, 0, 0, 1);
  const QImage shifted = Arena().draw({{0.01f, 1.5f, 30}, {0.01f, 1.5f, 0}, 30}, pixels, 0, 0, 1);
  for (int y = 0; y < pixels.height(); ++y) {
    EXPECT_LT(std::abs(qGray(picture.pixel(2, y)) - qGray(shifted.pixel(2, y))), 25) << y;
  }
}
