#include <random>

#include "platform/scene/Templates.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "testing/Play.h"

namespace {

constexpr int clubs = 8;
constexpr int nobody = -1;

/// The clubs' shirts differ by their hue, so that a picture tells whose it is.
Zarvo::ClubKit kitOf(int club) {
  Zarvo::ClubKit kit = Zarvo::ClubKit::CreateDefault();
  kit.shirt_color_1 = kit.shirt_color_2 = QColor::fromHsv(club * 360 / clubs, 255, 220).name().mid(1);
  return kit;
}

int clubOn(const QImage& shirt) {
  const int hue = shirt.pixelColor(shirt.width() / 2, shirt.height() / 2).hsvHue();
  return qRound(double(hue) * clubs / 360) % clubs;
}

/// A row of a list: it stands for a club, and for another one a moment later.
struct Row {
  PhotoShootRequester* picture = copyTemplate<PhotoShootRequester>("PlayerPicture", stage().canvas());
  int club = nobody;

  Row() { picture->photoType = PhotoShootRequester::SHIRT; }

  bool isBlank() const { return !picture->rawImage->hasImage(); }
  bool isRight() const { return !isBlank() && clubOn(picture->rawImage->image()) == club; }
};

class Rows : public Play {
 protected:
  /// Again and again in another size, so that kept pictures don't help out, but that rows share those being taken.
  void show(Row& row, int club) {
    row.club = club;
    if (random_() % 8 == 0) ++size_;
    row.picture->CustomRenderSize(size_);
    row.picture->SetTexture(kitOf(club));
  }

  std::mt19937 random_{7};
  int size_ = 20;  // pixels
};

}  // namespace

TEST_F(Rows, NeverShowAnotherClubHoweverQuicklyTheyAreRecycled) {
  const auto pick = [&](int count) { return int(random_() % unsigned(count)); };
  std::vector<Row> rows(12);
  for (int step = 0; step < 3000; ++step) {
    Row& row = rows[std::size_t(pick(int(rows.size())))];
    switch (pick(8)) {
      case 0:
        row.picture->ReleaseRenderTexture();
        row.club = nobody;
        break;
      case 1:
        row.picture->destroy();
        row = Row();
        break;
      case 2:
        row.picture->setActive(!row.picture->isActive());
        break;
      case 3:
      case 4:
        frame();
        break;
      default:
        show(row, pick(clubs));
    }
    for (const Row& other : rows) ASSERT_TRUE(other.isBlank() || other.isRight()) << "in step " << step;
  }

  for (Row& row : rows) row.picture->setActive(true);
  EXPECT_TRUE(passUntil([&] {
    return std::all_of(rows.begin(), rows.end(),
                       [](const Row& row) { return row.club == nobody ? row.isBlank() : row.isRight(); });
  }));
  for (Row& row : rows) row.picture->destroy();
  frame();
}
