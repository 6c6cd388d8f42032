/*
 * Runs the overlay that blocks the user during a wait. Show starts the clock anew, and Wait,
 * called each frame, changes the words, offers the way out and in the end gives up. Hide puts
 * everything back, including the callbacks, so these hold for one wait only. A number counts the
 * waits, so that the end of an old one doesn't hide a newer one.
 */
#include "ui/navigation/LoadingSpinner.h"

#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/longWait.h"

namespace {

constexpr double seenAfter = 0.3;  // seconds
constexpr double fadeTime = 0.2;
constexpr double longestWait = 60;
constexpr double turnsPerSecond = 0.5;

}  // namespace

void LoadingSpinner::componentComplete() {
  SceneItem::componentComplete();
  retryButton->ButtonClick = [this] { RetryCall(); };
  abortButton->ButtonClick = [this] { Abort(); };
  Restart();
  eachFrame([this] { Wait(); });
}

// A wait with a time limit can be aborted; one without can only be left to go on by itself, and
// the words say so.
void LoadingSpinner::OfferAbort() {
  abortButton->SetLabel(text(givesUp_ ? "Game/Abort" : "Game/Orders/Don't wait"));
  if (!givesUp_) labelLoading->setTerm("Game/Orders/Under way");
  abortButton->setActive(true);
  retryButton->setActive(bool(OnRetryClicked));
}

void LoadingSpinner::GoBack() {
  if (abortButton->isActive()) Abort();
}

void LoadingSpinner::Abort() {
  // Hide forgets OnAbort, so it is copied first. It runs last and may therefore show the overlay
  // again.
  const Callback<> end = OnAbort;
  Hide();
  end();
}

void LoadingSpinner::Restart() {
  waited_ = 0;
  stepsDone_ = 0;
  labelLoading->setText({});
  abortButton->setActive(false);
  retryButton->setActive(false);
}

void LoadingSpinner::Show(bool hasDimmedBackground) {
  Restart();
  ++waits_;
  // Only an overlay that was hidden fades in; a second Show would otherwise make the ball blink.
  const bool isNew = !std::exchange(isShown_, true);
  blocksTaps = true;
  setActive(true);
  moveToFront();
  if (isNew) {
    tweens().cancel(*loadingSpinnerGraphics);
    loadingSpinnerGraphics->setActive(true);
    loadingSpinnerGraphics->setOpacity(0);
    tween::fadeTo(*loadingSpinnerGraphics, 1, fadeTime).delay(seenAfter);
  }
  // Once dimmed, the background stays so until Hide, even if a later Show asks for none.
  if (!hasDimmedBackground || hadDimmedBackground_) return;
  hadDimmedBackground_ = true;
  tweens().cancel(*canvas);
  tween::fadeTo(*canvas, 1, fadeTime).delay(seenAfter);
}

int LoadingSpinner::ShowUntilHidden() {
  Show(true);
  givesUp_ = false;
  return waits_;
}

void LoadingSpinner::EndWait(int number) {
  // If this wait got number 1 and another Show has made it 2, ending 1 does nothing.
  if (number == waits_) Hide();
}

void LoadingSpinner::Hide() {
  if (!isShown_) return;
  givesUp_ = true;
  OnRetryClicked = nullptr;
  OnAbort = {};
  Restart();
  // Taps pass again at once, although the background still takes 0.2 seconds to fade.
  isShown_ = blocksTaps = false;
  loadingSpinnerGraphics->setActive(false);
  if (!std::exchange(hadDimmedBackground_, false)) return SetInactive();
  tweens().cancel(*canvas);
  tween::fadeTo(*canvas, 0, fadeTime).onEnd([this] {
    if (!isShown_) SetInactive();  // else it has come back in the meantime
  });
}

bool LoadingSpinner::IsOnTop() const { return isShown_ && parentItem()->childItems().last() == this; }

void LoadingSpinner::SetInactive() {
  isShown_ = false;
  hadDimmedBackground_ = false;
  setActive(false);
}

void LoadingSpinner::Wait() {
  const double frame = gameClock().deltaTime();
  // Half a turn a second, so 3 degrees in a frame of 1/60 second.
  ball->setTurn(ball->turn() + QVector3D(0, 0, float(-360 * turnsPerSecond * frame)));
  if (!isShown_) return;

  const bool hasWayOut = abortButton->isActive();
  if (stepsDone_ < int(reassurances.size()) && waited_ >= reassurances[stepsDone_].after) {
    const Reassurance& next = reassurances[stepsDone_++];
    // Where the work goes on without a limit, the words set by OfferAbort stay.
    if (givesUp_ || !hasWayOut) labelLoading->setTerm(next.term);
  }
  if (!hasWayOut && waited_ >= wayOutAfter) OfferAbort();
  waited_ += frame;
  if (waited_ < longestWait || !givesUp_) return;

  // Giving up doesn't call OnAbort: Hide drops it, and OnGaveUp is raised instead.
  Hide();
  OnGaveUp.raise(text("Game/Error/NoDataAvailable"));
  PageManager::Instance().ShowPage(PageState::Page_ManagerHub);
}

void LoadingSpinner::RetryCall() {
  if (!OnRetryClicked) return Hide();
  Restart();
  // The copy keeps the function alive while it runs, even if it hides the overlay and so clears
  // the member.
  const auto retry = OnRetryClicked;
  retry();
}
