#pragma once

#include "platform/items/Picture.h"
#include "platform/motion/Tween.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/controls/MainButton.h"

/// Where a flight begins or ends.
struct TravelStop {
  QString sprite, name;

  static TravelStop in(const QString& country);
};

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
  void depart(const QString& country);
  /// Lands after so many seconds.
  void flyTo(const QString& country, qint64 seconds);
  void arrive();
  /// A flight without a stay in the air: at its end the page below is back.
  void flyOver(const TravelStop& from, const TravelStop& to, std::function<void()> onLanded);
  /// The destination could not be loaded: shows a button to try again.
  void askAgain() { offerWay("Game/Retry"); }

  std::function<void()> OnStartTour;

 Q_SIGNALS:
  void flownChanged();

 private:
  void takeOff(const TravelStop& from, const QString& to);
  void offerWay(const QString& term);
  Tween& fly(double to, double seconds);

  double flown_ = 0;
};
