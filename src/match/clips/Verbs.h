#pragma once

#include <QString>

/// What becomes of the ball once it was touched.
enum class AfterTouch { Untouched, Flies, Lies, AtFeet, InHands };

/// What a verb of the stories means, as verbs.txt has it: how it looks, and what it is in the game. Rules of the game
/// ask for that, and know no verb by name.
struct Verb {
  QString move;       // one of the figures' poses and clips
  double moment = 0;  // seconds into the move: the foot at the ball, the card in the air
  QString touches;    // foot, inside, heel, head, chest, hands or nothing
  AfterTouch after = AfterTouch::Untouched;
  bool isFacingBack = false;  // towards where the ball comes from; else to where it goes
  bool isLasting = false;     // he stays down, or goes on, until he does something else
  bool isWithArms = false;    // he may walk meanwhile
  bool isSudden = false;      // somebody does it to him, whatever he was at
  QString prop;               // in his hand

  bool isPass = false;       // meant for a team-mate
  bool isClearance = false;  // out of danger, wherever that is
  bool isDive = false;       // a keeper throws himself at a shot
  bool isHigh = false;       // for a ball above the hips
  bool isLow = false;        // for one below the knee
  bool playsOn = false;      // he is in the game again at once
  bool stopsPlay = false;    // nobody fights for the ball any more

  bool touchesBall() const { return after != AfterTouch::Untouched; }
  bool isKick() const {
    return after == AfterTouch::Flies && (touches == "foot" || touches == "inside" || touches == "heel");
  }
  /// On his back in the air.
  bool isOverhead() const { return isKick() && isFacingBack && isLasting; }
  bool isHeader() const { return touches == "head"; }
  bool isThrow() const { return after == AfterTouch::Flies && touches == "hands" && !isFacingBack; }
  bool isSave() const { return touches == "hands" && isFacingBack; }
  /// He has it at his feet then.
  bool takesBall() const { return after == AfterTouch::AtFeet; }
  /// The same, and it was played to him.
  bool receivesBall() const { return takesBall() && isFacingBack; }
  /// He goes for the ball, or for who has it, and doesn't get it.
  bool isInVain() const { return playsOn && !touchesBall(); }
};

/// The verbs that the stories use. Throws std::runtime_error for an unknown one.
const Verb& verb(const QString& name);
