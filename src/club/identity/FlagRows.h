#pragma once

#include "ui/widgets/controls/FlagButton.h"
#include "ui/widgets/lists/Scroller.h"

/// The head of a continent among the flags.
struct ContinentData : ScrollerData {
  explicit ContinentData(const char* continent) : term(continent) {}
  const char* term;
};

class ContinentRow : public CellView, public ScrollerCellView<ContinentData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ContinentRowBehaviour)
  WIDGET(Label, name)

 public:
  void SetData(const ContinentData& row) override { name->setTerm(row.term); }
};

/// Up to six flags to choose from.
struct FlagsData : ScrollerData {
  using Choose = std::function<void(const QString& country, MainButton& flag)>;

  QStringList countries;
  Choose choose;
};

class FlagsRow : public CellView, public ScrollerCellView<FlagsData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(FlagsRowBehaviour)
  WIDGET(QQuickItem, flags)

 public:
  static constexpr int inRow = 6;

  void SetData(const FlagsData& row) override;
};

/// Every country that has a flag, below its continent.
Scroller::Rows flagRows(const FlagsData::Choose& choose);
