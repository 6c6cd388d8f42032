#pragma once

#include <atomic>

#include "practice_server/PracticeServer.h"
#include "practice_server/world/World.h"
#include "testing/Hands.h"

/// The client and its practice world by one clock, which only goes on when it is told to: seasons pass in seconds.
class Life : public Hands {
 public:
  struct Options {
    QString worldFile = {};  // without one the world is forgotten at the end
    qint64 now = 0;          // Unix time at which it begins; 0 is the present
    double matchSpeed = 20;
    World::Signup signup = World::ChoosesTeam;
  };
  explicit Life(const Options& options);
  ~Life();

  /// Starts the client as a player does.
  void start();

  /// Time with the client open. In long frames hours pass in seconds, and motion jumps.
  void live(double seconds, double frame = usualFrame);
  void liveRounds(int count);
  /// Until what is shown has its answers and its pictures.
  void settle();
  /// Time with the client in the pocket.
  void away(qint64 seconds);

  qint64 now() const { return now_; }
  qint64 secondsToNextRound();

  PracticeServer& server() { return server_; }

 private:
  void letWorldCatchUp();

  Owner owner_;

  std::atomic<qint64> now_;  // Unix time, for the server's thread
  PracticeServer server_;
};
