#include "ui/widgets/Order.h"

#include "core/net/reasonFor.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/TooManyPlayersModal.h"
#include "ui/navigation/LoadingSpinner.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/keepTrue.h"

using JsonUtilityFunctions::CheckIfJTokenExists;
using Way = OrderProof::Way;

const OrderProof Order::sendAgain{Way::SendAgain, {}, {}};
const OrderProof Order::setAgain{Way::SetAgain, {}, {}};
const OrderProof Order::claimAgain{Way::ClaimAgain, {}, {}};

namespace {

constexpr double firstLook = 0.5, longestPause = 30;  // seconds
constexpr int mostRepeats = 4;
constexpr qint64 longestWish = 60;  // seconds until a value is no longer set

void say(const char* term) { openModal(staffNews(StaffMembers::SECRETARY, text(term))); }

Json dataOf(const Json& reply) { return CheckIfJTokenExists(reply, "data") ? reply["data"] : Json::object(); }

/// Tells a user who has left the screen that the order was carried out: with a button to the match if there is one.
void sayFromAfar(const char* term, const Json& reply) {
  const Json data = dataOf(reply);
  const Members member(data);
  qint64 match = 0;
  if (!member("match_id", match) && !member("live_match", "match_id", match)) return say(term);
  StaffModal news = staffNews(StaffMembers::ASSISTANT_MANAGER, text("Game/Orders/Match"));
  news.buttonText = text("Matches/NextMatch/GoToMatch");
  news.onAnswer = {PageManager::Instance(), [match] { goToMatch(match); }};
  openModal(news);
}

/// Missing money has its own messages in AppManager, which lead to the shop.
bool isTold(const Order::Refusal& refusal) {
  static const QStringList told{"not_enough_credits", "not_enough_cash", APICallManager::stopped};
  return told.contains(refusal.error);
}

bool isRefused(const Json& reply) {
  bool isDone = true;
  if (CheckIfJTokenExists(reply, "data")) Members{reply["data"]}.ifReadable("success", isDone);
  return !isDone || CheckIfJTokenExists(reply, "error");
}

/// The reply has neither "data" nor "error".
bool isUnclear(const Json& reply) {
  return !CheckIfJTokenExists(reply, "error") && !CheckIfJTokenExists(reply, "data");
}

/// The error is a text, or an object that names a limit: {"ladder_max_reached": 5}.
void readWord(const Json& error, Order::Refusal& refusal) {
  if (!error.is_object()) return read(error, refusal.error);
  if (error.empty()) return;
  refusal.error = QString::fromStdString(error.begin().key());
  read(*error.begin(), refusal.limit);
}

/// Whether a claim that was sent again found nothing left to claim. Other refusals, such as that of a full squad, mean
/// that it still waits.
bool isClaimed(const Json& reply) {
  if (!isRefused(reply)) return false;
  Order::Refusal refusal;
  if (CheckIfJTokenExists(reply, "error")) readWord(reply["error"], refusal);
  const Reason& reason = reasonFor(refusal.error);
  return refusal.error.isEmpty() || !reason.isKnown() || reason.isNews;
}

/// An order from the tap until its result is known. It is dropped when somebody else signs in.
class PlacedOrder : public Owner {
 public:
  explicit PlacedOrder(Order order) { take(std::move(order)); }
  PlacedOrder(const PlacedOrder&) = delete;

  bool isOver() const { return isOver_ || user_.expired() || token_ != DataManager::ApiToken(); }
  bool isSame(const Order& other) const {
    const bool isLast = !next_ || next_->isInstead_;  // otherwise he has set another value since
    return isLast && asksFor(other) && order_.stage == other.stage;
  }
  /// The user can stop waiting for such an order and place another one. That one is held back until the result of the
  /// first is known, and dropped if it has worked.
  bool excludes(const Order& other) const {
    return order_.call.path == other.call.path && order_.blocksTaps && order_.onlyIf.isDone;
  }
  /// Both set the same value, and the earlier one may be sent again. Or both buy the same, one after the other.
  bool precedes(const Order& other) const {
    const bool goesAgain = order_.ifLost.way == Way::SendAgain || order_.ifLost.way == Way::SetAgain;
    return goesAgain ? order_.call.path == other.call.path : asksFor(other);
  }
  /// The same order placed again from another screen: that one gets the answer.
  void take(Order order);
  void begin();
  void letWait(PlacedOrder& next) {
    next_ = &next;
    next.isInstead_ = excludes(next.order_);
  }

