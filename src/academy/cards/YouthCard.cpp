/*
 * Moves one card through its life: prepare hides both sides, flyOut brings in the back, swing and
 * lie move it while it waits, turnOver swaps it for the front, and showSellButton replaces the
 * price. Both sides are separate items, and hasTurned_ keeps late calls from disturbing a card
 * that has begun to turn.
 */
#include "academy/cards/YouthCard.h"

#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "platform/motion/ItemTween.h"
#include "rewards/pack/CardReveal.h"

namespace {

constexpr double cardScale = 1.35;
constexpr double cardTurnSpeed = 0.15;  // seconds for each half of the turn

}  // namespace

void YouthCard::prepare(const Zarvo::Player& player) {
  Zarvo::Player known = player;
  known.is_new = false;  // all three are
  hasTurned_ = false;
  playerCardContainer->GenerateCardInfo(known);
  playerCardContainer->setLocalScale(0);
  // The front takes no taps until turnOver has fully begun to show it.
  playerCardContainer->ToggleCollider(false);
  price->setActive(false);
  cardGlow->setOpacity(0);
  backside->setLocalScale(0);
}

void YouthCard::flyOut(QPointF from, const Flight& flight, std::function<void()> onLanded) {
  constexpr double settleTime = 0.5;  // seconds
  backside->setLocalPosition(from);
  backside->setTurn(flight.start);
  tween::scaleTo(*backside, 1, 0.3);
  tween::turnTo(*backside, flight.way, 0.3);
  tween::fadeTo(*cardGlow, 1, 0.3).delay(0.3);
  tween::moveTo(*backside, {0, 0}, flight.seconds);
  // By 0.3 seconds the growing and tilting are done. The card then pulses and settles for 0.5, so
  // onLanded comes about 0.8 seconds after the start, however long the flight itself took.
  tween::after(*this, 0.3, [this, onLanded = std::move(onLanded)] {
    tween::scaleTo(*backside, 1.12, 0.1).pingPong(1);
    tween::turnTo(*backside, {0, 0, 0}, settleTime).ease(ease::outBack).onEnd(onLanded);
  });
}

void YouthCard::swing() {
  tween::turnTo(*backside, {0, -20, 0}, 1).onEnd([this] {
    // From -20 to 20 degrees is twice the first way and takes twice the time. It runs to and fro
    // until lie or turnOver cancels it.
    tween::turnTo(*backside, {0, 20, 0}, 2).ease(ease::inOutQuad).pingPong();
  });
}

void YouthCard::lie() {
  // Cancelling during the turn would also drop the callback that brings up the front, and
  // YouthCards calls this right after turnOver, possibly on the same card.
  if (hasTurned_) return;
  tweens().cancel(*backside);
  tween::turnTo(*backside, {0, 0, 0}, 0.5);
}

void YouthCard::turnOver() {
  if (std::exchange(hasTurned_, true)) return;
  tweens().cancel(*backside);
  tween::fadeTo(*cardGlow, 0, cardTurnSpeed).delay(cardTurnSpeed / 2);
  // The back narrows to no width, then the front widens from none at full height, which looks like
  // one turn of 0.3 seconds.
  tween::scaleTo(*backside, QPointF(0, 1), cardTurnSpeed).onEnd([this] {
    backside->setActive(false);
    CardReveal::PlayTurnOverCardSound(player());
    playerCardContainer->ActivateConfetti();
    playerCardContainer->setLocalScale({0, cardScale});
    tween::scaleTo(*playerCardContainer, cardScale, cardTurnSpeed);
    price->setActive(true);
    priceText->setText(SpriteHelper::CASH_NOTES + " " +
                       UtilityFunctions::CashToString(double(player().sellPrice), true));
    playerCardContainer->ToggleCollider(true);
  });
}

void YouthCard::showSellButton() {
  playerCardContainer->SetSellButton();
  price->setActive(false);  // the button tells it
  MainButton& sell = *playerCardContainer->sale->buttonSellPlayer;
  sell.setLocalScale(0);
  tween::scaleTo(sell, 1, 0.3).ease(ease::outExpo);
}
