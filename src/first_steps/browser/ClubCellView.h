/*
 * Lays clubs out as tiles, several to a row. A row brings its clubs and what a tap does, and the
 * cell passes both on to its tiles.
 */
#pragma once

#include "first_steps/browser/TileRow.h"
#include "records/Franchise.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/MainButton.h"

/// A club that one can choose: its shirt on its own colour.
class ClubTile : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubTileBehaviour)
  WIDGET(ShirtPicture, shirt)
  Q_PROPERTY(QColor clubColour MEMBER clubColour_ NOTIFY shown)

 public:
  void SetData(const Zarvo::Franchise& club);

 Q_SIGNALS:
  void shown();

 private:
  QColor clubColour_;
};

class ClubCellView : public CellView, public ScrollerCellView<TileRow<Zarvo::Franchise>> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubCellViewBehaviour)
  WIDGET(QQuickItem, tiles)
  Q_PROPERTY(int columns READ columns NOTIFY filled)

 public:
  // The clubs are cut into rows by this number: 7 of them make 4 + 3 on a wide window, otherwise 3
  // + 3 + 1.
  static int columns() { return Look::isWide() ? 4 : 3; }

  void SetData(const Row& row) override {
    row.fill<ClubTile>(*tiles);
    // Lets QML read the columns again, which may have changed with the window.
    Q_EMIT filled();
  }

 Q_SIGNALS:
  void filled();
};
