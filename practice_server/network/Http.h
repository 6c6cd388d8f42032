#pragma once

#include <QByteArray>
#include <QMap>
#include <QString>
#include <QTcpServer>
#include <functional>
#include <memory>
#include <mutex>
#include <vector>

#include "practice_server/Json.h"
#include "practice_server/network/Stopwatch.h"

/// What a client asks, whichever form it came in: posted form, query, JSON body or a form with a file.
struct Request {
  QByteArray method;
  QString path;
  QMap<QString, QString> fields;
  QByteArray file;
  bool isFromWebPage = false;  // which a browser tells, and the client never does

  QString operator[](const QString& field) const { return fields.value(field); }
};

/// What others send may be nested so deeply that nothing can read it: such members are left out.
Json parseForeign(const std::string& text);

struct Answer {
  int status = 200;
  QByteArray type = "application/json";
  QByteArray body = {};
  int delay = 0;        // milliseconds
  bool isCut = false;   // the connection ends without a word
  bool isHalf = false;  // or in the middle of the reply
  int pace = 0;         // bytes every 50 ms, for a line that trickles; 0 sends all at once
  QByteArray location = {};
  qint64 time = 0;  // Unix time
};

/// As much of HTTP/1.1 as the client speaks.
class HttpServer : public QTcpServer {
 public:
  explicit HttpServer(std::function<Answer(const Request&)> answer, Stopwatch stopwatch = realTime);

  /// Nothing reaches it until it listens again.
  void unplug();
  /// Answers whose delay isn't over yet. Any thread may ask.
  int answersHeldBack() const;

 private:
  void serve(QTcpSocket& socket);
  void holdBack(QTcpSocket& socket, const Answer& answer);
  void sendWhenDue(QTcpSocket& socket, const Answer& answer, const std::shared_ptr<const qint64>& due);

  std::function<Answer(const Request&)> answer_;
  Stopwatch stopwatch_;
  mutable std::mutex mutex_;
  std::vector<std::weak_ptr<const qint64>> heldBack_;  // until when; they end with their connection
};

/// A request, once it has arrived whole; it is then taken off the bytes.
std::optional<Request> takeRequest(QByteArray& received);
