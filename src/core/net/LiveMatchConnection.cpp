/*
 * Keeps one websocket at a time and turns its signals into events that are raised in the frame
 * loop. Init sets the address that Open uses, so it comes before Connect. Signals pass through
 * Report, which drops those of a replaced socket, and state_ then decides what they mean: while
 * connecting, an error or a close leads to Failed and to another attempt by Reconnect; once
 * connected, it leads to OnClose and OnDisconnected, without an attempt.
 */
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
  address_ = (address.isEmpty() ? Config::Setting("LIVE_MATCH_URL") : address) + "/" + appId;
  return *this;
}

void LiveMatchConnection::Connect() {
  // The attempt under way will raise OnOpen itself. In the other states but Connected a new
  // attempt starts at once, even if a retry is still waiting, and the waits begin again with the
  // shortest.
  if (state_ == ConnectionState::Connecting) return;
  if (state_ == ConnectionState::Connected) return OnSocketOpen();
  failures_ = 0;
  Open();
}

/// Every attempt has a socket of its own, so that late signals of an older one are not mistaken for its own.
void LiveMatchConnection::Open() {
  // A retry that still waits would later replace the socket that is made here.
  frameLoop().stopRoutines(*this);
  SetState(ConnectionState::Connecting);
  delete socket_;
  // Raised after the deletion, so that whatever the old socket reports while it goes carries the
  // old number and is dropped.
  ++socketNumber_;
  socket_ = new QWebSocket(QString(), QWebSocketProtocol::VersionLatest, QCoreApplication::instance());
  socket_->setMaxAllowedIncomingMessageSize(Http::largestReply);
  socket_->setMaxAllowedIncomingFrameSize(Http::largestReply);
  QObject::connect(socket_, &QWebSocket::connected, [this] { Report([this] { OnSocketOpen(); }); });
  QObject::connect(socket_, qOverload<QAbstractSocket::SocketError>(&QWebSocket::error),
                   [this] { Report([this] { OnSocketError(); }); });
  QObject::connect(socket_, &QWebSocket::disconnected, [this] { Report([this] { OnSocketClose(); }); });
  QObject::connect(socket_, &QWebSocket::textMessageReceived,
                   [this](const QString& text) { Report([this, text] { OnSocketMessage(text); }); });
  // The socket is the timer's context, so the limit of an older attempt ends with its socket. The
  // state is looked at when the report runs, as the connection may stand by then.
  QTimer::singleShot(longestHandshake, socket_, [this] {
    Report([this] {
      if (state_ == ConnectionState::Connecting) OnSocketError();
    });
  });
  NoticeSilence();
  socket_->open(QUrl(address_));
}

/// A connection can break without any signal. When nothing comes for a while, the server is pinged.
void LiveMatchConnection::NoticeSilence() {
  auto* silence = new QTimer(socket_);
  auto* question = new QTimer(socket_);
  silence->setInterval(longestSilence);
  // With 15,000 milliseconds of allowed silence a ping goes out every 5,000, whatever else
  // arrives. Text and pongs both restart the other timer, so a quiet server that still answers
  // pings raises nothing. The timer repeats: OnSilence comes again for as long as the silence
  // lasts.
  question->setInterval(longestSilence / 3);
  for (QTimer* timer : {silence, question}) {
    QObject::connect(socket_, &QWebSocket::connected, timer, qOverload<>(&QTimer::start));
    QObject::connect(socket_, &QWebSocket::disconnected, timer, &QTimer::stop);
  }
  QObject::connect(socket_, &QWebSocket::textMessageReceived, silence, [silence] { silence->start(); });
  QObject::connect(socket_, &QWebSocket::pong, silence, [silence] { silence->start(); });
  QObject::connect(question, &QTimer::timeout, socket_, [socket = socket_.data()] { socket->ping(); });
  QObject::connect(silence, &QTimer::timeout, [this] { Report([this] { OnSilence.raise(); }); });
}

void LiveMatchConnection::Report(std::function<void()> handle) {
  frameLoop().post([this, handle, life = watch(), number = socketNumber_] {
    // Both may have changed before the report runs. The life is checked first, because
    // socketNumber_ can't be read once the connection is destroyed.
    if (!life.expired() && number == socketNumber_) handle();
  });
}

