#pragma once

#include "match_screens/MatchInfo.h"
#include "match_screens/pre_match/MatchField.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/lists/CustomSwipe.h"

class PreMatch_Slide;

/// The page before a match. It is opened with what the server tells of the match, or asks for it.
class PreMatch_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(PreMatch_PageBehaviour)
  Q_MOC_INCLUDE("match_screens/pre_match/PreMatch_Slide.h")
  WIDGET(PreMatch_Slide, prematchSlide)

 protected:
  void OnShow() override;

 private:
  void OnMatchInfo(const MatchInfo& match);
  /// The page stands already: only what it says of the kick-off changes.
  void Refresh(const MatchInfo& match);

  qint64 _matchId = 0;
};

/// Before the kick-off: one eleven on its pitch, the other one beside it, a swipe away; both clubs measured, a word of
/// the assistant manager, and the kick-off as soon as the user may.
class PreMatch_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(PreMatch_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(MainButton, homeButton)
  WIDGET(MainButton, awayButton)
  WIDGET(Label, homeButtonManager)
  WIDGET(Label, awayButtonManager)
  WIDGET(Label, hometeamLevel)
  WIDGET(Label, awayteamlevel)
  WIDGET(Picture, leagueLevelHome)
  WIDGET(Picture, leagueLevelAway)
  WIDGET(MainButton, tournamentButton)
  WIDGET(Label, stageLabel)
  WIDGET(CustomSwipe, swipe)
  WIDGET(MatchField, homeField)
  WIDGET(MatchField, awayField)
  WIDGET(MainButton, otherSide)
  WIDGET(SceneItem, frame)   // around the comparison
  WIDGET(SceneItem, shirts)  // both of them
  WIDGET(PhotoShootRequester, homeShirt)
  WIDGET(PhotoShootRequester, awayShirt)
  WIDGET(Label, versusIcon)
  WIDGET(Label, homeStrength)
  WIDGET(Label, awayStrength)
  WIDGET(Label, homeStyle)
  WIDGET(Label, awayStyle)
  WIDGET(Label, homeMentality)
  WIDGET(Label, awayMentality)
  WIDGET(Picture, personnelImage)
  WIDGET(Label, personnelText)
  WIDGET(SceneItem, personnelWord)  // around it, only for the user's own match
  WIDGET(MainButton, gotoTactics)
  WIDGET(MainButton, gotoClub)
  WIDGET(MainButton, proceedToMatch)
  WIDGET(SceneItem, cantProceed)
  WIDGET(Countdown, cantProceedText)
  Q_PROPERTY(QColor homeColour MEMBER homeColour_ NOTIFY clubsChanged)
  Q_PROPERTY(QColor awayColour MEMBER awayColour_ NOTIFY clubsChanged)
  Q_PROPERTY(bool showingAway MEMBER showingAway NOTIFY sideChanged)
  Q_PROPERTY(double swiped MEMBER swiped_ NOTIFY sideChanged)  // from the home club's half, 0, to the other one, 1
  Q_PROPERTY(double shirtsAside MEMBER shirtsAside_ NOTIFY shirtsMoved)  // how far they have to come, in canvas units

 public:
  /// Whether the user may kick off, and if not, why.
  enum class Kickoff { Ready, OpponentBusy, OwnClubBusy, Waiting, NotYourMatch };

  void OnData(const MatchInfo& match, qint64 matchId);
  /// The kick-off may have opened meanwhile, and somebody may have been trained.
  void Refresh(const MatchInfo& match);

  bool IsOwnMatch() const { return StateOfKickoff() != Kickoff::NotYourMatch; }

  bool showingAway = false;

 Q_SIGNALS:
  void clubsChanged();
  void sideChanged();
  void shirtsMoved();

 protected:
  void OnShow() override;
  void onDisable() override;

 private:
  Kickoff StateOfKickoff() const;
  void ShowClubs();
  void ShowCompetition();
  void ShowPlans();
  void CountStrengths(int fromHome, int fromAway, double delay = 0);
  void EntryAnimation();
  void ShowAssistantsWord(bool isOwnMatch);
  void ShowKickoff(Kickoff kickoff);
  void ShowWait();
  void ShowSideButtons();
  void SlideOver();
  void SpawnHandSoon();
  void SpawnHand();

  void KickOff();
  void Begin();
  void OpenMatch(bool withReply);
  void GoToTournament();

  const Zarvo::MatchClub& ShownClub() const {
    return showingAway ? match_.preMatch.clubs.away : match_.preMatch.clubs.home;
  }
  bool IsOwn(const Zarvo::Club& club) const;

  MatchInfo match_;
  qint64 matchIdToSend = 0;
  bool goToMatchButtonPressed = false;
  TutorialHand hand_;
  QColor homeColour_, awayColour_;
  double swiped_ = 0, shirtsAside_ = 0;
};
