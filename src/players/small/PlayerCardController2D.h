#pragma once

#include "players/CardFace.h"
#include "players/small/PlayerSale.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "ui/effects/ParticleSystem.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"

/// The small card of a player, wherever several of them are shown: who he is, how good, how rare. A tap opens the large
/// one. It may carry a price, or a button that sells him at once.
class PlayerCardController2D : public CardFace {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerCardController2DBehaviour)
  WIDGET(PhotoShootRequester, playerModelTextureRequester)
  WIDGET(SceneItem, newPlayerIcon)
  WIDGET(SceneItem, priceLabel)
  WIDGET(Label, priceLabelText)
  WIDGET(ButtonClickBehaviour, clickBehaviour)
  WIDGET(ParticleSystem, confetti)

 public:
  /// The same card may be used again for somebody else.
  void GenerateCardInfo(const Zarvo::Player& player);
  const Zarvo::Player& CardInfo() const { return player_; }

  void SetPriceLabel(qint64 price);
  void DeactivatePriceLabel() { priceLabel->setActive(false); }
  /// A player on the transfer list gets cheaper with time.
  void PriceReduction(qint64 amount);

  /// From now on the card sells the player.
  void SetSellButton();
  bool HasBeenSold() const { return sale && sale->IsDone(); }

  /// In the colour of his rarity, for rare players and better ones.
  void ActivateConfetti();
  void ToggleCollider(bool isOn) { clickBehaviour->isInteractable = isOn; }
  /// With what the card knows of the player, where the server can't be asked for him: the shop's.
  void OpenPlayerCard3D(bool withRecord = false);

  PlayerSale* sale = nullptr;  // only on a card that sells

 protected:
  void componentComplete() override;

 private:
  void CheckForNewPlayerAndMark();

  Zarvo::Player player_;
};
