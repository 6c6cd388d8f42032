#pragma once

#include "platform/Callback.h"
#include "shop/specials/SpecialOffer.h"
#include "ui/widgets/controls/MainButton.h"

/// What one gets without real money, and what it takes: a tap, a film, tasks, credits or a code.
class SpecialShopProductPrefab : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SpecialShopProductPrefabBehaviour)
  WIDGET(MainButton, button)
  Q_PROPERTY(QString key MEMBER key REQUIRED)  // as the server calls it
  Q_PROPERTY(QString sprite MEMBER sprite_ NOTIFY changed)
  Q_PROPERTY(QString title MEMBER title_ NOTIFY changed)
  Q_PROPERTY(QString text MEMBER text_ NOTIFY changed)
  Q_PROPERTY(QString costBefore MEMBER costBefore_ NOTIFY changed)
  Q_PROPERTY(QString percent MEMBER percent_ NOTIFY changed)
  Q_PROPERTY(QString timesValue MEMBER timesValue_ NOTIFY changed)
  Q_PROPERTY(double share MEMBER share_ NOTIFY changed)  // of the credits that codes can bring
  Q_PROPERTY(bool isOff MEMBER isOff_ NOTIFY changed)

 public:
  void SetOffer(const SpecialOffer& offer);

  /// Asks before credits are spent; the answer "yes" claims the chest.
  std::function<void(const SpecialOffer& chest, std::function<void(MainButton& yes)> claim)> ShowConfirm;
  /// The offers are others now.
  Callback<> OnClaimed;

  QString key;

 Q_SIGNALS:
  void changed();

 private:
  void SetSpecialShopVideo();
  void SetSpecialShopOfferwall();
  void SetSpecialShopCredits();
  void SetSpecialShopChest();
  void SetSpecialShopCrossPromo();
  void UpdateRewardedVideo();
  void UpdateOfferWall();
  void ToggleAvailability(bool isOn);
  void ClaimSpecialOffer(MainButton& pressed);

  SpecialOffer offer_;
  QString sprite_, title_, text_, costBefore_, percent_, timesValue_;
  double share_ = 0;
  bool isOff_ = false;
};
