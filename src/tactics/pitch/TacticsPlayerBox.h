#pragma once

#include "presentation3d/items/PhotoShootRequester.h"
#include "tactics/lineup/LineUp.h"
#include "ui/players/CircleSkill.h"

/// A player on a pitch or a bench: his face and name, how good he is in this place, and what keeps him from playing.
class TacticsPlayerBox : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsPlayerBoxBehaviour)
  WIDGET(CircleSkill, skillCircle)
  WIDGET(Label, text_Name)
  WIDGET(PhotoShootRequester, playerPicture)
  WIDGET(Picture, statusIcon)
  WIDGET(Picture, starPlayerStar)
  WIDGET(SceneItem, flashSpawnEffect)
  Q_PROPERTY(bool isOut MEMBER isOut_ NOTIFY changed)
  Q_PROPERTY(QColor suits MEMBER suits_ NOTIFY changed)
  Q_PROPERTY(bool isPicked MEMBER isPicked_ NOTIFY changed)
  Q_PROPERTY(bool isBest MEMBER isBest_ NOTIFY changed)

 public:
  /// In a running match injuries and cards are left out: his manager has other ways to see them.
  void SetPlayerBox(const LineUp::Player& player, bool liveMatch);
  /// While a player is picked: how well he would do in this one's place, or that it is this one.
  void Mark(const QColor& suits, bool isPicked);
  /// The best one of all is framed, too.
  void ActivateStar(bool isBest = false);
  void DeactivateStar() { starPlayerStar->setActive(false); }
  /// Leaves only the face and the name.
  void ShowFaceOnly();
  /// What keeps him from playing, or soon might; empty when there is nothing.
  static QString IconOf(const Zarvo::Player::Status& status);
  /// Lights up as he comes onto the pitch.
  void PreMatchSpawnEffect();

 Q_SIGNALS:
  void changed();

 private:
  bool isOut_ = false;  // cannot play
  QColor suits_ = Qt::transparent;
  bool isPicked_ = false;
  bool isBest_ = false;
};
