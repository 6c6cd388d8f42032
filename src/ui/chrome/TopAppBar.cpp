#include "ui/chrome/TopAppBar.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Mirror.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/PageAssistantButton.h"
#include "ui/chrome/SlideMarker.h"
#include "ui/lessons/FirstTransfer.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/navigation/LoadingSpinner.h"
#include "ui/navigation/PageClub.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/UI_Page.h"
#include "ui/widgets/clubs/ShirtPicture.h"

namespace {

constexpr double separatorW = 5;
constexpr double surfacedTime = 2.3;  // seconds: until the slowest count is over
constexpr double liftTime = 0.5;
constexpr double liftHeight = 150;
constexpr double arrowTime = 0.6, arrowWay = 14;
constexpr QPointF besideButton(-38, -34), belowCounter(-21, -72);  // the finger's tip is up and to the right
constexpr auto sinkCounters = "sink counters";

void pointAt(SceneItem& arrow, const SceneItem& button, QPointF away) {
  tweens().cancel(arrow);
  arrow.setWorldPosition(button.worldPosition() + away);
  arrow.setActive(true);
  tween::moveYTo(arrow, arrow.localPosition().y() - arrowWay, arrowTime).pingPong();
}

void hide(SceneItem& arrow) {
  tweens().cancel(arrow);
  arrow.setActive(false);
}

}  // namespace

void TopAppBar::componentComplete() {
  SceneItem::componentComplete();
  buttonBack->ButtonClick = [this] { GoBack(); };
  buttonZarvo->ButtonClick = [this] { OpenShop(); };
  buttonCash->ButtonClick = [this] { OpenCashInjection(); };
  buttonBack->setActive(HasWayBack());

  PageManager& pages = PageManager::Instance();
  pages.PageDataUpdated.add(*this, [this] { ShowPageData(); });
  ownClubChanged().add(*this, [this] { ShowClub(); });
  connect(&PageClub::Instance(), &PageClub::changed, this, &TopAppBar::ShowClub);
  pages.OnSwipe.add(*this, [this](double position, int index) { FollowSwipe(position, index); });
  connect(scrollContainer, &QQuickItem::widthChanged, this, &TopAppBar::BuildMarkers);
  stage().resized.add(*this, [this] {
    if (tutorialArrow->isActive()) ActivateTutorialArrow();
    if (tutorialArrowShop->isActive()) ActivateTutorialArrowShop();
  });
  connect(&translations(), &Translations::languageChanged, this, [this] {
    for (CurrencyCounter* counter : {buttonCash, buttonZarvo}) counter->show(counter->currentlyDisplayed());
  });
}

// --- The page ---

bool TopAppBar::HasWayBack() const { return FirstTransfer::isOver(); }

void TopAppBar::ShowPageData() {
  const PageManager& pages = PageManager::Instance();
  const bool hasSlides = pages.CurrentNumberOfSlides > 1;
  QStringList title{pages.CurrentPageName};
  if (hasSlides || pages.CurrentPageName.isEmpty()) title << pages.CurrentSlideName;
  title.removeAll(QString());
  // Letters of Arabic reach further down, into the club's name.
  pageTitle->setFont(Mirror::isOn() ? Look::face(true, 32) : Look::title());
  pageTitle->setText("<uppercase>" + title.join(" - "));
  pageTitle->setActive(!title.isEmpty());
  ShowClub();

  if (pages.CurrentPageState != currentPageState_ || pages.PageSlidesUpdated) {
    currentPageState_ = pages.CurrentPageState;
    BuildMarkers();
    UpdateCurrencies();
  } else {
    FollowSwipe(0, pages.CurrentSlideIndex);
  }
  buttonBack->setActive(HasWayBack());
  buttonBack->SetInteractable(pages.HistoryExists());
  if (pages.CurrentSlide) pageAssistantButton->SetupFor(pages.CurrentPageState, pages.CurrentSlide->slideState);
}

