#include "match3d/camera/Lens.h"

#include <gtest/gtest.h>

TEST(LensTest, ARingOfManyCornersEndsAtTheEdgesOfThePicture) {
  const QSize picture(400, 200);
  const Lens lens({.eye = {0, 10, 30}, .target = {0, 0, 0}}, picture);
  std::vector<QVector3D> ring;
  for (int corner = 0; corner < 90; ++corner) {
    const float angle = float(corner) * 4 * float(M_PI) / 180;
    ring.emplace_back(40 * std::cos(angle), 0, 40 * std::sin(angle));
  }
  const QRectF outline = lens.outline(ring).boundingRect();
  EXPECT_TRUE(QRectF(-21, -11, 442, 222).contains(outline));
  EXPECT_GT(outline.width(), picture.width());
}
