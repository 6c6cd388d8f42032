/*
 * Fills the welcome modal and claims its chests. The server's reply opens the rewards, while this
 * modal closes whether the claim is granted or refused.
 */
#include "home/WelcomeBack_ModalContent.h"

#include "account/OwnClub.h"
#include "app/LoginManager.h"
#include "core/util/StaffMembers.h"
#include "platform/scene/Templates.h"
#include "ui/effects/ConfettiController.h"
#include "ui/modals/ShopModals.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"

void WelcomeBack_ModalContent::Set(const WelcomeBackModal&) {
  team->showCheering(ownKit());
  secretary->setSprite(UtilityFunctions::CheckAvailablePersonnelSprite(StaffMembers::SECRETARY, false));
  copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder)->StartEmission();
  claimButton->ButtonClick = [this] { Claim(); };
}

void WelcomeBack_ModalContent::Claim() {
  const auto reveal = [](const Json& reply) {
    // Gives the modal a rarity even if the reply sets none.
    int rarity = 1;
    Members{reply.at("data")}("rarity", rarity);
    openModal(RewardsModal{.data = reply, .chestAmount = 3, .rarity = rarity});
  };
  // Tied to the page manager, so the flag is cleared even if this modal has gone; only the closing
  // depends on the modal. Surprises reads the flag before it opens a welcome, so a stale one would
  // open it again.
  const auto leave = [close = Callback<>{*this, [this] { Close(); }}] {
    LoginManager::Instance().hasReturnReward = false;  // the next login tells whether there is still one
    close();
  };
  placeOrder({.call = claim,
              .ifLost = Order::claimAgain(isInClub),
              .button = claimButton,
              .brings = reveal,
              .onGranted = {PageManager::Instance(), leave},
              .onRefused = {PageManager::Instance(), [leave](const Order::Refusal& refusal) {
                              // The modal closes before the refusal is told.
                              leave();
                              refusal.tell();
                            }}});
}
