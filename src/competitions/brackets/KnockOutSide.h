#pragma once

#include "competitions/brackets/KnockOutTie.h"
#include "platform/items/Label.h"
#include "ui/widgets/clubs/ShirtPicture.h"

/// One of the two clubs of a tie, with its goals. A tap leads to the club.
class KnockOutSide : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(KnockOutSideBehaviour)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, clubName)
  WIDGET(Label, managerName)
  WIDGET(Label, legScores)  // of both legs, and of a shoot-out
  WIDGET(Label, score)
  Q_PROPERTY(bool isKnown MEMBER isKnown_ NOTIFY shown)
  Q_PROPERTY(bool isBye MEMBER isBye_ NOTIFY shown)  // nobody will ever come here
  Q_PROPERTY(bool isOwn MEMBER isOwn_ NOTIFY shown)
  Q_PROPERTY(bool isThrough MEMBER isThrough_ NOTIFY shown)
  Q_PROPERTY(bool isOut MEMBER isOut_ NOTIFY shown)

 public:
  void show(const KnockOutTie& tie, int side);
  void pointerClick(const PointerEvent&) override;

 Q_SIGNALS:
  void shown();

 private:
  qint64 clubId_ = 0;
  bool isKnown_ = false, isBye_ = false, isOwn_ = false, isThrough_ = false, isOut_ = false;
};
