#pragma once

#include "match_screens/next_match/BestPlayers.h"
#include "match_screens/next_match/CompetitionTab.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/clubs/TeamForm.h"
#include "ui/widgets/controls/Tabs.h"

/// The next match of each competition: both clubs' best players face to face, the time until kick-off running between
/// them, and below it the button that leads on. When the time is up, the screen asks the server what comes now. A new
/// manager finds only his first match here.
class NextMatch_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(NextMatch_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Tabs, leagueButtons)
  WIDGET(CompetitionTab, buttonSelectionLeague)
  WIDGET(CompetitionTab, buttonSelectionCup)
  WIDGET(CompetitionTab, buttonSelectionCL)
  WIDGET(CompetitionTab, buttonSelectionFanLeague)  // the world tour
  WIDGET(SceneItem, tutArrow)                       // to the world tour, until the first visit there
  WIDGET(BestPlayers, players)
  WIDGET(ShirtPicture, homeShirt)
  WIDGET(Label, homeTeamName)
  WIDGET(Label, homeTeamManagerName)
  WIDGET(TeamForm, homeForm)
  WIDGET(ShirtPicture, awayShirt)
  WIDGET(Label, awayTeamName)
  WIDGET(Label, awayTeamManagerName)
  WIDGET(TeamForm, awayForm)
  WIDGET(Picture, prize)  // where there is no opponent: what the competition is about
  WIDGET(Label, stageLabel)
  WIDGET(Label, stateLabel)
  WIDGET(Label, timeLeftText)
  WIDGET(Label, cl2ndLegLabel)
  WIDGET(Label, campaignWTLabel)
  WIDGET(MainButton, mainActionButton)
  WIDGET(MainButton, openMatch)        // to both line-ups, while the main button leads to the own one
  WIDGET(MainButton, openTournament)   // leads aside, where the main button leads to the match
  WIDGET(MainButton, buttonRelegated)  // without a league: a new start with another club
  Q_PROPERTY(QString wayIcon MEMBER wayIcon_ NOTIFY clubsChanged)
  Q_PROPERTY(QColor homeColour MEMBER homeColour_ NOTIFY clubsChanged)
  Q_PROPERTY(QColor awayColour MEMBER awayColour_ NOTIFY clubsChanged)

 Q_SIGNALS:
  void clubsChanged();

 protected:
  void OnShow() override;

 private:
  void LoadData();
  void LoadFirstMatch();
  void OnDataTutorial(const Json& data);
  void OnData(const NextMatchReply& reply);
  void UpdateLeagueStatus();
  void LeagueSelection(Competition competition);
  void UpdateMatchInfo(const MatchPanel& panel);
  void ShowClubs(const ComingMatch& match);
  void ShowWay(const char* term, const char* icon, std::function<void()> go);
  void ShowOwnClub(const MatchPanel& panel);
  void TrainingTimer();

  void Go(MatchPanel::Way way);
  void OpenTournament();
  void OpenWorldTour();
  void FirstRunCheck();
  void FirstVisitOfWorldTour();

  NextMatchReply reply_;
  std::optional<Competition> shown_;
  bool isVisited_ = false;
  // Unix times, so that they stay right while the program is away.
  qint64 timeOfData_ = 0;
  QString words_;      // about the match that is shown
  qint64 endsAt_ = 0;  // 0: no countdown
  QString wayIcon_;
  TutorialHand hand_;
  QColor homeColour_, awayColour_;
};
