#pragma once

#include "platform/items/Picture.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/controls/MainButton.h"

/// The club flies to the next country. When it has landed, the tour there can begin.
class TravelScreen : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TravelScreenBehaviour)
  WIDGET(SceneItem, placeBehind)
  WIDGET(Picture, flagBehind)
  WIDGET(Label, nameBehind)
  WIDGET(SceneItem, placeAhead)
  WIDGET(Picture, flagAhead)
  WIDGET(Label, nameAhead)
  WIDGET(Label, travellingLabel)
  WIDGET(Label, destination)
  WIDGET(Countdown, travelCountdown)
  WIDGET(MainButton, arrivedAtDestinationBtn)
  Q_PROPERTY(double flown MEMBER flown_ NOTIFY flownChanged)  // the share of the way

 public:
  static constexpr double flightTime = 3;  // seconds

  /// Takes off before the destination is known.
  void Depart(const QString& country);
  /// Lands after so many seconds.
  void FlyTo(const QString& country, qint64 seconds);
  void Arrive();
  /// The destination could not be loaded: shows a button to try again.
  void AskAgain() { OfferWay("Game/Retry"); }

  std::function<void()> OnStartTour;

 Q_SIGNALS:
  void flownChanged();

 private:
  void OfferWay(const QString& term);
  void Fly(double to, double seconds);

  double flown_ = 0;
};
