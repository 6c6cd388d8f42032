/*
 * Lays out the countries to choose from in rows of flag tiles. A row hands each CountryChoice to a
 * CountryTile and then emits filled, which makes the bindings read the number of columns again.
 */
#pragma once

#include "first_steps/browser/TileRow.h"
#include "ui/widgets/controls/FlagButton.h"

struct CountryChoice {
  QString code;
  bool isChosen = false;
};

/// A large flag, with the country's name below it.
class CountryTile : public FlagButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(CountryTileBehaviour)

 public:
  void SetData(const CountryChoice& country);
};

class CountryTiles : public CellView, public ScrollerCellView<TileRow<CountryChoice>> {
  Q_OBJECT
  QML_NAMED_ELEMENT(CountryTilesBehaviour)
  WIDGET(QQuickItem, tiles)
  Q_PROPERTY(int columns READ columns NOTIFY filled)

 public:
  // Depends on the width of the window at the moment of the call, so its value is fresh only after
  // filled.
  static int columns() { return Look::isWide() ? 5 : 4; }

  void SetData(const Row& row) override {
    row.fill<CountryTile>(*tiles);
    Q_EMIT filled();
  }

 Q_SIGNALS:
  void filled();
};
