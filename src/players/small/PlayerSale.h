#pragma once

#include "records/Player.h"
#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/panels/Stamp.h"

/// Lies over a player's small card: a button that sells him at once, and the stamp when he is sold, be it by his large
/// card.
class PlayerSale : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerSaleBehaviour)
  WIDGET(MainButton, buttonSellPlayer)
  WIDGET(Stamp, soldStamp)

 public:
  void Offer(const Zarvo::Player& player);
  void ShowSold();
  bool IsDone() const { return isDone_; }

  /// Called when his value or his skills have changed, by a training on his large card for example.
  std::function<void(const Zarvo::Player& now)> OnChanged;

 private:
  void SellPlayer();
  void TellPrice();
  void TakeOver(const Zarvo::Player& now);

  Zarvo::Player player_;
  bool isDone_ = false;
};
