#pragma once

#include "club/sponsors/SponsorContract.h"
#include "club/sponsors/SponsorOfferButton.h"
#include "ui/navigation/PageHold.h"
#include "ui/navigation/Slide.h"
#include "ui/orders/Order.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Waiting.h"

/// The sponsor's contract. While none runs the user chooses one of the offers, negotiates at the handshake, and signs.
class Sponsor_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Sponsor_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(SponsorContract, paperContract)
  WIDGET(SceneItem, bonusSeal)
  WIDGET(Label, negotiationPerformanceLabel)
  WIDGET(SceneItem, dealPimpSunsplotion)
  WIDGET(SceneItem, contractDetails)
  WIDGET(SponsorOfferButton, firstOffer)
  WIDGET(SponsorOfferButton, secondOffer)
  WIDGET(SponsorOfferButton, thirdOffer)
  WIDGET(MainButton, buttonSignContract)
  WIDGET(SceneItem, tutorialArrow)
  WIDGET(SceneItem, contractExpiration)
  WIDGET(Label, timeLeftText)
  WIDGET(Countdown, countdown)

 public:
  QString GetSlideName() const override;

 protected:
  void OnShow() override;
  void onDisable() override;

 private:
  void ShowSponsor(const SponsorsReply& reply);
  void ShowOffers(const std::vector<SponsorOffer>& offers);
  void ShowRunning(const SponsorOffer& income, qint64 secondsLeft);
  void ShowTimeLeft(qint64 seconds);
  void ChangeValueOfContract(std::size_t tierChosen);
  void ShowPriceOfSigning();
  void Enter();
  void RevealBonus();
  void PointAtSigning();
  void Press();
  void CheckSkipCost();
  void StartSigning();
  void SignDeal();
  void OnSignSuccess(qint64 duration, bool bringsCredits);
  void StampOnceWritten(std::function<void()> onStamped);
  void OnSignFailure(const Order::Refusal& refusal);
  void Hold(bool isHeld);

  std::vector<SponsorOfferButton*> OfferButtons() const { return {firstOffer, secondOffer, thirdOffer}; }

  int sponsorId_ = 0;
  std::vector<SponsorOffer> offers_;
  int shownBonus_ = 0;  // runs up while it is revealed
  bool hasWritten_ = true;
  std::function<void()> afterWriting_;
  bool isHeld_ = false;
  PageHold pageHold_;
};