/// That of the page: on a rival's one reads his name.
void TopAppBar::ShowClub() {
  const PageClub& page = PageClub::Instance();
  const Zarvo::Club* rival = page.rival();
  const bool isKnown = rival || PageClub::isOwn();
  clubMark->setActive(DataManager::Instance().IsLoggedIn);
  clubShirt->setActive(isKnown);
  clubShirt->setKit(rival ? rival->kit : ownKit());
  clubName->setPlainText(rival ? rival->nameMed : isKnown ? ownClub().nameMed : QString());
  clubColour_ = isKnown ? page.colour() : Look::raised();
  secondColour_ = isKnown ? page.second() : Look::rim();
  Q_EMIT clubShown();
}

void TopAppBar::BuildMarkers() {
  for (SlideMarker* marker : markers_) marker->destroy();
  markers_.clear();
  activeSliderIsAnimating_ = false;
  tweens().cancel(*activeSlide);

  const PageManager& pages = PageManager::Instance();
  const int count = pages.CurrentNumberOfSlides;
  scrollContainer->setActive(count > 1);
  if (count < 2) return;

  activeSlide->setWidth((scrollContainer->width() - separatorW * (count - 1)) / count);
  for (int i = 0; i < count; ++i) {
    auto* marker = copyTemplate<SlideMarker>("Chrome/SlideMarker", scrollContainer);
    if (!marker) return;
    marker->setX(MarkerPlace(i));
    marker->setWidth(activeSlide->width());
    marker->OnTap = [this, i] { GoToMarker(i); };
    markers_.push_back(marker);
  }
  activeSlide->moveToFront();
  FollowSwipe(0, pages.CurrentSlideIndex);
}

double TopAppBar::MarkerPlace(double index) const { return (activeSlide->width() + separatorW) * index; }

void TopAppBar::FollowSwipe(double position, int index) {
  if (!markers_.empty() && !activeSliderIsAnimating_) activeSlide->setX(MarkerPlace(index + position));
}

void TopAppBar::GoToMarker(int index) {
  if (PageManager::IsSlidingBlocked()) return;
  activeSliderIsAnimating_ = true;
  PageManager::Instance().GoToSlide(index, true);
  tween::value(*activeSlide, activeSlide->x(), MarkerPlace(index), UI_Page::SWIPE_DEFAULT_TIME,
               [this](double x) { activeSlide->setX(x); })
      .ease(ease::outExpo)
      .onEnd([this] {
        activeSliderIsAnimating_ = false;
        PageManager::Instance().UpdateOptionsSlideIndex();
      });
}

// --- Buttons ---

void TopAppBar::GoBack() {
  PageManager::Instance().GoBackHistory();
  if (tutorialArrow->isActive()) DisableTutorialArrow();
}

/// While they are above a modal, the counters only show that something comes or goes.
bool TopAppBar::IsInReach() const {
  const SceneItem* open = Modal::Instance().CurrentContent();
  return !open || open == shop_;
}

void TopAppBar::OpenShop() {
  if (shop_ || !IsInReach()) return;
  if (loadStore) {
    PageManager::Instance().loadingSpinner->OnRetryClicked = [this] { OpenShop(); };
    PageManager::ShowLoadingOverlay();
    loadStore([] {
      if (!PageManager::Instance().loadingSpinner->IsShown()) return;  // the user has stopped waiting
      PageManager::HideLoadingOverlay();
      openModal(ShopModal{ShopSection::NONE});
    });
  } else {
    openModal(ShopModal{ShopSection::NONE});
  }
  if (tutorialArrowShop->isActive()) DisableTutorialArrowShop();
}

void TopAppBar::OpenCashInjection() {
  if (IsInReach()) openModal(CashInjectionModal{});
}

// --- Counters ---

void TopAppBar::UpdateCurrencies() {
  const DataManager& user = DataManager::Instance();
  if (!currencyCountersInitialized_ || !isActiveInScene()) {
    currencyCountersInitialized_ = true;
    UpdateCurrencyLabelsNow();
    UpdateZarvoLabelNow(false);
    return;
  }
  if (buttonCash->currentlyDisplayed() != user.CASH && !delayCurrencyCount) {
    SurfaceWhileCounting();
    buttonCash->countTo(user.CASH);
  }
  if (buttonZarvo->currentlyDisplayed() != user.ZARVO && !delayZarvoCount) AnimateZarvoLabel();
}