 private:
  bool asksFor(const Order& other) const {
    return order_.call.path == other.call.path && order_.call.fields == other.call.fields;
  }
  void setBusy(bool isBusy);
  void send(const Json& told);
  void onReply(const Json& reply);
  void onLost(const QString& told);
  void findOutLater();
  void findOut();
  void ask(const APICallManager::Call& call);
  void onFoundOut(const Json& reply);
  void grant(const Json& reply);
  void bringLater(const Json& found);
  void refuse(const Order::Refusal& refusal);
  void drop();
  void end();
  static void letGo(PlacedOrder* next, bool hasWorked);
  void tellOthersPrice() const;
  bool hasLeft() const;
  void lookAgain() const;
  void closeWindow() const;

  Order order_;
  PlacedOrder* next_ = nullptr;  // waits for this one
  bool isInstead_ = false;       // not needed any more if the one before it has worked
  QPointer<MainButton> button_;
  PageState page_ = PageManager::Instance().CurrentPageState;
  QString token_ = DataManager::ApiToken();
  std::weak_ptr<const void> user_ = DataManager::Instance().watch();
  OrderProof::Before before_;
  static inline int steps = 0;  // of all orders, which are counted to know what came first
  int begunAt_ = 0, sentAt_ = 0;
  bool wasSent_ = false;        // the server may have heard of it
  int looks_ = 0;               // since the answer was lost
  QPointer<SceneItem> asking_;  // tells him so, until it is known
  int wait_ = 0;                // that of the overlay
  bool isOver_ = false;
};

/// Those whose result is not known yet.
std::vector<std::unique_ptr<PlacedOrder>>& ordersUnderWay() {
  static std::vector<std::unique_ptr<PlacedOrder>> orders;
  return orders;
}

void PlacedOrder::take(Order order) {
  if (button_ && button_ != order.button) button_->SetBusy(false);
  order_ = std::move(order);
  button_ = order_.button;
  page_ = PageManager::Instance().CurrentPageState;
  setBusy(true);
}

void PlacedOrder::setBusy(bool isBusy) {
  if (button_) button_->SetBusy(isBusy);
  if (!order_.blocksTaps) return;
  LoadingSpinner& overlay = *PageManager::Instance().loadingSpinner;
  isBusy ? void(wait_ = overlay.ShowUntilHidden()) : overlay.EndWait(wait_);
}

void PlacedOrder::begin() {
  begunAt_ = ++steps;
  setBusy(true);
  lookFirst(order_.onlyIf, {*this, [this](const Json& told) { send(told); }},
            {*this, [this](const Order::Refusal& refusal) { refuse(refusal); }});
}

void PlacedOrder::send(const Json& told) {
  if (isOver()) return drop();
  sentAt_ = ++steps;
  before_ = {.purse = {}, .told = told};
  if (order_.brings) PageManager::Instance().topAppBar->HoldCurrencies();
  APICallManager::Call call = order_.call;
  call.isOrder = true;
  APICallManager::Instance().Ask(call, {*this, [this](const Json& reply) { onReply(reply); }},
                                 {*this, [this](const QString& told) { onLost(told); }});
}

void PlacedOrder::onReply(const Json& reply) {
  if (isOver()) return drop();
  if (order_.ifLost.way == Way::LookAt && isUnclear(reply)) return findOutLater();
  if (!isRefused(reply)) return grant(reply);
  Order::Refusal refusal{"refused", reply};
  if (CheckIfJTokenExists(reply, "error")) readWord(reply["error"], refusal);
  refuse(refusal);
}

/// The order may have been carried out although no answer came, unless it hasn't left the device, or the server has
/// `stopped` its first sending; the user has been told why then.
void PlacedOrder::onLost(const QString& told) {
  if (told == APICallManager::stopped) return looks_ == 0 ? refuse({.error = told}) : findOutLater();
  wasSent_ |= told != APICallManager::unsent;
  if (!wasSent_ && order_.ifLost.way == Way::LookAt) return refuse({});
  if (looks_ == 2) {
    say("Game/Orders/Asking");
    asking_ = Modal::Instance().CurrentContent();
  }
  if (order_.ifLost.way == Way::LookAt || looks_ < mostRepeats) return findOutLater();
  // While the device is offline, the order waits. If it is online, the server has failed.
  const auto onCheck = [this](bool isOnline) {
    isOnline ? refuse({.error = Order::Refusal::noAnswer}) : findOutLater();
  };
  APICallManager::Instance().CheckInternetConnection({*this, onCheck});
}

void PlacedOrder::findOutLater() {
  const double pause = std::min(longestPause, firstLook * std::pow(2, looks_++));
  tween::after(*this, pause, [this] { findOut(); });
}

void PlacedOrder::findOut() {
  if (order_.ifLost.way == Way::LookAt) return ask(order_.ifLost.question);
  if (order_.ifLost.way == Way::SetAgain && before_.purse.age() > longestWish) {
    return refuse({.error = wasSent_ ? Order::Refusal::unclear : ""});
  }
  // Hours may have passed: he still has to want what he wanted.
  const auto onRefused = [this](const Order::Refusal& refusal) {
    refusal.error == Order::Refusal::changed ? refuse({.error = Order::Refusal::unclear}) : onLost(refusal.error);
  };
  lookFirst(order_.onlyIf, {*this, [this](const Json&) { ask(order_.call); }}, {*this, onRefused});
}

void PlacedOrder::ask(const APICallManager::Call& call) {
  if (isOver()) return drop();
  APICallManager::Instance().Ask(call, {*this, [this](const Json& reply) { onFoundOut(reply); }},
                                 {*this, [this](const QString& told) { onLost(told); }});
}

void PlacedOrder::onFoundOut(const Json& reply) {
  switch (order_.ifLost.way) {
    case Way::SetAgain:
      return onReply(reply);
    case Way::SendAgain:
      return reply.value("error", Json()) == "already_claimed" ? bringLater(reply) : onReply(reply);
    case Way::ClaimAgain:
      return isClaimed(reply) ? bringLater(reply) : onReply(reply);
    case Way::LookAt:
      if (CheckIfJTokenExists(reply, "error")) {  // which says nothing about the order
        return looks_ < mostRepeats ? findOutLater() : refuse({.error = Order::Refusal::noAnswer});
      }
      const std::optional<bool> isDone = order_.ifLost.isDone(dataOf(reply), before_);
      if (!isDone) return refuse({.error = Order::Refusal::unclear});
      return *isDone ? bringLater(reply) : refuse({});
  }
}

/// What this order has cost or brought must not be taken for the price of another one, whose answer was lost, nor hide
/// it. That is certain only if onlyIf has asked for the balance before it, and no other order was sent since.
void PlacedOrder::tellOthersPrice() const {
  const qint64 price = before_.purse.credits - Purse().credits;
  const auto isLater = [this](const auto& other) {
    return other.get() != this && !other->isOver() && other->sentAt_ > begunAt_;
  };
  const bool isKnown = order_.onlyIf.isDone && !before_.purse.isMixed;
  if (isKnown && price == 0) return;
  const bool isOwn = isKnown && std::ranges::none_of(ordersUnderWay(), isLater);
  for (const auto& other : ordersUnderWay()) {
    if (other.get() == this) continue;
    Purse& purse = other->before_.purse;
    if (isOwn)
      purse.credits -= price;
    else
      purse.isMixed = true;
  }
}

void PlacedOrder::grant(const Json& reply) {
  tellOthersPrice();
  if (order_.brings) order_.brings(reply);
  if (hasLeft()) sayFromAfar("Game/Orders/Done", reply);
  const Order order = order_;
  PlacedOrder* const next = next_;
  end();
  order.onGranted(reply);
  letGo(next, true);
}

/// The screen that placed a paid order is gone, so that the user has to be told of the result by a message.
bool PlacedOrder::hasLeft() const {
  const bool isWorthTelling = order_.blocksTaps || order_.onlyIf.isDone;
  const bool isThere =
      order_.button ? button_ && !isAside(*button_) : !order_.onGranted || !order_.onGranted.isOrphaned();
  return isWorthTelling && !order_.brings && !next_ && !isThere;
}

/// The order was carried out, but the reply is lost, and with it what the rewards were. The balance doesn't tell: a
/// round or another device may have brought something, too.
void PlacedOrder::bringLater(const Json& found) {
  tellOthersPrice();
  const Order order = order_;
  if (order.brings) {
    PageManager::Instance().topAppBar->ResumeCurrencies();
    Order::TellWorked();
  }
  if (hasLeft()) sayFromAfar("Game/Orders/Worked", found);
  PlacedOrder* const next = next_;
  end();
  order.onGranted ? order.onGranted(found) : lookAgain();
  letGo(next, true);
}

/// The page shows what there is now, if it is still there.
void PlacedOrder::lookAgain() const {
  if (PageManager::Instance().CurrentPageState == page_) PageManager::Instance().ReloadPage();
}

/// Closes the modal that the order was placed in, unless it has a Waiting, which loads again.
void PlacedOrder::closeWindow() const {
  const std::vector<SceneItem*> opened = Modal::Instance().Contents();
  const auto window = std::ranges::find_if(opened, [this](SceneItem* item) { return item->isAncestorOf(button_); });
  if (window != opened.end() && !(*window)->findChild<Waiting*>()) Modal::Instance().Close(*button_);
}

void PlacedOrder::refuse(const Order::Refusal& refusal) {
  const Order order = order_;
  if (order.brings) PageManager::Instance().topAppBar->ResumeCurrencies();
  PlacedOrder* const next = next_;
  end();
  if (order.onRefused && !order.onRefused.isOrphaned()) {
    order.onRefused(refusal);
  } else {
    if (refusal.isNews()) closeWindow();
    refusal.Tell();
  }
  letGo(next, refusal.error == Order::Refusal::overtaken);
}

/// The order that has waited for one that is over.
void PlacedOrder::letGo(PlacedOrder* next, bool hasWorked) {
  if (!next) return;
  hasWorked && next->isInstead_ ? next->refuse({.error = Order::Refusal::overtaken}) : next->begin();
}

/// Ends the order when somebody else has signed in.
void PlacedOrder::drop() {
  if (order_.brings) PageManager::Instance().topAppBar->ResumeCurrencies();
  end();
}

void PlacedOrder::end() {
  isOver_ = true;
  setBusy(false);
  if (asking_) Modal::Instance().Close(*asking_);
}

}  // namespace

