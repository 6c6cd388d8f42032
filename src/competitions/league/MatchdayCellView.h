#pragma once

#include "competitions/league/LeagueFixtures.h"
#include "platform/Translations.h"
#include "platform/items/Label.h"

class MatchdayCellView : public CellView, public ScrollerCellView<MatchdayRow> {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchdayCellViewBehaviour)
  WIDGET(Label, dateLabel)

 public:
  explicit MatchdayCellView(QQuickItem* parent = nullptr) : CellView(parent) {}

  void SetData(const MatchdayRow& day) override {
    dateLabel->setText(translations().text("Tournaments/Matchday") + " " + QString::number(day.number));
  }
};
