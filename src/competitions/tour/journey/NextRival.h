#pragma once

#include "competitions/tour/WorldTourReply.h"
#include "ui/widgets/Order.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"

/// The club that is played next in the country, and the way to the match.
class NextRival : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(NextRivalBehaviour)
  WIDGET(TeamFigures, team)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, clubName)
  WIDGET(Label, managerName)
  WIDGET(MainButton, buttonKickOff)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY colourChanged)

 public:
  /// Somebody plays it already where it is live.
  void Show(const TourMatch& match, bool isLive);

  QString createCall = "world-tour/create-match";
  /// Whether it is still him who is played next: the order for a match doesn't name him.
  std::function<OrderProof(qint64 club)> IsNext;
  std::function<void(qint64 match)> OnGoToMatch;

 Q_SIGNALS:
  void colourChanged();

 private:
  void OpenMatch() const;
  void CreateMatch();
  static void Refuse(const Order::Refusal& refusal);

  qint64 matchId_ = 0, club_ = 0;
  QColor colour_;
};
