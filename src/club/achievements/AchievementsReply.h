#pragma once

#include "records/Club.h"

/// A goal that a club works on, in one level or three.
struct Achievement {
  enum class State { Claimable, Running, Done };

  QString type;
  QString leagueType;  // of the goal, for those about leagues
  int leagueDivision = 0;
  std::optional<qint64> claimedTime;  // Unix time
  int reachedLevel = 0, nextLevel = 0, maxLevel = 1;
  bool isClaimable = false;
  bool isNews = false;  // reached since the user last looked
  int currentValue = 0, goalValue = 0;
  int progress = 0;    // per cent
  int giftRarity = 0;  // of its chest, from 0 on
  bool hidesProgress = false;

  State state() const { return isClaimable ? State::Claimable : claimedTime ? State::Done : State::Running; }
};

struct AchievementsReply {
  std::vector<Achievement> achievements;
  int total = 0, complete = 0;
  std::optional<int> seasonDay;
  Zarvo::Club club;
};

void read(const Json& json, Achievement& achievement);
/// Achievements that this client doesn't know are left out.
void read(const Json& json, AchievementsReply& reply);

/// What can be claimed stands first, what has no further level last.
void sortAchievements(std::vector<Achievement>& achievements);
