#include "ui/modals/Modal.h"

#include "core/config/ConfigManager.h"
#include "core/util/TransformExtension.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Look.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/controls/MainButton.h"

namespace {

void run(const ModalHost::Action& action) {
  if (action) action();
}

}  // namespace

void ModalHost::ClearContent() {
  TransformExtension::Clear(contentContainer);
  content_ = nullptr;
  Reopen = nullptr;
  SetLit(false);
}

void ModalHost::SetLit(bool isLit) {
  if (std::exchange(isLit_, isLit) != isLit) Q_EMIT lightChanged();
}

bool ModalHost::IsBusy() const {
  const QList<MainButton*> buttons = findChildren<MainButton*>();
  return std::ranges::any_of(buttons, &MainButton::isBusy);
}

ModalHost::Action ModalHost::WayBack() const {
  if (!isShown_ || !Reopen) return {};
  return [reopen = Reopen, page = PageManager::Instance().CurrentPage] {
    if (page) reopen();
  };
}

void ModalHost::Reset() {
  OnBeforeShow = OnShow = OnBeforeHide = OnHide = nullptr;
  ClearContent();
  tweens().cancel(*this);
  isLeaving_ = false;
  next_ = nullptr;
  // What was shown in the meantime has just been cleared away: nothing may look as if it were still there.
  isShown_ = false;
  setActive(false);
  PageManager::UnblockSliding();
}

void ModalHost::fadeIn() {
  isShown_ = true;
  setActive(true);
  setOpacity(0);
  run(OnBeforeShow);
  PageManager::BlockSliding();
  blocksTaps = true;
  tween::fadeTo(*this, 1, fadeTime).onEnd([this] { run(OnShow); });
}

void ModalHost::fadeOut(Action onEnd) {
  run(OnBeforeHide);
  isShown_ = false;
  isLeaving_ = true;
  blocksTaps = false;
  tween::fadeTo(*this, 0, fadeTime).onEnd([this, onEnd = std::move(onEnd)] {
    run(OnHide);
    const Action next = std::exchange(next_, nullptr);
    Reset();
    run(onEnd);
    run(next);
  });
}

void ModalHost::WhenFree(Action action) {
  if (!isLeaving_) return action();
  next_ = std::move(action);
}

void ModalHost::ShowLoading() { PageManager::ShowLoadingOverlay(true); }
void ModalHost::HideLoading() { PageManager::HideLoadingOverlay(); }

Modal& Modal::Instance() { return *PageManager::Instance().modal; }

void Modal::Show() {
  stackAfter(PageManager::Instance().playerCardLayer);
  fadeIn();
  contentContainer->setLocalScale(0.85);
  tween::scaleTo(*contentContainer, 1, Look::calm() / 1000.0).ease(ease::outBack);
}

void Modal::Hide(bool keepOnAfterHide) {
  if (!isShown_) return;
  fadeOut([this, keepOnAfterHide] {
    const Action after = OnAfterHide;
    if (!keepOnAfterHide) OnAfterHide = nullptr;
    run(after);
  });
  ConfigManager::Instance().soundConfig.generalClose.Play();
  PageManager::UnblockSliding();
}

Modal_Staff& Modal_Staff::Instance() { return *PageManager::Instance().modalStaff; }

void Modal_Staff::Show() {
  moveToFront();  // a message that arrives while something loads can be answered
  fadeIn();
  ConfigManager::Instance().soundConfig.generalOpenStaffModal.Play();
}

void Modal_Staff::Hide() {
  if (!isShown_) return;
  fadeOut({});
  run(std::exchange(Hidden, nullptr));
}
