#pragma once

#include "match/MatchAction.h"
#include "match/clips/Story.h"

/// The player behind a part of a clip, such as "att1" or "referee".
struct ClipPart {
  QString role;
  const Zarvo::Player* player = nullptr;  // never null; he belongs to the match
  qint64 club = 0;                        // he wears its kit; 0 for the referees and the staff
  bool isFallback = false;                // stands in for somebody whom the match does not know: he has no name
};

/// Whether somebody can be cast for it.
bool isPart(const QString& role);
/// Each player has one part only, as long as the line-ups have enough players.
std::vector<ClipPart> castOf(const Story& story, const MatchAction& action, const Zarvo::MatchClubs& clubs);

/// On the pitch, and no goalkeeper.
bool isFielder(const Zarvo::MatchPlayer& player);
