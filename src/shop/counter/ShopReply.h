#pragma once

#include "shop/products/ShopProduct.h"
#include "shop/specials/SpecialOffer.h"
#include "ui/modals/ShopSection.h"
#include "ui/orders/Order.h"
#include "ui/widgets/refreshWhenDue.h"

/// A section of the shop: products for real money, or what is special.
struct ShopSectionReply {
  ShopSection::SectionType type = ShopSection::NONE;
  std::vector<ShopProduct> products;
  std::vector<SpecialOffer> specials;
  bool hasOffer = false;   // its sign is golden
  qint64 offerEndsAt = 0;  // Unix time
  bool hasTab = false;

  /// When the first of its offers ends; 0 without one.
  qint64 nextEnd() const;
};

/// What is sold now. Sections that this client doesn't know, and products that the store doesn't, are left out: nobody
/// sees what he can't buy.
struct ShopReply {
  std::vector<ShopSectionReply> sections;
  ShopSection::SectionType selectedSection = ShopSection::NONE;

  /// Drops what the store doesn't sell, and the sections that are empty then.
  void keep(const std::function<bool(const QString& sku)>& isSold);
  bool hasGift() const;
  const SpecialOffer* special(const QString& key) const;
  const ShopProduct* product(const QString& sku) const;
  /// Equal but for the time that has passed: then an open shop needn't be filled again.
  bool looksLike(const ShopReply& other) const;
  /// In how many seconds the first offer ends, if there is one.
  DueIn due() const;
  /// The place of the section to begin with: the one that is asked for, or else the first that has a sign.
  int startSection(ShopSection::SectionType wanted) const;
};

void read(const Json& json, ShopReply& reply);

/// For the device's store.
APICallManager::Call shopQuestion();
/// What a buyer relies on: that the server still gives for it what he has seen.
OrderProof isStillSold(const ShopProduct& seen);
