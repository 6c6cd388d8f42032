/*
 * Delivers messages that are written as lines into a file of the data folder. listen keeps the
 * handler and starts a repeated look, which takes the file over by renaming it, turns its lines
 * into messages and then deletes it. Because the file is deleted last, lines that were handed over
 * before a crash are handed over again in the next run.
 */
#include "services/messages/PushService.h"

#include <QFile>

#include "core/util/Json.h"
#include "platform/device/DataFolder.h"
#include "platform/motion/Tween.h"

namespace {

constexpr double lookedEvery = 0.5;  // seconds

void read(const Json& json, QStringList& texts) {
  std::vector<QString> list;
  read(json, list);
  texts = QStringList(list.begin(), list.end());
}

PushService::Message readMessage(const QByteArray& line) {
  PushService::Message message;
  const Json json = Json::parse(line.toStdString());
  const Members member(json);
  member("id", message.Id);
  member("clicked", message.Clicked);
  member("title", message.Title);
  member("title_loc_key", message.TitleLocalizationKey);
  member("body", message.Body);
  member("body_loc_key", message.BodyLocalizationKey);
  if (json.contains("title_loc_args")) read(json["title_loc_args"], message.TitleLocalizationArgs);
  if (json.contains("body_loc_args")) read(json["body_loc_args"], message.BodyLocalizationArgs);
  if (json.contains("data")) {
    // With an empty "data" object this leaves an empty map; without the key Data stays unset.
    message.Data.emplace();
    for (const auto& [key, value] : json["data"].items()) ::read(value, (*message.Data)[QString::fromStdString(key)]);
  }
  return message;
}

}  // namespace

PushService& PushService::Instance() {
  static PushService service;
  return service;
}

QString PushService::file() { return dataFolder() + "/push.jsonl"; }

void PushService::listen(std::function<void(QString)> onToken, std::function<void(Message)> onMessage) {
  onMessage_ = std::move(onMessage);
  // A second listen would otherwise leave two timers looking.
  tweens().cancelCalls(owner_);
  tween::every(owner_, 0, lookedEvery, [this] { look(); });
  // Reported on the caller's thread, before listen returns.
  onToken("practice");
}

void PushService::look() const {
  // Moved away first: what is written meanwhile begins a new file.
  const QString taken = file() + ".taken";
  const bool isLeft = QFile::exists(taken);  // by a program that died as it read them
  // A file that was left goes first, and the newer one waits for the next look. A rename that
  // fails ends this look too.
  if (!isLeft && (!QFile::exists(file()) || !QFile::rename(file(), taken))) return;
  QFile messages(taken);
  if (messages.open(QIODevice::ReadOnly)) {
    for (const QByteArray& line : messages.readAll().split('\n')) {
      // Two lines that both end in a break split into three pieces, the last one empty.
      if (!line.trimmed().isEmpty()) guarded(Place::current(), [&] { onMessage_(readMessage(line)); });
    }
  }
  messages.remove();
}
