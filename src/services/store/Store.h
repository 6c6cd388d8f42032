#pragma once

#include <QString>
#include <QStringList>
#include <optional>

#include "platform/Owner.h"
#include "platform/device/Preferences.h"

/// The device's store. What was paid stays in it until the game confirms that the user has got it: a purchase that is
/// not confirmed is delivered again whenever the store is opened. This one sells everything for play money; what is
/// paid and not confirmed lies in a file, so that it outlives the program.
class Store {
 public:
  /// The payload of a receipt that no server can check.
  static constexpr auto uncheckedPayload = "unchecked";

  struct Product {
    QString id;
    QString title;
    QString priceText;  // with the currency's sign, as the buyer reads it
    double price = 0;
    QString currency;  // ISO 4217
    bool isAvailable = true;
    QString receipt = {};  // of a purchase: a JSON object with the texts "Store", "TransactionID" and "Payload"
  };

  enum class FailureReason { PurchasingUnavailable, NoProductsAvailable, AppNotKnown, Cancelled };

  /// All of it is called at the beginning of a frame.
  class Listener {
   public:
    virtual ~Listener() = default;
    virtual void OnInitialized() = 0;
    virtual void OnInitializeFailed(FailureReason reason) = 0;
    virtual void ProcessPurchase(const Product& purchase) = 0;
    virtual void OnPurchaseFailed(const QString& productId, FailureReason reason) = 0;
  };

  static Store& Instance();
  /// For tests: as if the program had been started again.
  static void restart();

  void open(const QStringList& productIds, Listener& listener);
  bool isOpen() const { return listener_ != nullptr; }
  /// Delivers once more what is paid and not confirmed.
  void deliverAgain();
  /// None for what the store does not sell. Its price is written as the user's language of now does.
  std::optional<Product> product(const QString& id) const;
  void buy(const QString& productId);
  void confirm(const Product& purchase);

  /// Off, purchases carry the unchecked payload.
  bool givesReceipts = true;
  /// The buyer changes his mind.
  bool isCancelled = false;

 private:
  Store();

  void deliver(const QString& transaction);

  Owner owner_;
  Listener* listener_ = nullptr;
  QStringList productIds_;
  Preferences paid_;  // product by transaction
};
