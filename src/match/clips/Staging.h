#pragma once

#include <QString>
#include <QVector2D>
#include <memory>
#include <optional>

struct ClipShown;

/// How a clip is shown this time. Each group of fields is headed by who sets it.
struct Staging {
  // CameraChoice
  int view = 0;           // every other one changes left and right, and of several cameras the next one films
  bool isAcross = false;  // left and right change: the ball was on that side of the pitch

  // stagingAfter(): what the clip before has left
  bool isAlone = false;    // nobody was near, and nobody comes now
  bool isFree = false;     // only the keeper is left before him: the defenders come from behind
  bool isChased = false;   // an opponent ran after who had the ball, and still does
  bool isKicked = false;   // the clip before showed the kick; this one begins with the ball in flight
  bool isAwaited = false;  // a penalty was given: everybody holds their breath before the kick

  // ClipAction::playAt(): where the ball was
  int depth = 0;  // how far the attackers have come, if the scene can be played anywhere; 0: as it is written
  std::optional<QVector2D> ball = {};  // metres towards the camera, and from the goal that is attacked
  bool isFar = false;                  // too far away for a pass: the ball comes from there
  bool isHigh = false;                 // so far that it comes through the air

  // ClipAction::comeFrom(): who had the ball
  bool isChance = false;        // it's played before the goal, even if it could be played where the ball was
  bool startsWithDuel = false;  // the first on the ball must win it from an opponent
  std::size_t duel = 0;         // in which of the ways for which there is room
  bool skipsDuel = false;       // his own side has the ball after all: no duel, but its time is kept
  QString passer;               // a team-mate, such as "att3", who passes it to the first on the ball

  // ClipViewer: what the match is like
  bool isLate = false;          // the legs are heavy
  bool isShortRestart = false;  // only the kick or throw, and who gets it

  // ClipScreen
  bool isShootOut = false;
  int again = 0;                               // only the goal once more; each time, from 1 on, another camera films it
  std::shared_ptr<const ClipShown> shot = {};  // the clip that showed the shot: its scene goes on
};

struct ClipShown {
  QString name;
  Staging staging;
};
