#pragma once

#include "fans/section/FanDuelView.h"
#include "fans/support/FanHero.h"
#include "fans/support/FanManager.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// The fans of one great club: their duel, how many they are, and who the best and the newest managers among them are.
/// On a visit to another club's fans the five best stand there.
class FanSection_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(FanSection_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(FanDuelView, duel)
  WIDGET(FanHero, hero)       // between two duels
  WIDGET(SceneItem, ownFans)  // the two panels of the user's own club
  WIDGET(FanManager, topManager)
  WIDGET(QQuickItem, newManagers)
  WIDGET(SceneItem, otherFans)
  WIDGET(QQuickItem, rivalManagers)
  WIDGET(MainButton, buttonShowMore)
  WIDGET(MainButton, showMoreRival)
  WIDGET(MainButton, showMoreNewManagers)
  WIDGET(Label, activeManagers)
  WIDGET(MainButton, friendsInviteButton)
  WIDGET(MainButton, betaButton)  // where somebody answers
  WIDGET(MainButton, buttonWorldRank)
  WIDGET(MainButton, buttonCountryRank)

 protected:
  void OnShow() override;

 private:
  void OnData(const FanSectionReply& reply);
  void ShowHero(const Zarvo::Franchise& franchise);
  void ShowManagers(const FanSectionReply& reply);
  void BindWays(const FanSectionReply& reply);
  void Welcome() const;
  void OfferBetaNotice();

  bool isVisit_ = false;  // to the fans of another club
};
