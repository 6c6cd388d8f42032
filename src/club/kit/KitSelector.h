#pragma once

#include "club/kit/KitSelectonPanel.h"
#include "presentation3d/items/PlayerModel.h"

/// Edits a kit on a player who wears every change at once. The screen around it says what becomes of the kit.
class KitSelector : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(KitSelectorBehaviour)
  WIDGET(PlayerModel, playerModel)
  WIDGET(MainButton, shuffleButton)
  WIDGET(MainButton, shirtButton)
  WIDGET(MainButton, shortsButton)
  WIDGET(MainButton, socksButton)
  WIDGET(PhotoShootRequester, shirt)
  WIDGET(PhotoShootRequester, shorts)
  WIDGET(PhotoShootRequester, socks)
  WIDGET(KitSelectonPanel, panel)

 public:
  /// Begins with that kit; without one with any.
  void SetSelector(const std::optional<Zarvo::ClubKit>& kit);
  void SetOutfit(const Zarvo::ClubKit& kit);
  void PlayStretchingAnimation();

  /// As it is seen now.
  const Zarvo::ClubKit& GetKit() const { return kit_; }

 private:
  void Dress(const Zarvo::ClubKit& kit);
  void ShowPart(KIT_PANEL_TYPE type);

  KIT_PANEL_TYPE part_ = KIT_PANEL_TYPE::SHIRT;
  Zarvo::ClubKit kit_;
};
