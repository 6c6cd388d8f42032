#pragma once

#include "platform/Label.h"
#include "ui/widgets/Scroller.h"

struct DemoRow : ScrollerData {
  explicit DemoRow(int number) : number(number) {}
  int number;
};
struct DemoSplitter : ScrollerData {};

class DemoCell : public ScrollerCellView<DemoRow> {
  Q_OBJECT
  QML_NAMED_ELEMENT(DemoCellBehaviour)
  WIDGET(Label, title)

 public:
  using ScrollerCellView::ScrollerCellView;
  void SetData(const DemoRow& row) override { title->setText("Row " + QString::number(row.number)); }
};

class DemoSplitterCell : public ScrollerCellView<DemoSplitter> {
  Q_OBJECT
  QML_ELEMENT

 public:
  using ScrollerCellView::ScrollerCellView;
  void SetData(const DemoSplitter&) override {}
};
