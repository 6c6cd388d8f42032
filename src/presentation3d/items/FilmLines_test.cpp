#include "presentation3d/items/FilmLines.h"

#include <gtest/gtest.h>

namespace {

constexpr QSize phone(2340, 1080);

/// Lets a device draw for a minute, which needs so many seconds for a picture of 720 lines.
int linesOf(FilmLines& lines, double secondsFor720) {
  for (int picture = 0; picture < 1800; ++picture) {
    const double share = lines.fit(phone).height() / 720.0;
    lines.took(secondsFor720 * share * share);
  }
  return lines.fit(phone).height();
}

}  // namespace

TEST(FilmLines, FewerWhereTheDeviceFallsBehindAndAllAgainWhenItIsFree) {
  FilmLines lines;
  EXPECT_EQ(lines.fit(phone), QSize(1560, 720));
  EXPECT_EQ(lines.fit({800, 450}), QSize(800, 450));  // a small place has no more than its pixels
  EXPECT_EQ(linesOf(lines, 0.025), 720);
  EXPECT_EQ(linesOf(lines, 0.060), 480);  // in time again, and no coarser than that takes
  EXPECT_EQ(linesOf(lines, 0.500), 400);
  EXPECT_EQ(linesOf(lines, 0.010), 720);
}

TEST(FilmLines, AHiccupChangesNothing) {
  FilmLines lines;
  linesOf(lines, 0.015);
  lines.took(3);
  EXPECT_EQ(lines.fit(phone).height(), 720);
}
