#pragma once

#include "ui/chrome/LiveMatches.h"
#include "ui/chrome/MenuEntry.h"
#include "ui/chrome/OnDragEventComponent.h"
#include "ui/lessons/TutorialHandController.h"

/// What slides in when the main menu opens: a tile for every area of the game, and beside them the user's matches that
/// are being played.
class MenuPanel : public OnDragEventComponent {
  Q_OBJECT
  QML_NAMED_ELEMENT(MenuPanelBehaviour)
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
  QList<MenuEntry*> allEntries() const { return findChildren<MenuEntry*>(); }
  const MenuEntry& entryTo(PageState page) const;

  void showClub();
  void updateEntries();
  void showLiveMatches(const std::vector<Zarvo::LiveMatch>& matches);
  void hideLiveMatches();

 Q_SIGNALS:
  void coloursChanged();

 private:
  QColor squadOverlay_ = Qt::white;
  QColor fanSectionScarfLayerA_ = Qt::white;
  QColor fanSectionScarfLayerB_ = Qt::white;
};
