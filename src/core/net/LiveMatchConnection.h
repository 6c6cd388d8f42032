#pragma once

#include <QObject>
#include <QPointer>
#include <QWebSocket>

#include "core/util/Json.h"
#include "platform/Event.h"
#include "platform/motion/Routine.h"

namespace OrvaneConnection {

Q_NAMESPACE

enum class ConnectionState { Initialized, Connecting, Connected, Unavailable, Failed, Disconnected, Disconnecting };
Q_ENUM_NS(ConnectionState)

/// The websocket to the live-match server. It knows nothing of football: what the server tells of a match goes to the
/// listeners as it comes, at the beginning of a frame. An attempt to connect that fails is made again until it works;
/// an open connection that breaks is reported, and the caller decides.
class LiveMatchConnection : public Owner {
 public:
  ~LiveMatchConnection() { delete socket_; }

  /// Without an address it is the usual server's.
  LiveMatchConnection& Init(const QString& appId, const QString& address = {});

  /// Raises OnOpen again when the connection stands already, so that the listener subscribes.
  void Connect();
  void Close();
  QString LiveMatchGetConnectionState() const;

  void Subscribe(const QString& matchId, const QString& clubId, const QString& language);
  void Skip(const QString& matchId);

  Event<> OnOpen;
  Event<> OnClose;
  Event<> OnDisconnected;
  /// No message has come for longestSilence, though the socket is open.
  Event<> OnSilence;
  /// Acknowledgements, with the match.
  Event<const QString&> OnSubscribe;
  Event<const QString&> OnUnsubscribe;
  /// Everything else, always a JSON object.
  Event<const Json&> OnMessage;

  // Milliseconds. A silence is noticed before an answer of the game server is given up: whoever waits for one knows by
  // then whether he has missed anything here.
  static inline int longestHandshake = 10'000, longestSilence = 15'000;

  /// How long to wait after so many failures. By chance, so that a server that comes back is not stormed by everyone
  /// in the same moment.
  static double SecondsToRetry(int failures, double chance);

 private:
  void Open();
  void NoticeSilence();
  void Report(std::function<void()> handle);
  void OnSocketOpen();
  void OnSocketMessage(const QString& text);
  void OnSocketError();
  void OnSocketClose();
  Routine Reconnect();

  void Send(const Json& message);
  void SetState(ConnectionState state);

  QString address_;
  ConnectionState state_ = ConnectionState::Initialized;
  QPointer<QWebSocket> socket_;
  int socketNumber_ = 0;
  int failures_ = 0;  // since the connection stood last
};

}  // namespace OrvaneConnection
