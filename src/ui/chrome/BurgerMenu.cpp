#include "ui/chrome/BurgerMenu.h"

#include <algorithm>

#include "account/OwnClub.h"
#include "core/config/ConfigManager.h"
#include "core/util/UtilityFunctions.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Stage.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/TutorialHand.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/TutorialProgress.h"

using enum TutorialEvent;

namespace {

constexpr double dragThreshold = 0.01;  // of the screen's width, in one step

}  // namespace

void BurgerMenu::componentComplete() {
  SceneItem::componentComplete();
  entries_ = findChildren<MenuEntry*>();
  for (const MenuEntry* entry : entries_) {
    entry->button->ButtonClick = [this, page = entry->page] { MenuNavigate(page); };
  }
  buttonMenuHelp->ButtonClick = [this] { OpenHelp ? OpenHelp() : ModalConfig::PopComingSoon(); };
  buttonMenu->ButtonClick = [this] { burgerMenuPanelOpen_ ? CloseMenuPanel(true) : OpenMenuPanel(); };
  buttonVoidSpaceClose->ButtonClick = [this] { CloseMenuPanel(true); };
  menuPanel->OnOnDrag = [this](const PointerEvent& event) {
    if (event.movement.x() > dragThreshold * stage().screenSize().width()) CloseMenuPanel(true);
  };
  menuPanel->setLocalPosition({width(), 0});
  menuPanel->setActive(false);
  HideLiveMatches();
  Alerts::Changed().add(*this, [this] { UpdateMenuButton(); });
  stage().resized.add(*this, [this] {
    if (burgerMenuPanelOpen_) UpdateEntries();  // the hand follows its entry
  });
  UpdateMenuButton();
}

const MenuEntry& BurgerMenu::EntryTo(PageState page) const {
  return **std::ranges::find(entries_, page, &MenuEntry::page);
}

// --- Open and closed ---

void BurgerMenu::OpenMenuPanel() {
  PageManager& pages = PageManager::Instance();
  PageManager::BlockSliding();
  pages.topAppBar->ShowTutorialArrows(false);
  pages.effectsLayer->setOpacity(0);
  ShowClub();
  UpdateEntries();

  burgerMenuPanelOpen_ = true;
  menuIsClosing_ = false;
  menuPanel->setActive(true);
  tweens().cancel(*menuPanel);
  tween::moveXTo(*menuPanel, 0, 0.3).ease(ease::outExpo);
  ConfigManager::Instance().soundConfig.generalMainMenuOpen.Play();
  if (currentHasLiveMatches_) ShowLiveMatches();
}

void BurgerMenu::CloseMenuPanel(bool playSound) {
  PageManager& pages = PageManager::Instance();
  if (burgerMenuPanelOpen_ && !menuIsClosing_) {
    burgerMenuPanelOpen_ = false;
    menuIsClosing_ = true;
    tween::fadeTo(*liveMatchPanel, 0, 0.2).ease(ease::inQuart);
    tweens().cancel(*menuPanel);
    tween::moveXTo(*menuPanel, width(), 0.2).ease(ease::outQuad).onEnd([this, &pages] {
      menuPanel->setActive(false);
      menuIsClosing_ = false;
      PageManager::UnblockSliding();
      HideLiveMatches();
      pages.effectsLayer->setOpacity(1);
      pages.topAppBar->ShowTutorialArrows(true);
    });
    if (playSound) ConfigManager::Instance().soundConfig.generalMainMenuClose.Play();
  }
}

void BurgerMenu::ShowClub() {
  const QString club = RichText::plain(ownClub().nameMed);
  EntryTo(PageState::Page_Club_Own_Hub)
      .button->SetLabel(translations().text("Clubs/My franchise").replace("[franchise_name_medium]", club));
  photoForShirt->SetKit(ownKit());
  squadOverlay_ = UtilityFunctions::HexToColor(ownKit().single_color);
  fanSectionScarfLayerA_ = UtilityFunctions::HexToColor(ownFranchiseKit().two_colors_1);
  fanSectionScarfLayerB_ = UtilityFunctions::HexToColor(ownFranchiseKit().two_colors_2);
  Q_EMIT coloursChanged();
}

