#include "ui/orders/PlacedOrder.h"

#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/device/Preferences.h"
#include "platform/motion/Tween.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/LoadingSpinner.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"
#include "ui/orders/ArrangedMatch.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/refreshWhenDue.h"

using JsonUtilityFunctions::CheckIfJTokenExists;
using State = OrderState;
using Way = OrderProof::Way;
using enum Order::Refusal::Why;

// --- The tap ---

void placeOrder(Order order) {
  if (order.ifLost.way == Way::AskServer && !order.ifLost.holds) order.ifLost = ProofFor::find(order);
  if (order.ifLost.way == Way::AskServer && !order.ifLost.holds) {
    qCritical("%s has neither an ifLost nor a ProofFor (Order.h): what if its answer is lost?",
              qPrintable(order.call.path));
  }
  auto& line = PlacedOrder::underWay();
  std::erase_if(line, [](const auto& placed) { return placed->isOver(); });
  const auto same = std::ranges::find_if(line, [&](const auto& placed) { return placed->isRepeatedBy(order); });
  if (same != line.end()) return (*same)->take(std::move(order));
  const auto isEarlier = [&](const auto& placed) { return placed->goesBefore(order); };
  const auto earlier = std::ranges::find_if(line.rbegin(), line.rend(), isEarlier);
  const PlacedOrder* const first = earlier == line.rend() ? nullptr : earlier->get();
  PlacedOrder& placed = *line.emplace_back(std::make_shared<PlacedOrder>(std::move(order)));
  first ? placed.waitFor(*first) : placed.begin();
}

PlacedOrder::PlacedOrder(Order order) : order_(order) { take(std::move(order)); }

void PlacedOrder::take(Order order) {
  if (order_.button && order_.button != order.button) order_.button->SetBusy(false);
  order_ = std::move(order);
  hadButton_ = !order_.button.isNull();
  tap_ = pointer().lastTap();
  page_ = PageManager::Instance().CurrentPageState;
  place_ = UntoldOrders::placeOf(order_);
  setBusy(true);
}

void PlacedOrder::setBusy(bool isBusy) {
  if (order_.button) order_.button->SetBusy(isBusy);
  if (!order_.blocksTaps) return;
  LoadingSpinner& overlay = *PageManager::Instance().loadingSpinner;
  isBusy ? void(wait_ = overlay.ShowUntilHidden()) : overlay.EndWait(wait_);
}

/// The device follows, so that the next start knows as much.
void PlacedOrder::enter(OrderState state) {
  const State past = std::exchange(state_, state);
  if (state == State::Lost || state == State::PutOff) return;  // kept as it was sent
  // One that wasn't sent must not hide that an earlier one was, of which nobody has heard yet.
  past < State::Sent ? UntoldOrders::forgetUnsent(order_) : UntoldOrders::forget(order_);
  if (state != State::Over) UntoldOrders::keep(order_, state, before_, place_);
}

// --- Its place in the line ---

std::vector<std::shared_ptr<PlacedOrder>>& PlacedOrder::underWay() {
  static std::vector<std::shared_ptr<PlacedOrder>> orders;
  return orders;
}

bool PlacedOrder::asksFor(const Order& other) const {
  return order_.call.path == other.call.path && order_.call.fields == other.call.fields;
}

bool PlacedOrder::isRepeatedBy(const Order& other) const {
  const auto hasSetAnother = [this](const auto& later) {
    return later->earlier_ == this && !makesNeedless(later->order_);
  };
  return order_.isSame(other) && std::ranges::none_of(underWay(), hasSetAnother);
}

/// The user can stop waiting for such an order and place another one instead, for the same kind of offer. That one
/// isn't sent if the first has worked.
bool PlacedOrder::makesNeedless(const Order& other) const {
  const bool isSameKind = order_.onlyIf.question.path == other.onlyIf.question.path;
  return order_.call.path == other.call.path && order_.blocksTaps && order_.onlyIf.holds && isSameKind;
}

