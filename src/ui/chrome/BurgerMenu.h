#pragma once

#include "core/config/PageState.h"
#include "ui/chrome/LiveMatches.h"
#include "ui/chrome/MenuEntry.h"
#include "ui/chrome/OnDragEventComponent.h"
#include "ui/effects/TutorialHandController.h"
#include "ui/navigation/PageOptions.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/MainButton.h"

/// The main menu: it slides in from the right over any page and leads to every area of the game. Badges tell where
/// something waits; while the user's matches are being played, it lists them. Its button in the top bar tells of both.
class BurgerMenu : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(BurgerMenuBehaviour)
  WIDGET(MainButton, buttonMenu)
  WIDGET(SceneItem, exclamationMark)
  WIDGET(SceneItem, glowBall)
  WIDGET(SceneItem, spinningBallIcon)
  WIDGET(OnDragEventComponent, menuPanel)
  WIDGET(MainButton, buttonVoidSpaceClose)
  WIDGET(MainButton, buttonMenuHelp)
  WIDGET(ShirtPicture, photoForShirt)
  WIDGET(SceneItem, liveMatchPanel)
  WIDGET(TopBarLiveMatchesScrollerController, liveMatchScroller)
  WIDGET(TutorialHandController, tutorialArrow)
  Q_PROPERTY(QColor squadOverlay MEMBER squadOverlay_ NOTIFY coloursChanged)
  Q_PROPERTY(QColor fanSectionScarfLayerA MEMBER fanSectionScarfLayerA_ NOTIFY coloursChanged)
  Q_PROPERTY(QColor fanSectionScarfLayerB MEMBER fanSectionScarfLayerB_ NOTIFY coloursChanged)

 public:
  explicit BurgerMenu(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  bool MenuIsOpen() const { return burgerMenuPanelOpen_; }
  void OpenMenuPanel();
  void CloseMenuPanel(bool playSound);

  void MenuNavigate(PageState page);
  const MenuEntry& EntryTo(PageState page) const;

  void ShowNotifications();

  void LiveMatchNotif(bool hasLiveMatches, const Json& dataForMatches = Json::array());
  /// The user is watching: the menu button need not tell him.
  void TurnLiveMatchOff();

  /// The help of the customer service; it is opened above the menu.
  std::function<void()> OpenHelp;

 Q_SIGNALS:
  void coloursChanged();

 protected:
  void componentComplete() override;

 private:
  void ShowClub();
  void UpdateEntries();
  void UpdateMenuButton();
  void ExclamationAnimation(bool shouldAnimate);
  void ShowLiveMatches();
  void HideLiveMatches();

  QList<MenuEntry*> entries_;
  bool burgerMenuPanelOpen_ = false;
  bool menuIsClosing_ = false;
  bool currentHasLiveMatches_ = false;
  bool tellsOfLiveMatches_ = false;  // the menu button; not to somebody who is watching
  Json currentLiveMatchData_ = Json::array();
  QColor squadOverlay_ = Qt::white;
  QColor fanSectionScarfLayerA_ = Qt::white;
  QColor fanSectionScarfLayerB_ = Qt::white;
};
