/*
 * Slides the main menu in and out and decides what its button shows. The panel is made at first
 * use and kept; opening holds the page and hides the effects and tutorial arrows, and the end of
 * the closing slide gives all that back. Two flags tell open from closing, so that a repeated
 * close does nothing and a menu on its way out can be opened again. Alerts and live matches both
 * end in one method that updates the button.
 */
#include "ui/chrome/BurgerMenu.h"

#include <cmath>

#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"

namespace {

constexpr double dragThreshold = 0.05;  // of the screen's width

}  // namespace

void BurgerMenu::componentComplete() {
  SceneItem::componentComplete();
  buttonMenu->ButtonClick = [this] { burgerMenuPanelOpen_ ? CloseMenuPanel(true) : OpenMenuPanel(); };
  Alerts::Changed().add(*this, [this] { UpdateMenuButton(); });
  stage().resized.add(*this, [this] {
    // An open menu implies that the panel has been made.
    if (burgerMenuPanelOpen_) panel_->updateEntries();  // the tutorial's hand moves with its entry
  });
  UpdateMenuButton();
}

MenuPanel& BurgerMenu::Panel() {
  if (panel_) return *panel_;
  panel_ = qobject_cast<MenuPanel*>(fillWithTemplate("MenuPanel", panelPlace));
  for (const MenuEntry* entry : panel_->allEntries()) {
    entry->button->ButtonClick = [this, page = entry->page] { MenuNavigate(page); };
  }
  // OpenHelp is looked up at the tap, so it may be set after the panel is made.
  panel_->buttonMenuHelp->ButtonClick = [this] { OpenHelp ? OpenHelp() : ModalConfig::PopComingSoon(); };
  panel_->buttonVoidSpaceClose->ButtonClick = [this] { CloseMenuPanel(true); };
  panel_->OnOnDrag = [this](const PointerEvent& event) {
    const QPointF way = event.position - event.pressPosition;
    // A swipe to the right must be more than twice as wide as high: 100 across and 40 down counts,
    // 100 and 60 doesn't. On a screen 1000 wide it must also pass 50.
    const bool isSideways = way.x() > 2 * std::abs(way.y());
    if (isSideways && way.x() > dragThreshold * stage().screenSize().width()) CloseMenuPanel(true);
  };
  // Waits one width to the right, where the closing slide ends too.
  panel_->setLocalPosition({width(), 0});
  panel_->setActive(false);
  panel_->hideLiveMatches();
  return *panel_;
}

// --- Open and closed ---

void BurgerMenu::OpenMenuPanel() {
  PageManager& pages = PageManager::Instance();
  pageHold_.set(true);
  pages.topAppBar->ShowTutorialArrows(false);
  pages.effectsLayer->setOpacity(0);
  MenuPanel& panel = Panel();
  panel.showClub();
  panel.updateEntries();

  burgerMenuPanelOpen_ = true;
  menuIsClosing_ = false;
  panel.setActive(true);
  // Stops a closing slide still under way, whose end would hide the panel and release the page
  // again.
  tweens().cancel(panel);
  tween::moveXTo(panel, 0, 0.3).ease(ease::outExpo);
  sounds().generalMainMenuOpen.Play();
  if (!liveMatches_.empty()) panel.showLiveMatches(liveMatches_);
}

void BurgerMenu::CloseMenuPanel(bool playSound) {
  PageManager& pages = PageManager::Instance();
  if (burgerMenuPanelOpen_ && !menuIsClosing_) {
    // MenuIsOpen says no from here on, though the panel is still sliding out; a tap on the button
    // now opens it again.
    burgerMenuPanelOpen_ = false;
    menuIsClosing_ = true;
    tween::fadeTo(*panel_->liveMatchPanel, 0, 0.2).ease(ease::inQuart);
    tweens().cancel(*panel_);
    tween::moveXTo(*panel_, width(), 0.2).ease(ease::outQuad).onEnd([this, &pages] {
      panel_->setActive(false);
      menuIsClosing_ = false;
      pageHold_.set(false);
      panel_->hideLiveMatches();
      pages.effectsLayer->setOpacity(1);
      pages.topAppBar->ShowTutorialArrows(true);
    });
    if (playSound) sounds().generalMainMenuClose.Play();
  }
}

// --- Where the entries lead ---

void BurgerMenu::MenuNavigate(PageState page) {
  PageManager::Instance().OnUserLeaves.raise();
  PageManager::Instance().ShowPage(page);
  CloseMenuPanel(true);
}

// --- What the menu button tells ---

void BurgerMenu::ShowNotifications() { Alerts::AlertHandler(); }

void BurgerMenu::UpdateMenuButton() {
  const bool calls = Alerts::HasNewsForMenu();
  // Live matches come before alerts: while they are told of, the exclamation mark stays hidden.
  buttonMenu->SetButtonColor(tellsOfLiveMatches_ ? MainButton::ButtonColors::Orange : MainButton::ButtonColors::Blue);
  spinningBallIcon->setActive(tellsOfLiveMatches_);
  exclamationMark->setActive(calls && !tellsOfLiveMatches_);
  ExclamationAnimation(exclamationMark->isActive());
}

void BurgerMenu::ExclamationAnimation(bool shouldAnimate) {
  // The glow's own state tells whether the animation runs. Without this check each refresh of the
  // alerts would start the pulse afresh.
  if (shouldAnimate == glowBall->isActive()) return;
  glowBall->setActive(shouldAnimate);
  tweens().cancel(*glowBall);
  tweens().cancel(*exclamationMark);
  // A cancelled pulse may have stopped at some size in between.
  exclamationMark->setLocalScale(1);
  if (!shouldAnimate) return;
  glowBall->setOpacity(1);
  tween::fadeTo(*glowBall, 0.1, 0.8).pingPong(Look::calls());
  tween::scaleTo(*exclamationMark, 1.15, 0.5).ease(ease::outBack).pingPong(Look::calls());
}

void BurgerMenu::LiveMatchNotif(std::vector<Zarvo::LiveMatch> matches) {
  // Kept even when the button doesn't tell of them, because opening the menu lists them from here.
  liveMatches_ = std::move(matches);
  if (liveMatches_.empty() || PageManager::Instance().CurrentPageState == PageState::Page_MatchCenter) {
    return TurnLiveMatchOff();
  }
  tellsOfLiveMatches_ = true;
  UpdateMenuButton();
}

void BurgerMenu::TurnLiveMatchOff() {
  tellsOfLiveMatches_ = false;
  // Uses the pointer, as Panel() would make the whole menu just to hide a part of it.
  if (panel_) panel_->hideLiveMatches();
  UpdateMenuButton();
}