void LiveMatchConnection::OnSocketOpen() {
  failures_ = 0;
  // The state changes before the event, because listeners subscribe in OnOpen and Subscribe does
  // nothing unless connected.
  SetState(ConnectionState::Connected);
  OnOpen.raise();
}

void LiveMatchConnection::OnSocketMessage(const QString& text) {
  QString problem;
  const std::optional<Json> parsed = JsonUtilityFunctions::parseObject(text.toUtf8(), problem);
  if (!parsed) return OGUtil::LogWarning("Pusher: an unreadable message:", problem);

  const Json& message = *parsed;
  for (const auto& [key, acknowledged] : {std::pair("subscribed", &OnSubscribe), {"unsubscribed", &OnUnsubscribe}}) {
    // An acknowledgement that nobody listens for goes on to OnMessage as a whole. With a listener,
    // {"subscribed":7} raises OnSubscribe with "7", and null gives an empty match.
    if (!message.contains(key) || !acknowledged->hasListeners()) continue;
    QString match;
    if (!message[key].is_null()) read(message[key], match);
    return acknowledged->raise(match);
  }
  OnMessage.raise(message);
}

/// An attempt that fails has an error and may close as well; an open connection always closes.
void LiveMatchConnection::OnSocketError() {
  OGUtil::Log("Pusher:", socket_->errorString());
  if (state_ == ConnectionState::Connecting) {
    // Having left Connecting, the attempt can't start a second retry when its socket also closes:
    // OnSocketClose ignores Failed.
    SetState(ConnectionState::Failed);
    frameLoop().start(*this, Reconnect());
  } else {
    // Nothing is raised yet; the listeners hear of it when the socket reports that it is closed.
    socket_->close();
  }
}

void LiveMatchConnection::OnSocketClose() {
  if (state_ == ConnectionState::Connecting) return OnSocketError();
  if (state_ != ConnectionState::Connected && state_ != ConnectionState::Disconnecting) return;
  SetState(ConnectionState::Disconnected);
  OnClose.raise();
  OnDisconnected.raise();
}

Routine LiveMatchConnection::Reconnect() {
  // One wait and one attempt. If that fails too, OnSocketError starts this routine anew with a
  // higher count.
  co_await unscaledSeconds(SecondsToRetry(++failures_, QRandomGenerator::global()->generateDouble()));
  Open();
}

// The ranges adjoin, so a later wait is never shorter: 0 to 1 second after the first failure, 1 to
// 2 after the second, 2 to 4 after the third, and 16 to 32 from the sixth on. Three failures and a
// chance of 0.5 give 2 + 0.5 * (4 - 2) = 3 seconds. The count starts at 1.
double LiveMatchConnection::SecondsToRetry(int failures, double chance) {
  constexpr int longest = 6;  // up to 32 seconds
  const int step = std::min(failures, longest);
  const double shortest = step == 1 ? 0 : std::exp2(step - 2);
  return shortest + chance * (std::exp2(step - 1) - shortest);
}

void LiveMatchConnection::Close() {
  // This comes before the state is checked: after a failed attempt the waiting retry is all there
  // is to stop, and the state stays Failed.
  frameLoop().stopRoutines(*this);
  const bool isOpen = state_ == ConnectionState::Connected;
  if (!isOpen && state_ != ConnectionState::Connecting) return;
  SetState(ConnectionState::Disconnecting);
  if (!socket_) return;
  // close() waits for the server's answer, which only an open connection gets.
  isOpen ? socket_->close() : socket_->abort();
}

QString LiveMatchConnection::LiveMatchGetConnectionState() const { return UtilityFunctions::EnumUtils::NameOf(state_); }

void LiveMatchConnection::SetState(ConnectionState state) {
  state_ = state;
  OGUtil::Log("Pusher:", LiveMatchGetConnectionState());
}

void LiveMatchConnection::Subscribe(const QString& matchId, const QString& clubId, const QString& language) {
  // A subscription is not kept for later; whoever wants it repeats it in OnOpen.
  if (state_ != ConnectionState::Connected) return;
  Send({{"subscribe", matchId.toStdString()}, {"club_id", clubId.toStdString()}, {"language", language.toStdString()}});
}

void LiveMatchConnection::Skip(const QString& matchId) { Send({{"skip_match", matchId.toStdString()}}); }

void LiveMatchConnection::Send(const Json& message) {
  if (socket_) socket_->sendTextMessage(QString::fromStdString(message.dump()));
}

}  // namespace OrvaneConnection
