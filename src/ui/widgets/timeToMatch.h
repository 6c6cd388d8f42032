#pragma once

#include <QString>
#include <optional>

/// What stands between two clubs before their match: words, and large below them the time that is left.
struct TimeToMatch {
  QString words, time;
};

/// The words may name the time as "[countdown]". They hold until it is up, and for good where none runs.
TimeToMatch timeToMatch(const QString& words, std::optional<qint64> seconds);

/// No reply tells what has become of the match: the device is offline.
constexpr bool isLongOver(qint64 secondsToMatch) { return secondsToMatch < -120; }
