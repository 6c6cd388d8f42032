/*
 * Registers this installation for the signed-in user with a web service, hands arriving messages
 * to the game and reports them back. Register stores who is signed in and starts to listen once;
 * from then on tokens and messages come in through the frame loop, and Post sends what follows
 * from them. Without a token, an api token and a user id no registration goes out.
 */
#include "services/messages/Orvane_PushNotifications.h"

#include <QTimeZone>

#include "core/util/OGUtil.h"
#include "platform/motion/FrameLoop.h"
#include "services/Device.h"

Orvane_PushNotifications& Orvane_PushNotifications::Instance() {
  static Orvane_PushNotifications instance;
  return instance;
}

void Orvane_PushNotifications::Register(const QString& apiToken, const QString& userID, int appVersion) {
  // Has to be compared before userID_ is overwritten.
  const bool isSomebodyElse = userID != userID_;
  apiToken_ = apiToken;
  userID_ = userID;
  appVersion_ = appVersion;
  // Later calls add no second listener. The same user with a new api token causes no request; that
  // token goes along with the next one.
  if (std::exchange(isListening_, true)) {
    if (isSomebodyElse) SendToken();
    return;
  }
  // The service reports from threads of its own; everything here belongs to the frame loop.
  PushService::Instance().listen(
      [this](const QString& token) { frameLoop().post([=, this] { OnTokenReceived(token); }); },
      [this](const Message& message) { frameLoop().post([=, this] { OnMessageReceived(message); }); });
}

void Orvane_PushNotifications::OnTokenReceived(const QString& token) {
  // A changed token registers the device anew, for the user who is signed in by then.
  token_ = token;
  SendToken();
}

void Orvane_PushNotifications::OnMessageReceived(const Message& message) {
  OGUtil::Log("[Push] Received a new message; clicked=", message.Clicked, "id=", message.Id);
  OnMessage.raise(message);
  // A tapped message is reported twice, first as clicked and then as delivered; one without an id
  // not at all.
  if (message.Clicked) SendMessageState("log-message-clicked", message.Id);
  SendMessageState("log-message-delivered", message.Id);
}

void Orvane_PushNotifications::SendToken() {
  if (token_.isEmpty() || apiToken_.isEmpty() || userID_.isEmpty()) return;
  Post("register-device", {{"user_id", userID_},
                           {"app_version", QString::number(appVersion_)},
                           {"token", token_},
                           {"type", "1"},
                           {"device_id", Device::model() + ";" + Device::type() + ";" + Device::installationId() + ";"},
                           {"timezone", QTimeZone::systemTimeZone().displayName(QTimeZone::StandardTime)}});
}

void Orvane_PushNotifications::SendMessageState(const QString& page, const QString& id) {
  if (!id.isEmpty()) Post(page, {{"id", id}});
}

void Orvane_PushNotifications::Post(const QString& page, Http::Fields fields) {
  const QString service = Config::Setting("PUSH_URL");  // ends in "/api/"
  // Without the setting nothing is sent. Otherwise the page is simply appended: "/api/" and
  // "register-device" make "/api/register-device".
  if (service.isEmpty()) return;
  fields.emplace_back("api_token", apiToken_);
  Http::send({"POST", service + page, "application/x-www-form-urlencoded", Http::encode(fields)},
             [page](const Http::Reply& reply) {
               // A failed request is logged and not repeated.
               if (!reply.error.isEmpty()) OGUtil::LogWarning("[Push]", page, reply.error);
             });
}
