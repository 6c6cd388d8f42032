#include "ui/navigation/UI_Page.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/sound/SoundConfig.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Stage.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/Slide.h"

namespace {

constexpr double lerpSpeed = 5;
constexpr double bounceLimit = 1;  // slides
constexpr double rubberBand = 0.3;
constexpr double flickTime = 0.2;  // seconds
constexpr auto arrives = "arrives";
constexpr double nearlyThere = 0.6;  // of the time: what is left of the way are a few pixels

}  // namespace

double snapCurve(double start, double end, double value) {
  const double v = std::clamp(value, 0.0, 1.0);
  const double bounce =
      (std::sin(v * std::numbers::pi * (0.2 + 2.5 * v * v * v)) * std::pow(1 - v, 2.2) + v) * (1 + 1.2 * (1 - v));
  return start + (end - start) * bounce;
}

OrvanePage* UI_Page::Page() const { return qobject_cast<OrvanePage*>(parentItem()); }

std::vector<Slide*> UI_Page::Slides() const {
  std::vector<Slide*> slides;
  for (QQuickItem* item : slideContainer->childItems()) {
    auto* slide = qobject_cast<Slide*>(item);
    if (slide && slide->isActive() && !slide->isDestroyed()) slides.push_back(slide);
  }
  return slides;
}

Slide* UI_Page::SlideAt(int index) const {
  const std::vector<Slide*> slides = Slides();
  return index >= 0 && index < int(slides.size()) ? slides[index] : nullptr;
}

int UI_Page::IndexOf(const Slide& slide) const {
  const std::vector<Slide*> slides = Slides();
  return int(std::find(slides.begin(), slides.end(), &slide) - slides.begin());
}

void UI_Page::onStart() {
  frameLoop().start(*this, StartPage());
  stage().resized.add(*this, [this] {
    PlaceSlides();
    Show(currentSlideIndex_);
  });
  eachFrame([this] { FollowFingers(); });
}

// The page's own OnShow runs in its first frame, before the slides are laid out in the second.
Routine UI_Page::StartPage() {
  flickSensitivity_ = stage().screenSize().width() * 0.1;
  CountSlides();
  NameSlides();
  UpdateUIData(false);
  SetAlpha(0);
  co_await nextFrame();

  CountSlides();  // the page may have removed some in its OnShow
  PlaceSlides();
  ShowPage();
  if (Slide* start = ChooseStartSlide()) {
    Show(start);
    start->CheckOnShow();
  } else {
    Show(PageManager::Instance().GetPageOptions().startSlide);
  }
  UpdateUIData(true);
}

Slide* UI_Page::ChooseStartSlide() const {
  const PageOptions& options = PageManager::Instance().GetPageOptions();
  Slide* start = nullptr;
  if (const QString last = options.SlideWithHierarchyName(); !last.isEmpty()) {
    for (int i = 0; i < numberOfSlides_ && !start; ++i) {
      if (SlideAt(i) && SlideAt(i)->objectName() == last) start = SlideAt(i);
    }
  } else if (!options.Slide().isEmpty()) {
    start = Page()->GetSlide(options.Slide());
  }
  return start ? start : Page()->GetDefaultSlide();
}

/// By its name a slide is found again when the history comes back to its page.
void UI_Page::NameSlides() {
  for (int i = 0; i < numberOfSlides_; ++i) {
    if (SlideAt(i)->objectName().isEmpty()) SlideAt(i)->setObjectName("slide " + QString::number(i));
  }
}

void UI_Page::CountSlides() { numberOfSlides_ = int(Slides().size()); }

/// A window may change its size at any time, also when some have just been removed.
void UI_Page::PlaceSlides() {
  slideLength_ = useY_ ? height() : width();
  double place = 0;
  for (Slide* slide : Slides()) {
    slide->setSize(size());
    slide->setLocalPosition(useY_ ? QPointF(0, place) : QPointF(place, 0));
    slide->SetSlideVisibility();
    place += slideLength_;
  }
  canMove_ = numberOfSlides_ > 1;
}

void UI_Page::geometryChange(const QRectF& now, const QRectF& before) {
  SceneItem::geometryChange(now, before);
  if (numberOfSlides_ == 0 || now.size() == before.size()) return;
  PlaceSlides();
  Show(currentSlideIndex_);
}

