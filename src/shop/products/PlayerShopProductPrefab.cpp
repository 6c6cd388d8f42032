/*
 * Shows a player for sale on a card and takes his purchase to the store. SetProduct gives the
 * player a price and a buy handler, and Buy only opens the large card, from which that handler can
 * be called. buyPlayer then leaves with the store what shall happen after the purchase, and
 * playerIn picks the player to hand over.
 */
#include "shop/products/PlayerShopProductPrefab.h"

#include "platform/Translations.h"
#include "players/PlayerCard.h"
#include "services/store/ShopManager.h"
#include "shop/counter/ShopReply.h"
#include "ui/modals/Messages.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

namespace {

/// The player that a purchase brought. When the reply with the rewards was lost, it is the one who was offered.
Zarvo::Player playerIn(const Json& purchase, const Zarvo::Player& offered) {
  if (!CheckIfJTokenExists(purchase, "rewards")) return offered;
  for (const Json& reward : purchase["rewards"]) {
    if (CheckIfJTokenExists(reward, "player")) return Zarvo::Player::PlayerFromToken(reward["player"]);
  }
  return offered;
}

void buyPlayer(const ShopProduct& product, const Zarvo::Player& offered,
               const Zarvo::Player::FreeAgentInfo::Bought& onBought) {
  if (!ShopProductPrefab::IsStoreFree()) return;
  ShopManager& store = ShopManager::Instance();
  const auto show = [=](const Json& purchase) { onBought(playerIn(purchase, offered)); };
  // Set before the purchase begins, so that the store already knows whom to tell when it
  // completes.
  store.signing = {product.SKU, onBought.with<const Json&>(show)};
  store.BuyProductID(product.SKU, isStillSold(product));
}

}  // namespace

void PlayerShopProductPrefab::SetProduct(const ShopProduct& product, int place) {
  ShopProductPrefab::SetProduct(product, place);
  // Works on the tile's own product_ rather than the const argument, so the base class has to go
  // first.
  for (ShopProduct::ProductValue& value : product_.Value) {
    if (!value.Player) continue;
    if (product.CanBuy) {
      if (!value.Player->FreeAgent) value.Player->FreeAgent = Zarvo::Player::FreeAgentInfo();
      value.Player->FreeAgent->PriceString = ShopManager::Instance().GetLocalizedPriceString(product.SKU);
      // Holds copies of product and player, as the caller's product may be gone when the user
      // decides.
      value.Player->FreeAgent->OnBuyRequest = [product, offered = *value.Player](const auto& onBought) {
        // Asked again at the request, because the offer can end while the card is open.
        if (!product.hasEnded()) return buyPlayer(product, offered, onBought);
        PlayerCard::ClosePlayerCard3D();
        ModalConfig::PopErrorMessage(text("Game/Shop/Not for sale now"));
      };
    }
    // Comes after price and handler are set, so that the card is made from the complete player.
    playerCard->GenerateCardInfo(*value.Player);
  }
  playerCard->ToggleCollider(product.CanBuy);
  playerCard->clickBehaviour->OnButtonClick = [this] { Buy(); };
}

void PlayerShopProductPrefab::Buy() {
  if (IsOnSale()) playerCard->OpenPlayerCard3D(true);
}
