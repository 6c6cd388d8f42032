// How a purchase becomes a reward. The store keeps it until the game server has accepted it: whatever goes wrong on the
// way, it is checked again when the network is back, when the shop opens and after the next login.

#include <QLocale>

#include "app/AppManager.h"
#include "core/net/Refusals.h"
#include "platform/Translations.h"
#include "platform/device/Preferences.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/Modal.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/orders/Order.h"
#include "ui/orders/UntoldOrders.h"
#include "ui/widgets/refreshWhenDue.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

namespace {

constexpr auto refused = "RefusedPayment";  // the last one that the user was told of

QString priceText(double price) {
  QLocale device;
  device.setNumberOptions(QLocale::OmitGroupSeparator);
  return device.toString(price, 'f', QLocale::FloatingPointShortest);
}

/// A player whom the user has bought on his card signs there, and is then shown on the tactics page.
bool signsOnCard(const ShopManager::Product& product, const Json& purchase) {
  const Json rewards = purchase.value("rewards", Json());
  const auto isPlayer = [](const Json& reward) { return CheckIfJTokenExists(reward, "redir_tactics"); };
  ShopManager::Signing& signing = ShopManager::Instance().signing;
  if (signing.productId != product.id || signing.show.isOrphaned()) return false;
  if (!rewards.is_null() && std::none_of(rewards.begin(), rewards.end(), isPlayer)) return false;
  std::exchange(signing, {}).show(purchase);
  return true;
}

/// The money counters show the new amount, however the purchase ended.
void resumeCurrencies() { topBar().ResumeCurrencies(); }

/// After a restart. Otherwise the shop is still open below the reward, or the user has left it.
void returnToShop() {
  resumeCurrencies();
  if (Modal::Instance().IsFree()) openModal(ShopModal{ShopSection::NONE});
}

/// The purchase was rewarded earlier, but the answer with the reward was lost. He knows it by its price.
void tellThatItWorked(const ShopManager::Product& product) {
  resumeCurrencies();
  UntoldOrders::tellDone({.title = text("Game/Shop/Shop")}, product.priceText);
}

QString reasonOf(const Order::Refusal& refusal) {
  const Reason& reason = refusal.reason();
  return text(reason.isKnown() ? reason.term : "Game/Refused/invalid_receipt");
}

/// The store delivers a refused payment again at each start. The user is told once, and each time he taps "buy".
void refusePayment(const QString& payment, const Order::Refusal& refusal) {
  resumeCurrencies();
  ShopManager::Instance().AbandonPurchase();
  if (refusal.why == Order::Refusal::Why::Told || preferences().getText(refused) == payment) return;
  if (refusal.wasAnswered()) preferences().setText(refused, payment);
  const QString reason = refusal.wasAnswered() ? reasonOf(refusal) : text("Game/Error/No Connection");
  ModalConfig::PopErrorMessage(reason + "\n" + text("Game/Shop/If you have problems"));
}

}  // namespace

void AppManager::ProcessPurchase(const ShopManager::Receipt& receipt, const ShopManager::Product& product) {
  topBar().delayCurrencyCount = topBar().delayZarvoCount = true;  // they count when the reward is shown
  const QString payment = receipt["TransactionID"];
  if (ShopManager::Instance().IsPurchaseInProgress()) preferences().remove(refused);  // the user has tapped "buy"
  placeOrder({.call = {"shop/validate-payment",
                       {{"payload", receipt["Payload"]},
                        {"platform", ShopManager::NameOf(ShopManager::GetStorePlatform(receipt))},
                        {"localized_price", priceText(product.price)},
                        {"iso_currency_code", product.currency}}},
              .ifLost = Order::sendAgain,
              .blocksTaps = true,
              .onGranted = {*this, [=, this](const Json& reply) { OnPaymentChecked(reply, product, payment); }},
              .onRefused = {*this, [=](const Order::Refusal& refusal) { refusePayment(payment, refusal); }}});
}

void AppManager::OnPaymentChecked(const Json& reply, const ShopManager::Product& product, const QString& payment) {
  Json purchase;
  Members{reply}("data", "purchase", purchase);
  bool isAccepted = false;
  if (purchase.is_object()) Members{purchase}("success", isAccepted);
  if (!isAccepted) return refusePayment(payment, Order::Refusal::by("invalid_receipt"));
  const auto goOn = ShopManager::Instance().IsPurchaseInProgress() ? resumeCurrencies : returnToShop;
  // Confirmed before the reward is shown: if showing it fails, the account has it all the same.
  ShopManager::Instance().ConfirmPurchase(product, purchase);
  comesDueIn(0);  // the page below the shop shows what he has now
  if (signsOnCard(product, purchase)) return resumeCurrencies();
  if (!CheckIfJTokenExists(purchase, "rewards")) return tellThatItWorked(product);
  const bool isShown =
      guarded(Place::current(), [&] { openModal(RewardsModal{.data = purchase, .leadsOn = false}, goOn); });
  if (!isShown) resumeCurrencies();
}
