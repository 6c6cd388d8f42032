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

  /// The clip that a line of the report names, and the clip before it. The ball may be with the home club, the other
  /// one, or nobody.
  ClipAction(const MatchAction& action, const Zarvo::MatchClubs& clubs, const QString& before = {},
             std::optional<bool> isHomeOnBall = {});
  /// Connects it with the clip before: the player who had the ball there passes it to the first one here, or loses it
  /// to him.
  void comeFrom(const BallSeen& ball, const Zarvo::MatchClubs& clubs);
  /// Moves the scene to where the ball is, if it can be played there; else the ball has to come from there.
  float playAt(QVector2D place, const Zarvo::MatchClubs& clubs);
  /// Chooses the side of the pitch where the ball was, whichever one the scene tells. Returns the same.
  float playOnSideOf(QVector2D place);
  /// Where the ball comes from or lies at first, as BallSeen counts it.
  QVector2D firstBall() const;

  Story story() const { return staged(clipName, staging); }
  /// Whether the line of the report names that player.
  bool names(qint64 player) const;

 private:
  /// A player for each part of the story.
  void fillCast(const Zarvo::MatchClubs& clubs);
  void chooseArrival(qint64 holder, bool isFriend);
  void castPursuers(const BallSeen& ball, const Zarvo::MatchClubs& clubs);
  void castPasser(qint64 holder);
  void castRival(qint64 holder);
  /// Players who can't be there yet get the last parts, unless they shoot or the line names them.
  void castLast(const std::vector<qint64>& late);
  /// The opponent who ran after the ball in the clip before goes on doing so.
  void castChaser(qint64 rival);
};

/// 0 when nobody is left in goal.
qint64 keeperOf(const Zarvo::MatchClub& club);
