#include "platform/scene/Look.h"

#include <gtest/gtest.h>

#include "platform/scene/isLegible.h"

TEST(Look, TextCanBeReadOnEveryColourThatAClubMayHave) {
  for (int red = 0; red < 256; red += 15) {
    for (int green = 0; green < 256; green += 15) {
      for (int blue = 0; blue < 256; blue += 15) {
        const QColor ground(red, green, blue);
        EXPECT_TRUE(isLegible(Look::inkOn(ground), ground)) << ground.name().toStdString();
      }
    }
  }
  EXPECT_FALSE(isLegible(Look::white(), 0x6EC1E4)) << "2 to 1";
}
