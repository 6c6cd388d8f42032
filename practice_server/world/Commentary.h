#pragma once

#include <QString>
#include <QStringList>
#include <map>
#include <optional>
#include <set>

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
  LastPlay,   // before the whistle; one only sees it
  SmallTalk,  // while the ball goes round
  Suspense,   // the same, when anybody may still win
  Corner,
  LastCorner,  // before it: even the keeper comes
  FreeKick,
  FreeKickTaken,
  BuildUp,
  LastAttack,  // after it comes the whistle
  Shot,        // one only sees it
  SecondTry,   // the first one was blocked; the same
  Goal,
  LateGoal,  // equalises or leads, and there is hardly any time left
  LastGoal,
  Saved,
  LastSave,
  KeepersBall,
  Missed,
  LastMiss,
  Stopped,  // before anybody shoots
  Out,      // behind the side line, before a change; one only sees it
  Hurt,     // without anybody's doing; the same
  GoesOn,   // after a miss, a foul or a change; the same
  CornerGiven,
  FreeKickGiven,  // within shooting distance
  LastFreeKickGiven,
  Foul,
  BadFoul,
  Yellow,
  SecondYellow,
  Red,
  PenaltyGiven,
  PenaltyAwaited,
  KickToWin,  // of a shoot-out
  KickToStay,
  PenaltyTaken,
  KickHasWon,
  SaveHasWon,
  MissHasWon,
  PenaltySaved,
  PenaltyMissed,  // nobody has touched it
  Joy,
  LateJoy,      // the same, for a late goal that equalises or leads
  Sorrow,       // of those who have let it in; one only sees it
  LateSorrow,   // the same, when there is hardly any time left
  StillInTime,  // the same, when they hurry, for they can still turn it
  NotEnough,    // those who have scored hurry, for they are still behind
  Acclaim,      // for who has decided a shoot-out; one only sees it
  Injury,
  NobodyLeft,
  Substitution,
  Moved,
  InGoal,
  Tactics,
  Booster,
  AddedTime,
  HalfTime,
  ExtraHalfTime,  // nobody leaves the pitch
  ExtraTime,
  ShootOut,
  FullTime,
  ShootOutWon
};

/// In the clips of these the line is about a defender; in all others about an attacker.
constexpr bool isSin(Moment moment) { return moment >= Moment::CornerGiven && moment <= Moment::Red; }

/// While these are told nobody plays.
constexpr bool isPause(Moment moment) { return moment >= Moment::Injury; }

struct Cast {
  qint64 main = 0, other = 0;  // the players that the line names
  qint64 keeper = 0;
  std::vector<qint64> attackers = {}, defenders = {};  // up to five are seen in a clip
  int minutes = 0;                                     // what the line or a sign in the clip tells
};

/// The contents that are told right before and after one, as far as they are known already. Their clips have to follow
/// from each other. With the first one, somebody has the ball already, and the others have to win it.
struct Neighbours {
  Json before, after;
  std::optional<bool> hasBall = {};
  int depth = 0;                      // how far the attackers had come when they were last seen, 1 to 5
  bool isCutShort = false;            // nobody could read a line before the next one comes
  std::set<std::string> truths = {};  // what a line may say of the match, such as "level"
  bool hasJustStopped = false;        // then nothing stops play again
};

/// Lines, and scenes with what was seen right before and after, and in which of a manager's matches each was met last:
/// the first one is 1.
using Memory = std::map<std::string, int>;

/// Tells one match. No attack ends like another one, no line comes twice while others are left that fit, and nothing
/// rare does. What wasn't met in the last three matches comes first, be it a line or one scene after another.
class Commentator {
 public:
  explicit Commentator(std::uint64_t seed);

  /// What those who listen have met in earlier matches: nobody wants to hear yesterday's jokes.
  void setHeard(Memory heard);
  const Memory& heard() const { return heard_; }

  /// A content of a match report: one line and its clip; nothing when none fits. Of a chance the main one is who
  /// shoots; before it the line may be about the other one, who passes to him.
  Json tell(Moment moment, Cast cast, bool isHome, const Neighbours& neighbours = {});

 private:
  /// A line and its clip, which may be none.
  struct Choice {
    const Json* line = nullptr;
    QString clip;
  };
  Choice next(const Json& lines, const Neighbours& neighbours, qint64 main);
  /// Whether it was shown a moment ago.
  bool isSceneBack(const QString& clip);
  /// Whether it was heard in this match or the last two.
  bool isStale(const std::string& line) const;
  void remember(const QString& clip, const Neighbours& neighbours);

  Dice dice_;  // the words have their own, so that they never change what happens
  std::map<std::string, int> timesTold_;
  std::map<QString, int> scenesSeenAt_;
  std::map<QString, std::multiset<qint64>> endedBy_;  // whose attacks have come to such an end
  QString kept_;                                      // a scene that one sees in the last attack at the soonest
  std::set<QString> raritiesSeen_;
  int clipsSeen_ = 0;
  QStringList sequel_;  // what could follow the last attack, such as goal kicks: the next one ends otherwise
  Memory heard_;
  int match_ = 1;  // its number there
};

/// What the server has written, in the language of its reader, such as "de-DE".
std::string translated(const std::string& text, const std::string& language);
/// The same for all lines of a report, or of a part of it.
void translate(Json& told, const std::string& language);

}  // namespace Commentary
