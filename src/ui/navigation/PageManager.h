#pragma once

#include <QtQml/qqmlregistration.h>

#include <optional>
#include <vector>

#include "core/config/PageStateForward.h"
#include "platform/Event.h"
#include "platform/items/Picture.h"
#include "platform/motion/Routine.h"
#include "platform/scene/SceneItem.h"
#include "ui/navigation/PageOptions.h"

class BurgerMenu;
class LoadingSpinner;
class Modal;
class OrvanePage;
class PageOverlay;
class Slide;
class TopAppBar;
class UI_Page;
struct PageUIDefinition;

/// What has been shown. The options are the page's own: what it changes in them holds when the history comes back to
/// it.
struct HistoryElement {
  PageState pageState;
  std::shared_ptr<PageOptions> options;
};

/// The navigation. It owns the one root of the user interface and shows exactly one page on it; every change of screen
/// is a ShowPage. What lies above the pages, from the back: content that a page has lifted, the bar, the menu, and the
/// stack of all that opens, where the loading ball has its place, too. What came last lies on top.
class PageManager : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PageManagerBehaviour)
  Q_MOC_INCLUDE("ui/chrome/BurgerMenu.h")
  Q_MOC_INCLUDE("ui/chrome/TopAppBar.h")
  Q_MOC_INCLUDE("ui/modals/Modal.h")
  Q_MOC_INCLUDE("ui/navigation/LoadingSpinner.h")
  WIDGET(Picture, pageBackground)
  WIDGET(SceneItem, panelScreen)
  WIDGET(SceneItem, panelTopBar)
  WIDGET(TopAppBar, topAppBar)
  WIDGET(BurgerMenu, burgerMenu)
  WIDGET(SceneItem, effectsLayer)
  WIDGET(SceneItem, topView)
  WIDGET(LoadingSpinner, loadingSpinner)
  WIDGET(Modal, modal)
  WIDGET(SceneItem, counterLayer)  // above all else, modals included: amounts that change are seen everywhere
  WIDGET(SceneItem, debugWarning)  // so that nobody takes a maker's build for the players'

 public:
  explicit PageManager(QQuickItem* parent = nullptr);
  ~PageManager() override;

  /// Made on first use, then there for the life of the program.
  static PageManager& Instance();
  static bool IsInstantiated() { return instance_ != nullptr; }

  /// What is open over the current page closes, but for messages. A page that nobody has built yet is "coming soon",
  /// and the current one stays.
  void ShowPage(PageState pageState, PageOptions options = {}, bool addHistory = true, int startAtSlide = 0);
  /// The same page anew, below whatever is open.
  void ReloadPage();
  /// Closes what lies over the page, or goes to the page before. False when there is neither. With `force`
  /// nothing can prevent the change of page.
  bool GoBackHistory(bool force = false);
  void GoToSlide(int index, bool animate);

  bool HistoryExists() const { return !history_.empty(); }
  /// Nothing leads back, not even to the page that is open.
  void ClearHistory() {
    history_.clear();
    currentHistoryElement_.reset();
  }
  bool PopPageOutOfHistory();
  void UpdateOptionsSlideIndex();
  /// What the current page was told: GetPageOptions().Get<ClubPage>().club
  PageOptions& GetPageOptions() const { return *currentPageOptions_; }

  void ShowTopBar(bool visible) { panelTopBar->setActive(visible); }
  void SetBackground(const QString& sprite);

  /// Whether the page stays on its slide: somebody holds it (see PageHold), or something lies over it.
  static bool IsSlidingBlocked();
  /// Whether a modal, the menu or the loading ball lies over the page.
  bool IsCovered() const;
  /// Whether anything that is shown still waits for the server.
  bool IsLoading() const;

  static void ShowLoadingOverlay(bool hasDimmedBackground = true);
  static void HideLoadingOverlay();

  void MoveObjectToEffectLayer(SceneItem& item);
  void RemoveObjectFromEffectLayer(SceneItem& item);

  // What is current; the page writes it.
  PageState CurrentPageState = {};
  QPointer<OrvanePage> CurrentPage;
  QPointer<UI_Page> CurrentUI_Page;
  QPointer<Slide> CurrentSlide;
  int CurrentNumberOfSlides = 0;
  int CurrentSlideIndex = 0;
  QString CurrentPageName;
  QString CurrentSlideName;
  /// True only while the page lays its slides out anew.
  bool PageSlidesUpdated = false;

  Event<> PageDataUpdated;
  /// How far the row has moved from the slide the swipe began on, in slides, and the number of that slide.
  Event<double, int> OnSwipe;
  Event<bool> OnSwipeStarted;  // true towards the next slide
  /// Before another page is shown: caches of the page being left are cleared here.
  Event<> OnPageLeave;
  /// When it is the user who leaves it, by "back" or the menu.
  Event<> OnUserLeaves;

  /// Called before another page is shown. Returns true if the user has to sign in first: it opens after that.
  std::function<bool(PageState pageState, const PageOptions& options)> opensLater;

  /// Called before going back. Returns true if the page has handled it, such as a search that closes its results first.
  std::function<bool()> interceptBack;

 protected:
  void componentComplete() override;

 private:
  void OpenPage(PageState pageState, std::shared_ptr<PageOptions> options, bool addHistory, int startAtSlide);
  void CreatePage();
  /// What covers the page, if anything does.
  PageOverlay* Overlay() const;
  Routine SwapPage(const PageUIDefinition& definition);
  void ShowLastOfHistory();

  static PageManager* instance_;

  QPointer<QQuickItem> currentPageObject_;
  std::vector<HistoryElement> history_;
  std::optional<HistoryElement> currentHistoryElement_;
  std::shared_ptr<PageOptions> currentPageOptions_ = std::make_shared<PageOptions>();
  std::vector<SceneItem*> objectsOnEffectLayer_;
};
