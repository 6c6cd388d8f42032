#pragma once

#include <QString>
#include <algorithm>
#include <array>

/// The sections of the shop, as a modal opens it and as the server calls them.
namespace ShopSection {

enum SectionType {
  NONE,
  FIRST,
  PRE_CREDITS,
  CREDITS,
  PRE_BUNDLES,
  BUNDLES,
  PRE_LOYALTY,
  LOYALTY,
  PRE_CASH,
  CASH,
  PRE_PLAYERS,
  PLAYERS,
  PRE_SPECIAL,
  SPECIAL,
  LAST
};

inline SectionType GetShopSectionType(const QString& sectionName, SectionType otherwise) {
  static constexpr std::array names{"first",       "pre_credits", "credits",  "pre_bndles", "bundles",
                                    "pre_loyalty", "loyalty",     "pre_cash", "cash",       "pre_players",
                                    "players",     "pre_special", "special",  "last"};
  const auto found = std::find(names.begin(), names.end(), sectionName);
  return found == names.end() ? otherwise : SectionType(found - names.begin() + 1);
}

}  // namespace ShopSection
