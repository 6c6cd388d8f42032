#pragma once

#include "competitions/tour/WorldTourReply.h"
#include "platform/items/Picture.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/controls/MainButton.h"

/// Where the club is, how many tickets it has left, and its score of the season.
class TourHead : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TourHeadBehaviour)
  WIDGET(SceneItem, country)
  WIDGET(Picture, flag)
  WIDGET(Label, countryLabel)
  WIDGET(Label, matchLabel)
  WIDGET(SceneItem, campaign)
  WIDGET(Countdown, campaignCountdown)
  WIDGET(MainButton, ticketsBtn)
  WIDGET(Label, ticketsLabel)
  WIDGET(Countdown, ticketCountdown)
  WIDGET(SceneItem, ticketAlert)
  WIDGET(MainButton, seasonScoreBtn)
  WIDGET(Label, seasonLabel)
  WIDGET(SceneItem, seasonAlert)

 public:
  void show(const WorldTourReply& reply);
  void showSeasonScore(int points);

 private:
  void showCountry(const WorldTour& tour);
  void showTickets(const WorldTourReply& reply);
};
