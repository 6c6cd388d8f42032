#include "platform/device/Preferences.h"

#include <gtest/gtest.h>
#include <sys/resource.h>

#include <QDir>
#include <QFile>
#include <QTemporaryDir>
#include <QThreadPool>
#include <csignal>

#include "platform/device/Album.h"
#include "platform/device/DataFolder.h"
#include "platform/motion/FrameLoop.h"
#include "testing/Play.h"

/// A disk that takes no more, as long as this lives.
class FullDisk {
 public:
  FullDisk() {
    getrlimit(RLIMIT_FSIZE, &room_);
    const rlimit none{0, room_.rlim_max};
    std::signal(SIGXFSZ, SIG_IGN);  // writing fails then, and ends nothing
    setrlimit(RLIMIT_FSIZE, &none);
  }
  ~FullDisk() { setrlimit(RLIMIT_FSIZE, &room_); }

 private:
  rlimit room_{};
};

class PreferencesTest : public testing::Test {
 protected:
  QString file() const { return folder_.filePath("preferences.json"); }
  void damage(const QByteArray& content) {
    QFile stored(file());
    ASSERT_TRUE(stored.open(QIODevice::WriteOnly));
    stored.write(content);
  }

 private:
  QTemporaryDir folder_;
};

TEST_F(PreferencesTest, ADamagedOrMissingFileIsSaidAndReplacedByTheLastGoodOne) {
  Preferences(file()).setText("token", "mine");
  for (const char* content : {"", "{\"token\": \"mi", "[]"}) {
    damage(content);
    EXPECT_EQ(Preferences(file()).getText("token"), "mine") << content;
    EXPECT_EQ(takeLog().size(), 1);
  }
  ASSERT_TRUE(QFile::remove(file()));
  EXPECT_EQ(Preferences(file()).getText("token"), "mine");
  takeLog();
  damage("");
  EXPECT_TRUE(Preferences(file()).wereDamaged());
  EXPECT_FALSE(Preferences(file()).wereDamaged());
  takeLog();
}

TEST_F(PreferencesTest, TheLastGoodOneStandsInUntilItIsSaved) {
  Preferences(file()).setText("token", "mine");
  EXPECT_FALSE(Preferences(file()).wereDamaged());
  damage("");
  const Preferences died(file());  // before its first frame was over
  EXPECT_EQ(Preferences(file()).getText("token"), "mine");
  takeLog();
}

TEST_F(PreferencesTest, AFullDiskLeavesThemAsTheyWere) {
  Preferences(file()).setText("token", "mine");
  {
    const FullDisk full;
    Preferences(file()).setText("language", "da-DK");
  }
  EXPECT_EQ(takeLog().size(), 2) << "neither they nor their copy could be saved";
  EXPECT_EQ(Preferences(file()).getText("token"), "mine");
  EXPECT_TRUE(takeLog().empty());
}

TEST_F(PreferencesTest, PicturesMakeRoomForThemAlsoWhileTheProgramEnds) {
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  constexpr int roomWasMade = 7;
  const auto end = [this] {
    static const QDir pictures(cacheFolder() + "/drawn");
    std::atexit([] { std::_Exit(pictures.isEmpty() ? roomWasMade : EXIT_FAILURE); });  // after the preferences
    static Preferences last(file());
    Album::drawnOnce(1, [] { return QImage(1, 1, QImage::Format_ARGB32_Premultiplied); });
    QThreadPool::globalInstance()->waitForDone();
    if (pictures.isEmpty()) std::_Exit(EXIT_FAILURE);
    last.setText("token", "mine");
    new FullDisk;
    std::exit(EXIT_SUCCESS);
  };
  EXPECT_EXIT(end(), testing::ExitedWithCode(roomWasMade), "");
}

TEST_F(PreferencesTest, ADiskThatFillsIsToldOnceAndTriedAgain) {
  const Owner player;
  int warnings = 0;
  Preferences stored(file());
  stored.OnCannotSave.add(player, [&] { ++warnings; });
  const auto change = [&](const char* name) {
    stored.setText("name", name);
    stored.flush();
    frameLoop().step();
  };
  change("Rovers");
  EXPECT_EQ(warnings, 0);
  {
    const FullDisk full;
    change("Town");
    change("United");
  }
  EXPECT_EQ(warnings, 1);
  takeLog();
  for (int seconds = 0; seconds < 60; ++seconds) frameLoop().step(1);
  stored.flush();
  EXPECT_EQ(Preferences(file()).getText("name"), "United");
}

TEST_F(PreferencesTest, WhatIsRemovedIsLeftInNoCopy) {
  for (const bool isDamaged : {false, true}) {
    Preferences(file()).setText("token", "mine");
    EXPECT_EQ(Preferences(file()).getText("token"), "mine");
    if (isDamaged) damage("");
    Preferences(file()).removeAll();
  }
  takeLog();
  for (const QString& name : QFileInfo(file()).dir().entryList(QDir::Files)) {
    QFile left(QFileInfo(file()).dir().filePath(name));
    ASSERT_TRUE(left.open(QIODevice::ReadOnly));
    EXPECT_FALSE(left.readAll().contains("mine")) << qPrintable(name);
  }
}
