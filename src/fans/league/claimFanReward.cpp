#include "fans/league/claimFanReward.h"

#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"

void claimFanReward(MainButton& button, const QString& type, int chestRarity) {
  const Callback<> onSeen{button, [] { PageManager::Instance().ReloadPage(); }};
  const auto reveal = [onSeen, chestRarity](const Json& reply) {
    openModal(RewardsModal{.data = reply, .chestAmount = 3, .rarity = chestRarity, .leadsOn = false}, onSeen);
  };
  placeOrder({.call = {"tournament/claim-fan-league-reward", {{"reward_type", type}}},
              .ifLost = Order::claimAgain(isInClub),
              .button = &button,
              .brings = reveal});
}
