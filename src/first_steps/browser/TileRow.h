#pragma once

#include "platform/scene/Stage.h"
#include "platform/scene/childrenOf.h"
#include "ui/widgets/lists/Scroller.h"

/// Things that stand side by side in a list and are chosen with a tap. Their view has a tile for each.
template <class Thing>
struct TileRow : ScrollerData {
  using Choose = std::function<void(const Thing&)>;

  std::vector<Thing> things;
  Choose choose;

  static std::vector<TileRow> of(const std::vector<Thing>& all, int columns, const Choose& choose) {
    std::vector<TileRow> rows;
    for (const Thing& thing : all) {
      if (rows.empty() || int(rows.back().things.size()) == columns) rows.emplace_back().choose = choose;
      rows.back().things.push_back(thing);
    }
    return rows;
  }

  template <class Tile>
  void fill(const QQuickItem& tiles) const {
    std::size_t place = 0;
    for (Tile* tile : childrenOf<Tile>(tiles)) {
      tile->setActive(place < things.size());
      if (place == things.size()) continue;
      const Thing& thing = things[place++];
      tile->SetData(thing);
      tile->ButtonClick = [thing, choose = choose] { choose(thing); };
    }
  }
};

/// Fills a list with them, and anew when a window of another size has room for more or fewer side by side.
template <class View, class Thing>
void showTiles(Scroller& list, const std::vector<Thing>& things, const typename TileRow<Thing>::Choose& choose,
               bool keepPosition = false) {
  const int columns = View::columns();
  list.SetRows(TileRow<Thing>::of(things, columns, choose), keepPosition);
  stage().resized.remove(list);
  stage().resized.add(list, [&list, things, choose, columns] {
    if (columns != View::columns()) showTiles<View>(list, things, choose, true);
  });
}
