#pragma once

#include <atomic>

#include "practice_server/PracticeServer.h"
#include "testing/Hands.h"

/// The client and a practice world of its own. Both go by the game's clock, which only goes on when frames are stepped
/// or somebody is away, so that rounds and seasons pass in seconds.
class Life : public Hands {
 public:
  explicit Life(PracticeServer::Options world = {}, qint64 beginsAt = QDateTime::currentSecsSinceEpoch());
  ~Life();

  /// Starts the client as a player does, and waits for its first page.
  void start();

  /// Lets so many seconds of the game's clock pass, with answers. With long frames hours pass in seconds, but motion
  /// jumps.
  void live(double seconds, double frameLength = usualFrame);
  void liveRounds(int count);
  /// Until what is shown has its answers.
  void load();
  /// Until it has its pictures, too.
  void settle();
  /// What a player sees, with all that is drawn aside of the frames.
  QImage picture();
  /// The client is in the pocket meanwhile.
  void beAway(qint64 seconds);

  qint64 now() const { return now_; }
  qint64 secondsToNextRound();

  /// Checked between frames: when it returns true, the running call ends with an exception.
  std::function<bool()> isGivenUp = [] { return false; };

 protected:
  int answersHeldBack() const override { return server.answersHeldBack(); }

 private:
  void letWorldCatchUp();

  // For the server's thread.
  std::atomic<qint64> now_;         // Unix time
  std::atomic<qint64> played_ = 0;  // milliseconds, without those that he was away
  Owner clock_;

 public:
  PracticeServer server;
};
