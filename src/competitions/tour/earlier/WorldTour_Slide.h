#pragma once

#include "competitions/tour/earlier/WorldTourData.h"
#include "competitions/tour/journey/NextRival.h"
#include "competitions/tour/journey/PointsGain.h"
#include "competitions/tour/journey/TourStop.h"
#include "competitions/tour/journey/TravelScreen.h"
#include "competitions/tour/prizes/RewardTrack.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// The earlier world tour: a row of countries, a chest for the points of each, and a grand prize after the last one.
class WorldTour_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(WorldTour_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(QQuickItem, flags)
  WIDGET(Picture, grandPrize)  // after the last country
  WIDGET(TourJourney, journey)
  WIDGET(NextRival, rival)
  WIDGET(SceneItem, countryPoints)
  WIDGET(RewardTrack, track)
  WIDGET(Label, pointsLabel)
  WIDGET(SceneItem, prize)  // what can be claimed now
  WIDGET(Picture, prizeImage)
  WIDGET(MainButton, claimButton)
  WIDGET(TeamFigures, travellers)
  WIDGET(MainButton, startButton)
  WIDGET(Countdown, nextTourCountdown)  // between two tours
  WIDGET(Countdown, nextTourNote)       // while one runs
  WIDGET(PointsGain, gain)
  WIDGET(TravelScreen, travel)

 public:
  static constexpr int leastForChest = 5;  // points

 protected:
  void OnShow() override;

 private:
  void Load(bool startsTour);
  void ShowTour(const EarlierTourReply& reply);
  void SetFlagsInTour();
  void ShareRow();
  void ShowCountry(const WorldTourData& country);
  void ArriveIn(const WorldTourData& country);
  void TravelTo(const WorldTourData& country, qint64 seconds);
  void ReturningFromMatch(const WorldTourData& country);
  void ShowPrize(int rarity, bool isChest);
  void ClaimGift();
  void AfterClaim(const AfterPrize& next, qint64 claimedAt);

  EarlierTourReply reply_;
  bool isGrandPrize_ = false;
};
