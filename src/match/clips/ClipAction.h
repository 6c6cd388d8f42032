#pragma once

#include <QColor>

#include "match/clips/ClipCast.h"
#include "match/clips/StoryBook.h"
#include "match/clips/staged.h"

/// The ball when a clip begins.
struct BallSeen {
  qint64 holder = 0;                     // the player who has it; 0 when nobody has
  std::optional<QVector2D> place = {};   // in play: metres from the home club's goal line, and towards the camera
  QHash<qint64, QVector2D> people = {};  // where one has seen them, counted like the ball's place
  std::optional<QVector2D> last = {};    // the same, or where it went out
};

/// A clip that is being shown, or will be.
struct ClipAction : ClipCues {
  QString clipName;
  Staging staging;
  double clipLenght = 0;  // seconds
  MatchAction ClipMatchAction;
  bool playsOn = true;   // the ball rolls on from the clip before
  bool follows = false;  // and that has left it where this one begins
  std::vector<ClipPart> cast;
  QColor homeColour, awayColour;  // of the supporters
  bool isOfHome = false;          // the attackers play for them

  /// The clip of a line that has one, and the clip before it. Who has the ball then may be the home club, the other
  /// one, or nobody.
  ClipAction(const MatchAction& action, const Zarvo::MatchClubs& clubs, const QString& before = {},
             std::optional<bool> isHomeOnBall = {});
  /// Another player had the ball in the clip before: he passes it to the first one, or loses it to him.
  void comeFrom(const BallSeen& ball, const Zarvo::MatchClubs& clubs);
  /// Where the ball is, if the scene can be played there; else it has to come from there.
  /// Returns how many metres it still is away.
  float playAt(QVector2D place, const Zarvo::MatchClubs& clubs);
  /// On the side of the pitch where the ball was, whichever the scene tells. Returns the same.
  float playOnSideOf(QVector2D place);
  /// Where the ball comes from or lies at first, as BallSeen counts it.
  QVector2D firstBall() const;

  Story story() const { return staged(clipName, staging); }
  /// Whether its line tells of him.
  bool names(qint64 player) const;

 private:
  /// A player for each part of the story.
  void fillCast(const Zarvo::MatchClubs& clubs);
  /// Whoever isn't there yet has nothing to do, unless he shoots or the line names him.
  void castLast(const std::vector<qint64>& late);
  /// Who ran after the one with the ball still does.
  void castChaser(qint64 rival);
};

/// 0 when nobody is left in goal.
qint64 keeperOf(const Zarvo::MatchClub& club);