bool Order::Refusal::wasAnswered() const {
  static const QStringList ownWords{"", noAnswer, changed, overtaken, unclear, APICallManager::stopped};
  return !ownWords.contains(error);
}

void Order::TellDone() { say("Game/Orders/Done"); }

void Order::TellWorked() { say("Game/Orders/Worked"); }

bool Order::Refusal::isNews() const { return !isTold(*this) && reasonFor(error).isNews; }

QString Order::Refusal::words() const {
  return isTold(*this) ? QString() : text(reasonFor(error).term).replace("[amount]", limit);
}

void Order::Refusal::Tell(const QString& player) const {
  if (isTold(*this)) return;
  if (wasAnswered() || error == unclear) comesDueIn(0);
  int tooMany = 0;
  const bool isSquadFull = error == "squad_is_full" || error == "max_squad_size_exceeded";
  if (isSquadFull && Members(reply)("data", "count", tooMany)) return openModal(TooManyPlayersModal{tooMany});
  openModal(staffNews(reasonFor(error).speaker, words().replace("[player]", player)));
}

/// Any reply would do: all of them have the user's credits.
OrderProof lookAtCredits(qint64 price) {
  return {Way::LookAt, {"user/session-info"}, [price](const Json&, const OrderProof::Before& before) {
            return before.purse.hasPaid(price);
          }};
}

