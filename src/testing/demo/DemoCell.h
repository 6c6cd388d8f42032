/*
 * Two kinds of row for a Scroller, each a data struct paired with the cell that draws it: one
 * shows its number as text, the other carries no data and its cell takes none.
 */
#pragma once

#include "platform/items/Label.h"
#include "ui/widgets/lists/Scroller.h"

struct DemoRow : ScrollerData {
  explicit DemoRow(int number) : number(number) {}
  int number;
};
struct DemoSplitter : ScrollerData {};

class DemoCell : public CellView, public ScrollerCellView<DemoRow> {
  Q_OBJECT
  QML_NAMED_ELEMENT(DemoCellBehaviour)
  WIDGET(Label, title)

 public:
  void SetData(const DemoRow& row) override { title->setText("Row " + QString::number(row.number)); }
};

class DemoSplitterCell : public CellView, public ScrollerCellView<DemoSplitter> {
  Q_OBJECT
  QML_NAMED_ELEMENT(DemoSplitterCellBehaviour)

 public:
  void SetData(const DemoSplitter&) override {}
};
