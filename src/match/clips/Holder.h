#pragma once

#include <optional>

#include "match/clips/Track.h"

/// The player who keeps the ball when the story has come to its end.
struct Holder {
  QString who;
  double since;  // nobody has done anything about it
};
std::optional<Holder> holderOf(const Story& story);

/// The ball's way, as if it went straight from one deed to the next.
Track ballTrack(const Story& story, const QHash<QString, Track>& people);

constexpr double passLasts = 0.9;  // seconds on its way
/// The team-mate on that side who will have most room; empty when none can take a pass.
QString freestMate(const Story& story, const QString& who, double at, QVector2D side);

/// The last player to get the ball runs on with it towards the other goal, for as long as one watches.
void playOn(Story& story);
/// After the clip's end the ball goes from team-mate to team-mate, until the next one begins.
void passOn(Story& story, double end);
/// A defender who has just stopped an attack clears the ball upfield after one touch.
void clearBall(Story& story);
