#pragma once

#include "match/MatchSequence.h"
#include "match_screens/first_match/MatchTutorialOverlay.h"
#include "match_screens/full_time/MatchOutcome.h"
#include "match_screens/match/MatchBar.h"
#include "match_screens/match/MatchNotice.h"
#include "match_screens/match/Match_Slide.h"
#include "match_screens/opening/MatchFinalePreparation.h"
#include "match_screens/opening/MatchIntro.h"
#include "match_screens/opening/MatchPreAnimation.h"
#include "match_screens/report/MatchInfo_Slide.h"
#include "match_screens/report/Match_Players_Slide.h"
#include "match_screens/report/Match_Report_Slide.h"
#include "match_screens/report/Match_Stats_Slide.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/widgets/controls/Tabs.h"

/// The match centre, where a match is followed live or played again. Beside the pitch lie slides with the players, the
/// managers' plans and figures; the report joins them at full time, and so does the man of the match. In his first
/// match a new manager learns.
class Match_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(Match_PageBehaviour)
  WIDGET(Match_Slide, matchSlide)
  WIDGET(Match_Players_Slide, playersSlide)
  WIDGET(MatchInfo_Slide, matchInfoSlide)
  WIDGET(Match_Stats_Slide, matchStatsSlide)
  WIDGET(Match_Report_Slide, matchReportSlide)
  WIDGET(MatchOutcome, outcome)
  WIDGET(MatchBar, bar)
  WIDGET(MatchIntro, intro)
  WIDGET(MatchPreAnimation, preAnimation)
  WIDGET(MatchFinalePreparation, finalePrepared)
  WIDGET(MatchNotice, notice)
  WIDGET(MatchTutorialOverlay, tutorialOverlay)

 public:
  enum Slides { MATCH, PLAYERS, INFO, STATS, REPORT };  // in the order of the page

  const MatchController& Controller() const { return controller_; }

 protected:
  void OnShow() override;

 private:
  void Listen();
  bool IsOwnMatch() const;
  void MatchAvailable();
  Routine IntoAnim();
  void SetPages();
  Routine MakeWay();
  std::vector<MatchFacts_Slide*> Facts() const {
    return {playersSlide, matchInfoSlide, matchStatsSlide, matchReportSlide};
  }
  Routine TellEnd();
  void OnEndMatch();
  void OnLiveActionError(MatchController::MatchSkip reason);
  void OnErrorMessage(const QString& text, bool isHopeless);
  /// Opens the match again, with its data or its id as before.
  void AwaitLine();
  void Reload();

  static std::unique_ptr<MatchController> MakeController();

  const std::unique_ptr<MatchController> match_ = MakeController();
  MatchController& controller_ = *match_;
  MatchSequence sequence_{controller_};
  MatchCommentary commentary_{controller_};
  MatchBoosters boosters_{controller_};
  bool isKickedOff_ = false;  // from here: the user has yet to see how it ends
};
