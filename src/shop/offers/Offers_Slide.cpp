/*
 * Ties a film button and a tasks button to OffersManager when the slide is shown. Listeners and
 * direct calls use the same two setters, so both paths give the same state.
 */
#include "shop/offers/Offers_Slide.h"

#include "services/offers/DeltaDNA_Engage.h"
#include "services/offers/OffersManager.h"
#include "ui/widgets/refreshBadges.h"

void Offers_Slide::OnShow() {
  using namespace Zarvo::DeltaDNA_Engage;
  EngageWhenReady(*this, DecisionPoints::REWARDED_VIDEOS);
  OffersManager& offers = OffersManager::Instance();
  offers.OnVideoAvailabilityChanged.add(*this, [this] { SetVideoButton(); });
  offers.OnOfferWallAvailabilityChanged.add(*this, [this] { SetOfferWallButton(); });
  videoButton->ButtonClick = [&offers] { offers.ShowRewardedVideo(); };
  tasksButton->ButtonClick = [&offers] { offers.ShowOfferwall(); };
  offers.CheckOfferwall();
  // The listeners tell of changes only, so the present state is set once by hand.
  SetVideoButton();
  SetOfferWallButton();
  refreshBadges(*this, [&offers] {  // a new day has new tasks
    if (!offers.IsOfferwallAvailable()) offers.CheckOfferwall();
  });
}

void Offers_Slide::SetVideoButton() {
  const OffersManager& offers = OffersManager::Instance();
  // Kept as a property as well, so that QML can follow it besides the button.
  hasVideo_ = offers.IsVideoAvailable() && offers.VideoOfferable();
  videoButton->SetInteractable(hasVideo_);
  Q_EMIT changed();
}

void Offers_Slide::SetOfferWallButton() {
  tasksButton->SetInteractable(OffersManager::Instance().IsOfferwallAvailable());
}
