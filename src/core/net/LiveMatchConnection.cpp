#include "core/net/LiveMatchConnection.h"

#include <QCoreApplication>
#include <QRandomGenerator>
#include <QTimer>
#include <cmath>

#include "core/util/EnumUtils.h"
#include "core/util/OGUtil.h"
#include "platform/device/Http.h"
#include "platform/motion/FrameLoop.h"

namespace OrvaneConnection {

LiveMatchConnection& LiveMatchConnection::Init(const QString& appId, const QString& address) {
  address_ = (address.isEmpty() ? Config::setting("LIVE_MATCH_URL") : address) + "/" + appId;
  return *this;
}

void LiveMatchConnection::Connect() {
  if (state_ == ConnectionState::Connecting) return;
  if (state_ == ConnectionState::Connected) return onOpen();
  failures_ = 0;
  open();
}

/// Every attempt has a socket of its own, so that late signals of an older one are not mistaken for its own.
void LiveMatchConnection::open() {
  frameLoop().stopRoutines(*this);
  setState(ConnectionState::Connecting);
  delete socket_;
  ++socketNumber_;
  socket_ = new QWebSocket(QString(), QWebSocketProtocol::VersionLatest, QCoreApplication::instance());
  socket_->setMaxAllowedIncomingMessageSize(Http::largestReply);
  socket_->setMaxAllowedIncomingFrameSize(Http::largestReply);
  QObject::connect(socket_, &QWebSocket::connected, [this] { report([this] { onOpen(); }); });
  QObject::connect(socket_, qOverload<QAbstractSocket::SocketError>(&QWebSocket::error),
                   [this] { report([this] { onError(); }); });
  QObject::connect(socket_, &QWebSocket::disconnected, [this] { report([this] { onClose(); }); });
  QObject::connect(socket_, &QWebSocket::textMessageReceived,
                   [this](const QString& text) { report([this, text] { onMessage(text); }); });
  QTimer::singleShot(longestHandshake, socket_, [this] {
    report([this] {
      if (state_ == ConnectionState::Connecting) onError();
    });
  });
  noticeSilence();
  socket_->open(QUrl(address_));
}

/// A connection can break without any signal. When nothing comes for a while, the server is pinged.
void LiveMatchConnection::noticeSilence() {
  auto* silence = new QTimer(socket_);
  auto* question = new QTimer(socket_);
  silence->setInterval(longestSilence);
  question->setInterval(longestSilence / 3);
  for (QTimer* timer : {silence, question}) {
    QObject::connect(socket_, &QWebSocket::connected, timer, qOverload<>(&QTimer::start));
    QObject::connect(socket_, &QWebSocket::disconnected, timer, &QTimer::stop);
  }
  QObject::connect(socket_, &QWebSocket::textMessageReceived, silence, [silence] { silence->start(); });
  QObject::connect(socket_, &QWebSocket::pong, silence, [silence] { silence->start(); });
  QObject::connect(question, &QTimer::timeout, socket_, [socket = socket_.data()] { socket->ping(); });
  QObject::connect(silence, &QTimer::timeout, [this] { report([this] { OnSilence.raise(); }); });
}

void LiveMatchConnection::report(std::function<void()> handle) {
  frameLoop().post([this, handle, life = watch(), number = socketNumber_] {
    if (!life.expired() && number == socketNumber_) handle();
  });
}

void LiveMatchConnection::onOpen() {
  failures_ = 0;
  setState(ConnectionState::Connected);
  OnOpen.raise();
}

void LiveMatchConnection::onMessage(const QString& text) {
  QString problem;
  const std::optional<Json> parsed = JsonUtilityFunctions::parseObject(text.toUtf8(), problem);
  if (!parsed) return OGUtil::LogWarning("Pusher: an unreadable message:", problem);

  const Json& message = *parsed;
  for (const auto& [key, acknowledged] : {std::pair("subscribed", &OnSubscribe), {"unsubscribed", &OnUnsubscribe}}) {
    if (!message.contains(key) || !acknowledged->hasListeners()) continue;
    QString match;
    if (!message[key].is_null()) read(message[key], match);
    return acknowledged->raise(match);
  }
  OnMessage.raise(message);
}

/// An attempt that fails has an error and may close as well; an open connection always closes.
void LiveMatchConnection::onError() {
  OGUtil::Log("Pusher:", socket_->errorString());
  if (state_ == ConnectionState::Connecting) {
    setState(ConnectionState::Failed);
    frameLoop().start(*this, reconnect());
  } else {
    socket_->close();
  }
}

void LiveMatchConnection::onClose() {
  if (state_ == ConnectionState::Connecting) return onError();
  if (state_ != ConnectionState::Connected && state_ != ConnectionState::Disconnecting) return;
  setState(ConnectionState::Disconnected);
  OnClose.raise();
  OnDisconnected.raise();
}

Routine LiveMatchConnection::reconnect() {
  co_await unscaledSeconds(secondsToRetry(++failures_, QRandomGenerator::global()->generateDouble()));
  open();
}

double LiveMatchConnection::secondsToRetry(int failures, double chance) {
  constexpr int longest = 6;  // up to 32 seconds
  const int step = std::min(failures, longest);
  const double shortest = step == 1 ? 0 : std::exp2(step - 2);
  return shortest + chance * (std::exp2(step - 1) - shortest);
}

void LiveMatchConnection::Close() {
  frameLoop().stopRoutines(*this);
  const bool isOpen = state_ == ConnectionState::Connected;
  if (!isOpen && state_ != ConnectionState::Connecting) return;
  setState(ConnectionState::Disconnecting);
  if (!socket_) return;
  // close() waits for the server's answer, which only an open connection gets.
  isOpen ? socket_->close() : socket_->abort();
}

QString LiveMatchConnection::LiveMatchGetConnectionState() const { return UtilityFunctions::EnumUtils::nameOf(state_); }

void LiveMatchConnection::setState(ConnectionState state) {
  state_ = state;
  OGUtil::Log("Pusher:", LiveMatchGetConnectionState());
}

void LiveMatchConnection::Subscribe(const QString& matchId, const QString& clubId, const QString& language) {
  if (state_ != ConnectionState::Connected) return;
  send({{"subscribe", matchId.toStdString()}, {"club_id", clubId.toStdString()}, {"language", language.toStdString()}});
}

void LiveMatchConnection::Skip(const QString& matchId) { send({{"skip_match", matchId.toStdString()}}); }

void LiveMatchConnection::send(const Json& message) {
  if (socket_) socket_->sendTextMessage(QString::fromStdString(message.dump()));
}

}  // namespace OrvaneConnection
