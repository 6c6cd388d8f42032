#pragma once

#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "platform/scene/Pointer.h"
#include "records/Club.h"
#include "ui/widgets/clubs/ProfilePicture.h"

/// The face of a manager among others, with his name and his league. A tap leads to his club.
class FanManager : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(FanManagerBehaviour)
  WIDGET(ProfilePicture, picture)
  WIDGET(Label, managerName)
  WIDGET(Picture, badge)
  WIDGET(Label, leagueLevel)
  Q_PROPERTY(bool isOwn MEMBER isOwn_ NOTIFY shown)

 public:
  void show(const Zarvo::Club& club);
  /// Fills the places with the first clubs.
  static void showAll(const QQuickItem& places, const std::vector<Zarvo::Club>& clubs);

  void pointerClick(const PointerEvent&) override;

 Q_SIGNALS:
  void shown();

 private:
  qint64 clubId_ = 0;
  bool isOwn_ = false;
};
