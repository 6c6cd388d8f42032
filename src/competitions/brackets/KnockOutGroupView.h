#pragma once

#include "competitions/champions/ChampionsLeagueReply.h"
#include "platform/items/Label.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

struct KnockOutGroup : ScrollerData {
  explicit KnockOutGroup(ChampionsGroup shown) : group(std::move(shown)) {}
  ChampionsGroup group;
};

/// A club in the small table of a group. A tap leads to it.
class KnockOutGroupClub : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(KnockOutGroupClubBehaviour)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, clubName)
  WIDGET(Label, managerName)
  WIDGET(Label, difference)
  WIDGET(Label, points)
  Q_PROPERTY(bool isOwn MEMBER isOwn_ NOTIFY shown)

 public:
  void show(const Zarvo::Club& club);
  void pointerClick(const PointerEvent&) override;

 Q_SIGNALS:
  void shown();

 private:
  qint64 clubId_ = 0;
  bool isOwn_ = false;
};

/// What a group looks like in the bracket: its table, of which the first two have gone on.
class KnockOutGroupView : public CellView, public ScrollerCellView<KnockOutGroup> {
  Q_OBJECT
  QML_NAMED_ELEMENT(KnockOutGroupViewBehaviour)
  WIDGET(Label, groupName)
  WIDGET(KnockOutGroupClub, first)
  WIDGET(KnockOutGroupClub, second)
  WIDGET(KnockOutGroupClub, third)
  WIDGET(KnockOutGroupClub, fourth)

 public:
  void SetData(const KnockOutGroup& row) override;
};
