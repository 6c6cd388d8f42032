#include "platform/device/Preferences.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QFile>
#include <QTemporaryDir>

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
