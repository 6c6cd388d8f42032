#pragma once

#include <QMap>
#include <QObject>
#include <functional>

#include "account/OfUser.h"
#include "core/util/Json.h"
#include "platform/Event.h"
#include "services/store/Store.h"
#include "ui/orders/Order.h"

/// Buys from the device's store. Everything that it sells is used up at once: the game server credits the user, and
/// only then the store hears that the purchase is done with.
class ShopManager : private Store::Listener {
  Q_GADGET

 public:
  enum class StorePlatform { None, GooglePlay, Amazon, IOS, Samsung, WINDOWS_UWP, WebGL, Gameroom, Facebook, STEAM };
  Q_ENUM(StorePlatform)

  using Receipt = QMap<QString, QString>;
  using Product = Store::Product;

  static ShopManager& Instance();

  /// Opens the store with the products that the game server names.
  void InitializeShop(const QStringList& serverProductsIDs);
  bool IsInitialized() const { return Store::Instance().isOpen(); }
  std::function<void()> OnInitialize, OnInitializeFail;

  /// Nothing is bought when the game server would give less for it than the user has seen.
  void BuyProductID(const QString& productId, const OrderProof& onlyIf = {});
  /// From the first tap until the user has got it or can't have it; further taps on "buy" wait for that.
  bool IsPurchaseInProgress() { return *isPurchaseInProgress_; }
  /// What was shown is no longer sold: the shop has to look again.
  Event<> OnOfferChanged;

  /// Called with each purchase that the game server has to validate. Whoever does it then calls ConfirmPurchase, which
  /// also reports it to analytics and attribution.
  std::function<void(const Receipt&, const Product&)> OnPurchaseProcess;
  void ConfirmPurchase(const Product& product, const Json& purchaseToken);
  /// Validates those purchases again that could not be confirmed.
  void CheckOpenPurchases();
  /// The card on which a player is bought. It shows by itself that he has signed, for as long as it is open.
  struct Signing {
    QString productId;
    Callback<const Json&> show;  // with the server's record of the purchase
  };
  Signing signing;
  /// With the server's record of the purchase, or null where no server was asked.
  Event<const Product&, const Json&> OnPurchaseComplete;
  /// The purchase was cancelled by the buyer or by the store, or the payment could not be checked yet. The buyer can
  /// try again.
  Event<> OnPurchaseAbandoned;
  void AbandonPurchase();

  /// False as long as the price is not known: such a product is not offered.
  bool ProductExists(const QString& productId) const;
  QString GetLocalizedPriceString(const QString& productId) const;

  /// The store that a receipt comes from; without one, that of this build.
  static StorePlatform GetStorePlatform(const Receipt& receipt = {});
  /// As the game server calls it.
  static QString NameOf(StorePlatform platform);

 private:
  ShopManager() = default;

  void OnInitialized() override;
  void OnInitializeFailed(Store::FailureReason reason) override;
  void ProcessPurchase(const Product& purchase) override;
  void OnPurchaseFailed(const QString& productId, Store::FailureReason reason) override;

  OfUser<bool> isPurchaseInProgress_;
  Owner owner_;
};
