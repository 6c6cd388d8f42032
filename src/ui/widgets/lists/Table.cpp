/*
 * Turns column widths into borders and gives each cell the span between two of them. places()
 * returns one border more than there are columns.
 */
#include "ui/widgets/lists/Table.h"

#include <QtQuick/private/qquickitem_p.h>

std::vector<double> TableCells::places() const {
  double taken = 0;
  int open = 0;
  for (const TableColumn* column : columns_->all()) {
    taken += column->width;
    open += column->width == 0;
  }
  // With a width of 500, columns of 60, 0 and 80 leave 360 for the open one: the borders are 0,
  // 60, 420 and 500.
  const double rest = open > 0 ? qMax(0.0, width() - taken) / open : 0;
  std::vector<double> places{0};
  for (const TableColumn* column : columns_->all()) {
    places.push_back(places.back() + (column->width > 0 ? column->width : rest));
  }
  return places;
}

void TableCells::layOut() {
  const std::vector<double> column = places();
  std::size_t next = 0;
  for (QQuickItem* cell : childItems()) {
    if (QQuickItemPrivate::get(cell)->isTransparentForPositioner()) continue;  // a Repeater among its items
    if (next + 1 >= column.size()) return qCritical("a table has more cells than columns");
    cell->setX(column[next]);
    cell->setSize({column[next + 1] - column[next], height()});
    ++next;
  }
}

void TableCells::componentComplete() {
  SceneItem::componentComplete();
  for (const TableColumn* column : columns_->all()) connect(column, &TableColumn::changed, this, &TableCells::layOut);
  layOut();
}

void TableCells::geometryChange(const QRectF& now, const QRectF& before) {
  SceneItem::geometryChange(now, before);
  // Before completion columns_ may still be null, and layOut would read through it.
  if (now.size() != before.size() && isComponentComplete()) layOut();
}
