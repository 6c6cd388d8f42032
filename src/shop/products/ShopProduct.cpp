#include "shop/products/ShopProduct.h"

#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

QString textOr(const QString& term, const QString& words) { return translations().has(term) ? text(term) : words; }

}  // namespace

static void read(const Json& json, ShopProduct::ProductValue& value) {
  const Members member(json);
  member("type", value.Type);
  member("amount", value.Amount);
  member("amount_before", value.AmountBefore);
  member("daily", value.Daily);
  member("days", value.Days);
  member("player", value.Player);
}

void read(const Json& json, ShopProduct& product) {
  const Members member(json);
  member("id", product.Id);
  member("can_buy", product.CanBuy);
  member("sku", product.SKU);
  member("sku_before", product.SKUBefore);
  member("image", product.Image);
  member("name", product.Name);
  member("name_key", product.NameKey);
  member("sub_header", product.SubHeader);
  member("sub_header_key", product.SubHeaderKey);
  member("value_times_sticker", product.ValueSticker);
  member("value", product.Value);
  member("required_product", "id", product.requiredProduct);
  member("bonus", "bonus_percent", product.BonusCreditPercent);
  member("discount", product.Discount);
  member("rebuy_in", product.RebuyIn);
  member("daily_payout", product.DailyPayout);
  member("last_payout", product.LastPayout);
  member("days_left", product.DaysLeft);
  qint64 expiresIn = 0;
  member("offer_expires_in", expiresIn);
  if (expiresIn > 0) product.offerEndsAt = gameClock().unixTime() + expiresIn;
}

QString ShopProduct::getName() const { return textOr(NameKey, Name); }
QString ShopProduct::getSubHeader() const { return textOr(SubHeaderKey, SubHeader); }
bool ShopProduct::isAsGoodAs(const ShopProduct& other) const {
  const auto isAsGood = [](const ProductValue& now, const ProductValue& before) {
    const bool isSamePlayer =
        !before.Player || (now.Player && now.Player->name.fullName == before.Player->name.fullName &&
                           now.Player->skills == before.Player->skills);
    return now.Type == before.Type && now.Amount >= before.Amount && now.Daily >= before.Daily &&
           now.Days >= before.Days && isSamePlayer;
  };
  return CanBuy >= other.CanBuy && std::ranges::equal(Value, other.Value, isAsGood);
}

bool ShopProduct::looksLike(const ShopProduct& one, const ShopProduct& other) {
  return one.SKU == other.SKU && one.Discount == other.Discount && one.DaysLeft == other.DaysLeft &&
         one.isAsGoodAs(other) && other.isAsGoodAs(one);
}

qint64 ShopProduct::endsAt() const {
  qint64 first = offerEndsAt;
  for (const ProductValue& value : Value) {
    if (value.Player && value.Player->FreeAgent)
      first = soonest({first, value.Player->FreeAgent->expiresAt}).value_or(0);
  }
  return first;
}

bool ShopProduct::hasEnded() const {
  const qint64 end = endsAt();
  return end > 0 && end <= gameClock().unixTime();
}
