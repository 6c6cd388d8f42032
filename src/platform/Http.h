#pragma once

#include <QByteArray>
#include <QString>
#include <QUrl>
#include <functional>
#include <utility>
#include <vector>

/// One exchange with a server. The answer comes at the beginning of a frame; a server that stays silent is an error
/// after a while.
namespace Http {

struct Request {
  QByteArray method = "GET";
  QUrl url;
  QByteArray contentType;
  QByteArray body;
};

struct Reply {
  int status = 0;  // 0 when no server answered
  QString error;   // empty for an answer below 400
  QByteArray body;
  std::vector<std::pair<QByteArray, QByteArray>> headers;
};

void send(const Request& request, std::function<void(const Reply&)> onReply);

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
