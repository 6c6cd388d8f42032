#pragma once

#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/lists/Scroller.h"

/// The last row of a list that has more to show than it has loaded.
struct ShowMoreScrollerData : ScrollerData {
  ShowMoreScrollerData(QString text, std::function<void()> press) : showMoreString(std::move(text)), onPress(press) {}

  QString showMoreString;
  std::function<void()> onPress;
};

class ShowMoreCellView : public CellView, public ScrollerCellView<ShowMoreScrollerData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ShowMoreCellViewBehaviour)
  WIDGET(MainButton, buttonShowMore)

 public:
  void SetData(const ShowMoreScrollerData& row) override {
    buttonShowMore->SetLabel(row.showMoreString);
    buttonShowMore->ButtonClick = row.onPress;
  }
};
