/*
 * Checks the reading of colours case by case, and the random ones by drawing many.
 */
#include "core/util/Colors.h"

#include <set>

#include "testing/Play.h"

TEST(Colors, ReadsColours) {
  const struct {
    const char* text;
    QColor color;
  } cases[]{
      {"", Qt::white},
      {"#abc", QColor(0xaa, 0xbb, 0xcc)},
      {"AABBCC", QColor(0xaa, 0xbb, 0xcc)},
      {"#0102031f", QColor(1, 2, 3)},
      {"#12", Qt::red},
      {"no colour", Qt::red},
  };
  // Comparing QColors includes alpha, so this also checks that the default is opaque.
  for (const auto& [text, color] : cases) EXPECT_EQ(UtilityFunctions::HexToColor(text), color) << text;
  EXPECT_EQ(UtilityFunctions::HexToColor("#010203", 99).alpha(), 99);
  EXPECT_EQ(UtilityFunctions::ColorToHex(QColor(1, 2, 255)), "0102FF");

  std::set<QString> drawn;
  // The set drops repeats, such as black and white, hence the modest bound of 20 for 100 draws.
  for (int i = 0; i < 100; ++i) drawn.insert(ColorUtil::GetRandomSaturatedColor());
  EXPECT_GT(drawn.size(), 20);
  for (const QString& color : drawn) EXPECT_TRUE(QColor(color).isValid() && color.size() == 7) << qPrintable(color);
}
