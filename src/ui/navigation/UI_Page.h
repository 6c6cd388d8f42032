#pragma once

#include <QtQml/qqmlregistration.h>

#include <map>
#include <optional>

#include "platform/motion/Routine.h"
#include "platform/scene/Pointer.h"
#include "platform/scene/SceneItem.h"

class OrvanePage;
class Slide;

/// The row of a page's slides. It follows the finger with a rubber band at both ends, turns a flick into a step and
/// snaps to the slide it ends on. Slides are known by their place among those that are shown.
class UI_Page : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(UI_PageBehaviour)
  WIDGET(SceneItem, slideContainer)
  Q_PROPERTY(bool useY MEMBER useY_)

 public:
  static constexpr double SWIPE_DEFAULT_TIME = 0.5;  // seconds

  /// Jumps to a slide; to the first where there is none of that number.
  void Show(int slideIndex);
  void Show(const Slide* slide);
  void GoToSlide(int index, bool animate);
  /// Lays the slides out anew after some were removed, hidden or shown.
  void ReplacePages();

  /// Publishes what is current through the page manager.
  void UpdateUIData(bool triggerPageUpdate);

  /// The touch no longer moves the page: the row goes back to its slide.
  void ForceEndSwipeTouch();

  void FadePageIn(double seconds, bool resetAlpha);
  void ShowPage() { FadePageIn(0.5, true); }
  void SetAlpha(double alpha) { setOpacity(alpha); }
  void HidePage() { SetAlpha(0); }

  int GetSlideIndex() const { return currentSlideIndex_; }
  std::vector<Slide*> Slides() const;
  Slide* SlideAt(int index) const;
  int IndexOf(const Slide& slide) const;
  /// A finger is moving the page: what it is lifted on is not tapped.
  bool SwipeInProgress() const { return swipeRegistered_; }
  bool IsScrollingHorizontally() const { return scrollsHorizontally_; }

 protected:
  void onStart() override;
  void geometryChange(const QRectF& now, const QRectF& before) override;

 private:
  Routine StartPage();
  Routine RelayPages();
  Slide* ChooseStartSlide() const;
  OrvanePage* Page() const;

  void NameSlides();
  void CountSlides();
  void PlaceSlides();
  double SlidePlace(int index) const;
  double RowPlace() const;
  void MoveRow(double place);

  /// A finger since the page could first follow it.
  struct Finger {
    QPointF start;
    double time;
  };

  void FollowFingers();
  void FollowFinger(const Touch& touch);
  void Snap();
  void FingerMoved(const Touch& touch);
  void FingerLifted(const Touch& touch);
  void FindDirection(const Touch& touch);
  void RegisterSwipe(QPointF way);
  void EndSwipe();
  void CallOnSwipe(int index);
  void PublishSettled();

  double slideLength_ = 0;  // so much that no neighbour is seen at the sides of a wide window
  int numberOfSlides_ = 0;
  int currentSlideIndex_ = 0;
  int previousSlideIndex_ = 0;
  bool useY_ = false;
  bool canMove_ = false;

  double flickSensitivity_ = 0;  // pixels
  std::map<int, Finger> fingers_;
  std::optional<int> leader_;  // the finger that has set out first: the page follows it alone
  bool swipeRegistered_ = false;
  bool scrollsHorizontally_ = false;
  bool isSnapping_ = false;
};

/// Where a row that snaps stands after the share `value` of the way: it runs a little past its goal.
double snapCurve(double start, double end, double value);
