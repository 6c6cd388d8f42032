#pragma once

#include "presentation3d/items/PhotoShootRequester.h"
#include "records/MatchPlayer.h"
#include "ui/players/CircleSkill.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/controls/MainButton.h"

/// Stands beside the pitch while a player is picked: what he can do, why he cannot play, and the way off the pitch.
class Tactics_Sidebar : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(Tactics_SidebarBehaviour)
  WIDGET(PhotoShootRequester, playerFacePhoto)
  WIDGET(MainButton, playerFaceButton)
  WIDGET(Label, firstName)
  WIDGET(Label, playerName)
  WIDGET(Label, playerType)
  WIDGET(Label, playerRoutine)
  WIDGET(SceneItem, playerStatus)
  WIDGET(Picture, statusIcon)
  WIDGET(Countdown, injuryTimer)
  WIDGET(Label, banTimer)
  WIDGET(CircleSkill, defence)
  WIDGET(CircleSkill, midfield)
  WIDGET(CircleSkill, attack)
  WIDGET(CircleSkill, goalkeeping)
  WIDGET(QQuickItem, skills)
  WIDGET(MainButton, removeButton)
  WIDGET(SceneItem, dragRemove)  // in its place while he is in the finger's hand
  WIDGET(Label, playerInList)
  WIDGET(MainButton, closeButton)

 public:
  /// His injury counts from the moment at which the server told of it.
  void Show(const Zarvo::MatchPlayer& player, double secondsSinceLoaded, bool isDragged);

 private:
  void SetStats(const Zarvo::MatchPlayer& player);
  void SetStatus(const Zarvo::Player::Status& status, double secondsSinceLoaded);
};