/// Both set the same value, and the earlier one may be sent again. Or both buy the same, one after the other.
bool PlacedOrder::goesBefore(const Order& other) const {
  const bool goesAgain = order_.ifLost.way == Way::SendAgain || order_.ifLost.way == Way::SetAgain;
  return makesNeedless(other) || (goesAgain ? order_.call.path == other.call.path : asksFor(other));
}

void PlacedOrder::waitFor(const PlacedOrder& earlier) {
  earlier_ = &earlier;
  enter(State::InLine);
}

bool PlacedOrder::isWaitedFor() const {
  return std::ranges::any_of(underWay(), [this](const auto& later) { return later->earlier_ == this; });
}

void PlacedOrder::onEarlierEnd(const PlacedOrder& earlier, bool hasWorked) {
  if (earlier_ != &earlier) return;
  earlier_ = nullptr;
  const bool isNeedless = hasWorked && earlier.makesNeedless(order_);
  isNeedless ? refuse({.why = Overtaken}) : begin();
}

// --- It is sent ---

void PlacedOrder::begin() {
  if (isAbandoned()) return drop();
  begunAt_ = ++steps;
  // An earlier order of the same button has let go of it. The overlay stays away if he has chosen not to wait.
  if (order_.button) order_.button->SetBusy(true);
  enter(State::Checked);
  offerSeenAt_ = gameClock().unixTime();
  // On a slow line an offer ends while it is being checked.
  const auto onOffer = [this](const Json& told) { hasComeDueSince(offerSeenAt_) ? begin() : send(told); };
  checkOffer(order_.onlyIf, {*this, onOffer}, {*this, [this](const Order::Refusal& refusal) { refuse(refusal); }});
}

void PlacedOrder::send(const Json& told) {
  if (isAbandoned()) return drop();
  sentAt_ = ++steps;
  before_ = {.purse = {}, .told = told};
  enter(State::Sent);
  if (order_.brings) topBar().HoldCurrencies();
  // The game may be killed as soon as the order has left: by then the device must know of it.
  UntoldOrders::keeps(order_) ? onceSaved({*this, [this] { leave(); }}) : leave();
}

void PlacedOrder::leave() {
  if (isAbandoned()) return drop();
  APICallManager::Call call = order_.call;
  call.isOrder = true;
  // It may also end while the order is on its way: a server that reads this takes no other price then.
  if (order_.onlyIf.holds) call.fields.emplace_back("offer_seen_at", QString::number(offerSeenAt_));
  APICallManager::Instance().Ask(call, {*this, [this](const Json& reply) { onReply(reply); }},
                                 {*this, [this](const QString& why) { onLost(why); }});
}

void PlacedOrder::onReply(const Json& reply) {
  const bool saysSomething = std::ranges::any_of(std::array{"error", "data", "rewards"},
                                                 [&](const char* part) { return CheckIfJTokenExists(reply, part); });
  if (!saysSomething && order_.ifLost.way == Way::AskServer) return onLost({});
  const std::optional<Order::Refusal> refusal = Order::Refusal::in(reply);
  if (!refusal) return grant(reply);
  // A round has ended on the way, and what he has seen may hold all the same. The server counts whole seconds.
  const bool mayStillHold = refusal->says("offer_over") && order_.onlyIf.holds && !isSentAnew_;
  if (!mayStillHold) return refuse(*refusal);
  goBack();
  constexpr double wholeSecond = 1;
  tween::after(*this, wholeSecond, [this] { begin(); });
}

/// The server has done nothing, and the order will be sent anew.
void PlacedOrder::goBack() {
  enter(State::InLine);
  isSentAnew_ = true;
}

void PlacedOrder::onLost(const QString& why) {
  if (hasEnded()) return;  // it is known, but its screen has failed
  // During maintenance, as the user has read. What he has earned comes after it; what he buys, he may no longer want.
  const bool isEarned = UntoldOrders::keeps(order_) && order_.ifLost.way != Way::AskServer;
  if (why == APICallManager::stopped && !isEarned) return refuse({.why = Told});
  if (why == APICallManager::signedOut) {
    goBack();
    return onceSignedIn(*this, [this] { begin(); });
  }
  const bool mayHaveArrived = why != APICallManager::unsent;
  if (!mayHaveArrived && order_.ifLost.way == Way::AskServer) return refuse({});
  enter(State::Lost);
  lost_.emplace(*this, mayHaveArrived).findOutLater();
}

