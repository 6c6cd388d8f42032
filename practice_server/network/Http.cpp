/*
 * Takes HTTP requests out of the bytes that a socket receives, has them answered by the function
 * given to the server, and writes the answers back. Each connection has its own buffer:
 * takeRequest removes one whole request at a time and turns query and body into fields. An answer
 * goes out at once or is held back until the stopwatch reaches its time, and it can be slowed
 * down, halved or cut off on purpose.
 */
#include "practice_server/network/Http.h"

#include <QTcpSocket>
#include <QTimer>
#include <QUrl>
#include <QUrlQuery>
#include <algorithm>

namespace {

// The name has to be given in lower case, as only the received one is converted. The first match
// wins, and trimming also removes the \r that splitting at \n leaves.
QByteArray header(const QByteArray& head, const QByteArray& name) {
  for (const QByteArray& line : head.split('\n')) {
    const qsizetype colon = line.indexOf(':');
    if (colon > 0 && line.left(colon).trimmed().toLower() == name) return line.mid(colon + 1).trimmed();
  }
  return {};
}

void addForm(Request& request, QByteArray form) {
  // The plus signs must go before decoding, or an encoded one would be lost as well: "a+b%2Bc"
  // becomes "a b+c".
  const QUrlQuery fields(QString::fromUtf8(form.replace('+', ' ')));
  for (const auto& [key, value] : fields.queryItems(QUrl::FullyDecoded)) request.fields[key] = value;
}

void addJson(Request& request, const QByteArray& text) {
  // Text that cannot be parsed is no object either, so it adds no fields and raises no error.
  const Json body = parseForeign(text.toStdString());
  if (!body.is_object()) return;
  for (const auto& [key, value] : body.items()) {
    request.fields[QString::fromStdString(key)] =
        QString::fromStdString(value.is_string() ? value.get<std::string>() : value.dump());
  }
}

void addParts(Request& request, const QByteArray& body, const QByteArray& boundary) {
  qsizetype from = body.indexOf("--" + boundary);
  while (from >= 0) {
    const qsizetype to = body.indexOf("--" + boundary, from + 2);
    if (to < 0) return;
    const QByteArray part = body.mid(from, to - from);
    const qsizetype content = part.indexOf("\r\n\r\n");
    const QByteArray disposition = header(part.left(content), "content-disposition");
    const QByteArray name = disposition.mid(disposition.indexOf("name=\"") + 6).split('"').first();
    // The 4 is the blank line before the content, and the 6 is that plus the line break before the
    // next boundary. In a part of 66 bytes with the blank line at 50, the value has 10 bytes.
    const QByteArray value = part.mid(content + 4, part.size() - content - 6);
    if (disposition.contains("filename="))
      request.file = value;
    else
      request.fields[QString::fromUtf8(name)] = QString::fromUtf8(value);
    from = to;
  }
}

QByteArray write(const Answer& answer) {
  const QDateTime time = QDateTime::fromSecsSinceEpoch(answer.time, Qt::UTC);
  return "HTTP/1.1 " + QByteArray::number(answer.status) + " -\r\nContent-Type: " + answer.type +
         "\r\nDate: " + QLocale::c().toString(time, "ddd, dd MMM yyyy hh:mm:ss 'GMT'").toLatin1() +
         (answer.location.isEmpty() ? "" : "\r\nLocation: " + answer.location) +
         "\r\nContent-Length: " + QByteArray::number(answer.body.size()) + "\r\n\r\n" + answer.body;
}

void trickle(QTcpSocket& socket, QByteArray text, int pace) {
  // One piece every 50 ms: at a pace of 100, 250 bytes go out as 100, 100 and 50. The socket is
  // the timer's context, so nothing more is sent once it is deleted.
  socket.write(text.left(pace));
  if (text.size() <= pace) return;
  QTimer::singleShot(50, &socket, [&socket, rest = text.mid(pace), pace] { trickle(socket, rest, pace); });
}

void send(QTcpSocket& socket, const Answer& answer) {
  if (answer.isCut) return socket.abort();
  const QByteArray text = write(answer);
  if (answer.pace > 0) return trickle(socket, text, answer.pace);
  // Content-Length still tells the full size, so the client notices that something is missing: of
  // a body of 100 bytes it gets 49. Even an empty body loses a byte, the last one of the head.
  socket.write(answer.isHalf ? text.left(text.size() - answer.body.size() / 2 - 1) : text);
  if (answer.isHalf) socket.disconnectFromHost();
}

}  // namespace

