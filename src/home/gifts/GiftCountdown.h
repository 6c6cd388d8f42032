#pragma once

#include "home/gifts/LoginGift.h"
#include "platform/items/Label.h"

/// How long a gift still takes.
class GiftCountdown : public Label {
  Q_OBJECT
  QML_ELEMENT

 public:
  void run(const LoginGift& gift, std::function<void()> onReady);
};
