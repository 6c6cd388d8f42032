#include "services/store/ShopManager.h"

#include <QLocale>

#include "account/DataManager.h"
#include "account/Stored.h"
#include "core/util/EnumUtils.h"
#include "core/util/OGUtil.h"
#include "services/reports/Orvane_Analytics.h"

namespace {

constexpr auto unknown = "[error]";

const char* explain(Store::FailureReason reason) {
  switch (reason) {
    case Store::FailureReason::PurchasingUnavailable:
      return "Is Billing disabled on device settings?";
    case Store::FailureReason::NoProductsAvailable:
      return "No products available for purchase!";
    case Store::FailureReason::AppNotKnown:
      return "Is your App correctly uploaded on the relevant publisher console?";
    case Store::FailureReason::Cancelled:
      return "The buyer cancelled";
  }
  return "";
}

void reportPurchase(const ShopManager::Product& product) {
  const Tracker::Parameters purchase{
      {"af_quantity", "1"},
      {"af_currency", product.currency},
      {"af_revenue", QString::number(product.price, 'f', QLocale::FloatingPointShortest)},
      {"af_content_id", product.id}};
  if (StoredOnce("firstPurchase").isFirst()) {
    Orvane_Analytics::LogFirebaseAnalyticsEvent("first_purchase");
    Orvane_Analytics::LogApsFlyerEvent("1st_purchase", purchase);
  }
  Orvane_Analytics::LogFirebaseAnalyticsEvent("purchase");
  Orvane_Analytics::LogApsFlyerEvent("purchase", purchase);
}

ShopManager::Receipt readReceipt(const QString& text) {
  ShopManager::Receipt receipt;
  const Json json = Json::parse(text.toStdString());
  for (const auto& [key, value] : json.items()) read(value, receipt[QString::fromStdString(key)]);
  return receipt;
}

}  // namespace

ShopManager& ShopManager::Instance() {
  static ShopManager instance;
  return instance;
}

void ShopManager::InitializeShop(const QStringList& serverProductsIDs) {
  if (IsInitialized()) return CheckOpenPurchases();
  if (!serverProductsIDs.isEmpty()) Store::Instance().open(serverProductsIDs, *this);
}

void ShopManager::CheckOpenPurchases() {
  if (IsInitialized()) Store::Instance().deliverAgain();
}

void ShopManager::OnInitialized() {
  *isPurchaseInProgress_ = false;
  if (OnInitialize) OnInitialize();
}

void ShopManager::OnInitializeFailed(Store::FailureReason reason) {
  OGUtil::LogWarning("[Shop] Billing failed to initialize!", explain(reason));
  if (OnInitializeFail) OnInitializeFail();
}

void ShopManager::BuyProductID(const QString& productId, const OrderProof& onlyIf) {
  const std::optional<Product> product = Store::Instance().product(productId);
  if (!IsInitialized() || !product || !product->isAvailable) {
    return OGUtil::LogWarning("[Shop] not sold:", productId);
  }
  *isPurchaseInProgress_ = true;
  const auto giveUp = [this](const Order::Refusal& refusal) {
    refusal.tell();
    AbandonPurchase();
    if (refusal.why == Order::Refusal::Why::Changed) OnOfferChanged.raise();
  };
  checkOffer(onlyIf, {owner_, [productId](const Json&) { Store::Instance().buy(productId); }}, {owner_, giveUp});
}

void ShopManager::AbandonPurchase() {
  *isPurchaseInProgress_ = false;
  OnPurchaseAbandoned.raise();
}

void ShopManager::OnPurchaseFailed(const QString& productId, Store::FailureReason reason) {
  OGUtil::Log("[Shop] not bought:", productId, explain(reason));
  AbandonPurchase();
}

void ShopManager::ProcessPurchase(const Product& purchase) {
  if (purchase.receipt.isEmpty()) return AbandonPurchase();
  const Receipt receipt = readReceipt(purchase.receipt);
  if (receipt["Payload"] == Store::uncheckedPayload) return ConfirmPurchase(purchase, nullptr);
  if (OnPurchaseProcess) OnPurchaseProcess(receipt, purchase);
}

void ShopManager::ConfirmPurchase(const Product& product, const Json& purchaseToken) {
  Store::Instance().confirm(product);
  *isPurchaseInProgress_ = false;
  reportPurchase(product);  // here, since the shop may be closed by now
  OnPurchaseComplete.raise(product, purchaseToken);
}

bool ShopManager::ProductExists(const QString& productId) const {
  const std::optional<Product> product = Store::Instance().product(productId);
  return IsInitialized() && product && !product->priceText.isEmpty();
}

QString ShopManager::GetLocalizedPriceString(const QString& productId) const {
  return ProductExists(productId) ? Store::Instance().product(productId)->priceText : unknown;
}

ShopManager::StorePlatform ShopManager::GetStorePlatform(const Receipt& receipt) {
  if (receipt.isEmpty()) return Config::IsForAmazon() ? StorePlatform::Amazon : StorePlatform::GooglePlay;
  const QString store = receipt["Store"];
  if (store == "AmazonApps") return StorePlatform::Amazon;
  return store == "SamsungApps" ? StorePlatform::Samsung : StorePlatform::GooglePlay;
}

QString ShopManager::NameOf(StorePlatform platform) { return UtilityFunctions::EnumUtils::NameOf(platform).toLower(); }
