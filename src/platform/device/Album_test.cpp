/*
 * Draws the same small picture again and again through Album and counts the drawings. An intact
 * file must spare the drawing; a shortened or altered one must cause exactly one more, which also
 * replaces the file for the next round.
 */
#include "platform/device/Album.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QThreadPool>

#include "platform/device/DataFolder.h"

TEST(AlbumTest, DrawsOnceAndAnewWhenThePictureIsDamaged) {
  int drawn = 0;
  const auto picture = [&drawn] {
    const QImage shown = Album::drawnOnce(7, [&drawn] {
      ++drawn;
      QImage drawing(3, 2, QImage::Format_ARGB32_Premultiplied);
      drawing.fill(qRgba(10, 20, 30, 255));
      drawing.setPixel(2, 1, qRgba(0, 0, 0, 0));
      drawing.setOffset({40, 50});
      return drawing;
    });
    QThreadPool::globalInstance()->waitForDone();  // it is written beside the frames
    return shown;
  };
  const QImage first = picture();
  EXPECT_EQ(picture(), first);
  EXPECT_EQ(picture().offset(), first.offset());
  EXPECT_EQ(drawn, 1);

  const QDir folder(cacheFolder() + "/drawn");
  const auto damage = [&folder](const std::function<void(QFile&)>& change) {
    for (const QString& name : folder.entryList(QDir::Files)) {
      QFile file(folder.filePath(name));
      ASSERT_TRUE(file.open(QIODevice::ReadWrite));
      change(file);
    }
  };
  // Shorter than the header of six 4-byte fields, so reading already fails there.
  damage([](QFile& file) { file.resize(20); });
  EXPECT_EQ(picture(), first);
  EXPECT_EQ(drawn, 2);
  // Byte 12 begins the left offset; byte 40 is 16 past the header, in the fifth pixel. The size
  // still fits, so only the checksum can tell.
  for (const int at : {12, 40}) {  // where it stands, and one of its dots
    damage([at](QFile& file) { file.seek(at), file.putChar('?'); });
    EXPECT_EQ(picture(), first);
    EXPECT_EQ(picture().offset(), first.offset());
  }
  EXPECT_EQ(drawn, 4);
}
