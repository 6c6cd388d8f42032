#include "shop/offers/Offers_Slide.h"

#include "platform/Translations.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "services/offers/OffersManager.h"
#include "services/reports/Orvane_DeltaDNA.h"

QString Offers_Slide::GetSlideName() const { return translations().text("Game/Offers/Offers"); }

void Offers_Slide::OnShow() {
  using namespace Zarvo;
  if (DeltaDNA_Engage::isReadyForEngage()) DeltaDNA_Engage::Engage(DeltaDNA_Engage::DecisionPoints::REWARDED_VIDEOS);
  OffersManager& offers = OffersManager::Instance();
  offers.OnVideoAvailabilityChanged.add(*this, [this] { SetVideoButton(); });
  offers.OnOfferWallAvailabilityChanged.add(*this, [this] { SetOfferWallButton(); });
  videoButton->ButtonClick = [this, &offers] {
    offers.OnVideoRewarded.remove(*this);
    offers.OnVideoRewarded.add(*this, [](const QString&, int) { Orvane_DeltaDNA::ClaimEngagement(); });
    offers.ShowVideo();
    offers.SetVideoOfferable(false);
  };
  tasksButton->ButtonClick = [&offers] { offers.ShowOfferwall(); };
  SetVideoButton();
  SetOfferWallButton();
}

void Offers_Slide::onDisable() {
  OffersManager& offers = OffersManager::Instance();
  offers.OnVideoAvailabilityChanged.remove(*this);
  offers.OnOfferWallAvailabilityChanged.remove(*this);
  offers.OnVideoRewarded.remove(*this);
  Slide::onDisable();
}

void Offers_Slide::SetVideoButton() {
  const OffersManager& offers = OffersManager::Instance();
  hasVideo_ = offers.IsVideoAvailable() && offers.VideoOfferable();
  videoButton->SetInteractable(hasVideo_);
  Q_EMIT changed();
}

void Offers_Slide::SetOfferWallButton() {
  tasksButton->SetInteractable(OffersManager::Instance().IsOfferwallAvailable());
}
