/*
 * Sets up a film button and a tasks button from what OffersManager has whenever the panel is
 * enabled, and slides the panel in.
 */
#include "shop/offers/FreeOffers.h"

#include "platform/motion/ItemTween.h"
#include "services/offers/OffersManager.h"

void FreeOffers::onEnable() {
  OffersManager& offers = OffersManager::Instance();
  watchVideo->SetInteractable(offers.IsVideoAvailable() && offers.VideoOfferable());
  watchVideo->ButtonClick = [&offers] { offers.ShowRewardedVideo(); };
  completeTasks->SetInteractable(offers.IsOfferwallAvailable());
  completeTasks->ButtonClick = [&offers] { offers.ShowOfferwall(); };
  // A slide that still runs would work against the new start position.
  tweens().cancel(*objectHolder);
  objectHolder->setLocalPosition({-1280, 0});
  tween::moveXTo(*objectHolder, 0, 0.15);
}
