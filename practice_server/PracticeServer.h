#pragma once

#include <QThread>
#include <deque>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <vector>

#include "practice_server/network/Http.h"

class LiveFeed;
class World;

/// The small game server on a thread of its own, on this machine only.
class PracticeServer {
 public:
  struct Options {
    quint16 port = 0;   // 0 takes a free one
    QString file = {};  // the world's; without one it is forgotten at the end
    unsigned seed = 1;
    double matchSpeed = 1;               // at 500 a live match takes about a second
    int roundLength = 300;               // seconds from one round of matches to the next
    int signup = 0;                      // what a new account finds: a club, 1 the choice of a team,
                                         // 2 the founding of a club
    std::function<qint64()> clock = {};  // Unix time; the system's without one
    Stopwatch stopwatch = realTime;
  };

  explicit PracticeServer(Options options);
  ~PracticeServer();

  /// Such as "http://127.0.0.1:40123".
  QString address() const { return address_; }
  /// Where live matches are told, such as "ws://127.0.0.1:40124".
  QString liveAddress() const { return liveAddress_; }
  /// Takes it off the line, or puts it back.
  void plug(bool isIn);
  /// Live matches are told as far as the stopwatch has come.
  void catchUpLive();
  /// Ends the connections of all who watch a match.
  void cutLive();
  /// Plays the matches that are being watched to their end at once.
  void playOutLive();

  static constexpr int always = -1;
  inline static const QString everyPath;
  /// Answers the next requests to a path like this instead, and does nothing of what they ask for.
  void fail(const QString& path, Answer answer, int times = 1);
  using Rework = std::function<Answer(const Request&, Answer)>;
  /// Sees each answer, on the server's thread: what it returns is sent.
  void rework(Rework rework);
  /// Merges other members into the answers of a call, such as {"data": {"match": null}}; null takes one away.
  void alter(const QString& path, const Json& change);
  /// What was asked of a path lately.
  std::vector<Request> requests(const QString& path) const;
  /// Answers whose delay isn't over yet.
  int answersHeldBack() const { return server_->answersHeldBack(); }
  /// Changes the world while nobody is being answered.
  void change(const std::function<void(World&)>& change);

 private:
  struct Planned {
    Answer answer;
    int times;
  };

  Answer answer(const Request& request);
  Answer plannedAnswer(const Request& request);
  /// On the server's thread, before this returns.
  void runThere(const std::function<void()>& deed);

  QThread thread_;
  QString address_, liveAddress_;
  HttpServer* server_ = nullptr;  // these two live on the thread and end with it
  LiveFeed* feed_ = nullptr;
  mutable std::timed_mutex mutex_;
  std::unique_ptr<World> world_;
  std::function<Answer(const Request&)> route_;
  Rework rework_;
  std::map<QString, Planned> planned_;
  std::deque<Request> received_;
};
