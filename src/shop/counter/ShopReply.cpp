#include "shop/counter/ShopReply.h"

#include "platform/motion/FrameLoop.h"
#include "records/ReadAsFarAsPossible.h"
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

std::vector<ShopProduct> productsIn(const Json& list) {
  std::vector<ShopProduct> products;
  for (const Json& row : list) {
    ShopProduct product;
    const bool isRead = Zarvo::readAsFarAsPossible("A product cannot be read:", [&] { read(row, product); });
    if (isRead && isComplete(product)) products.push_back(std::move(product));
  }
  return products;
}

}  // namespace

static void read(const Json& json, ShopSectionReply& section) {
  const Members member(json);
  QString name;
  member("section", name);
  section.type = ShopSection::GetShopSectionType(name, ShopSection::NONE);
  Json products;
  if (section.type == ShopSection::SPECIAL) {
    section.specials = specialOffersIn(json);
  } else if (member("products", products)) {
    section.products = productsIn(products);
  }
  qint64 expiresIn = 0;
  member("offer_expires_in", expiresIn);
  if (expiresIn > 0) section.offerEndsAt = gameClock().unixTime() + expiresIn;
  member("highlight", section.hasOffer);
}

void read(const Json& json, ShopReply& reply) {
  const Members member(json);
  Json sections;
  std::vector<QString> tabs;
  member("sections", sections);
  member("tabs", tabs);
  for (const Json& row : sections) {
    ShopSectionReply section;
    const bool isRead = Zarvo::readAsFarAsPossible("A section cannot be read:", [&] { read(row, section); });
    if (!isRead || !isKnown(section.type)) continue;
    section.hasTab = std::ranges::any_of(tabs, [&](const QString& name) {
      return ShopSection::GetShopSectionType(name, ShopSection::NONE) == section.type;
    });
    reply.sections.push_back(std::move(section));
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
  return {"shop/get-shop", {{"platform", ShopManager::nameOf(ShopManager::GetStorePlatform())}}};
}

int ShopReply::startSection(SectionType wanted) const {
  const auto isWanted = [&](const ShopSectionReply& section) { return section.hasTab && section.type == wanted; };
  const auto found = std::ranges::find_if(sections, isWanted);
  return found == sections.end() ? 0 : int(found - sections.begin());
}

OrderProof isStillSold(const ShopProduct& seen) {
  return lookAt<ShopReply>(shopQuestion(), [seen](const ShopReply& now) {
    const ShopProduct* product = now.product(seen.SKU);
    return product && product->isAsGoodAs(seen);
  });
}
