#include "platform/device/DataFolder.h"

#include <gtest/gtest.h>

#include <QFile>

TEST(DataFolder, IsFreeAgainAfterAProgramThatDiedAsItTookIt) {
  QFile lock(dataFolder() + "/running");
  ASSERT_TRUE(lock.open(QIODevice::WriteOnly));  // with nobody's number in it
  lock.close();
  EXPECT_EQ(claimDataFolder(), FolderClaim::Granted);
}
