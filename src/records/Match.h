#pragma once

#include "records/Fixture.h"
#include "records/MatchClub.h"
#include "records/MatchReport.h"
#include "records/PostMatch.h"

namespace Zarvo {

/// One match as it is played back: who plays, what happened, and at what pace it is shown.
struct Match {
  /// How long each effect stays, in milliseconds.
  struct EffectsTimeings {
    int whistle = 0;
    int goal = 0;
    int yellow = 0;
    int red = 0;
    int injury = 0;
    int sub = 0;
    int pen_given = 0;
    int pen_miss = 0;
    int halftime = 0;
    int boost = 0;
  };
  /// How long an action of a replay stays at each of its speeds: a factor of the base, which is in milliseconds.
  struct ReliveTimeouts {
    float x1 = 1.5f, x2 = 0.5f, x3 = 0.2f;
    int baseValue = 1000;
  };
  struct MatchSettings {
    QString nodeURL;        // the live server; none for the usual one
    int timeout = 0;        // how long an action of a live match stays, in milliseconds
    int timeout_empty = 0;  // the same for one without text
    int priorityLevel = 0;  // events above it are not told
    EffectsTimeings effects;
    ReliveTimeouts reliveTimes;
    bool liveClipsOn = false;
  };

  qint64 startedBy = 0;
  std::optional<MatchSettings> settings;
  MatchClubs clubs;
  MatchReport report;
  MatchType matchType;
  std::optional<PostMatch> postMatch;  // of a match that is over

  /// A match that cannot be read to its end keeps what came before.
  static Match MatchFromToken(const Json& json);

  /// Whether there is enough of it to be played back.
  bool IsComplete() const;
};

}  // namespace Zarvo
