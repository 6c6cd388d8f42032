#pragma once

#include <QString>
#include <QVector2D>
#include <memory>
#include <optional>

struct ClipShown;

/// How a clip is shown this time. Each group of fields says what it is about, and who sets it.
struct Staging {
  // The camera: CameraChoice
  int view = 0;  // every other one changes left and right, and of several cameras the next one films

  // What the clip before has left: stagingAfter()
  bool isAlone = false;    // he was far ahead: nobody is near. If he is free, too, others catch up in the end
  bool isFree = false;     // only the keeper is left before him: the defenders come from behind
  bool isChased = false;   // an opponent ran after the player on the ball, and still does
  bool isKicked = false;   // the clip before showed the kick; this one begins with the ball in flight
  bool isAwaited = false;  // a penalty was given: everybody holds their breath before the kick

  // Where the ball was: ClipAction; in a shoot-out CameraChoice changes the sides
  int depth = 0;  // fifths of the pitch, in a scene that can be played anywhere: 1 is before their own goal
  std::optional<QVector2D> ball = {};  // metres towards the camera, and from the goal that is attacked
  bool isChance = false;               // but the report tells of a chance: it's played before the goal
  bool isAcross = false;               // on the other wing than the scene tells: left and right change
  bool isFar = false;                  // too far away for a pass: the ball comes from there
  bool isHigh = false;                 // so far that it comes through the air

  // The last player on the ball: ClipAction
  bool startsWithDuel = false;  // the first on the ball must win it from an opponent
  std::size_t duel = 0;         // the way to win it that is tried first
  bool keepsDuelTime = false;   // his own side has the ball after all: no duel, but the texts were timed for one
  QString passer;               // a team-mate, such as "att3", who passes it to the first on the ball

  // The match: ClipViewer
  bool isLate = false;          // the legs are heavy
  bool isShortRestart = false;  // only the kick or throw, and who gets it

  // The moment: ClipScreen
  bool isShootOut = false;
  int again = 0;                               // only the goal once more; each time, from 1 on, another camera films it
  std::shared_ptr<const ClipShown> shot = {};  // the clip that showed the shot: its scene goes on
};

struct ClipShown {
  QString name;
  Staging staging;
};
