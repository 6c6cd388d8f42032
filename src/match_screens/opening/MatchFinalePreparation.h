#pragma once

#include "match/MatchController.h"
#include "match_screens/opening/MatchPreAnimation_ShirtRotate.h"
#include "match_screens/opening/OpeningClub.h"
#include "ui/widgets/Countdown.h"

/// Covers the pitch while a final waits for its kick-off: both clubs, and the time that is left. At its end the match
/// is asked for again.
class MatchFinalePreparation : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchFinalePreparationBehaviour)
  WIDGET(MatchPreAnimation_ShirtRotate, club1tShirtModel)
  WIDGET(MatchPreAnimation_ShirtRotate, club2tShirtModel)
  WIDGET(OpeningClub, club1)
  WIDGET(OpeningClub, club2)
  WIDGET(Countdown, timerLabel)

 public:
  static constexpr qint64 noTime = -1;

  void SetupFinale(const Zarvo::MatchClubs& clubs, qint64 timeToStart, qint64 matchID, MatchController& controller);

 protected:
  void onStart() override;
};
