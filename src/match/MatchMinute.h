#pragma once

#include "records/MatchReport.h"

enum class MatchState {
  PREMATCH,
  FIRSTHALF,
  SECONDHALF,
  INJURYTIME,
  FIRSTEXTRATIME,
  SECONDEXTRATIME,
  PENALTIES,
  ENDGAME
};

/// One minute of a match. Its number alone would not do: after added time in the first half, minute 46 comes twice.
struct MatchMinute {
  int phase = 0;  // place in MatchReport::phases
  int number = 0;

  auto operator<=>(const MatchMinute&) const = default;

  /// The one that a live message is about, if it is about one.
  static std::optional<MatchMinute> toldBy(const Json& message);

  MatchState state() const;
  /// As it is written everywhere: "67'", and "90' +2" in added time.
  QString shown() const;
  bool isInShootOut() const { return state() == MatchState::PENALTIES; }
  /// Null when the report does not know it.
  const std::vector<Zarvo::MatchReport::MinuteEvent>* eventsIn(const Zarvo::MatchReport& report) const;
  /// The one played after it, if the report knows any. The first minute follows a MatchMinute{}.
  std::optional<MatchMinute> nextIn(const Zarvo::MatchReport& report) const;
};
