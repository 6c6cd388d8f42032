#pragma once

#include "competitions/players/PlayerRanking.h"
#include "platform/items/Label.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

struct TopPlayerRow : ScrollerData {
  int place = 0;
  QString amount;
  Zarvo::Player player;
};

/// One of the best players of a league, and his club; one who was sold has none there.
class TopPlayerCellView : public CellView, public ScrollerCellView<TopPlayerRow> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TopPlayerCellViewBehaviour)
  WIDGET(Label, placeLabel)
  WIDGET(PhotoShootRequester, photoForFace)
  WIDGET(Label, playerNameLabel)
  WIDGET(ShirtPicture, photoForShirt)
  WIDGET(Label, clubNameLabel)
  WIDGET(Label, clubOwnerLabel)
  WIDGET(Label, amountLabel)
  Q_PROPERTY(bool isSold MEMBER isSold_ NOTIFY shown)

 public:
  void SetData(const TopPlayerRow& row) override;

 Q_SIGNALS:
  void shown();

 private:
  bool isSold_ = false;
};
