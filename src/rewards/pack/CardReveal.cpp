/*
 * Leads a player from closed pack to open card. ShowCardPack() resets the scene and keeps the
 * player, and ExplodeCardPack() then drives the pack and its burst. The card lies face down until
 * a tap or a timer reaches TurnCard(), where hasTurned_ lets one of them through per pack.
 * OnCardTurned is called once the face is fully wide, and HidePlayerCard() clears the card away.
 */
#include "rewards/pack/CardReveal.h"

#include "core/sound/SoundConfig.h"
#include "platform/motion/ItemTween.h"
#include "players/PlayerCard.h"
#include "players/small/PlayerCardController2D.h"

namespace {

constexpr double zoomTime = 2;       // seconds: the pack comes near before it swells
constexpr double turnsByItself = 3;  // seconds
constexpr double cardScale = 1.65;

}  // namespace

void CardReveal::componentComplete() {
  SceneItem::componentComplete();
  cardBackside->OnButtonClick = [this] { TurnCard(); };
}

void CardReveal::ShowCardPack(const Zarvo::Player& player) {
  player_ = player;
  hasTurned_ = false;
  ShineFor(-1);
  for (SceneItem* item : {static_cast<SceneItem*>(cardBackside), cardGlows, turned}) item->setActive(false);
  rarityHolder->setOpacity(0);
  boosterPackObj->setLocalScale(0.65);
  boosterPackObj->ShowBooster(player.rarity);
  sounds().tacticsTabPlayerTabPlayerDeselected.Play();
}

void CardReveal::ExplodeCardPack() {
  sounds().preMatchBlueBoxEntryAndRollOutAnimation.Play();
  tween::scaleTo(*boosterPackObj, 1, zoomTime).ease(ease::outCubic).onEnd([this] { boosterPackObj->CardBulge01(); });
  tween::after(*this, zoomTime / 2, [] { sounds().youthPackAppears.Play(); });
  // The pack starts to swell when the zoom ends at 2 seconds, so the burst comes at 2 + 1.1 = 3.1
  // and the card's back at 3.25.
  tween::after(*this, zoomTime + BoosterPackController::fromBulgeToBurst, [this] {
    boosterPackObj->Burst();
    constexpr double isOpen = 0.15;  // seconds: nothing of the card is seen before the halves part
    tween::after(*this, isOpen, [this] { ShowBackside(); });
  });
}

void CardReveal::ShowBackside() {
  cardGlows->setActive(true);
  cardGlows->setLocalScale(1);
  cardBackside->setActive(true);
  cardBackside->setLocalScale(0.3);
  tween::scaleTo(*cardBackside, 1, 0.4).ease(ease::outElastic);
  tween::after(*this, turnsByItself, [this] { TurnCard(); });
}

void CardReveal::TurnCard() {
  // Both the tap and the timer end here; whichever comes second finds the flag set and does
  // nothing.
  if (std::exchange(hasTurned_, true)) return;
  tweens().cancelCalls(*this);  // a card turned by hand would turn the next one before its pack is open
  generatedPlayerCard_ = PlayerCard::GeneratePlayerCard2D(0, 0, 0, *cardHolder, player_);
  if (!generatedPlayerCard_) return;
  generatedPlayerCard_->ToggleCollider(false);
  tween::fadeTo(*rarityHolder, 1, 0.5);
  rarityHolder->ProcessBonusModalCard(player_.rarity);
  // Scheduled after cancelCalls(), which would have dropped it.
  tween::after(*this, 0.3, [this] { PlayTurnOverCardSound(player_); });
  // A quick tap can come while the back is still popping up for 0.4 seconds, and that tween would
  // work against the one that narrows it.
  tweens().cancel(*cardBackside);
  // The turn is played in two halves: the back narrows to no width at full height, the sides are
  // swapped while nothing can be seen, then the face widens from 0.1 to 1.65. Each half takes 0.5
  // seconds.
  tween::scaleTo(*cardBackside, QPointF(0, 1), 0.5).ease(ease::inExpo).onEnd([this] {
    cardBackside->setActive(false);
    turned->setActive(true);
    ShineFor(generatedPlayerCard_->rarity());
    generatedPlayerCard_->setLocalScale({0.1, cardScale});
    tween::scaleTo(*generatedPlayerCard_, cardScale, 0.5).ease(ease::outExpo).onEnd([this] {
      generatedPlayerCard_->ActivateConfetti();
      if (OnCardTurned) OnCardTurned(*generatedPlayerCard_);
    });
  });
}

void CardReveal::ShineFor(int rarity) {
  rarity_ = rarity;
  Q_EMIT rarityChanged();
}

void CardReveal::PlayTurnOverCardSound(const Zarvo::Player& player) {
  const qint64 potential = player.potential;
  // The highest bound is tested first, and each bound belongs to its own group: 149 sounds good,
  // 148 decent, 109 bad.
  const auto& sound = potential >= 175   ? sounds().youthCardsAwesome
                      : potential >= 149 ? sounds().youthCardsGood
                      : potential >= 110 ? sounds().youthCardsDecent
                                         : sounds().youthCardsBad;
  sound.Play();
}

void CardReveal::HidePlayerCard() {
  if (!generatedPlayerCard_) return;
  ShineFor(-1);
  // The closure holds its own pointer, because the member may point to the next card before the
  // 0.3 seconds are over. The pointer turns null if the card is destroyed earlier.
  tween::scaleTo(*generatedPlayerCard_, 0, 0.3).ease(ease::outExpo).onEnd([card = generatedPlayerCard_] {
    if (card) card->destroy();
  });
  tween::fadeTo(*rarityHolder, 0, 0.2);
  tween::scaleTo(*cardGlows, 0, 0.2).ease(ease::outExpo).onEnd([this] { cardGlows->setActive(false); });
}
