#include "ui/navigation/PageManager.h"

#include "core/config/Config.h"
#include "core/config/ConfigManager.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/EnumUtils.h"
#include "core/util/OGUtil.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/Messages.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/LoadingSpinner.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageHold.h"
#include "ui/navigation/PageOverlay.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

PageManager* PageManager::instance_ = nullptr;

PageManager& PageManager::Instance() {
  if (!instance_) {
    OGUtil::Log("the page manager is made");
    fillWithTemplate("Managers/PageManager", stage().canvas());
  }
  return *instance_;
}

PageManager::PageManager(QQuickItem* parent) : SceneItem(parent) { instance_ = this; }

PageManager::~PageManager() { instance_ = nullptr; }

void PageManager::componentComplete() {
  SceneItem::componentComplete();
  debugWarning->setActive(Config::DEBUG());
}

void PageManager::ShowPage(PageState pageState, PageOptions options, bool addHistory, int startAtSlide) {
  if (!PageConfig::GetPageUIDefinition(pageState)) {
    qInfo("Page definition doesnt exist. Current State>>%s",
          qPrintable(UtilityFunctions::EnumUtils::NameOf(pageState)));
    return ModalConfig::PopComingSoon();
  }
  options.startSlide = startAtSlide;
  if (opensLater && opensLater(pageState, options)) return;
  modal->LeavePage();
  topAppBar->DisableTutorialArrow();  // it was the way on from there
  OpenPage(pageState, std::make_shared<PageOptions>(std::move(options)), addHistory, startAtSlide);
  if (burgerMenu->MenuIsOpen()) burgerMenu->CloseMenuPanel(true);
}

void PageManager::OpenPage(PageState pageState, std::shared_ptr<PageOptions> options, bool addHistory,
                           int startAtSlide) {
  OnPageLeave.raise();
  HideLoadingOverlay();
  // The counters may have waited for something on the page that is being left.
  if (!modal->ShowsNews()) topAppBar->delayCurrencyCount = topAppBar->delayZarvoCount = false;
  options->startSlide = startAtSlide;
  UpdateOptionsSlideIndex();

  if (addHistory) {
    const bool isAnother = currentHistoryElement_ && (history_.empty() || pageState == PageState::Page_Club ||
                                                      pageState != currentHistoryElement_->pageState);
    if (isAnother) history_.push_back(*currentHistoryElement_);
    currentHistoryElement_ = HistoryElement{pageState, options};
  }
  CurrentPageState = pageState;
  currentPageOptions_ = options;
  CreatePage();
}

void PageManager::CreatePage() {
  const PageUIDefinition& definition = *PageConfig::GetPageUIDefinition(CurrentPageState);
  ShowTopBar(definition.showTopAppBar);
  SetBackground(ConfigManager::Instance().backgroundConfig.GetBG(definition.background));
  frameLoop().start(*this, SwapPage(definition));
}

// Of several shows within one frame, the last one's page stays.
Routine PageManager::SwapPage(const PageUIDefinition& definition) {
  co_await endOfFrame();
  if (currentPageObject_) destroyItem(currentPageObject_);
  currentPageObject_ = fillWithTemplate(definition.isSlide() ? "PlainPage" : definition.loadPath, panelScreen);
  if (!currentPageObject_) co_return;

  if (auto* page = qobject_cast<OrvanePage*>(currentPageObject_)) {
    page->row->HidePage();
    page->pageState = definition.pageState;
    if (definition.isSlide()) copyTemplate(definition.loadPath, page->row->slideContainer);
  }
}

PageOverlay* PageManager::Overlay() const {
  PageOverlay* uppermost = nullptr;
  for (QQuickItem* item : topView->childItems()) {
    auto* overlay = dynamic_cast<PageOverlay*>(item);
    if (overlay && item->isVisible()) uppermost = overlay;
  }
  return uppermost;
}

/// Keeps the options, so the page is about the same match, club or person.
void PageManager::ReloadPage() { OpenPage(CurrentPageState, currentPageOptions_, false, CurrentSlideIndex); }

