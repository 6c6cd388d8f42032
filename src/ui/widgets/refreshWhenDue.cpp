#include "ui/widgets/refreshWhenDue.h"

#include <QQuickWindow>
#include <set>

#include "account/OfUser.h"
#include "platform/items/ScrollView.h"
#include "platform/motion/FrameLoop.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/lists/Scroller.h"
#include "ui/widgets/whenOnlineAgain.h"

namespace {

constexpr auto refreshing = "refresh", line = "line";
// In seconds.
constexpr qint64 longestAge = 60;  // a page is loaded again after this time at the latest: a round may have ended
constexpr qint64 firstPause = 2;   // between two requests; doubled while the reply has nothing new
constexpr qint64 lastPause = 60;
constexpr qint64 wholeSecond = 1;  // the server counts whole seconds, so the last one has to pass
constexpr qint64 roundsWork = 10;  // the server needs this long to settle a round
constexpr double shortTrip = 30;   // to another program and back

/// Unix times at which something changes. They are shared by all pages, since a round ends for all of them.
OfUser<std::set<qint64>> changes;

bool isWriting() {
  const QQuickWindow* window = PageManager::Instance().window();
  const QQuickItem* item = window ? window->activeFocusItem() : nullptr;
  return item && item->flags().testFlag(QQuickItem::ItemAcceptsInputMethod);
}

/// An order has worked.
Event<>& orderEnds() {
  static Event<> event;
  return event;
}

/// A message is not about the page, so the page may change below it.
bool isMessage(const SceneItem* opened) {
  const auto* content = dynamic_cast<const AnyModalContent*>(opened);
  return content && content->IsMessage();
}

/// Whether something is open above the page or modal that the part belongs to.
bool isUserBusy(const SceneItem& part) {
  const PageManager& pages = PageManager::Instance();
  const std::vector<SceneItem*> opened = pages.modal->Contents();
  const auto window = std::ranges::find_if(
      opened, [&part](const SceneItem* content) { return content == &part || content->isAncestorOf(&part); });
  const bool isInWindow = window != opened.end();
  const bool isCovered = !std::all_of(isInWindow ? window + 1 : opened.begin(), opened.end(), isMessage);
  const bool isClosing = opened.empty() && !pages.modal->IsFree();
  const QList<MainButton*> buttons = (isInWindow ? *window : pages.panelScreen)->findChildren<MainButton*>();
  return isClosing || isCovered || pages.burgerMenu->MenuIsOpen() || pages.IsLoading() || isWriting() ||
         !pointer().touches().empty() || std::ranges::any_of(buttons, &MainButton::isBusy);
}

/// Loads a page's reply again when it is due and nobody is disturbed.
class Refresher : public Owner {
 public:
  using Show = std::function<DueIn(const Json&)>;

  Refresher(SceneItem& page, APICallManager::Call call, Show show, DueIn due)
      : page_(&page), call_(std::move(call)), show_(std::move(show)) {
    noteShown(due);
    frameLoop().wasAway.add(*this, [this](double away) {
      if (away > shortTrip) dueAt_ = pausesUntil_ = 0;
    });
    outageEnds().add(*this, [this] { dueAt_ = pausesUntil_ = 0; });
    orderEnds().add(*this, [this] {
      isOutdated_ = isAsking_;
      if (page_ && isOnAnotherTab(*page_)) dueAt_ = pausesUntil_ = 0;
    });
  }

  void refreshIfDue();

 private:
  void noteShown(DueIn due);
  bool mayRefresh() const { return !isOnAnotherTab(*page_) && !isUserBusy(*page_); }
  qint64 nextDue() const;
  void onReply(const Json& reply);
  void onFail(const QString& reason);
  void askLater();
  void showInPlace(const Json& reply);

