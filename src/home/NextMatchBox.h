#pragma once

#include "home/HubReply.h"
#include "platform/items/Label.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"

/// The next match: both clubs face to face, and between them the time until kick-off running.
class NextMatchBox : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(NextMatchBoxBehaviour)
  WIDGET(SceneItem, match)
  WIDGET(Label, noMatch)
  WIDGET(TeamFigures, ownTeam)
  WIDGET(TeamFigures, rivals)
  WIDGET(ShirtPicture, ownShirt)
  WIDGET(Label, ownClub)
  WIDGET(Label, ownManager)
  WIDGET(ShirtPicture, nextMatchShirt)
  WIDGET(Label, matchTypeLabel)
  WIDGET(Label, matchOpponent)
  WIDGET(Label, matchOpponentUser)
  WIDGET(Label, countdownWords)
  WIDGET(Label, matchCountdown)
  WIDGET(MainButton, btnKickoff)
  Q_PROPERTY(QColor rival MEMBER rival_ NOTIFY rivalChanged)

 public:
  void Show(const HubReply& reply);
  void ShowOwnClub();

 Q_SIGNALS:
  void rivalChanged();

 private:
  void ShowOpponent();
  void UpdateCounters();

  std::optional<HubReply::NextMatch> next_;
  QColor rival_;       // the opponent's colour
  qint64 endsAt_ = 0;  // Unix time, so that it stays right while the program is away
};
