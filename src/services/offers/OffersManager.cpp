#include "services/offers/OffersManager.h"

#include "account/DataManager.h"
#include "core/config/Config.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "services/offers/VideoAds.h"
#include "services/reports/Orvane_DeltaDNA.h"

namespace {

constexpr auto placement = "delta";

}  // namespace

OffersManager& OffersManager::Instance() {
  static OffersManager instance;
  return instance;
}

void OffersManager::Init() {
  if (std::exchange(isStarted_, true)) return;
  VideoAds::Instance().start(Config::Setting("VIDEO_ADS_KEY"), QString::number(DataManager::Instance().USERID),
                             {.videoAvailability = [this](bool) { OnVideoAvailabilityChanged.raise(); },
                              .videoOpened = [] { Orvane_DeltaDNA::SendEvent("adShow_iS"); },
                              .videoRewarded =
                                  [this](const QString& point, int amount) {
                                    if (!OnVideoRewarded.hasListeners()) return;
                                    OnVideoRewarded.raise(point, amount);
                                    Orvane_DeltaDNA::SendEvent("adClosed_iS");
                                  },
                              .offerwallAvailability = [this](bool) { OnOfferWallAvailabilityChanged.raise(); },
                              .taskDone = Orvane_DeltaDNA::ClaimTask});
}

bool OffersManager::IsVideoAvailable() const {
  return isStarted_ && VideoAds::Instance().isVideoReady() && !VideoAds::Instance().isCapped(placement);
}

void OffersManager::ShowVideo() {
  if (isStarted_) VideoAds::Instance().showVideo(placement);
}

/// Another one may be offered while it runs.
void OffersManager::ShowVideoFor(const QString& transaction, void (*claim)(const QString&)) {
  OnVideoRewarded.set(client_, [=](const QString&, int) { claim(transaction); });
  ShowVideo();
}

void OffersManager::ShowRewardedVideo() {
  using namespace Zarvo::DeltaDNA_Engage;
  ShowVideoFor(TransactionId, Orvane_DeltaDNA::ClaimEngagement);
  SetVideoOfferable(false);
  EngageWhenReady(client_, DecisionPoints::REWARDED_VIDEOS);  // the user may stay for the next one
}

void OffersManager::ShowTicketVideo() {
  ShowVideoFor(std::exchange(TicketTransactionId, {}), Orvane_DeltaDNA::ClaimTicket);
  OnVideoAvailabilityChanged.raise();
}

bool OffersManager::IsOfferwallAvailable() const { return isStarted_ && VideoAds::Instance().isOfferwallReady(); }

void OffersManager::CheckOfferwall() {
  if (isStarted_) VideoAds::Instance().lookForTasks();
}

void OffersManager::ShowOfferwall() {
  if (isStarted_) VideoAds::Instance().showOfferwall();
}

void OffersManager::SetVideoOfferable(bool isOfferable) {
  if (std::exchange(videoOfferable_, isOfferable) != isOfferable) OnVideoAvailabilityChanged.raise();
}
