#include "shop/counter/ShopReply.h"

#include "platform/motion/FrameLoop.h"
#include "services/store/ShopManager.h"

using ShopSection::SectionType;

namespace {

bool isKnown(SectionType type) {
  static constexpr std::array known{ShopSection::FIRST,   ShopSection::PRE_CREDITS, ShopSection::CREDITS,
                                    ShopSection::LOYALTY, ShopSection::BUNDLES,     ShopSection::CASH,
                                    ShopSection::PLAYERS, ShopSection::SPECIAL};
  return std::ranges::find(known, type) != known.end();
}

/// A product that can be bought has to say what it contains.
bool isComplete(const ShopProduct& product) { return !product.CanBuy || !product.Value.empty(); }

}  // namespace

static void read(const Json& json, ShopSectionReply& section) {
  const Members member(json);
  QString name;
  member("section", name);
  section.type = ShopSection::GetShopSectionType(name, ShopSection::NONE);
  if (section.type == ShopSection::SPECIAL) {
    section.specials = specialOffersIn(json);
  } else {
    member("products", section.products);
    std::erase_if(section.products, std::not_fn(isComplete));
  }
  qint64 expiresIn = 0;
  member("offer_expires_in", expiresIn);
  if (expiresIn > 0) section.offerEndsAt = gameClock().unixTime() + expiresIn;
  member("highlight", section.hasOffer);
}

void read(const Json& json, ShopReply& reply) {
  const Members member(json);
  std::vector<QString> tabs;
  member("sections", reply.sections);
  member("tabs", tabs);
  std::erase_if(reply.sections, [](const ShopSectionReply& section) { return !isKnown(section.type); });
  for (ShopSectionReply& section : reply.sections) {
    section.hasTab = std::ranges::any_of(tabs, [&](const QString& name) {
      return ShopSection::GetShopSectionType(name, ShopSection::NONE) == section.type;
    });
  }
  QString selected;
  member("selected_section", selected);
  reply.selectedSection = ShopSection::GetShopSectionType(selected, ShopSection::NONE);
}

qint64 ShopSectionReply::nextEnd() const {
  qint64 first = offerEndsAt;
  for (const ShopProduct& product : products) {
    if (product.CanBuy) first = soonest({first, product.endsAt()}).value_or(0);
  }
  return first;
}

void ShopReply::keep(const std::function<bool(const QString&)>& isSold) {
  for (ShopSectionReply& section : sections) {
    std::erase_if(section.products, [&](const ShopProduct& product) { return !isSold(product.SKU); });
  }
  std::erase_if(sections, [](const auto& section) { return section.products.empty() && section.specials.empty(); });
}

const SpecialOffer* ShopReply::special(const QString& key) const {
  for (const ShopSectionReply& section : sections) {
    const auto found = std::ranges::find(section.specials, key, &SpecialOffer::key);
    if (found != section.specials.end()) return &*found;
  }
  return nullptr;
}

bool ShopReply::looksLike(const ShopReply& other) const {
  const auto isSame = [](const ShopSectionReply& one, const ShopSectionReply& two) {
    return one.type == two.type && one.specials == two.specials && one.offerEndsAt > 0 == two.offerEndsAt > 0 &&
           std::ranges::equal(one.products, two.products, &ShopProduct::looksLike);
  };
  return std::ranges::equal(sections, other.sections, isSame);
}

DueIn ShopReply::due() const {
  DueIn first;
  for (const ShopSectionReply& section : sections) {
    first = soonest({first.value_or(0), section.nextEnd() - gameClock().unixTime()});
    for (const ShopProduct& product : section.products) first = soonest({first.value_or(0), product.RebuyIn});
  }
  return first;
}

const ShopProduct* ShopReply::product(const QString& sku) const {
  for (const ShopSectionReply& section : sections) {
    const auto found = std::ranges::find(section.products, sku, &ShopProduct::SKU);
    if (found != section.products.end()) return &*found;
  }
  return nullptr;
}

bool ShopReply::hasGift() const {
  const SpecialOffer* gift = special("gift1");
  return gift && gift->isAvailable;
}

APICallManager::Call shopQuestion() {
  return {"shop/get-shop", {{"platform", ShopManager::NameOf(ShopManager::GetStorePlatform())}}};
}

int ShopReply::startSection(SectionType wanted) const {
  const auto isWanted = [&](const ShopSectionReply& section) { return section.hasTab && section.type == wanted; };
  const auto found = std::ranges::find_if(sections, isWanted);
  return found == sections.end() ? 0 : int(found - sections.begin());
}

OrderProof isStillSold(const ShopProduct& seen) {
  return proofFrom<ShopReply>(shopQuestion(), [seen](const ShopReply& now) {
    const ShopProduct* product = now.product(seen.SKU);
    return product && product->isAsGoodAs(seen);
  });
}
