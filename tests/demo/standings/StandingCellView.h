#pragma once

#include "Standings.h"
#include "platform/items/Label.h"

/// Place, name and points of a club.
class StandingCellView : public CellView, public ScrollerCellView<Standing> {
  Q_OBJECT
  QML_NAMED_ELEMENT(StandingCellViewBehaviour)
  WIDGET(Label, place)
  WIDGET(Label, club)
  WIDGET(Label, points)
  Q_PROPERTY(bool isOwn MEMBER isOwn_ NOTIFY isOwnChanged)

 public:
  explicit StandingCellView(QQuickItem* parent = nullptr) : CellView(parent) {}

  void SetData(const Standing& row) override {
    place->setText(QString::number(row.place));
    club->setPlainText(row.club);
    points->setText(QString::number(row.points));
    isOwn_ = row.isOwn;
    Q_EMIT isOwnChanged();
  }

 Q_SIGNALS:
  void isOwnChanged();

 private:
  bool isOwn_ = false;
};
