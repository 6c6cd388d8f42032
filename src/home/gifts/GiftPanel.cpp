/*
 * Keeps the gift that waits on the home screen, follows its countdown and opens the modal that
 * fits its state.
 */
#include "home/gifts/GiftPanel.h"

#include "home/gifts/GiftContent.h"
#include "platform/motion/ItemTween.h"

void GiftPanel::show(const LoginGift& gift) {
  gift_ = gift;
  // A type without a stage is still shown while its time runs, but not once it has run out.
  const bool isKnown = gift.stage() != LoginGift::Stage::Unknown || gift.secondsLeft() > 0;
  setActive(isKnown && !gift.waitingTime().isEmpty());
  claimButton->ButtonClick = [this] { open(); };
  countdown->run(gift, [this] {
    // Refreshes the panel before OnReady is told. It can't loop, as a ready gift starts no new
    // countdown.
    show(gift_);
    if (OnReady) OnReady();
  });
  Q_EMIT changed();
}

void GiftPanel::open() { openModal(GiftModal{.modal = GiftModal::of(gift_), .gift = gift_, .home = this}); }

void GiftPanel::await(double seconds) {
  for (SceneItem* item : {prize, static_cast<SceneItem*>(countdown)}) {
    item->setLocalScale(0);
    tween::scaleTo(*item, 1, 0.5).delay(seconds).ease(ease::outElastic);
  }
}
