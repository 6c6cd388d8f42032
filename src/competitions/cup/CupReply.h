#pragma once

#include "competitions/brackets/KnockOutScroller.h"
#include "competitions/brackets/KnockOutTie.h"
#include "records/LeagueStatus.h"

/// "tournament/get-cup". Rounds count down to the final, which is 1; the last 32 clubs begin with 5, and before them
/// the server only tells of the ties around the user's club.
struct CupReply {
  static constexpr auto call = "tournament/get-cup";

  static constexpr int firstRound = 9, mainRound = 5;

  LeagueStatus leagueStatus = LeagueStatus::NOT_ENTERED;
  bool isUpdating = false;  // one season ends, and the next one has yet to begin
  QString status;           // "not_qualified", "not_drawn", "phase_1" or "phase_2"
  int lastRound = 0;        // of the user's club
  std::map<QString, std::map<QString, Zarvo::Fixture>> fixtures;  // by round, then by place

  /// Why there is no bracket, as a term; none where there is one.
  const char* whyNothing() const;
  /// Those from one to another, with an empty place for each tie that nobody knows yet.
  std::vector<KnockOutRound> rounds(int first, int last) const;

 private:
  std::vector<KnockOutTie> ties(int round) const;
};

void read(const Json& json, CupReply& reply);