// --- Its result is known ---

void PlacedOrder::grant(const Json& reply) {
  end(State::Granted, true, [&] {
    tellOthersPrice();
    if (order_.brings) order_.brings(reply);
    keepUntilSeen();
    if (isScreenGone()) tellFromAfar(reply);
    order_.onGranted(reply);
  });
}

/// The balance doesn't tell what it has brought: a round or another device may have brought something, too.
void PlacedOrder::grantLate(const Json& found) {
  end(State::Granted, true, [&] {
    keepUntilSeen();
    tellOthersPrice();
    if (order_.brings) {
      topBar().ResumeCurrencies();
      Order::tellWorked();
    }
    if (isScreenGone()) tellFromAfar(found);
    order_.onGranted ? order_.onGranted(found) : reloadPage();
  });
}

void PlacedOrder::refuse(Order::Refusal refusal) {
  refusal.isFree = !order_.onlyIf.holds;
  const bool wasSent = state_ >= State::Sent || isSentAnew_;
  end(refusal.why == NoAnswer ? State::PutOff : State::Over, refusal.why == Overtaken, [&] {
    if (order_.brings) topBar().ResumeCurrencies();
    const bool isFar = wasSent && UntoldOrders::keeps(order_) && hasLeft();
    if (isFar && UntoldOrders::explain(refusal, place_, order_.reward)) return;
    if (order_.onRefused && !order_.onRefused.isOrphaned()) return order_.onRefused(refusal);
    if (refusal.isNews()) closeWindow();
    refusal.tell();
  });
}

/// What it has brought is kept by now, unless the screen says when he has seen it.
void PlacedOrder::keepUntilSeen() {
  if (!order_.isSeenLater || isScreenGone()) enter(State::Over);
}

void PlacedOrder::drop() {
  end(State::PutOff, false, [] {});
}

void PlacedOrder::end(OrderState last, bool hasWorked, const std::function<void()>& tell) {
  if (hasEnded()) return;
  enter(isAbandoned() ? State::PutOff : last);
  const auto self = shared_from_this();  // whoever is told may place another order, which clears the line
  setBusy(false);
  // A second tap would pay once more, undo it, or hit what lies below a window that closes now. Message after message
  // can be deleted as quickly as he taps.
  if (hasWorked && order_.ifLost.way != Way::ClaimAgain) pointer().restWhereTapped(tap_);
  if (lost_) lost_->end();
  if (isSentAnew_ || (hasWorked && !isOnPage())) comesDueIn(0);  // the page still shows how things were before
  if (hasWorked) orderHasWorked();
  std::exception_ptr problem;
  try {
    if (!isAbandoned())
      tell();
    else if (order_.brings)
      topBar().ResumeCurrencies();
  } catch (...) {  // a screen that can't read the answer loads again, and must not hold up the next order
    problem = std::current_exception();
    comesDueIn(0);
  }
  for (const auto& next : std::vector(underWay())) next->onEarlierEnd(*this, hasWorked);
  if (problem) std::rethrow_exception(problem);  // whoever has asked the server reports it
}

// --- What it has cost, if another answer is lost ---

/// What this order has cost or brought must not be taken for the price of another one, whose answer was lost, nor hide
/// it. That is certain only if onlyIf has asked for the balance before it, and no other order was sent since.
void PlacedOrder::tellOthersPrice() const {
  const qint64 price = before_.purse.credits - Purse().credits;
  const auto isLater = [this](const auto& other) {
    return other.get() != this && !other->isOver() && other->sentAt_ > begunAt_;
  };
  const bool isKnown = order_.onlyIf.holds && !before_.purse.isMixed;
  if (isKnown && price == 0) return;
  const bool isOwn = isKnown && std::ranges::none_of(underWay(), isLater);
  for (const auto& other : underWay()) {
    if (other.get() == this) continue;
    Purse purse = other->before_.purse;
    if (isOwn)
      purse.credits -= price;
    else
      purse.isMixed = true;
    other->correct(purse);
  }
}

