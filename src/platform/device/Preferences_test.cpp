#include "platform/device/Preferences.h"

#include <gtest/gtest.h>
#include <sys/resource.h>

#include <QDir>
#include <QFile>
#include <QTemporaryDir>
#include <csignal>

#include "testing/Play.h"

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
  rlimit room;
  getrlimit(RLIMIT_FSIZE, &room);
  const rlimit none{0, room.rlim_max};
  std::signal(SIGXFSZ, SIG_IGN);  // writing fails then, and ends nothing
  setrlimit(RLIMIT_FSIZE, &none);
  Preferences(file()).setText("language", "da-DK");
  setrlimit(RLIMIT_FSIZE, &room);
  EXPECT_EQ(takeLog().size(), 2) << "neither they nor their copy could be saved";
  EXPECT_EQ(Preferences(file()).getText("token"), "mine");
  EXPECT_TRUE(takeLog().empty());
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
