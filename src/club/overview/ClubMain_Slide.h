/*
 * Joins the QML items of the club's main slide with the state behind them. The loaded club is kept
 * whole for the button handlers, while QML sees just two values derived from it, the colour and
 * the level share. Both share one signal, so their bindings refresh together after a club has been
 * shown.
 */
#pragma once

#include "club/overview/ClubRelations.h"
#include "club/overview/ClubReply.h"
#include "club/overview/ClubTeam.h"
#include "club/overview/ReputationButton.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/navigation/Slide.h"
#include "ui/players/CircleSkill.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/clubs/ProfilePicture.h"

/// A club at a glance: its team on its colours, who leads it, and how far up it is. A rival can be challenged from
/// here, befriended, written to, blocked and reported.
class ClubMain_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubMain_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(ClubTeam, team)
  WIDGET(Label, clubName)
  WIDGET(Label, clubIDLabel)
  WIDGET(Picture, clubLevelBadge)
  WIDGET(Picture, clubFlag)
  WIDGET(CircleSkill, goalKeeperSkill)
  WIDGET(CircleSkill, defenseSkill)
  WIDGET(CircleSkill, midfieldSkill)
  WIDGET(CircleSkill, attackSkill)
  WIDGET(Label, strength)
  WIDGET(MainButton, renewSponsorButton)
  WIDGET(MainButton, buttonChallenge)
  WIDGET(Label, managerName)
  WIDGET(ProfilePicture, managerProfilePicture)
  WIDGET(ReputationButton, reputationButton)
  WIDGET(SceneItem, experience)
  WIDGET(Label, labelManagerLevel)
  WIDGET(Label, managerRepBarLabel)
  WIDGET(MainButton, buttonLevelUp)
  WIDGET(MainButton, buttonBlockPlayer)
  WIDGET(MainButton, buttonReport)
  WIDGET(MainButton, buttonWorldRank)
  WIDGET(MainButton, buttonCountryRank)
  WIDGET(MainButton, buttonClubRank)
  WIDGET(Label, worldRank)
  WIDGET(Label, countryRank)
  WIDGET(Label, clubRank)
  WIDGET(MainButton, financesButton)
  WIDGET(Label, financeLabel)
  WIDGET(MainButton, buttonAddFriend)
  WIDGET(MainButton, buttonSendMessage)
  WIDGET(MainButton, buttonSearch)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY changed)          // the club's
  Q_PROPERTY(double levelShare MEMBER levelShare_ NOTIFY changed)  // of the way to the next experience level

 public:
  QString GetSlideName() const override;

  // Called after the empty message, when the server says that the club does not exist. It may be
  // left unset.
  std::function<void()> OnClubMissing;

 Q_SIGNALS:
  void changed();

 protected:
  void OnShow() override;
  void onDisable() override;

 private:
  void ShowSwipeHint(int slide);
  void PointAtMoney();
  void LoadData();
  void ShowClub(const ClubReply& reply);
  void ShowRanks();
  void ShowManager();
  void ShowOwn(const ClubReply& reply);
  void ShowRival(const ClubReply& reply);
  void BindWays();
  void ToggleBlocked();

  // The last club that loaded. A failed reload leaves it as it was, so the buttons go on working
  // with it.
  Zarvo::Club club_;
  // Owns the callbacks of its orders. These capture the slide, and as a member it goes when the
  // slide does.
  ClubRelations relations_;
  TutorialHand hand_;
  // Stands in until the first club brings its own colour.
  QColor colour_ = Look::club();
  // A fraction, not a percentage: 0.6 is three fifths of the way, and the highest level gives 1.
  double levelShare_ = 0;
};
