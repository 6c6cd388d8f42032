#pragma once

#include "match/MatchStanding.h"

enum class MatchRunningType { LIVEMATCH, RELIVE, POSTMATCH, TUTORIALMATCH };

/// What appears over the pitch with a line of commentary.
enum class MatchEffect {
  NONE,
  GOAL,
  SUBSTITUTION,
  PENALTYGIVEN,
  PENALTYMISS,
  INJURY,
  YELLOW,
  YELLOWRED,
  RED,
  REFBLOW,
  ADDEDMINUTES,
  LIVEORDER,
  BOOSTER,
  SHOTON,
  SHOTOFF,
  TACTICSCHANGE,
  HALFTIME
};

/// Where the ball is: how far a club has come with it, from 1 before its own goal to 5 before the other one.
struct BallZone {
  bool isHome = true;
  int depth = 0;  // 0 when nobody knows

  /// "h1" to "h5" and "a1" to "a5"; 99 is nowhere. Other words tell nothing.
  static std::optional<BallZone> toldBy(const QString& highlight);
  QString name() const { return (isHome ? 'h' : 'a') + QString::number(depth == 0 ? 99 : depth); }
  /// So many metres from the home club's goal line.
  static BallZone at(float metres);
  /// Whether the home club has it next: after a shot that's the other club.
  bool isHomeNext() const { return isHome != (depth == 5); }
  /// The same place as one of the clubs counts.
  int depthFor(bool home) const { return depth == 0 || home == isHome ? depth : 6 - depth; }
  bool operator==(const BallZone&) const = default;
};

/// One line of commentary with all that is shown to it.
struct MatchAction {
  QString text;                               // with placeholders, see MatchController::FormatMatchText
  QString score;                              // after its event
  std::shared_ptr<const MatchStanding> news;  // how the match stands for whoever has heard this line; null: as before
  MatchMinute minute;                         // in which it has happened; it may be told in a later one
  QString fieldhl;                            // part of the pitch to light up
  MatchEffect effect = MatchEffect::NONE;
  const Zarvo::MatchPlayer *p1 = nullptr, *p2 = nullptr;  // shown with the effect; they belong to the match
  qint64 team = 0;                                        // the club that the line is about
  qint64 actionClub = 0;                                  // the club whose event it is
  bool refText = false;
  bool boost = false;
  int min = 0;  // how long a booster lasts
  Zarvo::MatchReport::MatchVideo vid;
};

using MatchActions = std::vector<MatchAction>;

/// The lines that tell an event.
MatchActions actionsOf(const Zarvo::MatchReport::MinuteEvent& event, int minute, Zarvo::Match& match);

/// The clips before kick-off.
std::vector<MatchActions> introActions(const Zarvo::MatchClub& home, const Zarvo::MatchClub& away);

/// How long each line stays.
struct MatchPace {
  static constexpr double readIn = 3;       // seconds, at leisure
  static constexpr double skimmedIn = 1.9;  // when the next one is due

  MatchRunningType runningType = MatchRunningType::LIVEMATCH;
  int speed = 2;            // of a replay, 1 to 3; at 4 clips are shown
  bool showsClips = false;  // effects take as long as their clips
  Zarvo::Match::MatchSettings settings;

  double secondsOf(MatchEffect effect, bool hasText) const;
  /// A line of a replay without an effect.
  double secondsOfReplayedLine() const { return double(replayFactor()) * settings.reliveTimes.baseValue / 1000; }
  /// A line among clips.
  double secondsInSequence(const MatchAction& action) const;
  double secondsAfterClip() const { return settings.timeout / 1000; }

 private:
  float replayFactor() const;
};
