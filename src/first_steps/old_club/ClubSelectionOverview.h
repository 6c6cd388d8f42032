#pragma once

#include "platform/items/Picture.h"
#include "records/DoubleClubs.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/MainButton.h"

/// One of two clubs to choose from: since when there is it, what it has, and its best players.
class ClubSelectionOverview : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubSelectionOverviewBehaviour)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, managerName)
  WIDGET(Label, clubName)
  WIDGET(Label, founded)
  WIDGET(Label, cash)
  WIDGET(Label, credits)
  WIDGET(Label, league)
  WIDGET(Picture, leagueIcon)
  WIDGET(QQuickItem, bestPlayers)  // a place for each card
  WIDGET(MainButton, selectButton)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY shown)
  Q_PROPERTY(QColor second MEMBER second_ NOTIFY shown)

 public:
  void SetDataForClub(const Zarvo::OwnedClub& owned);
  qint64 UserId() const { return userId_; }
  bool HasClub() const { return hasClub_; }

 Q_SIGNALS:
  void shown();

 private:
  qint64 userId_ = 0;
  bool hasClub_ = false;
  QColor colour_ = Look::raised();
  QColor second_ = Look::rim();
};
