#pragma once

#include "ui/chrome/MenuPanel.h"
#include "ui/navigation/PageHold.h"

/// The main menu: it slides in from the right over any page and leads to every area of the game. Badges tell where
/// something waits; while the user's matches are being played, it lists them. Its button in the top bar tells of both.
class BurgerMenu : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(BurgerMenuBehaviour)
  WIDGET(MainButton, buttonMenu)
  WIDGET(SceneItem, exclamationMark)
  WIDGET(SceneItem, glowBall)
  WIDGET(SceneItem, spinningBallIcon)
  WIDGET(SceneItem, panelPlace)

 public:
  bool MenuIsOpen() const { return burgerMenuPanelOpen_; }
  void OpenMenuPanel();
  void CloseMenuPanel(bool playSound);

  /// Made when it is first needed.
  MenuPanel& Panel();

  void MenuNavigate(PageState page);

  void ShowNotifications();

  void LiveMatchNotif(std::vector<Zarvo::LiveMatch> matches);
  /// For the match page: while the user watches, the menu button doesn't mark his live matches.
  void TurnLiveMatchOff();

  /// The help of the customer service; it is opened above the menu.
  std::function<void()> OpenHelp;

 protected:
  void componentComplete() override;

 private:
  void UpdateMenuButton();
  void ExclamationAnimation(bool shouldAnimate);

  MenuPanel* panel_ = nullptr;
  bool burgerMenuPanelOpen_ = false;
  bool menuIsClosing_ = false;
  PageHold pageHold_;  // until the menu is gone: the swipe that closes it must not move the page
  std::vector<Zarvo::LiveMatch> liveMatches_;
  bool tellsOfLiveMatches_ = false;  // on the menu button; not while he watches one of them
};
