#pragma once

#include "practice_server/Json.h"
#include "practice_server/world/Dice.h"

/// What the commentator says and which clip plays at the moments of a match. The lines, with the clips that fit them,
/// stand in assets/commentary/, in every language.
namespace Commentary {

enum class Moment {
  KickOff,
  Restart,
  SilentRestart,  // one only sees it
  Quiet,
  Corner,
  FreeKick,
  BuildUp,
  Goal,
  Saved,
  KeepersBall,
  Missed,
  Foul,
  BadFoul,
  Yellow,
  SecondYellow,
  Red,
  PenaltyGiven,
  PenaltyAwaited,
  PenaltyTaken,
  PenaltyMissed,
  Joy,
  Injury,
  NobodyLeft,
  Substitution,
  Moved,
  InGoal,
  Tactics,
  Booster,
  AddedTime,
  HalfTime,
  ExtraTime,
  ShootOut,
  FullTime
};

/// In the clips of these the line is about a defender; in all others about an attacker.
constexpr bool isSin(Moment moment) { return moment >= Moment::Foul && moment <= Moment::Red; }

struct Cast {
  qint64 main = 0, other = 0;  // the players that the line names
  qint64 keeper = 0;
  std::vector<qint64> attackers = {}, defenders = {};  // up to five are seen in a clip
  int minutes = 0;                                     // what the line or a sign in the clip tells
};

/// Tells one match. No line comes twice while others are left, and of the clips that fit those come first that have
/// never been seen, or not for long.
class Commentator {
 public:
  explicit Commentator(std::uint64_t seed) : dice_{seed} {}

  /// A content of a match report: one line and its clip. Of a chance the main one is who shoots; before it the line may
  /// be about the other one, who passes to him.
  Json tell(Moment moment, Cast cast, bool isHome);
  /// Whether the last line has left the ball in the keeper's hands.
  bool isHeld() const { return isHeld_; }

 private:
  const Json& nextLine(Moment moment, const Json& lines);
  /// When its least familiar clip was seen; 0 for never.
  int seenAt(const Json& line) const;
  std::string nextClip(const Json& line);

  Dice dice_;  // the words have their own, so that they never change what happens
  std::map<Moment, std::vector<std::size_t>> linesLeft_;
  std::map<std::string, int> clipsSeenAt_;
  int clipsSeen_ = 0;
  bool isNear_ = false;  // the last line has left somebody before the goal
  bool isHeld_ = false;
};

/// What the server has written, in the language of its reader, such as "de-DE".
std::string translated(const std::string& text, const std::string& language);
/// The same for all lines of a report, or of a part of it.
void translate(Json& told, const std::string& language);

}  // namespace Commentary
