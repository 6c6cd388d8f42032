#pragma once

#include "competitions/tour/WorldTourReply.h"
#include "ui/orders/Order.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"

/// What tells one world tour from the other. The call that arranges the next match doesn't name the rival.
struct TourCalls {
  const char* arrange;
  APICallManager::Call question;
  WorldTour (*tourIn)(const Json& data);  // of the answer

  OrderProof isNext(qint64 rival) const;
  OrderProof hasMatch(qint64 rival) const;
};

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
  /// A live match is already being played: the button leads to it.
  void show(const TourMatch& match, bool isLive);

  const TourCalls* calls = nullptr;
  std::function<void(qint64 match)> OnGoToMatch;

 Q_SIGNALS:
  void colourChanged();

 private:
  void openMatch() const;
  void createMatch();
  static void refuse(const Order::Refusal& refusal);

  qint64 matchId_ = 0, club_ = 0;
  QColor colour_;
};
