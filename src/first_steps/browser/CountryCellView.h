/*
 * Pairs the data of a country with the cell that draws it. The choice itself lives in the row, so
 * it outlasts a cell that is given another country.
 */
#pragma once

#include "ui/effects/Motions.h"
#include "ui/widgets/controls/FlagButton.h"
#include "ui/widgets/lists/Scroller.h"

struct CountryRow : ScrollerData {
  QString countryId, countryName;
  bool isChosen = false;
};

class CountryCellView : public CellView, public ScrollerCellView<CountryRow> {
  Q_OBJECT
  QML_NAMED_ELEMENT(CountryCellViewBehaviour)
  WIDGET(Picture, countryFlag)
  WIDGET(Label, countryName)
  WIDGET(ActivateSwoosh, swooshEffect)
  Q_PROPERTY(bool isChosen MEMBER isChosen_ NOTIFY shown)

 public:
  void SetData(const CountryRow& row) override;

 Q_SIGNALS:
  void shown();

 private:
  /* What was shown last; SetData compares it with the new row to notice a fresh choice. */
  bool isChosen_ = false;
};