  QPointer<SceneItem> page_;  // can go while an answer is on its way
  APICallManager::Call call_;
  Show show_;
  // Unix times.
  qint64 dueAt_ = 0;
  qint64 shownAt_ = 0;
  qint64 pausesUntil_ = 0;
  qint64 pause_ = firstPause;
  bool isAsking_ = false;
  bool isOutdated_ = false;  // an order has worked since it asked: the reply may tell how things were before
};

void Refresher::noteShown(DueIn due) {
  if (due) comesDueIn(*due);
  shownAt_ = gameClock().unixTime();
  dueAt_ = shownAt_ + longestAge;
}

qint64 Refresher::nextDue() const {
  const auto next = changes->upper_bound(shownAt_);
  return next == changes->end() ? dueAt_ : std::min(dueAt_, *next);
}

void Refresher::refreshIfDue() {
  const qint64 now = gameClock().unixTime();
  if (now < shownAt_) shownAt_ = now, dueAt_ = pausesUntil_ = 0;  // the device's clock was put back
  if (isAsking_ || now - wholeSecond <= nextDue() || now < pausesUntil_ || !mayRefresh()) return;
  isAsking_ = true;
  isOutdated_ = false;
  APICallManager::Instance().Ask(call_, {*this, [this](const Json& reply) { onReply(reply); }},
                                 {*this, [this](const QString& reason) { onFail(reason); }});
}

void Refresher::onReply(const Json& reply) {
  if (!page_) return;
  if (!JsonUtilityFunctions::CheckIfJTokenExists(reply, "data")) return onFail({});
  isAsking_ = false;
  if (isOutdated_ || !mayRefresh()) return;  // asked again at once, or when the user is done with something else
  askLater();
  showInPlace(reply);
  const bool isNews = nextDue() >= shownAt_ + firstPause;
  if (isNews) pausesUntil_ = 0, pause_ = firstPause;
}

void Refresher::onFail(const QString& reason) {
  isAsking_ = false;
  askLater();
  if (!isOffline(reason)) return;
  const auto goOn = [this] {
    pausesUntil_ = 0;
    tweens().cancelCalls(*this, line);
  };
  tweens().cancelCalls(*this, line);
  whenOnlineAgain(*this, goOn, line);
}

/// After a failure, or a reply by which the same is due again at once, the server is probably still settling a round:
/// the next request waits longer each time.
void Refresher::askLater() {
  pausesUntil_ = gameClock().unixTime() + pause_;
  pause_ = std::min(2 * pause_, lastPause);
}

void Refresher::showInPlace(const Json& reply) {
  std::vector<std::pair<QPointer<ScrollView>, double>> places;
  for (ScrollView* list : page_->findChildren<ScrollView*>()) {
    const auto* rows = qobject_cast<const Scroller*>(list);
    if (!rows || !rows->IsAtBeginning()) places.emplace_back(list, list->position());
  }
  noteShown(show_(reply));
  for (const auto& [list, place] : places) {
    if (list) list->setPosition(place);
  }
}

}  // namespace

bool isOnAnotherTab(const SceneItem& part) {
  const QQuickItem* slide = &part;
  while (slide && !qobject_cast<const Slide*>(slide)) slide = slide->parentItem();
  const Slide* current = PageManager::Instance().CurrentSlide;
  return slide && slide != current && !(current && current->isAncestorOf(slide));
}

DueIn soonest(std::initializer_list<qint64> seconds) {
  DueIn first;
  for (const qint64 one : seconds) {
    if (one > 0) first = std::min(one, first.value_or(one));
  }
  return first;
}

void comesDueIn(qint64 seconds) {
  const qint64 now = gameClock().unixTime();
  // All pages have loaded again since then.
  std::erase_if(*changes, [now](qint64 past) { return past < now - longestAge; });
  const qint64 due = now + seconds;
  changes->insert({due, due + roundsWork});
}

bool hasComeDueSince(qint64 time) {
  const auto next = changes->upper_bound(time);
  return next != changes->end() && *next <= gameClock().unixTime();
}

Event<>& outageEnds() {
  static Event<> event;
  return event;
}

void outageIsOver() { outageEnds().raise(); }

void orderHasWorked() { orderEnds().raise(); }

void refreshWhenDue(SceneItem& page, APICallManager::Call call, std::function<DueIn(const Json& reply)> show,
                    DueIn due) {
  stopRefreshing(page);
  const auto refresher = std::make_shared<Refresher>(page, std::move(call), std::move(show), due);
  tween::every(
      page, 1, 1, [refresher] { refresher->refreshIfDue(); }, refreshing);
}

void stopRefreshing(SceneItem& page) { tweens().cancelCalls(page, refreshing); }