bool PageManager::GoBackHistory(bool force) {
  if (force) {
    if (!HistoryExists()) return false;
    ShowLastOfHistory();
    return true;
  }
  if (PageOverlay* overlay = Overlay()) return overlay->GoBack(), true;
  const MainButton* cross = CurrentSlide ? shownCross(*CurrentSlide) : nullptr;
  if (cross) return cross->ButtonClick(), true;
  // Where the top bar shows no way back, the menu is the way on, and the back key does nothing.
  const bool isMenuInReach =
      panelTopBar->isActive() && !topAppBar->isTopBarUp && !topAppBar->blockerOfTheTopBar->isActive();
  const bool goesByMenu = !topAppBar->HasWayBack() && isMenuInReach;
  if (!goesByMenu && interceptBack && interceptBack()) {
    OnUserLeaves.raise();
    return true;
  }
  if (goesByMenu) return true;
  if (!HistoryExists()) return false;
  ShowLastOfHistory();
  OnUserLeaves.raise();
  return true;
}

void PageManager::ShowLastOfHistory() {
  const HistoryElement last = history_.back();
  history_.pop_back();
  currentHistoryElement_.reset();
  ShowPage(last.pageState, *last.options);
  sounds().generalBack.Play();
}

/// If the entry before is the same page, it is skipped, so that "back" always changes the page.
bool PageManager::PopPageOutOfHistory() {
  if (!HistoryExists()) return false;
  history_.pop_back();
  const bool isCircle =
      HistoryExists() && currentHistoryElement_ && history_.back().pageState == currentHistoryElement_->pageState;
  if (isCircle) history_.pop_back();
  return true;
}

void PageManager::UpdateOptionsSlideIndex() { currentPageOptions_->SetCurrentSlide(); }

void PageManager::GoToSlide(int index, bool animate) {
  if (IsSlidingBlocked() || !CurrentUI_Page || index < 0 || index >= CurrentNumberOfSlides) return;
  for (int i = qMin(index, CurrentSlideIndex); i <= qMax(index, CurrentSlideIndex); ++i) {
    Slide* slide = CurrentUI_Page->SlideAt(i);
    if (!slide) continue;
    i == index ? slide->ShowSlide() : slide->setOpacity(1);  // slides between are not loaded just to be passed
  }
  CurrentUI_Page->GoToSlide(index, animate);
}

void PageManager::SetBackground(const QString& sprite) {
  if (sprite.isEmpty()) return;
  pageBackground->setSprite(sprite);
  pageBackground->setTint(Qt::white);
}

bool PageManager::IsSlidingBlocked() { return PageHold::isAny() || (IsInstantiated() && Instance().IsCovered()); }

bool PageManager::IsCovered() const {
  return modal->IsVisible() || loadingSpinner->IsShown() || burgerMenu->MenuIsOpen();
}

bool PageManager::IsLoading() const {
  const QList<Waiting*> places = findChildren<Waiting*>();
  return loadingSpinner->IsShown() ||
         std::any_of(places.begin(), places.end(), [](const Waiting* place) { return place->IsLoading(); });
}

void PageManager::ShowLoadingOverlay(bool hasDimmedBackground) {
  if (IsInstantiated()) Instance().loadingSpinner->Show(hasDimmedBackground);
}

void PageManager::HideLoadingOverlay() {
  if (IsInstantiated()) Instance().loadingSpinner->Hide();
}

void PageManager::MoveObjectToEffectLayer(SceneItem& item) {
  effectsLayer->setActive(true);
  item.setSceneParent(effectsLayer);
  item.moveToFront();
  item.setLocalScale(1);
  objectsOnEffectLayer_.push_back(&item);
}

void PageManager::RemoveObjectFromEffectLayer(SceneItem& item) {
  std::erase(objectsOnEffectLayer_, &item);
  item.destroy();
  effectsLayer->setActive(!objectsOnEffectLayer_.empty());
}
