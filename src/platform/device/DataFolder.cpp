#include "platform/device/DataFolder.h"

#include <QDir>
#include <QFile>
#include <QLockFile>
#include <QStandardPaths>

QString dataFolder() {
  static const QString folder = [] {
    const QString chosen = qEnvironmentVariable("ZYK_DATA");
    const QString path = chosen.isEmpty() ? QStandardPaths::writableLocation(QStandardPaths::AppDataLocation) : chosen;
    QDir().mkpath(path);
    QFile::setPermissions(path, QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
    return path;
  }();
  return folder;
}

bool claimDataFolder() {
  static QLockFile lock(dataFolder() + "/running");
  lock.setStaleLockTime(0);  // however long it runs; the lock of a program that died counts for nothing
  return lock.isLocked() || lock.tryLock(0);
}
