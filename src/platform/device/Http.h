#pragma once

#include <QByteArray>
#include <QElapsedTimer>
#include <QPointer>
#include <QString>
#include <QUrl>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

class QNetworkAccessManager;
class QNetworkReply;

/// One exchange with a server. The answer comes at the beginning of a frame; what takes too long or brings too much is
/// ended, and counts as an error.
namespace Http {

constexpr qint64 largestReply = 8 * 1024 * 1024;  // bytes; the longest that the game server sends has a few 100,000

/// Pictures have connections of their own: twenty slow ones don't keep a tap waiting.
enum class Lane { Calls, Pictures };

struct Request {
  QByteArray method = "GET";
  QUrl url;
  QByteArray contentType = {};
  QByteArray body = {};
  Lane lane = Lane::Calls;
  int longest = 30'000;  // milliseconds, from the first byte out to the last one in
  int longestSilence = 20'000;
  bool isPublic = false;  // holds no secret: only then may a redirect lead it to another server
};

struct Reply {
  int status = 0;  // 0 when no server answered
  QString error;   // empty for an answer below 400
  QByteArray body;
  std::vector<std::pair<QByteArray, QByteArray>> headers;
  bool wasSent = false;  // the request has left the device: its server may have heard it, whether it answered or not
  int took = 0;          // milliseconds from question to answer
};

using Network = std::shared_ptr<QNetworkAccessManager>;

/// A transfer under way. One that is ended early is answered with an error, like any that fails.
class Transfer : public QObject {
 public:
  using OnReply = std::function<void(const Reply&)>;

  Transfer(QNetworkReply& reply, Network network, OnReply onReply);
  void end(const char* why);
  void endLate();

 private:
  void answer(Reply reply);

  Network network_;
  QNetworkReply& reply_;
  OnReply onReply_;  // until it has been told
  bool wasSent_ = false;
  QElapsedTimer sentAt_;
};

QPointer<Transfer> send(const Request& request, Transfer::OnReply onReply);

/// A picture or another file that anybody may see.
Request publicFile(const QUrl& url);

using Fields = std::vector<std::pair<QString, QString>>;

/// "key=value&...", with everything escaped that could be taken for something else.
QByteArray encode(const Fields& fields);

struct File {
  QString name;  // of the form's field
  QString fileName;
  QByteArray type;
  QByteArray content;
};

/// A form of texts and one file, as multipart/form-data.
Request multipart(const QUrl& url, const Fields& fields, const File& file);

}  // namespace Http
