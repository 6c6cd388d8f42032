#pragma once

#include "platform/items/Label.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "records/Player.h"
#include "ui/widgets/lists/Scroller.h"

/// A player in a list.
struct PlayerRow : ScrollerData {
  PlayerRow(const Zarvo::Player& player, std::size_t index) : playerData(player), isEven(index % 2 == 0) {}

  Zarvo::Player playerData;
  bool isEven;
};

/// What every list tells of him: his face, his name, his age, and his rarity as a colour.
class PlayerCellView : public CellView {
  Q_OBJECT
  QML_ANONYMOUS
  WIDGET(PhotoShootRequester, playerProfileTexture)
  WIDGET(Label, firstName)
  WIDGET(Label, playerNameText)
  WIDGET(Label, playerAgeText)
  WIDGET(SceneItem, retiringObj)
  Q_PROPERTY(int rarity MEMBER rarity_ NOTIFY changed)
  Q_PROPERTY(bool isEven MEMBER isEven_ NOTIFY changed)

 Q_SIGNALS:
  void changed();

 protected:
  void showPlayer(const PlayerRow& row);
  /// In the places that the cells hold for them.
  static void showSkills(const QQuickItem& cells, const Zarvo::Player& player);

 private:
  int rarity_ = 0;
  bool isEven_ = false;
};
