/*
 * Checks how CDNManager fetches pictures, keeps copies of them in the cache folder and reports
 * failures. Most tests go through load(), which waits for the answer as well as for the writing of
 * the copy, and then count the requests that reached the test server: an unchanged count means
 * that the copy was used. Time is moved by setting the game clock, so no test waits for a copy to
 * grow old.
 */
#include <QBuffer>
#include <QDir>
#include <QFile>
#include <QThreadPool>

#include "Online.h"
#include "core/net/CDNManager.h"
#include "platform/device/DataFolder.h"

/// Files of the content server, and their copies on the device.
class ContentServerTest : public Online {
 protected:
  // Without an empty cache a copy from an earlier test would spoil the counts, and the clock has
  // to come back from where the expiry test left it.
  void SetUp() override {
    QDir(dataFolder() + "/cache").removeRecursively();
    gameClock().setWallTime(QDateTime::currentDateTimeUtc());
  }

  /// Loads the picture and tells how it went: "picture" or the error's code.
  QString load(const QString& file, bool useCache = true) {
    const Owner listener;
    QString outcome;
    CDNManager::Instance()
        .GetBytes(file, useCache)
        ->OnSuccessTexture({listener, [&](const QImage&) { outcome = "picture"; }})
        .OnFail({listener, [&](const QString&, qint64 code) { outcome = QString::number(code); }});
    EXPECT_TRUE(outcome.isEmpty()) << "delivered before the caller could add what he wants";
    EXPECT_TRUE(passUntil([&] { return !outcome.isEmpty(); }));
    // The next load, or a test that damages the copy, must find it completely written.
    QThreadPool::globalInstance()->waitForDone();  // a copy is written beside the frames
    return outcome;
  }

  std::size_t downloads(const QString& file) const { return server.requests(file).size(); }
};

TEST_F(ContentServerTest, APictureIsLoadedOnceAndStaysForThirtySixHours) {
  EXPECT_EQ(load("/shop/coins.png"), "picture");
  EXPECT_EQ(load("/shop/coins.png"), "picture");
  EXPECT_EQ(downloads("coins.png"), 1u);

  // 2159 minutes are 35 hours and 59 minutes, so the copy still serves; the minute added below
  // makes it 36 hours, and the picture is fetched again.
  gameClock().setWallTime(gameClock().utcNow().addSecs(2159 * 60));
  load("/shop/coins.png");
  EXPECT_EQ(downloads("coins.png"), 1u);
  gameClock().setWallTime(gameClock().utcNow().addSecs(60));
  load("/shop/coins.png");
  EXPECT_EQ(downloads("coins.png"), 2u);

  load("/shop/coins.png", false);
  EXPECT_EQ(downloads("coins.png"), 3u);
}

TEST_F(ContentServerTest, APictureCutShortByACrashIsFetchedAnew) {
  load("/shop/coins.png");
  QFile copy(CDNManager::GetCachePath("/shop/coins.png"));
  // A twentieth of the file is left. The first load after it has to notice and fetch, the second
  // is served by the mended copy, hence two downloads and not three.
  ASSERT_TRUE(copy.resize(copy.size() / 20));
  EXPECT_EQ(load("/shop/coins.png"), "picture");
  EXPECT_EQ(load("/shop/coins.png"), "picture");
  EXPECT_EQ(downloads("coins.png"), 2u);
}

TEST_F(ContentServerTest, ANameFromTheServerNeverLeadsOutOfTheCache) {
  const QString secret = dataFolder() + "/secret.png";
  QFile file(secret);
  ASSERT_TRUE(file.open(QIODevice::WriteOnly));
  file.write("mine");
  file.close();

  // The third name leads to a neighbour whose path also begins with the text ".../cache", so
  // comparing beginnings without the slash would let it pass. The last two lead to the data folder
  // and to the cache folder itself, neither of which is a file in the cache.
  for (const char* name : {"/shop/../../secret.png", "../secret.png", "/shop/../../cache2/x.png", "..", ""}) {
    EXPECT_EQ(CDNManager::GetCachePath(name), "") << name;
  }
  EXPECT_EQ(CDNManager::GetCachePath("/shop/../shop/x.png"), dataFolder() + "/cache/shop/x.png");
  load("/shop/../../secret.png");
  ASSERT_TRUE(file.open(QIODevice::ReadOnly));
  EXPECT_EQ(file.readAll(), "mine");
}

TEST_F(ContentServerTest, OfTwoPicturesForOneItemTheLaterStays) {
  const auto answer = [](Qt::GlobalColor color, int delay) {
    QImage picture(16, 16, QImage::Format_RGB32);
    picture.fill(color);
    QBuffer file;
    picture.save(&file, "PNG");
    return Answer{.type = "image/png", .body = file.data(), .delay = delay};
  };
  // The first picture is asked for first but answered last, so red arrives when green is already
  // there. Both successes are awaited below; otherwise the check could run before red had its
  // chance to overwrite.
  server.fail("/zyk//shop/first.png", answer(Qt::red, 300));
  server.fail("/zyk//shop/second.png", answer(Qt::green, 0));
  Picture item;
  int loaded = 0;
  for (const char* file : {"/shop/first.png", "/shop/second.png"}) {
    CDNManager::Instance().SetImageSprite(file, item, false)->OnSuccess({owner, [&] { ++loaded; }});
  }
  ASSERT_TRUE(passUntil([&] { return loaded == 2; }));
  EXPECT_EQ(item.image().pixelColor(0, 0), QColor(Qt::green));
}

TEST_F(ContentServerTest, WhatIsNoPictureIsAFailureAndNotKept) {
  EXPECT_EQ(load("/nothing.png"), "404");
  // The status is 200 but the body is a page, so the failure carries the code 200. This answer
  // serves one request; the next gets the real picture, and the second download shows that the
  // page wasn't kept.
  server.fail("/zyk//shop/page.png", {200, "text/html", "<html>"});
  EXPECT_EQ(load("/shop/page.png"), "200");
  EXPECT_EQ(load("/shop/page.png"), "picture");
  EXPECT_EQ(downloads("page.png"), 2u);
}
