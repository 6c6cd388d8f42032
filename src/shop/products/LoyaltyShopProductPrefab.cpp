/*
 * Writes out what a product pays at once, each day and in total. If it is already paying, the days
 * that are left and the age of the last payout are added, and the latter renews itself.
 */
#include "shop/products/LoyaltyShopProductPrefab.h"

#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/Tween.h"

namespace {

// Divides without rounding up: 30 seconds still say 1 minute, 3599 say 59 minutes, 7200 say 2
// hours. From 86400 on, no number is given.
QString whenPaid(qint64 secondsAgo) {
  constexpr qint64 minute = 60, hour = 3600, day = 86400;
  if (secondsAgo < hour) {
    return text("Game/Shop/last_paid_m").replace("[mins]", QString::number(qMax<qint64>(1, secondsAgo / minute)));
  }
  if (secondsAgo >= day) return text("Game/Shop/reboot_toclaim");
  return text("Game/Shop/last_paid_h").replace("[hours]", QString::number(secondsAgo / hour));
}

}  // namespace

/// Updates the text every minute.
void LoyaltyShopProductPrefab::ShowLastPayout(qint64 paidAt) {
  lastPayout_ = whenPaid(gameClock().unixTime() - paidAt);
  Q_EMIT changed();
  constexpr auto nextMinute = "next minute";
  // Drops the call that is still waiting, or each new SetProduct would start another chain of
  // updates.
  tweens().cancelCalls(*this, nextMinute);
  tween::after(*this, 60, [this, paidAt] { ShowLastPayout(paidAt); }).named(nextMinute);
}

void LoyaltyShopProductPrefab::SetProduct(const ShopProduct& product, int place) {
  const auto number = [](qint64 amount) { return UtilityFunctions::FormatNumber(double(amount)); };
  for (const ShopProduct::ProductValue& value : product.Value) {
    if (value.Type != Reward::Kind::Credits) continue;
    instantPayout_ = number(value.Amount);
    dailyPayout_ = number(value.Daily);
    if (value.Days > 0) days_ = translations().counted("Game/Shop/For days", "[days]", value.Days);
    // With 5 at once and 40 a day for 30 days this is 5 + 40 * 30 = 1205.
    potentialValue_ = number(value.Amount + value.Daily * value.Days);
  }
  isPaying_ = !product.CanBuy && product.DaysLeft > 0;
  if (isPaying_) {
    dailyPayout_ = number(product.DailyPayout);
    daysLeft_ = text("Game/Shop/days left").replace("[days]", QString::number(product.DaysLeft));
    // LastPayout is an age in seconds. As a fixed point in time it lets the later updates count
    // on.
    ShowLastPayout(gameClock().unixTime() - product.LastPayout);
  }
  ShopProductPrefab::SetProduct(product, place);
}
