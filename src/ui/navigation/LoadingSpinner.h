#pragma once

#include <QtQml/qqmlregistration.h>

#include "platform/Callback.h"
#include "platform/Event.h"
#include "platform/items/Label.h"
#include "ui/widgets/controls/MainButton.h"

/// Shown while the user's own step (a purchase, a login) is under way and he must not take another: a turning ball,
/// reassuring words after a while, then a way out, and one to try again where the screen knows one; after a minute the
/// way home. It takes the taps at once, is seen only when it takes longer, and lets go as soon as it hides. A screen
/// that loads its content has a Waiting instead.
class LoadingSpinner : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(LoadingSpinnerBehaviour)
  WIDGET(SceneItem, canvas)
  WIDGET(SceneItem, loadingSpinnerGraphics)
  WIDGET(SceneItem, ball)
  WIDGET(Label, labelLoading)
  WIDGET(MainButton, retryButton)
  WIDGET(MainButton, abortButton)

 public:
  void Show(bool hasDimmedBackground);
  /// For work that always reports its end, such as an order or an upload: there is no time limit. The user can stop
  /// waiting, but the work goes on. Returns the number for EndWait.
  int ShowUntilHidden();
  /// Hides the ball, unless another wait has begun since.
  void EndWait(int number);
  void Hide();

  /// Shown, and not yet told to hide.
  bool IsShown() const { return isShown_; }
  /// Nothing has opened over it that can be answered.
  bool IsOnTop() const;
  /// The back key aborts, as soon as that is offered.
  void GoBack();

  /// How to ask again; set by the waiting screen before it shows the overlay, forgotten when it hides.
  std::function<void()> OnRetryClicked;
  /// Called when the user cancels the wait; set and forgotten in the same way.
  Callback<> OnAbort;
  /// After a minute without an answer. Carries the text to show.
  Event<QString> OnGaveUp;

 protected:
  void componentComplete() override;

 private:
  void RetryCall();
  void Abort();
  void Restart();
  void SetInactive();
  void Wait();
  void OfferAbort();

  bool isShown_ = false;
  bool hadDimmedBackground_ = false;
  bool givesUp_ = true;
  int waits_ = 0;      // so far
  double waited_ = 0;  // seconds
  int stepsDone_ = 0;
};
