/*
 * Checks the reading of foreign pictures from files made in memory. One test takes good pictures
 * through it and looks at size, colour and leftover notes; the other hands it files that have to
 * come back as null, and then tries the exact limit of pixels.
 */
#include "platform/items/OutsidePicture.h"

#include <gtest/gtest.h>

#include <QBuffer>
#include <QImageWriter>

namespace {

QByteArray written(const QImage& picture, const char* format) {
  QBuffer file;
  QImageWriter(&file, format).write(picture);
  return file.data();
}

QImage photo(QSize size) {
  QImage photo(size, QImage::Format_RGB32);
  photo.fill(QColor(200, 30, 30));
  return photo;
}

}  // namespace

TEST(OutsidePicture, IsMadeSmallAndBringsNothingElseAlong) {
  QImage large = photo({1500, 1000});
  for (const char* format : {"png", "jpeg"}) {
    const QImage read = readOutsidePicture(written(large, format));
    // 1000 * 512 / 1500 is 341.3, so the shorter side becomes 341.
    EXPECT_EQ(read.size(), QSize(512, 341)) << format;
    // JPEG loses a little, so the red needn't be exact.
    EXPECT_NEAR(read.pixelColor(300, 200).red(), 200, 3) << format;
  }
  large.setText("Note", QString(5'000'000, 'a'));  // a few thousand bytes in the file
  EXPECT_TRUE(readOutsidePicture(written(large, "png")).textKeys().isEmpty());
  // Below 512 on both sides nothing is scaled, and PNG keeps each pixel.
  EXPECT_EQ(readOutsidePicture(written(photo({75, 50}), "png")), photo({75, 50}));
}

TEST(OutsidePicture, IsRefusedWhenItIsAnotherKindOfFileOrDamagedOrTooMuch) {
  const QByteArray png = written(photo({300, 200}), "png"), jpeg = written(photo({300, 200}), "jpeg");
  // Cutting and repeating begin at the scan, so that the headers before it stay whole. The repeats
  // leave out the last two bytes, the end mark, at which the counting of scans would stop.
  const qsizetype scan = jpeg.indexOf("\xFF\xDA");
  const QByteArray promise = QByteArray::fromHex(
      "89504e470d0a1a0a"
      "0000000d494844520000ea600000ea6008020000000fb0e215"
      "0000000849444154789c030000000001480689d2");
  const std::pair<const char*, QByteArray> files[]{
      {"nothing", ""},
      {"no picture", "<html>"},
      {"a drawing that names a file",
       R"(<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><image href="/dev/zero" width="9" height="9"/></svg>)"},
      {"a moving picture", QByteArray::fromBase64("R0lGODlhAQABAIAAAP///wAAACwAAAAAAQABAAACAkQBADs=")},
      {"a promise of 60000 x 60000 pixels", promise},
      {"half a PNG", png.left(png.size() / 2)},
      {"half a JPEG", jpeg.left(scan + (jpeg.size() - scan) / 2)},
      {"a JPEG to be read a thousand times",
       jpeg.left(scan) + jpeg.mid(scan, jpeg.size() - scan - 2).repeated(1000) + "\xFF\xD9"},
  };
  for (const auto& [name, file] : files) EXPECT_TRUE(readOutsidePicture(file).isNull()) << name;
  // 300 x 200 is exactly 60,000 pixels: as many as allowed pass, one fewer refuses. A PNG that had
  // to be read whole would have only a quarter of that limit.
  for (const QByteArray& file : {png, jpeg}) {
    EXPECT_FALSE(readOutsidePicture(file, 60'000).isNull());
    EXPECT_TRUE(readOutsidePicture(file, 59'999).isNull());
  }
}
