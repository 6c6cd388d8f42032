#pragma once

#include "records/Player.h"
#include "rewards/pack/BoosterPackController.h"
#include "rewards/pack/RarityYouth.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"

class PlayerCardController2D;

/// A new player comes out of his pack: it bursts, his card lies face down, and turns by itself or by a tap.
class CardReveal : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(CardRevealBehaviour)
  WIDGET(BoosterPackController, boosterPackObj)
  WIDGET(ButtonClickBehaviour, cardBackside)
  WIDGET(SceneItem, cardGlows)
  WIDGET(SceneItem, cardHolder)
  WIDGET(SceneItem, turned)
  WIDGET(RarityYouth, rarityHolder)
  Q_PROPERTY(int rarity MEMBER rarity_ NOTIFY rarityChanged)  // of the player who is seen; -1 for nobody

 public:
  void ShowCardPack(const Zarvo::Player& player);
  /// Bursts the pack; OnCardTurned hears when his card can be seen.
  void ExplodeCardPack();
  void HidePlayerCard();

  /// The more a player promises, the greater.
  static void PlayTurnOverCardSound(const Zarvo::Player& player);

  std::function<void(PlayerCardController2D&)> OnCardTurned;

 Q_SIGNALS:
  void rarityChanged();

 protected:
  void componentComplete() override;

 private:
  void ShowBackside();
  void TurnCard();
  void ShineFor(int rarity);

  Zarvo::Player player_;
  QPointer<PlayerCardController2D> generatedPlayerCard_;
  bool hasTurned_ = false;
  int rarity_ = -1;
};
