#pragma once

#include "ui/widgets/controls/CountrySelector.h"
#include "ui/widgets/lists/Scroller.h"

/// Countries to choose from, four in a row.
struct CountryButtonsData : ScrollerData {
  QStringList countries;
  QString chosen;
  std::function<void(const QString&)> choose;
};

class CountryButtons : public CellView, public ScrollerCellView<CountryButtonsData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(CountryButtonsBehaviour)
  WIDGET(QQuickItem, buttons)

 public:
  static constexpr int inRow = 4;

  /// Fills a list with them, by name. An empty code stands for the whole world, and comes first.
  static void Show(Scroller& list, QStringList countries, const QString& chosen,
                   const std::function<void(const QString&)>& choose);

  void SetData(const CountryButtonsData& row) override;
};