Json parseForeign(const std::string& text) {
  constexpr int deepest = 16;
  const auto isReadable = [](int depth, Json::parse_event_t, const Json&) { return depth < deepest; };
  return Json::parse(text, isReadable, false);
}

std::optional<Request> takeRequest(QByteArray& received) {
  const qsizetype headEnd = received.indexOf("\r\n\r\n");
  if (headEnd < 0) return {};
  const QByteArray head = received.left(headEnd);
  constexpr qsizetype longest = 100'000'000;
  const qsizetype length = std::clamp<qsizetype>(header(head, "content-length").toLongLong(), 0, longest);
  // Nothing is removed until the whole request is there, so the caller can simply try again with
  // more bytes. With the head ending at 200 and a length of 50, that takes 254.
  if (received.size() < headEnd + 4 + length) return {};
  const QByteArray body = received.mid(headEnd + 4, length);
  received.remove(0, headEnd + 4 + length);

  const QList<QByteArray> line = head.split('\r').first().split(' ');
  Request request;
  request.method = line.value(0);
  const QUrl url = QUrl::fromEncoded(line.value(1));
  request.path = url.path();
  request.isFromWebPage = !header(head, "origin").isEmpty() || !header(head, "sec-fetch-site").isEmpty();
  // Still encoded, since addForm decodes: a decoded "%26" would split a value in two. The body is
  // added later and wins where both have the same field.
  addForm(request, url.query(QUrl::FullyEncoded).toUtf8());
  const QByteArray type = header(head, "content-type");
  if (type.startsWith("application/json"))
    addJson(request, body);
  else if (type.startsWith("multipart/"))
    addParts(request, body, type.mid(type.indexOf("boundary=") + 9));
  else
    addForm(request, body);
  return request;
}

HttpServer::HttpServer(std::function<Answer(const Request&)> answer, Stopwatch stopwatch)
    : answer_(std::move(answer)), stopwatch_(std::move(stopwatch)) {
  connect(this, &QTcpServer::newConnection, this, [this] {
    while (QTcpSocket* socket = nextPendingConnection()) serve(*socket);
  });
}

void HttpServer::unplug() {
  close();
  // Closing only stops listening. Open connections are children of the server and have to be ended
  // one by one.
  for (QTcpSocket* socket : findChildren<QTcpSocket*>()) socket->abort();
}

void HttpServer::serve(QTcpSocket& socket) {
  const auto received = std::make_shared<QByteArray>();
  connect(&socket, &QTcpSocket::disconnected, &socket, &QObject::deleteLater);
  connect(&socket, &QTcpSocket::readyRead, &socket, [this, &socket, received] {
    *received += socket.readAll();
    // One read can bring several requests, or only part of one; what is left over stays in the
    // buffer for the next read.
    while (const auto request = takeRequest(*received)) {
      const Answer answer = request->isFromWebPage ? Answer{.status = 403} : answer_(*request);
      answer.delay > 0 ? holdBack(socket, answer) : send(socket, answer);
    }
  });
}

void HttpServer::holdBack(QTcpSocket& socket, const Answer& answer) {
  const auto due = std::make_shared<const qint64>(stopwatch_() + answer.delay);
  const std::scoped_lock lock(mutex_);
  std::erase_if(heldBack_, [](const auto& one) { return one.expired(); });
  // The list does not own the time, the waiting timer does. Once the answer is sent or the socket
  // is gone, the entry expires and is cleared out at the next delay.
  heldBack_.push_back(due);
  sendWhenDue(socket, answer, due);
}

void HttpServer::sendWhenDue(QTcpSocket& socket, const Answer& answer, const std::shared_ptr<const qint64>& due) {
  if (stopwatch_() >= *due) return send(socket, answer);
  // Looks at the stopwatch again every millisecond instead of waiting once for the whole delay, so
  // it follows a stopwatch that does not run at the pace of real time.
  QTimer::singleShot(1, &socket, [this, &socket, answer, due] { sendWhenDue(socket, answer, due); });
}

int HttpServer::answersHeldBack() const {
  const std::scoped_lock lock(mutex_);
  return int(std::ranges::count_if(heldBack_, [now = stopwatch_()](const auto& one) {
    const auto due = one.lock();
    return due && *due > now;
  }));
}