void lookFirst(const OrderProof& onlyIf, const Callback<const Json&>& goOn,
               const Callback<const Order::Refusal&>& onRefused) {
  if (!onlyIf.isDone) return goOn(Json::object());
  const auto compare = [isAsGood = onlyIf.isDone, goOn, onRefused](const Json& offered) {
    const Json told = dataOf(offered);
    if (isAsGood(told, {}).value_or(false)) return goOn(told);
    comesDueIn(0);  // whatever is open shows what holds
    onRefused({.error = Order::Refusal::changed, .reply = offered});
  };
  const auto onFail = [onRefused](const QString& reason) {
    onRefused({.error = reason == APICallManager::stopped ? reason : QString()});
  };
  APICallManager::Instance().Ask(onlyIf.question, goOn.with<const Json&>(compare), goOn.with<const QString&>(onFail));
}

void placeOrder(Order order) {
  auto& underWay = ordersUnderWay();
  std::erase_if(underWay, [](const auto& placed) { return placed->isOver(); });
  const auto same = std::ranges::find_if(underWay, [&](const auto& placed) { return placed->isSame(order); });
  if (same != underWay.end()) return (*same)->take(std::move(order));
  const auto first = std::ranges::find_if(underWay.rbegin(), underWay.rend(), [&](const auto& placed) {
    return placed->excludes(order) || placed->precedes(order);
  });
  PlacedOrder* earlier = first == underWay.rend() ? nullptr : first->get();
  PlacedOrder& placed = *underWay.emplace_back(std::make_unique<PlacedOrder>(std::move(order)));
  earlier ? earlier->letWait(placed) : placed.begin();
}
