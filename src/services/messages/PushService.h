#pragma once

#include <QMap>
#include <QStringList>
#include <functional>
#include <optional>

#include "platform/Owner.h"

/// Messages that are sent to this device from afar. This one takes them from the file push.jsonl of the data folder,
/// one JSON object a line:
///
///     {"id": "1", "title": "Scout", "body": "A letter for you", "data": {"p": "Page_Inbox"}, "clicked": true}
class PushService {
 public:
  struct Message {
    QString Id;            // may be empty
    bool Clicked = false;  // it came because the user tapped its notification
    QString Title, TitleLocalizationKey;
    QStringList TitleLocalizationArgs;
    QString Body, BodyLocalizationKey;
    QStringList BodyLocalizationArgs;
    QString Badge, Color, Sound, ClickAction, Icon, Tag;
    std::optional<QMap<QString, QString>> Data;
  };

  static PushService& Instance();

  /// From now on the service reports the token under which it knows this installation, and again when that changes, and
  /// what has arrived. It may do so from any thread.
  void listen(std::function<void(QString)> onToken, std::function<void(Message)> onMessage);

  static QString file();

 private:
  void look() const;

  Owner owner_;
  std::function<void(Message)> onMessage_;
};
