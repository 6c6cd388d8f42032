#pragma once

#include <QMap>
#include <QStringList>
#include <functional>
#include <optional>

/// Messages that are sent to this device from afar.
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

  virtual ~PushService() = default;

  /// From now on the service reports the token under which it knows this installation, and again when that changes, and
  /// what has arrived. It may do so from any thread.
  virtual void listen(std::function<void(QString)> onToken, std::function<void(Message)> onMessage) = 0;
};

PushService& pushService();