void PlacedOrder::doubtSharedCredits() {
  const Purse shared = before_.purse;
  if (shared.credits <= Purse().credits) return;
  const auto sharesThem = [&](const auto& other) {
    const bool isUnanswered = !other->isOver() && other->state_ >= State::Sent;
    const bool mayHaveCost = other->order_.ifLost.way == Way::AskServer && UntoldOrders::keeps(other->order_);
    return other.get() != this && isUnanswered && mayHaveCost && other->before_.purse.credits == shared.credits;
  };
  for (const auto& other : underWay() | std::views::filter(sharesThem)) {
    for (PlacedOrder* order : {this, other.get()}) order->correct({.time = order->before_.purse.time, .isMixed = true});
  }
}

void PlacedOrder::correct(const Purse& purse) {
  before_.purse = purse;
  UntoldOrders::correct(order_, purse);
}

// --- Where he is by now ---

/// The user is no longer where he placed it.
bool PlacedOrder::hasLeft() const {
  return hadButton_ ? !order_.button || isOnAnotherTab(*order_.button)
                    : order_.onGranted && order_.onGranted.isOrphaned();
}

/// The screen that placed a paid order is gone, so that the user has to be told of the result by a message.
bool PlacedOrder::isScreenGone() const {
  const bool isWorthTelling = order_.blocksTaps || order_.onlyIf.holds;
  return isWorthTelling && !order_.brings && !isWaitedFor() && hasLeft();
}

/// Names the place of the order, or leads to the match that it has brought.
void PlacedOrder::tellFromAfar(const Json& reply) const {
  const qint64 match = recordFrom<ArrangedMatch>(dataOf(reply)).id;
  if (match == 0) return UntoldOrders::tellDone(order_, place_);
  StaffModal news =
      staffNews(StaffMembers::ASSISTANT_MANAGER, text("Game/Orders/Match"), "Matches/NextMatch/GoToMatch");
  news.onAnswer = {PageManager::Instance(), [match] { goToMatch(match); }};
  openModal(news);
}

/// It shows what there is now, if the user is still there.
void PlacedOrder::reloadPage() const {
  if (PageManager::Instance().CurrentPageState == page_) PageManager::Instance().ReloadPage();
}

/// The modal that the order was placed in.
const SceneItem* PlacedOrder::window() const {
  const std::vector<SceneItem*> opened = Modal::Instance().Contents();
  const auto found =
      std::ranges::find_if(opened, [this](SceneItem* item) { return item->isAncestorOf(order_.button); });
  return found == opened.end() ? nullptr : *found;
}

/// Closes it, unless it has a Waiting, which loads again.
void PlacedOrder::closeWindow() const {
  const SceneItem* opened = window();
  if (opened && !opened->findChild<Waiting*>()) Modal::Instance().Close(*order_.button);
}

/// Whether it was ordered on the page itself, or on a player's card, and not in a window: the page shows the result
/// then.
bool PlacedOrder::isOnPage() const { return hadButton_ ? order_.button && !window() : !order_.brings; }

// --- For others ---

bool PlacedOrder::resume(Order order, const OrderProof::Before& before, OrderState state) {
  if (isUnderWay(order)) return false;
  PlacedOrder& placed = *underWay().emplace_back(std::make_shared<PlacedOrder>(std::move(order)));
  placed.before_ = before;
  placed.state_ = state;
  placed.isOfEarlierStart_ = true;
  state < State::Sent ? placed.begin() : placed.onLost({});
  return true;
}

bool PlacedOrder::isUnderWay(const Order& order) {
  const auto isIt = [&](const auto& placed) { return !placed->isOver() && placed->order().isSame(order); };
  return std::ranges::any_of(underWay(), isIt);
}

bool areOrdersUnderWay() {
  return std::ranges::any_of(PlacedOrder::underWay(), [](const auto& placed) { return !placed->isOver(); });
}

bool isRewardUnderWay() {
  return std::ranges::any_of(PlacedOrder::underWay(),
                             [](const auto& placed) { return !placed->isOver() && placed->order().brings; });
}
