#include "platform/device/replaceFile.h"

#include <QSaveFile>

#include "platform/device/Album.h"

static QString write(const QString& path, QByteArrayView content) {
  QSaveFile file(path);
  // Flushed before it takes the old one's place: Qt 6.4 doesn't notice there that a short text found no room on a full
  // disk.
  const bool isWhole = file.open(QIODevice::WriteOnly) && file.setPermissions(QFile::ReadOwner | QFile::WriteOwner) &&
                       file.write(content.data(), content.size()) == content.size() && file.flush() && file.commit();
  return isWhole ? QString() : file.errorString();
}

QString replaceFile(const QString& path, QByteArrayView content) {
  const QString error = write(path, content);
  return !error.isEmpty() && Album::makeRoom() ? write(path, content) : error;
}
