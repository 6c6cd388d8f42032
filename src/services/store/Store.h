#pragma once

#include <QString>
#include <QStringList>

/// The device's store. What was paid stays in it until the game confirms that the user has got it: a purchase that is
/// not confirmed is delivered again whenever the store is opened.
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

  virtual ~Store() = default;

  virtual void open(const QStringList& productIds, Listener& listener) = 0;
  virtual bool isOpen() const = 0;
  /// None for what the store does not sell.
  virtual const Product* product(const QString& id) const = 0;
  virtual void buy(const QString& productId) = 0;
  virtual void confirm(const Product& purchase) = 0;
};

Store& store();
