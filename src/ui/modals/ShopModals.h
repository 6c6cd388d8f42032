#pragma once

#include <functional>

#include "core/util/Json.h"
#include "ui/modals/ShopSection.h"

// What the shop and its rewards are opened with, from wherever the user runs out of something or wins it. Afterwards
// they lead back to what he was doing: see ModalHost::WayBack.

struct ShopModal {
  static constexpr auto modal = "Shop_Modal";
  ShopSection::SectionType section;
  std::function<void()> wayBack = {};
};

struct CashInjectionModal {
  static constexpr auto modal = "CashInjection_ModalContent";
  std::function<void()> wayBack = {};
};

struct SalesOffersModal {
  static constexpr auto modal = "SalesOffers_ModalContent";
  Json sales;
};

struct RewardsModal {
  static constexpr auto modal = "Rewards_ModalContent";
  Json data;
  std::function<void()> wayBack = {};  // instead of where the reward is used
  int chestAmount = 0;
  int rarity = 1;
  bool isForTactics = false;  // a player whom the line-up needs
};
