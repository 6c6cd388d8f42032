#pragma once

#include <QStringList>

/// What a manager shouts at his players before a match.
class MotivationSongs {
 public:
  static const QStringList& lines();
  /// Three different lines.
  static QStringList GenerateSongToChant();
};
