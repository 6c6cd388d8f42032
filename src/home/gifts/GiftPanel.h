#pragma once

#include "home/gifts/GiftCountdown.h"
#include "ui/widgets/controls/MainButton.h"

/// The gift's place on the home screen: what it is, and how long it takes.
class GiftPanel : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(GiftPanelBehaviour)
  WIDGET(SceneItem, prize)
  WIDGET(GiftCountdown, countdown)
  WIDGET(MainButton, claimButton)
  Q_PROPERTY(bool isPlayer READ isPlayer NOTIFY changed)
  Q_PROPERTY(bool isReady READ isReady NOTIFY changed)

 public:
  /// Told when its time has come.
  std::function<void()> OnReady;

  void show(const LoginGift& gift);
  const LoginGift& gift() const { return gift_; }
  /// Opens the modal for the gift's present state. When that closes, the gift flies back here.
  void open();
  /// The gift and its countdown fly here for so many seconds. Then they pop up.
  void await(double seconds);

  bool isPlayer() const { return gift_.isPlayer(); }
  bool isReady() const { return gift_.isReady(); }

 Q_SIGNALS:
  void changed();

 private:
  LoginGift gift_;
};
