#include "match_screens/opening/MatchFinalePreparation.h"

void MatchFinalePreparation::onStart() {
  club1tShirtModel->Rotate(false);
  club2tShirtModel->Rotate(true);
}

void MatchFinalePreparation::SetupFinale(const Zarvo::MatchClubs& clubs, qint64 timeToStart, qint64 matchID,
                                         MatchController& controller) {
  setActive(true);
  club1tShirtModel->SetShirt(clubs.home.kit);
  club2tShirtModel->SetShirt(clubs.away.kit);
  club1->show(clubs.home, clubs.away);
  club2->show(clubs.away, clubs.home);
  timerLabel->setActive(timeToStart != noTime);
  if (timeToStart == noTime) return;
  // At least a second: if the server answers 0, the client would ask again at once, over and over.
  timerLabel->ResetSeconds(double(qMax<qint64>(1, timeToStart))).Play();
  timerLabel->OnCountdownEnd.set(*this, [&controller, matchID](double) { controller.SetMatch(matchID); });
}