double UI_Page::SlidePlace(int index) const { return slideLength_ * index; }

double UI_Page::RowPlace() const {
  const QPointF place = slideContainer->localPosition();
  return useY_ ? place.y() : place.x();
}

void UI_Page::MoveRow(double place) { slideContainer->setLocalPosition(useY_ ? QPointF(0, place) : QPointF(place, 0)); }

void UI_Page::Show(int slideIndex) {
  currentSlideIndex_ = slideIndex >= 0 && slideIndex < numberOfSlides_ ? slideIndex : 0;
  tweens().cancel(*slideContainer);
  MoveRow(-SlidePlace(currentSlideIndex_));
}

void UI_Page::Show(const Slide* slide) {
  if (slide) Show(IndexOf(*slide));
}

void UI_Page::GoToSlide(int index, bool animate) {
  if (PageManager::IsSlidingBlocked()) return;
  tweens().cancelCalls(*this, arrives);
  currentSlideIndex_ = index >= 0 && index < numberOfSlides_ ? index : 0;
  const auto arrived = [this] {
    UpdateUIData(true);
    PageManager::Instance().OnSwipe.raise(0, currentSlideIndex_);
  };
  if (!animate) {
    MoveRow(-SlidePlace(currentSlideIndex_));
    return arrived();
  }
  tweens().cancel(*slideContainer);
  if (Slide* coming = SlideAt(currentSlideIndex_)) coming->ShowSlide();
  const double target = -SlidePlace(currentSlideIndex_);
  Tween& motion = useY_ ? tween::moveYTo(*slideContainer, target, SWIPE_DEFAULT_TIME)
                        : tween::moveXTo(*slideContainer, target, SWIPE_DEFAULT_TIME);
  motion.ease(ease::outExpo);
  // Called by time, not at the end of the motion, which a change of the window's size cancels.
  tween::after(*this, nearlyThere * SWIPE_DEFAULT_TIME, arrived).named(arrives);
}

void UI_Page::ReplacePages() { frameLoop().start(*this, RelayPages()); }

Routine UI_Page::RelayPages() {
  co_await nextFrame();
  CountSlides();
  PageManager& manager = PageManager::Instance();
  manager.PageSlidesUpdated = true;
  PlaceSlides();
  manager.CurrentSlide ? Show(manager.CurrentSlide) : Show(currentSlideIndex_);
  UpdateUIData(true);
  manager.PageSlidesUpdated = false;
}

void UI_Page::UpdateUIData(bool triggerPageUpdate) {
  PageManager& manager = PageManager::Instance();
  OrvanePage* page = Page();
  Slide* slide = SlideAt(currentSlideIndex_);
  manager.CurrentPage = page;
  manager.CurrentUI_Page = this;
  manager.CurrentSlide = slide;
  manager.CurrentNumberOfSlides = numberOfSlides_;
  manager.CurrentSlideIndex = currentSlideIndex_;
  manager.CurrentPageName = page ? page->GetPageName() : QString();
  manager.CurrentSlideName = page && slide ? slide->GetSlideName() : QString();
  if (triggerPageUpdate) manager.PageDataUpdated.raise();
  if (page) guarded(Place::current(), [&] { page->CheckOnShow(); });
}

void UI_Page::PublishSettled() {
  UpdateUIData(true);
  PageManager::Instance().UpdateOptionsSlideIndex();
}

void UI_Page::CallOnSwipe(int index) {
  PageManager::Instance().OnSwipe.raise((-RowPlace() - SlidePlace(index)) / slideLength_, index);
}

void UI_Page::FadePageIn(double seconds, bool resetAlpha) {
  if (resetAlpha) SetAlpha(0);
  tween::fadeTo(*this, 1, seconds);
}

void UI_Page::ForceEndSwipeTouch() {
  const bool wasSwiped = swipeRegistered_;
  EndSwipe();
  isSnapping_ |= wasSwiped;
}

void UI_Page::EndSwipe() {
  swipeRegistered_ = false;
  blocksTaps = true;
  scrollsHorizontally_ = false;
  leader_.reset();
  fingers_.clear();
  if (!isSnapping_) previousSlideIndex_ = currentSlideIndex_;
}

