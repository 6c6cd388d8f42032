#pragma once

#include "platform/items/Label.h"

/// One rarity in the strip, and how many players of it have come out.
class YouthRarityCell : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(YouthRarityCellBehaviour)
  WIDGET(SceneItem, buttonGraphics)
  WIDGET(Label, count)
  WIDGET(SceneItem, theSwoosh)
  Q_PROPERTY(bool isLit READ isLit NOTIFY lit)

 public:
  /// Counts one player more; the cell pops.
  void UpdateCount();
  void ActivateSwoosh();
  bool isLit() const { return countInt > 0; }

  int countInt = 0;

 Q_SIGNALS:
  void lit();
};

/// Beside players that come out of their packs: the cell of each one's rarity lights up.
class RarityYouth : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(RarityYouthBehaviour)
  WIDGET(SceneItem, cells)  // the rarest first

 public:
  /// For one of several cards, which may come out in quick succession.
  void ProcessCard(int rarity);
  void ProcessBonusModalCard(int rarity);

 private:
  YouthRarityCell* CellOf(int rarity) const;
};
