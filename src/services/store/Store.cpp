/*
 * Sells for play money and keeps each payment in a file, as transaction and product, until it is
 * confirmed. buy writes the payment before deliver hands it to the listener, confirm takes it out
 * again, and open delivers what is left. The listener is answered through calls put off with
 * tween::after, not from within buy or open. It is known only once open's own delayed call has
 * run, so open has to come first.
 */
#include "services/store/Store.h"

#include <QUuid>

#include "core/util/Numbers.h"
#include "platform/device/DataFolder.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/Tween.h"

namespace {

constexpr double prices[]{0.99, 1.99, 4.99, 9.99, 19.99, 49.99};

std::unique_ptr<Store>& held() {
  static std::unique_ptr<Store> instance;
  return instance;
}

Store::Product makeProduct(const QString& id, double price) {
  QString title = id;
  title.replace('_', ' ');
  return {id, title, UtilityFunctions::PriceToString(price, "€"), price, "EUR"};
}

}  // namespace

Store& Store::Instance() {
  if (!held()) restart();
  return *held();
}

void Store::restart() {
  // The old store goes before the new one is built, so that two never exist side by side over the
  // same file.
  held().reset();
  held().reset(new Store);
}

Store::Store() : paid_(dataFolder() + "/practice_store.json") {}

void Store::open(const QStringList& productIds, Listener& listener) {
  productIds_ = productIds;
  tweens().cancelCalls(owner_);  // a second call replaces the first
  tween::after(owner_, 0, [this, &listener] {
    listener_ = &listener;
    listener.OnInitialized();
    deliverAgain();
  });
}

void Store::deliverAgain() {
  for (const QString& transaction : paid_.keys()) tween::after(owner_, 0, [=, this] { deliver(transaction); });
}

std::optional<Store::Product> Store::product(const QString& id) const {
  const qsizetype place = productIds_.indexOf(id);
  if (place < 0) return {};
  // The price follows from the place in the list: the eighth product has place 7, and 7 % 6 = 1
  // gives 1.99.
  return makeProduct(id, prices[std::size_t(place) % std::size(prices)]);
}

void Store::buy(const QString& productId) {
  if (isCancelled) {
    tween::after(owner_, 0, [=, this] { listener_->OnPurchaseFailed(productId, FailureReason::Cancelled); });
    return;
  }
  // A payment for this product that was not confirmed yet is used instead of a new one.
  const QStringList open = paid_.keys();
  const auto same = std::ranges::find(open, productId, [this](const QString& one) { return paid_.getText(one); });
  // The UUID keeps two payments for one product apart even within the same second.
  const QStringList receipt{productId, QString::number(gameClock().unixTime()),
                            QUuid::createUuid().toString(QUuid::WithoutBraces)};
  const QString transaction = same != open.end() ? *same : receipt.join(' ');
  paid_.setText(transaction, productId);
  // Written before the delivery, so that the payment is not lost if the program ends in between.
  paid_.flush();
  tween::after(owner_, 0, [=, this] { deliver(transaction); });
}

void Store::deliver(const QString& transaction) {
  if (!paid_.has(transaction)) return;  // confirmed meanwhile
  const QString id = paid_.getText(transaction);
  Product purchase = product(id).value_or(makeProduct(id, 0));  // no longer sold, and still owed
  const nlohmann::json receipt{{"Store", "GooglePlay"},
                               {"TransactionID", transaction.toStdString()},
                               {"Payload", givesReceipts ? transaction.toStdString() : uncheckedPayload}};
  purchase.receipt = QString::fromStdString(receipt.dump());
  listener_->ProcessPurchase(purchase);
}

void Store::confirm(const Product& purchase) {
  // Needs a product that came through ProcessPurchase: one from product() has no receipt, and
  // parse throws on an empty text.
  const auto receipt = nlohmann::json::parse(purchase.receipt.toStdString());
  paid_.remove(QString::fromStdString(receipt.at("TransactionID").get<std::string>()));
  paid_.flush();
}