/// Until the first lesson about tactics there is one way only; then a hand shows the one to the first match.
void BurgerMenu::UpdateEntries() {
  const bool isFree =
      isDone(TACTICS_LONGPRESS_TUTORIAL_A) || isDone(TACTICS_LONGPRESS_TUTORIAL_B) || isDone(RETENTION_DAY1_ISON);
  const bool hasPlayed = isDone(FIRST_MATCH_DONE);
  for (MenuEntry* entry : entries_) {
    entry->Unlock(hasPlayed);
    entry->button->SetInteractable((isFree || entry->page == PageState::Page_Tactics) && !entry->isLocked());
    const bool isHere = entry->page == PageManager::Instance().CurrentPageState;
    entry->button->SetButtonColor(isHere ? MainButton::ButtonColors::White : MainButton::ButtonColors::Black);
  }
  buttonMenuHelp->SetInteractable(isFree);

  tutorialArrow->setActive(!isFree || !hasPlayed);
  if (!tutorialArrow->isActive()) return;
  const MainButton& next = *EntryTo(isFree ? PageState::Page_Next_Match : PageState::Page_Tactics).button;
  tutorialArrow->PointAt(next, TutorialHand::cornerOf(next));
}

// --- Where the entries lead ---

void BurgerMenu::MenuNavigate(PageState page) {
  PageManager::Instance().EndTutorialOnLeave();
  PageManager::Instance().ShowPage(page);
  CloseMenuPanel(true);
}

// --- What the menu button tells ---

void BurgerMenu::ShowNotifications() { Alerts::AlertHandler(); }

void BurgerMenu::UpdateMenuButton() {
  const bool calls = Alerts::CallForMenu();
  buttonMenu->SetButtonColor(tellsOfLiveMatches_ ? MainButton::ButtonColors::Orange : MainButton::ButtonColors::Blue);
  spinningBallIcon->setActive(tellsOfLiveMatches_);
  exclamationMark->setActive(calls && !tellsOfLiveMatches_);
  ExclamationAnimation(exclamationMark->isActive());
}

void BurgerMenu::ExclamationAnimation(bool shouldAnimate) {
  if (shouldAnimate == glowBall->isActive()) return;
  glowBall->setActive(shouldAnimate);
  tweens().cancel(*glowBall);
  tweens().cancel(*exclamationMark);
  exclamationMark->setLocalScale(1);
  if (!shouldAnimate) return;
  glowBall->setOpacity(1);
  tween::fadeTo(*glowBall, 0.1, 0.8).pingPong(Look::calls());
  tween::scaleTo(*exclamationMark, 1.15, 0.5).ease(ease::outBack).pingPong(Look::calls());
}

void BurgerMenu::LiveMatchNotif(bool hasLiveMatches, const Json& dataForMatches) {
  currentLiveMatchData_ = dataForMatches;
  currentHasLiveMatches_ = hasLiveMatches;
  if (!hasLiveMatches || PageManager::Instance().CurrentPageState == PageState::Page_MatchCenter) {
    return TurnLiveMatchOff();
  }
  tellsOfLiveMatches_ = true;
  UpdateMenuButton();
}

void BurgerMenu::TurnLiveMatchOff() {
  tellsOfLiveMatches_ = false;
  HideLiveMatches();
  UpdateMenuButton();
}

void BurgerMenu::ShowLiveMatches() {
  liveMatchPanel->setActive(true);
  tweens().cancel(*liveMatchPanel);
  tween::fadeTo(*liveMatchPanel, 1, 0.1).ease(ease::inQuart);
  liveMatchScroller->ShowData(currentLiveMatchData_);
}

void BurgerMenu::HideLiveMatches() {
  tweens().cancel(*liveMatchPanel);
  liveMatchPanel->setOpacity(0);
  liveMatchPanel->setActive(false);
}
