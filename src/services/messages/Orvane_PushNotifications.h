#pragma once

#include "platform/Event.h"
#include "platform/device/Http.h"
#include "services/messages/PushService.h"

/// Hands the messages that arrive for the user to the game, and tells the registration service where this user can be
/// reached and what became of each message.
class Orvane_PushNotifications {
 public:
  using Message = PushService::Message;

  static Orvane_PushNotifications& Instance();

  /// Once somebody is signed in; again when it is somebody else.
  void Register(const QString& apiToken, const QString& userID, int appVersion);

  Event<const Message&> OnMessage;

 private:
  void OnTokenReceived(const QString& token);
  void OnMessageReceived(const Message& message);
  void SendToken();
  void SendMessageState(const QString& page, const QString& id);
  void Post(const QString& page, Http::Fields fields);

  bool isListening_ = false;
  QString token_;
  QString apiToken_;
  QString userID_;
  int appVersion_ = 0;
};
