/*
 * Declares the bar that shows a match from above: clubs, score and time. It can show two clubs
 * alone through ShowClubs(), or follow a running match through SetMatchBar(), which calls
 * ShowClubs() itself.
 */
#pragma once

#include "match/MatchCommentary.h"
#include "match_screens/match/MatchClock.h"
#include "match_screens/match/ShootOut.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/MainButton.h"

/// In the top bar's place while a match is watched: both clubs with their managers, the score, and the clock between
/// the goals.
class MatchBar : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchBarBehaviour)
  WIDGET(MainButton, buttonBack)
  WIDGET(ShirtPicture, homeShirt)
  WIDGET(ShirtPicture, awayShirt)
  WIDGET(Label, textHomeTeam)
  WIDGET(Label, textAwayTeam)
  WIDGET(Label, textHomeTeamManager)
  WIDGET(Label, textAwayTeamManager)
  WIDGET(Picture, homeLeagueBG)
  WIDGET(Picture, awayLeagueBG)
  WIDGET(Label, homeLeagueLabel)
  WIDGET(Label, awayLeagueLabel)
  WIDGET(SceneItem, homeOnlineIndicator)
  WIDGET(SceneItem, awayOnlineIndicator)
  WIDGET(Label, textHomeScore)
  WIDGET(Label, textAwayScore)
  WIDGET(MatchClock, clock)
  WIDGET(SceneItem, image_Whistle)
  WIDGET(SceneItem, image_Penalties)
  WIDGET(Label, matchTypeDescription)
  WIDGET(ShootOut, shootOut)
  Q_PROPERTY(QColor homeColour MEMBER homeColour_ NOTIFY coloursChanged)
  Q_PROPERTY(QColor awayColour MEMBER awayColour_ NOTIFY coloursChanged)

 public:
  void ShowClubs(const Zarvo::MatchClubs& clubs);
  /// Follows the match from now on.
  void SetMatchBar(MatchController& controller, MatchCommentary& commentary);

 Q_SIGNALS:
  // One signal serves both colours, sent after both have been set, so that a binding never sees a
  // new one beside an old one.
  void coloursChanged();

 protected:
  void componentComplete() override;

 private:
  void ShowScore(int home, int away);
  // Needs controller_, and ShowMinute() needs minuteHand_ as well, so neither may run before
  // SetMatchBar().
  void ShowGoals();
  void ShowMinute();

  // Not owned. Both are null until SetMatchBar() and point into what was passed there.
  const MatchController* controller_ = nullptr;
  const MinuteHand* minuteHand_ = nullptr;
  QColor homeColour_ = Look::raised(), awayColour_ = Look::raised();
};
