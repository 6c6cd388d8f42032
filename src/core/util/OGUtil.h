#pragma once

#include <QDebug>

#include "core/config/Config.h"

/// The client's debug log: any values, joined by blanks, written only while Config::DEBUG is on. What must appear in
/// every build goes to qWarning or qCritical instead.
class OGUtil {
 public:
  template <class... Values>
  static void Log(const Values&... values) {
    if (Config::DEBUG()) qInfo().noquote() << GetLogString(values...);
  }

  template <class... Values>
  static void LogWarning(const Values&... values) {
    if (Config::DEBUG()) qWarning().noquote() << GetLogString(values...);
  }

  template <class... Values>
  static void LogError(const Values&... values) {
    if (Config::DEBUG()) qCritical().noquote() << GetLogString(values...);
  }

  template <class... Values>
  static QString GetLogString(const Values&... values) {
    QString line;
    QDebug stream(&line);
    stream.noquote().nospace();
    ((stream << values << ' '), ...);
    return line;
  }
};
