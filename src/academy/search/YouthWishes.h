#pragma once

#include <QString>

/// What the scouts are to look for, as this device remembers it. Without a wish they bring any player.
struct YouthWishes {
  int playerType = 0;  // 1 technical, 2 committed, 3 powerful; 0 for any
  int position = 0;    // 1 goalkeeper, 2 defender, 3 midfielder, 4 attacker; 0 for any

  static YouthWishes stored();
  void store() const;

  int count() const { return (playerType != 0) + (position != 0); }
  /// As the server knows them; empty without a wish.
  QString style() const;
  QString positionCode() const;
  /// What the user reads; without a wish, what could be wished for.
  QString typeTerm() const;
  QString positionTerm() const;
};
