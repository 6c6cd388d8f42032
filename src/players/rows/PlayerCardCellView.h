#pragma once

#include "players/small/PlayerCardController2D.h"
#include "ui/widgets/lists/Scroller.h"

/// Players who are for sale, as many as a row has places.
struct PlayerCardData : ScrollerData {
  std::vector<Zarvo::Player> players;
};

/// Five small cards beside each other, each with its price.
class PlayerCardCellView : public CellView, public ScrollerCellView<PlayerCardData> {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerCardCellViewBehaviour)
  WIDGET(QQuickItem, cards)

 public:
  /// Fills a list with all who have a price, the cheapest first.
  static void FillPlayerCardData(Scroller& list, std::vector<Zarvo::Player> players);

  void SetData(const PlayerCardData& row) override;
};
