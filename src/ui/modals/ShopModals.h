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
  Json sales;
};

struct RewardsModal {
  const char* modal = "Rewards_ModalContent";
  Json data;
  int chestAmount = 0;
  int rarity = 1;
  bool isForTactics = false;  // a player whom the line-up needs
  int confetti = 0;           // its style, as ConfettiController has them; without one there is none
  bool leadsOn = true;        // in the end, to where the last one is used

  static constexpr auto ofAchievement = "AchievementGift_ModalContent";  // the same with a title
};
