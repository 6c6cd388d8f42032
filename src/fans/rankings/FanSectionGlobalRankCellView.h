#pragma once

#include "platform/items/Label.h"
#include "records/Franchise.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

struct FanSectionGlobalRankCellData : ScrollerData {
  int pos = 0;
  Zarvo::Franchise franchise;
  int chestRarity = 0;  // what the place brings; none in a ranking without prizes
};

/// A great club among others: how many fans it has, and what their managers have won for it.
class FanSectionGlobalRankCellView : public CellView, public ScrollerCellView<FanSectionGlobalRankCellData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(FanSectionGlobalRankCellViewBehaviour)
  WIDGET(Label, clubPosition)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, clubNameLabel)
  WIDGET(Label, clubActiveManagers)
  WIDGET(Label, clubWins)
  WIDGET(Label, clubDraws)
  WIDGET(Label, clubTotalScore)
  WIDGET(Picture, chest)

 public:
  void SetData(const FanSectionGlobalRankCellData& row) override;
};
