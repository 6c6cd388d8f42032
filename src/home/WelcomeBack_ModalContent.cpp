#include "home/WelcomeBack_ModalContent.h"

#include "account/DataManager.h"
#include "app/LoginManager.h"
#include "core/util/StaffMembers.h"
#include "core/util/UtilityFunctions.h"
#include "platform/scene/Templates.h"
#include "rewards/claimRewards.h"
#include "ui/effects/ConfettiController.h"
#include "ui/modals/ShopModals.h"

void WelcomeBack_ModalContent::Set(const WelcomeBackModal&) {
  team->ShowCheering(DataManager::Instance().CLUBKIT);
  secretary->setSprite(UtilityFunctions::CheckAvailablePersonnelSprite(StaffMembers::SECRETARY, false));
  copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder)->StartEmission();
  claimButton->ButtonClick = [this] { Claim(); };
}

void WelcomeBack_ModalContent::Claim() {
  const auto onGranted = [this](const Json& reply) {
    LoginManager::Instance().hasReturnReward = false;
    int rarity = 1;
    Members{reply.at("data")}("rarity", rarity);
    Close();
    openModal(RewardsModal{.data = reply, .chestAmount = 3, .rarity = rarity});
  };
  const auto onRefused = [this] {
    LoginManager::Instance().hasReturnReward = false;  // the next login tells whether there is still one
    Close();
    ModalConfig::PopFailure();
  };
  claimRewards(*claimButton, "club/claim-gifts", {{"type", "welcome_back"}}, onGranted, onRefused);
}
