#pragma once

#include <QVariantList>

#include "platform/items/Picture.h"
#include "platform/scene/OptionalWidget.h"
#include "shop/products/ShopProduct.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/controls/MainButton.h"

/// One product on the shelf: its picture, what lies in it, and its price in the words of the store. The price is the
/// button that buys it. What can't be bought now says why, and has no price.
class ShopProductPrefab : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ShopProductPrefabBehaviour)
  WIDGET(MainButton, button)
  OPTIONAL_WIDGET(Picture, picture)  // only where the server has one
  OPTIONAL_WIDGET(Countdown, wait)   // only where one can buy again after a while; for less than a day
  Q_PROPERTY(QString name MEMBER name_ NOTIFY changed)
  Q_PROPERTY(QString subHeader MEMBER subHeader_ NOTIFY changed)
  Q_PROPERTY(
      QVariantList contents MEMBER contents_ NOTIFY changed)  // each an icon, a text, and the text before a bonus
  Q_PROPERTY(QString priceBefore MEMBER priceBefore_ NOTIFY changed)
  Q_PROPERTY(QString percent MEMBER percent_ NOTIFY changed)
  Q_PROPERTY(QString timesValue MEMBER timesValue_ NOTIFY changed)
  Q_PROPERTY(QString whyNot MEMBER whyNot_ NOTIFY changed)
  Q_PROPERTY(bool isOffer MEMBER isOffer_ NOTIFY changed)
  Q_PROPERTY(bool canBuy MEMBER canBuy_ NOTIFY changed)
  Q_PROPERTY(bool tellsBonusFirst MEMBER tellsBonusFirst_)  // of two percentages
  Q_PROPERTY(int place MEMBER place_ NOTIFY changed)        // on the shelf, from 1

 public:
  virtual void SetProduct(const ShopProduct& product, int place);
  /// One can buy one thing at a time. While an earlier purchase is still being checked, he is told so.
  static bool IsStoreFree();

 Q_SIGNALS:
  void changed();

 protected:
  /// Asks the store, which asks the buyer.
  virtual void Buy();
  /// Whether the offer still stands; else the shop is opened anew, without it.
  bool IsOnSale() const;

  ShopProduct product_;

 private:
  void SetImage();

  QString name_, subHeader_, priceBefore_, percent_, timesValue_, whyNot_;
  QVariantList contents_;
  bool isOffer_ = false;
  bool tellsBonusFirst_ = false;
  bool canBuy_ = true;
  int place_ = 1;
};
