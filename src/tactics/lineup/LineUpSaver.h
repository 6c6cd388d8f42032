#pragma once

#include <deque>
#include <map>
#include <set>

#include "account/OfUser.h"
#include "core/net/APICallManager.h"
#include "tactics/lineup/LineUp.h"
#include "tactics/page/TacticsReply.h"

/// Tells the game server where the players stand, and how they are to play. Changes go out one after the other, so that
/// the last one always wins, and they do so even when the screen is gone by then.
class LineUpSaver : public Owner {
 public:
  static constexpr double quietTime = 1.5;  // seconds
  /// Seconds since the last change after which another device may have set up the team anew.
  static constexpr qint64 longestWish = 60;

  /// That of the user who is signed in.
  static LineUpSaver& Instance();
  LineUpSaver();

  /// What the server has: a page has just loaded it.
  void Learn(const TacticsReply& reply);
  /// A player has moved, and maybe another one for him.
  void SetPlayerPosition(const LineUp& lineUp, qint64 player, qint64 other = 0);
  /// The whole team was set up anew: it is told when the user has left it alone for a moment, or by Flush.
  void SetAllPositions(const LineUp& lineUp);
  void Flush();
  /// Such as "tactics/set-mentality".
  void SetOrder(const QString& path, const QString& field, qint64 value);

  /// The server has yet to hear of something.
  bool IsBusy() const { return isOwed_ || isTelling_ || isLate_; }
  /// How many there have been: a reply that was asked for before the last one doesn't know it.
  int ChangeCount() const { return changes_; }
  /// Runs as soon as the server has heard everything: a line-up that is loaded then is the latest. It also runs when
  /// the server can't be reached.
  void WhenSaved(Callback<> action);
  /// The server hasn't heard of the latest line-up yet.
  bool IsLate() const { return isLate_; }
  /// Drops all changes that have not been sent.
  void GiveUp();

 private:
  using Fields = APICallManager::Fields;
  using Call = APICallManager::Call;

  /// Where everybody stands and how the team is to play, by the names in the server's reply.
  using Setup = std::map<QString, QString>;
  struct Change {
    Call call;
    Setup brings;
  };

  static Setup PlacesIn(const LineUp& lineUp);
  static Setup SetupIn(const TacticsReply& reply);
  static Fields FieldsOf(const Setup& places) { return {places.begin(), places.end()}; }
  void Tell(Call call, Setup brings);
  void TellNext();
  void OnLost(const Change& change);
  void WaitForNextTry();
  void CheckWhatHolds();
  void EndWait();
  void SaveBeforeEnd();

  int user_ = SignedIn::number;  // whose team it is
  LineUp lineUp_;
  std::map<QString, std::set<QString>> known_;  // what the server may have, by what it was told and has answered
  bool isOwed_ = false;                         // the whole line-up, after the quiet time
  bool isLate_ = false;                         // the last one was not heard; it is told again until it is
  qint64 changedAt_ = 0;
  int changes_ = 0;
  std::deque<Change> waiting_;
  bool isTelling_ = false;
  bool isPausing_ = false;  // until the next try
  std::vector<Callback<>> whenSaved_;
  QObject listener_;  // to the end of the program
};
