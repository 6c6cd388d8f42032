/*
 * Pairs a season with its position in the career list and declares the row that shows both.
 */
#pragma once

#include "platform/items/Label.h"
#include "records/PlayerTransfer.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

/// A season of a player's career.
struct PlayerCard3DCellData : ScrollerData {
  PlayerCard3DCellData(const Zarvo::PlayerTransfer& played, int index) : season(played), cellIndex(index) {}

  // Held by value, so the row doesn't depend on how long the list lives that it was made from.
  Zarvo::PlayerTransfer season;
  int cellIndex;
};

class PlayerCard3DCellView : public CellView, public ScrollerCellView<PlayerCard3DCellData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerCard3DCellViewBehaviour)
  WIDGET(Label, standingLabel)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, clubNameLabel)
  WIDGET(Picture, clubLevelBadge)
  WIDGET(Label, flagNumber)
  WIDGET(Label, kLabel)
  WIDGET(Label, mLabel)
  WIDGET(Label, uLabel)
  WIDGET(Label, gradeLabel)
  Q_PROPERTY(bool isEven MEMBER isEven_ NOTIFY changed)

 public:
  void SetData(const PlayerCard3DCellData& row) override;

 Q_SIGNALS:
  void changed();

 private:
  // Changes in SetData alone, which emits `changed` afterwards; QML follows it through the
  // property.
  bool isEven_ = false;
};
