#include "match_screens/report/Match_Stats_Slide.h"

#include "platform/Translations.h"

QString Match_Stats_Slide::GetSlideName() const { return text("Matches/Match"); }

void Match_Stats_Slide::ShowData() {
  const auto& [home, away] = Controller().match.clubs;
  const auto show = [&](PercentageBar& bar, int ofHome, int ofAway, bool isPerCent = false) {
    bar.SetBar(ofHome, ofAway, isPerCent);
    bar.Wear(home, away);
  };
  const MatchProgress::MatchStats &ofHome = Controller().Told().clubs.at(home.id),
                                  &ofAway = Controller().Told().clubs.at(away.id);
  show(*shotsBar, ofHome.shots, ofAway.shots);
  show(*targetBar, ofHome.shotsOnTarget, ofAway.shotsOnTarget);
  show(*setBar, ofHome.setPieces, ofAway.setPieces);
  show(*cardsBar, ofHome.yellowCards + ofHome.redCards, ofAway.yellowCards + ofAway.redCards);

  const Zarvo::PostMatch* verdict = Controller().matchState == MatchState::ENDGAME ? Controller().Verdict() : nullptr;
  const bool isMeasured = verdict && verdict->possession;
  posBar->setActive(isMeasured);
  if (isMeasured) show(*posBar, verdict->possession->home, verdict->possession->away, true);
}
