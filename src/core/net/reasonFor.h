#pragma once

#include <QString>

/// Why the game server has refused something, as a member of the club's staff tells it.
struct Reason {
  const char* word;            // the server's; null in the general reason
  int speaker;                 // of StaffMembers
  const char* term;            // may name a [player]
  bool isNews = false;         // what the user saw on the screen is no longer true
  const char* call = nullptr;  // the only one it is meant for

  bool isKnown() const { return word != nullptr; }
};

/// Newer servers may know words that the client doesn't: those have a general reason.
const Reason& reasonFor(const QString& word, const QString& call = {});
