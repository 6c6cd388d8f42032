#pragma once

#include "match_screens/next_match/NextMatchReply.h"

/// How things stand with the next match of a competition.
enum class NextMatchState {
  Ready,
  Live,
  WaitingForHome,  // the other manager kicks off
  Later,
  PreparingFinale,
  FinaleIsPrepared,
  // From here on there is no match.
  SeasonUpdate,
  NoLeague,
  NotQualified,
  KnockedOut,
  WaitingForDraw,
  RunnerUp,
  Winner,
  // The world tour has a page of its own.
  Tour,
};

/// What a competition's tab shows: the words on the board between the teams, and the one thing to do.
struct MatchPanel {
  enum class Way { None, Match, Tactics, Competition, WorldTour };

  NextMatchState state = NextMatchState::SeasonUpdate;
  QString words;
  std::optional<qint64> seconds;  // from the reply on; at their end things have changed
  QString figure;                 // large, where no time runs
  QString note;                   // the first leg, or when the cup begins
  const char* button = "";
  Way way = Way::None;

  /// There is no opponent, since the season of this competition is over for the club or has not begun.
  bool isAlone() const { return !hasMatch() && state != NextMatchState::WaitingForDraw; }
  bool hasMatch() const { return state < NextMatchState::SeasonUpdate || state == NextMatchState::Tour; }
};

NextMatchState stateOf(const NextMatchReply& reply, Competition competition, qint64 ownClub);
MatchPanel panelOf(const NextMatchReply& reply, Competition competition, qint64 ownClub);

/// A tab's face: the competition and what happens there now.
struct CompetitionTabText {
  const char* name;
  QString status;
  bool isOpen;
};
CompetitionTabText tabTextOf(const NextMatchReply& reply, Competition competition);

/// While a match is live, the other competitions' tabs are locked.
bool isLocked(const NextMatchReply& reply, Competition competition);
