#pragma once

#include <QTimer>
#include <QWebSocket>
#include <QWebSocketServer>
#include <atomic>
#include <limits>

#include "practice_server/network/Stopwatch.h"
#include "practice_server/world/MatchSimulation.h"

/// Plays matches minute by minute over websockets, to whoever watches, and goes on when nobody does.
class LiveFeed : public QObject {
 public:
  /// Told once of every match that is over; gives back what its managers are to read.
  using Finish = std::function<Json(qint64 match, const Json& clubs, const MatchSimulation&)>;

  /// At speed 10 a match takes a tenth of its time.
  LiveFeed(double speed, Finish finish, Stopwatch stopwatch = realTime);
  ~LiveFeed() override;

  QString address() const { return server_.serverUrl().toString(); }
  /// How long the client shows what, and where the feed is.
  Json settings() const;

  void start(qint64 match, Json clubs, MatchSimulation simulation, qint64 starter);
  /// A match under way, or none.
  MatchSimulation* find(qint64 match);
  const Json& clubsOf(qint64 match) const { return broadcasts_.at(match)->clubs; }
  qint64 starterOf(qint64 match) const { return broadcasts_.at(match)->starter; }
  qint64 matchOf(qint64 club) const;  // 0 when it isn't playing
  bool isBusy() const;

  /// Whether a minute is due that hasn't been played. Any thread may ask.
  bool isLate() const { return stopwatch_() >= nextMinute_; }
  /// Plays all that are due.
  void catchUp();

  /// Everybody is told that a manager makes changes; the match waits for him, though not for ever.
  void pause(qint64 match, qint64 club, int milliseconds);
  /// Ends all connections without a word.
  void cut();
  /// Plays all matches to their end at once.
  void playOut();

 private:
  struct Broadcast {
    qint64 match = 0;
    Json clubs;
    MatchSimulation simulation;
    qint64 starter = 0;
    qint64 nextMinute = 0;  // by the stopwatch
    qint64 toldAt = 0;      // the last minute has been told to its end
    Json end = {};          // the last message, once it has been sent
  };
  struct Watcher {
    qint64 match = 0, club = 0;
    std::string language = {};
  };

  void receive(QWebSocket& from, const QString& text);
  void subscribe(QWebSocket& from, const Watcher& watcher);
  void skip(QWebSocket& from, Broadcast& broadcast);
  void resume(Broadcast& broadcast);
  void playMinute(Broadcast& broadcast);
  void goOnIn(int milliseconds, Broadcast& broadcast);
  void waitForNextMinute();
  void playOut(Broadcast& broadcast);
  void end(Broadcast& broadcast, Json message);
  void send(qint64 match, const Json& message);
  Json online(const Broadcast& broadcast) const;
  int wait(int milliseconds) const { return std::max(1, int(milliseconds / speed_)); }

  static constexpr qint64 never = std::numeric_limits<qint64>::max();

  double speed_;
  Finish finish_;
  Stopwatch stopwatch_;
  QTimer timer_{this};
  std::atomic<qint64> nextMinute_ = never;  // of all matches
  QWebSocketServer server_;
  std::map<qint64, std::unique_ptr<Broadcast>> broadcasts_;
  std::map<QWebSocket*, Watcher> watchers_;
};
