/*
 * Writes a gift's waiting time once a second and tells once when it is over.
 */
#include "home/gifts/GiftCountdown.h"

#include "platform/motion/Tween.h"

void GiftCountdown::run(const LoginGift& gift, std::function<void()> onReady) {
  tweens().cancelCalls(*this);
  setText(gift.waitingTime());
  // A gift that is ready already never calls onReady, so callers must handle that state
  // themselves.
  if (!gift.hasTime() || gift.isReady()) return;
  tween::every(*this, 1, 1, [this, gift, onReady = std::move(onReady)] {
    setText(gift.waitingTime());
    if (!gift.isReady()) return;
    const auto tell = onReady;  // a copy: cancelling the call deletes this function
    tweens().cancelCalls(*this);
    tell();
  });
}
