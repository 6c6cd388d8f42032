#pragma once

#include <QColor>
#include <QPointer>
#include <vector>

#include "core/config/PageStateForward.h"
#include "platform/scene/SceneItem.h"

class CurrencyCounter;
class Label;
class MainButton;
class PageAssistantButton;
class ShirtPicture;
class SlideMarker;

/// The strip above every page: its title, where the user is among its slides, the way back, and what he owns. It stays
/// when pages change.
class TopAppBar : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TopAppBarBehaviour)
  Q_MOC_INCLUDE("ui/chrome/CurrencyCounter.h")
  Q_MOC_INCLUDE("ui/chrome/PageAssistantButton.h")
  Q_MOC_INCLUDE("ui/widgets/clubs/ShirtPicture.h")
  WIDGET(MainButton, buttonBack)
  WIDGET(CurrencyCounter, buttonCash)
  WIDGET(CurrencyCounter, buttonZarvo)
  WIDGET(Label, pageTitle)
  WIDGET(SceneItem, clubMark)
  WIDGET(ShirtPicture, clubShirt)
  WIDGET(Label, clubName)
  WIDGET(PageAssistantButton, pageAssistantButton)
  WIDGET(SceneItem, tutorialArrow)
  WIDGET(SceneItem, tutorialArrowShop)
  WIDGET(SceneItem, imageBlocker)
  WIDGET(SceneItem, currencyCanvas)
  WIDGET(SceneItem, scrollContainer)
  WIDGET(SceneItem, activeSlide)
  WIDGET(SceneItem, blockerOfTheTopBar)
  Q_PROPERTY(QColor clubColour MEMBER clubColour_ NOTIFY clubShown)
  Q_PROPERTY(QColor secondColour MEMBER secondColour_ NOTIFY clubShown)

 public:
  /// New managers find their way by the menu, until they know how to buy players.
  bool HasWayBack() const;

  /// Brings both counters to what the user owns now. Runs after every reply that says something about him.
  void UpdateCurrencies();
  void UpdateCurrencyLabelsNow();
  void UpdateZarvoLabelNow(bool animate);
  /// Counts to the amount: screens pass the displayed one less the price, to show a purchase at once. -1 stands for
  /// what the user owns.
  void AnimateZarvoLabel(qint64 amountNow = -1);
  /// From now on the counters don't count new amounts before ResumeCurrencies: the reward flies to them first.
  void HoldCurrencies() { delayCurrencyCount = delayZarvoCount = true; }
  /// To be called also when the reward failed.
  void ResumeCurrencies();
  /// The counters are above everything, modals included, until they have counted what flies in.
  void SurfaceWhileCounting();
  /// Shows the counters above a shop's modal for as long as it is open.
  void KeepCurrenciesInView(const SceneItem& shop, bool isKept);

  void SetTopBarBlocking(bool isBlocked) { blockerOfTheTopBar->setActive(isBlocked); }

  void ActivateTutorialArrow();
  void DisableTutorialArrow();
  void ActivateTutorialArrowShop();
  /// The tutorial goes on with the back button.
  void DisableTutorialArrowShop();
  /// They rest while the menu is open.
  void ShowTutorialArrows(bool areShown);

  void LiftTopBarUp();
  void LiftTopBarDown(std::function<void()> callback = {});

  bool delayCurrencyCount = false;
  bool delayZarvoCount = false;
  bool isTopBarUp = false;

  /// Loads the store's products; set only until they are there. Calls back also when they can't be had: the shop has
  /// more than those.
  std::function<void(std::function<void()>)> loadStore;

 Q_SIGNALS:
  void clubShown();

 protected:
  void componentComplete() override;
  void onDisable() override { SurfaceCurrencyCounters(false); }

 private:
  void ShowPageData();
  void ShowClub();
  void BuildMarkers();
  void GoToMarker(int index);
  void FollowSwipe(double position, int index);
  /// Where the marker of a slide begins; between two slides for a broken number.
  double MarkerPlace(double index) const;

  void SurfaceCurrencyCounters(bool isOnTop);
  void GoBack();
  bool IsInReach() const;
  void OpenShop();
  void OpenCashInjection();

  QColor clubColour_, secondColour_;
  std::vector<SlideMarker*> markers_;
  PageState currentPageState_ = {};
  bool activeSliderIsAnimating_ = false;
  bool currencyCountersInitialized_ = false;
  const SceneItem* shop_ = nullptr;  // above which the counters are kept in view
};

/// The one on the screen.
TopAppBar& topBar();
