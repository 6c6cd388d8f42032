#include "ui/navigation/Slide.h"

#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "ui/navigation/PageManager.h"

// As large as the screen from the first, so that places measured from its middle come out right.
Slide::Slide(QQuickItem* parent) : SceneItem(parent) { setSize(stage().canvas()->size()); }

void Slide::onEnable() {
  PageManager::Instance().PageDataUpdated.add(*this, [this] { CheckOnShow(); });
}

void Slide::onDisable() {
  if (PageManager::IsInstantiated()) PageManager::Instance().PageDataUpdated.remove(*this);
}

bool Slide::IsCurrentSlide() const { return PageManager::Instance().CurrentSlide == this; }

void Slide::CheckOnShow() {
  if (CheckOnShowDisabled) return;
  isCurrent_ = IsCurrentSlide();
  if (isCurrent_) PublicOnShow();
  SetSlideVisibility();
}

void Slide::PublicOnShow() {
  if (onlyRunOnShowOnce && std::exchange(firstOnShowHasRun_, true)) return;
  OnShow();
}

void Slide::SetSlideVisibility() { setOpacity(IsCurrentSlide() ? 1 : 0); }

void Slide::ShowLoadingOverlay(bool hasDimmedBackground) { PageManager::ShowLoadingOverlay(hasDimmedBackground); }
void Slide::HideLoadingOverlay() { PageManager::HideLoadingOverlay(); }

Slide* SlideContainer::AddSlide() {
  if (slide_ || slidePrefab_.isEmpty()) return slide_;
  slide_ = qobject_cast<Slide*>(fillWithTemplate(slidePrefab_, this));
  if (!slide_) return nullptr;
  slide_->CheckOnShowDisabled = true;
  onlyRunOnShowOnce = false;  // that is for the inner one to say
  OnAddSlide(*slide_);
  return slide_;
}

void SlideContainer::OnShow() {
  if (Slide* inner = AddSlide()) inner->PublicOnShow();
}

void SlideContainer::RunSlide() {
  if (Slide* inner = AddSlide()) inner->RunSlide();
}

void SlideContainer::RunSlide(const Json& data) {
  if (Slide* inner = AddSlide()) inner->RunSlide(data);
}

void SlideContainer::ShowSlide() {
  Slide* inner = AddSlide();
  if (inner && inner->onlyRunOnShowOnce && !loadsWhenArrived_) inner->PublicOnShow();
  Slide::ShowSlide();
}

QString SlideContainer::GetSlideName() const {
  const Slide* inner = const_cast<SlideContainer*>(this)->AddSlide();
  return inner ? inner->GetSlideName() : QString();
}