void UI_Page::FollowFingers() {
  if (!canMove_) return;
  // The page may be blocked in the middle of a swipe: the row then goes back at once.
  if (PageManager::IsSlidingBlocked()) return ForceEndSwipeTouch();
  if (leader_ && !pointer().touch(*leader_)) ForceEndSwipeTouch();  // lifted while the page couldn't move
  for (const Touch& touch : pointer().touches()) {
    if (leader_.value_or(touch.id) == touch.id) FollowFinger(touch);
  }
  if (!swipeRegistered_) Snap();
}

void UI_Page::FollowFinger(const Touch& touch) {
  if (touch.phase == Touch::Phase::Began || touch.phase == Touch::Phase::Moved) FingerMoved(touch);
  if (touch.phase == Touch::Phase::Ended) FingerLifted(touch);
  if (touch.phase == Touch::Phase::Cancelled) ForceEndSwipeTouch();
}

void UI_Page::Snap() {
  const double target = -SlidePlace(currentSlideIndex_);
  const double share = lerpSpeed * gameClock().unscaledDeltaTime();
  if (useY_) return MoveRow(snapCurve(RowPlace(), target, share));
  if (!isSnapping_) return;

  if (std::round(RowPlace()) == std::round(target)) {
    isSnapping_ = false;
    MoveRow(target);
    for (int i = 0; i < numberOfSlides_; ++i) {
      if (i != currentSlideIndex_ && SlideAt(i)) SlideAt(i)->HideSlide();
    }
    if (currentSlideIndex_ != previousSlideIndex_) PublishSettled();
  } else {
    MoveRow(snapCurve(RowPlace(), target, share));
  }
  CallOnSwipe(previousSlideIndex_);
}

/// A finger that goes up or down, or only slips while it taps, means what lies on the page.
void UI_Page::FindDirection(const Touch& touch) {
  const QPointF way = touch.position - fingers_[touch.id].start;
  if (leader_ || std::hypot(way.x(), way.y()) <= Pointer::longestSlip()) return;
  leader_ = touch.id;
  scrollsHorizontally_ = std::abs(way.x()) > 2 * std::abs(way.y());
  if (scrollsHorizontally_ != useY_) RegisterSwipe(way);
}

void UI_Page::RegisterSwipe(QPointF way) {
  swipeRegistered_ = true;
  blocksTaps = false;  // what lies under the finger is no longer meant
  PageManager::Instance().OnSwipeStarted.raise(way.x() < 0);
}

void UI_Page::FingerMoved(const Touch& touch) {
  const QPointF movement = touch.movement;
  if (touch.phase == Touch::Phase::Began) fingers_[touch.id] = {touch.position, gameClock().unscaledTime()};
  fingers_.try_emplace(touch.id, Finger{touch.position - movement, 0});  // was there before the page could move
  FindDirection(touch);
  if (!useY_ && !scrollsHorizontally_) return;

  const double lastPlace = -SlidePlace(numberOfSlides_ - 1);
  const bool isBeyondAnEnd = RowPlace() > 0 || RowPlace() < lastPlace;
  const double way = (useY_ ? movement.y() : movement.x()) * (isBeyondAnEnd ? rubberBand : 1) / stage().canvasScale();
  const double reach = slideLength_ * bounceLimit;
  MoveRow(std::clamp(RowPlace() + way, lastPlace - reach, reach));
  if (useY_) return;

  CallOnSwipe(isSnapping_ ? previousSlideIndex_ : currentSlideIndex_);
  if (Slide* neighbour = SlideAt(currentSlideIndex_ + (way > 0 ? -1 : 1)); neighbour && way != 0)
    neighbour->ShowSlide();
}

void UI_Page::FingerLifted(const Touch& touch) {
  const bool movedTheRow = scrollsHorizontally_;
  const Finger finger = movedTheRow ? fingers_[touch.id] : Finger{};
  EndSwipe();
  if (!movedTheRow) return;
  isSnapping_ = true;

  const double way = touch.position.x() - finger.start.x();
  const bool isQuick = gameClock().unscaledTime() - finger.time < flickTime;
  const bool isFar = std::abs(way) > slideLength_ * stage().canvasScale() / 3;
  if (std::abs(way) <= flickSensitivity_ || (!isQuick && !isFar)) return;
  const int next = currentSlideIndex_ + (way > 0 ? -1 : 1);
  if (next < 0 || next >= numberOfSlides_) return;
  currentSlideIndex_ = next;
  sounds().generalSwipe.Play();
}
