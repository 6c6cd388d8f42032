#pragma once

#include "home/HubReply.h"
#include "platform/Label.h"
#include "ui/widgets/MainButton.h"
#include "ui/widgets/ShirtPicture.h"

/// The next opponent, with the time until kick-off running.
class NextMatchBox : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(NextMatchBoxBehaviour)
  WIDGET(SceneItem, match)
  WIDGET(Label, noMatch)
  WIDGET(ShirtPicture, nextMatchShirt)
  WIDGET(Label, matchTypeLabel)
  WIDGET(Label, matchOpponent)
  WIDGET(Label, matchOpponentUser)
  WIDGET(Label, matchCountdown)
  WIDGET(MainButton, btnKickoff)

 public:
  explicit NextMatchBox(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void Show(const HubReply& reply);

 private:
  void UpdateCounters();

  std::optional<HubReply::NextMatch> next_;
  qint64 endsAt_ = 0;  // Unix time, so that it stays right while the program is away
};
