#pragma once

#include <QStringList>

/// What a manager shouts at his players before a match.
class MotivationSongs {
 public:
  static const QStringList& Lines();
  /// Three different lines.
  static QStringList GenerateSongToChant();
};