void TopAppBar::UpdateCurrencyLabelsNow() {
  buttonCash->show(DataManager::Instance().CASH);
  delayCurrencyCount = false;
}

void TopAppBar::UpdateZarvoLabelNow(bool animate) {
  if (animate) return AnimateZarvoLabel();
  buttonZarvo->show(DataManager::Instance().ZARVO);
  delayZarvoCount = false;
}

void TopAppBar::AnimateZarvoLabel(qint64 amountNow) {
  SurfaceWhileCounting();
  buttonZarvo->countTo(amountNow == -1 ? DataManager::Instance().ZARVO : amountNow);
}

void TopAppBar::ResumeCurrencies() {
  delayCurrencyCount = delayZarvoCount = false;
  UpdateCurrencies();
}

void TopAppBar::SurfaceCurrencyCounters(bool isOnTop) {
  if (!PageManager::IsInstantiated()) return;
  tweens().cancelCalls(*this, sinkCounters);
  SceneItem* layer = (isOnTop || shop_) && !isTopBarUp ? PageManager::Instance().counterLayer : this;
  if (currencyCanvas->parentItem() == layer) return;
  constexpr bool keepPlace = false;  // false keeps the place relative to the bar, which may be moving
  currencyCanvas->setSceneParent(layer, keepPlace);
}

void TopAppBar::KeepCurrenciesInView(const SceneItem& shop, bool isKept) {
  if (!isKept && shop_ != &shop) return;  // another one has opened over it
  shop_ = isKept ? &shop : nullptr;
  buttonZarvo->SetInteractable(!isKept);  // the user is where it leads to
  SurfaceCurrencyCounters(isKept);
}

void TopAppBar::SurfaceWhileCounting() {
  SurfaceCurrencyCounters(true);
  tween::after(*this, surfacedTime, [this] { SurfaceCurrencyCounters(false); }).named(sinkCounters);
}

// --- Tutorial ---

void TopAppBar::ActivateTutorialArrow() {
  // As long as there is no way back, the menu beside it is the way on.
  const bool leadsBack = buttonBack->isActive() && buttonBack->IsInteractable();
  const SceneItem& way = leadsBack ? *buttonBack : *PageManager::Instance().burgerMenu->buttonMenu;
  pointAt(*tutorialArrow, way, besideButton);  // within the bar: what lies below it has to be seen
  const bool isLed = PageManager::Instance().CurrentPageState == PageState::Page_Next_Match &&
                     !isDone(TutorialEvent::NEXTMATCH_ARROW) && !isDone(TutorialEvent::TACTICS_LONGPRESS_TUTORIAL_A);
  if (isLed) imageBlocker->setActive(true);
}

void TopAppBar::DisableTutorialArrow() {
  hide(*tutorialArrow);
  hide(*tutorialArrowShop);
  imageBlocker->setActive(false);
}

void TopAppBar::ActivateTutorialArrowShop() { pointAt(*tutorialArrowShop, *buttonZarvo, belowCounter); }

void TopAppBar::DisableTutorialArrowShop() {
  hide(*tutorialArrowShop);
  ActivateTutorialArrow();
}

void TopAppBar::ShowTutorialArrows(bool areShown) {
  for (SceneItem* arrow : {tutorialArrow, tutorialArrowShop}) arrow->setOpacity(areShown ? 1 : 0);
}

// --- Out of view and back ---

void TopAppBar::LiftTopBarUp() {
  isTopBarUp = true;
  SurfaceCurrencyCounters(false);
  tweens().cancel(*this);
  tween::moveYTo(*this, liftHeight, liftTime);
}

void TopAppBar::LiftTopBarDown(std::function<void()> callback) {
  isTopBarUp = false;
  tweens().cancel(*this);
  tween::moveYTo(*this, 0, liftTime).onEnd(std::move(callback));
}

TopAppBar& topBar() { return *PageManager::Instance().topAppBar; }
