#include "platform/device/DataFolder.h"

#include <QDir>
#include <QFile>
#include <QLockFile>
#include <QStandardPaths>
#include <QTemporaryFile>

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

/// Neither protected nor full.
static bool isWritable() {
  QTemporaryFile probe(dataFolder() + "/XXXXXX");
  return probe.open() && probe.write("probe") > 0 && probe.flush();
}

FolderClaim claimDataFolder() {
  if (!isWritable()) return FolderClaim::NotWritable;
  static QLockFile lock(dataFolder() + "/running");
  lock.setStaleLockTime(0);  // however long it runs; the lock of a program that died counts for nothing
  return lock.isLocked() || lock.tryLock(0) ? FolderClaim::Granted : FolderClaim::Taken;
}
