#pragma once

#include "core/util/Json.h"
#include "ui/modals/ShopSection.h"

// What the shop and its rewards are opened with, from wherever the user runs out of something or wins it.

struct ShopModal {
  static constexpr auto modal = "Shop_Modal";
  ShopSection::SectionType section;
};

struct CashInjectionModal {
  static constexpr auto modal = "CashInjection_ModalContent";
};

struct SalesOffersModal {
  static constexpr auto modal = "SalesOffers_ModalContent";
  QString type = {};     // such as "cash_extra"
  qint64 expiresIn = 0;  // seconds
};

inline void read(const Json& json, SalesOffersModal& sale) {
  const Members member(json);
  member("type", sale.type);
  member("expires_in", sale.expiresIn);
}

struct RewardsModal {
  static constexpr auto news = "rewards";
  const char* modal = "Rewards_ModalContent";
  Json data;
  int chestAmount = 0;
  int rarity = 1;
  bool isForTactics = false;  // a player whom the line-up needs
  int confetti = 0;           // its style, as ConfettiController has them; without one there is none
  bool leadsOn = true;        // in the end, to where the last one is used
  int seen = 0;               // of the rewards

  static constexpr auto ofAchievement = "AchievementGift_ModalContent";  // the same with a title
};

inline Json toJson(const RewardsModal& granted) {
  return {{"achievement", granted.modal == QString(RewardsModal::ofAchievement)},
          {"data", granted.data},
          {"chests", granted.chestAmount},
          {"rarity", granted.rarity},
          {"tactics", granted.isForTactics},
          {"confetti", granted.confetti},
          {"leads_on", granted.leadsOn},
          {"seen", granted.seen}};
}

inline void read(const Json& json, RewardsModal& granted) {
  const Members member(json);
  bool isOfAchievement = false;
  member("achievement", isOfAchievement);
  if (isOfAchievement) granted.modal = RewardsModal::ofAchievement;
  member("data", granted.data);
  member("chests", granted.chestAmount);
  member("rarity", granted.rarity);
  member("tactics", granted.isForTactics);
  member("confetti", granted.confetti);
  member("leads_on", granted.leadsOn);
  member("seen", granted.seen);
}
