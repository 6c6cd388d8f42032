#pragma once

#include "platform/items/Label.h"
#include "ui/widgets/lists/Scroller.h"

struct LeagueInfoRow : ScrollerData {
  explicit LeagueInfoRow(QString said) : words(std::move(said)) {}
  QString words;
};

/// What there is to know about a league before one reads its table.
class LeagueInfoCellView : public CellView, public ScrollerCellView<LeagueInfoRow> {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueInfoCellViewBehaviour)
  WIDGET(Label, infoAlertText)

 public:
  void SetData(const LeagueInfoRow& row) override { infoAlertText->setText(row.words); }
};
