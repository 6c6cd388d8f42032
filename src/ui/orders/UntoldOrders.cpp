/*
 * Keeps on the device the orders whose result the user hasn't read yet, and clears them up at the
 * next start. PlacedOrder writes a record at a stage and takes the old one away, and both steps
 * recognise an order by its call and its shown figure, as no number is given to it. At the next
 * start each record of an earlier one goes one of three ways: what was granted is told, what may
 * have been carried out or can be repeated is resumed as a PlacedOrder, and the rest is reported
 * as not arrived. A resumed order has no screen, so it gets handlers here that answer with a
 * window.
 */
#include "ui/orders/UntoldOrders.h"

#include "account/OfUser.h"
#include "account/StoredOf.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"
#include "ui/orders/PlacedOrder.h"
#include "ui/widgets/refreshWhenDue.h"

using Way = OrderProof::Way;

namespace {

using Place = UntoldOrders::Place;

// The empty OrderProof has the way AskServer and no check, which means that the proof has yet to
// be looked up by the call's path.
struct Untold {
  Order order{.call = {}, .ifLost = OrderProof()};
  OrderProof::Before before;
  Place place;
  OrderState state = OrderState::Lost;
  QString start = {};
};

/// Tells the orders of this start from earlier ones. When another user signs in, that counts as a new start.
struct Start {
  QString id = QUuid::createUuid().toString();
};
OfUser<Start> thisStart;

/// Its kind has words of its own, or else the order brings them.
ToldLater toldLater(const Order& order) {
  return ProofFor::find(order).told.value_or(order.ifLost.told.value_or(isInClub));
}

/// In the language that he has chosen since, unless the page has no title of its own.
QString titleOf(const char* title, const Place& place) {
  if (title) return text(title);
  const PageUIDefinition* page = PageConfig::GetPageUIDefinition(place.page);
  const QString titleOfPage = page ? PageConfig::TitleOf(*page) : QString();
  return titleOfPage.isEmpty() ? place.title : titleOfPage;
}

/// The key to somebody's account in the social network. It is never written down: the next start gets it from there.
constexpr auto secret = "facebook_token";

Json toJson(const Untold& untold) {
  const auto& [order, before, place, state, start] = untold;
  const ToldLater told = toldLater(order);
  Json fields = Json::object();
  for (const auto& [name, value] : order.call.fields) {
    // The field's name stays, so that read() knows where to put the present key.
    fields[name.toStdString()] = name == secret ? std::string() : value.toStdString();
  }
  return {{"path", order.call.path.toStdString()},
          {"fields", fields},
          {"stage", order.shownFigure},
          {"way", int(order.ifLost.way)},
          {"credits", before.purse.credits},
          {"time", before.purse.time},
          {"is_mixed", before.purse.isMixed},
          {"told", before.told},
          {"page", int(place.page)},
          {"slide", place.slide},
          {"title", place.title.toStdString()},
          {"reward", order.reward.toStdString()},
          {"words", told.words.name.toStdString()},
          {"speaker", told.speaker},
          {"amount", told.amount.toStdString()},
          {"seen_on", int(told.page)},
          {"is_sent", state >= OrderState::Sent},
          {"start", start.toStdString()},
          {"is_granted", state == OrderState::Granted}};
}

// The reverse of toJson(), except for the functions of an order: its question, its check and its
// handlers can't be written down, and findOut() supplies them again.
void read(const Json& json, Untold& untold) {
  const Members member(json);
  member("path", untold.order.call.path);
  member("fields", untold.order.call.fields);
  for (auto& [name, value] : untold.order.call.fields) {
    if (name == secret) value = DataManager::Instance().FacebookToken;
  }
  member("stage", untold.order.shownFigure);
  int way = 0;
  member("way", way);
  // Stored as a number, so the entries of Way have to keep their order: 3 on the device means
  // AskServer. The pages below are stored in the same manner.
  untold.order.ifLost.way = Way(way);
  member("credits", untold.before.purse.credits);
  member("time", untold.before.purse.time);
  member("is_mixed", untold.before.purse.isMixed);
  member("told", untold.before.told);
  int page = 0;
  member("page", page);
  untold.place.page = PageState(page);
  member("slide", untold.place.slide);
  member("title", untold.place.title);
  member("reward", untold.order.reward);
  bool isSent = true, isGranted = false;
  member("is_sent", isSent);
  member("is_granted", isGranted);
  // Only two flags are stored, so stages merge. Checked comes back as InLine, and Sent as Lost,
  // because its answer can't reach this start any more. Granted also counts as sent, so it has to
  // be tested first.
  untold.state = isGranted ? OrderState::Granted : isSent ? OrderState::Lost : OrderState::InLine;
  member("start", untold.start);
  ToldLater told = isInClub;
  member("words", told.words.name);
  member("speaker", told.speaker);
  member("amount", told.amount);
  int seenOn = int(told.page);
  member("seen_on", seenOn);
  told.page = PageState(seenOn);
  // With these words, and without an onlyIf, keeps() is true again for an order that is sent once
  // more, so its later stages are recorded, too.
  untold.order.ifLost.told = told;
}

/// The secret may have changed since, or not be known yet.
bool isSame(const Order& one, const Order& other) {
  const auto open = [](const Order& order) {
    APICallManager::Fields fields = order.call.fields;
    std::erase_if(fields, [](const auto& field) { return field.first == secret; });
    return std::tuple(order.call.path, fields, order.shownFigure);
  };
  return open(one) == open(other);
}

/// Nothing in another club tells what became of them.
StoredOfClub<std::vector<Untold>> kept{"orders-untold"};

void keepOnly(const std::vector<Untold>& orders) { orders.empty() ? kept.forget() : void(kept = orders); }

// The reward follows the title in brackets: with the title "Shop" and the reward "3 balls", [page]
// becomes "Shop (3 balls)".
void say(const ToldLater& told, const Place& place, const QString& reward) {
  const QString title = reward.isEmpty() ? place.title : place.title + " (" + reward + ")";
  StaffNews news{staffNews(told.speaker, told.inWords().replace("[page]", title))};
  const PageManager& pages = PageManager::Instance();
  const Place seen = told.page == PageState::Page_Empty ? place : Place{.page = told.page};
  const bool isElsewhere = seen.page != pages.CurrentPageState || seen.slide != pages.CurrentSlideIndex;
  // The button is left out where he is already looking at the right page and slide, and where the
  // page has no definition to lead to.
  if (isElsewhere && PageConfig::GetPageUIDefinition(seen.page)) {
    news.buttonText = text("Game/Shop/Show me");
    news.pageStateLink = seen.page;
    news.slideNumber = seen.slide;
  }
  openModal(news);
}

/// What a claim has brought. Those of quests have a name of their own.
Json rewardsOf(const Json& reply) {
  // Null when the reply has neither, and then the caller shows a message instead of the rewards.
  for (const char* name : {"rewards", "result"}) {
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "data", name)) return reply["data"][name];
  }
  return {};
}

/// The game was closed while the offer was being checked, or before he was signed in again.
void tellUnsent(const Untold& untold) {
  // He has placed the same again in this start, and that one reports its own result.
  if (PlacedOrder::isUnderWay(untold.order)) return;
  // Only the unsent record goes. One of the same order that was sent still has to be cleared up.
  UntoldOrders::forgetUnsent(untold.order);
  say({"Game/Orders/Not arrived while away"}, untold.place, untold.order.reward);
}

/// The game was closed before he had seen what it has brought.
void tellGranted(const Untold& untold) {
  UntoldOrders::forget(untold.order);
  say(toldLater(untold.order), untold.place, untold.order.reward);
}

// Resumes one order. The place, the reward and the words are copied into the handlers, because
// these run when the record is gone, and the order itself is moved away at the end.
void findOut(Untold untold) {
  Order& order = untold.order;
  // The record holds only the way, so the question and its check come from the order's kind.
  if (order.ifLost.way == Way::AskServer) order.ifLost = ProofFor::find(order);
  const bool isAsked = order.ifLost.way == Way::AskServer;
  if (isAsked && !order.ifLost.holds) return;  // another version's
  const ToldLater told = toldLater(order);
  // After a question, the reply is only what has proved the order, and no rewards are looked for
  // in it. After a repeated order it is the server's answer to that order, which may hold them.
  const auto show = [isAsked, told, place = untold.place, reward = order.reward](const Json& reply) {
    comesDueIn(0);  // the page still offers what he has by now
    const Json rewards = isAsked ? Json() : rewardsOf(reply);
    if (!rewards.is_null()) return openModal(RewardsModal{.data = rewards});
    topBar().ResumeCurrencies();
    say(told, place, reward);
  };
  const auto explain = [place = untold.place, reward = order.reward](const Order::Refusal& refusal) {
    topBar().ResumeCurrencies();
    if (!UntoldOrders::explain(refusal, place, reward)) refusal.tell();
  };
  // The handlers belong to the PageManager and not to a page, so changing pages doesn't orphan
  // them. PlacedOrder::hasLeft() is then false for this order without a button, and grant()
  // doesn't add a second message of its own.
  order.onGranted = {PageManager::Instance(), show};
  order.onRefused = {PageManager::Instance(), explain};
  const bool isResumed = PlacedOrder::resume(std::move(order), untold.before, untold.state);
  // If the same order is already under way, resume() drops this one with its handlers, and nothing
  // here would let the currencies go again.
  if (isResumed && !isAsked) topBar().HoldCurrencies();  // a reward flies there
}

}  // namespace

UntoldOrders::Place UntoldOrders::placeOf(const Order& order) {
  const PageManager& pages = PageManager::Instance();
  Place place{.page = pages.CurrentPageState,
              .slide = pages.CurrentSlideIndex,
              .title = pages.CurrentPageName.isEmpty() ? pages.CurrentSlideName : pages.CurrentPageName};
  if (isAboutMatch(place.page)) place = {.page = PageState::Page_Next_Match};  // that one is over by then
  const ToldLater told = toldLater(order);
  if (told.title) place = {.page = told.page};
  // This comes last, because the title has to be that of the page finally chosen above.
  place.title = titleOf(told.title, place);
  return place;
}

// Also decides whether PlacedOrder::send() waits until the device has saved the record before the
// order leaves.
bool UntoldOrders::keeps(const Order& order) {
  // The token isn't among what toJson() writes, so the next start couldn't repeat the call.
  if (!order.call.token.isEmpty()) return false;
  // A proof that came with the order itself is a function and is lost with the game. Only one
  // registered for the path can be found again.
  if (order.ifLost.way == Way::AskServer) return bool(ProofFor::find(order).holds);
  // The next start doesn't know onlyIf any more: the offer may have got worse by then.
  return order.ifLost.told && !order.onlyIf.holds;
}

// Appends without looking for an older record of the same order. PlacedOrder::enter() has to
// forget that one first, or the order would be there twice.
void UntoldOrders::keep(const Order& order, OrderState state, const OrderProof::Before& before, const Place& place) {
  if (!keeps(order)) return;
  std::vector<Untold> orders = kept;
  orders.push_back({order, before, place, state, thisStart->id});
  kept = orders;
}

// When he buys the same twice, the first may be Sent while the second is InLine. As the second
// moves on, only its own record is replaced.
void UntoldOrders::forgetUnsent(const Order& order) {
  std::vector<Untold> orders = kept;
  const auto isIt = [&](const Untold& untold) {
    return untold.state < OrderState::Sent && isSame(untold.order, order);
  };
  if (std::erase_if(orders, isIt) > 0) keepOnly(orders);
}

// Keeps the stored balance in step with PlacedOrder. If this order was sent at 1000 credits and
// another one is found to have cost 200, 800 is stored, so that the next start doesn't take those
// 200 for the price of this one.
void UntoldOrders::correct(const Order& order, const Purse& purse) {
  std::vector<Untold> orders = kept;
  for (Untold& untold : orders) {
    if (isSame(untold.order, order)) untold.before.purse = purse;
  }
  keepOnly(orders);
}

// The shown figure is compared as well, so this finds only orders that have left it at its
// default.
void UntoldOrders::forget(const APICallManager::Call& call) { forget(Order{.call = call, .ifLost = OrderProof()}); }

// Removes the records of this order at whatever stage, and from earlier starts, too.
void UntoldOrders::forget(const Order& order) {
  std::vector<Untold> orders = kept;
  const auto isIt = [&](const Untold& untold) { return isSame(untold.order, order); };
  if (std::erase_if(orders, isIt) > 0) keepOnly(orders);
}

/// Of an order from another place, what was lost needs its name. Other refusals speak for themselves.
bool UntoldOrders::explain(const Order::Refusal& refusal, const Place& place, const QString& reward) {
  using enum Order::Refusal::Why;
  // False means that nothing was said, and the caller has to pass on the refusal itself.
  if (refusal.why != NotArrived && refusal.why != Unclear) return false;
  say({refusal.why == Unclear ? "Game/Orders/Unclear while away" : "Game/Orders/Not arrived while away"}, place,
      reward);
  return true;
}

void UntoldOrders::tellDone(const Place& place, const QString& reward) { say({"Game/Orders/Done"}, place, reward); }

void UntoldOrders::tellDone(const Order& order, const Place& place) {
  const ToldLater told = toldLater(order);
  // The general words are about a time when he was away. Here the game is still running, so a
  // plain message takes their place, while words of the order's own are kept.
  told.words.name == isInClub.words.name ? tellDone(place, order.reward) : say(told, place, order.reward);
}

bool UntoldOrders::areBeingFoundOut() {
  return std::ranges::any_of(PlacedOrder::underWay(),
                             [](const auto& placed) { return placed->isOfEarlierStart() && !placed->isOver(); });
}

void UntoldOrders::findOut() {
  static OfUser<bool> isDone;
  // Once for each user who signs in: the first call finds false and leaves true behind.
  if (std::exchange(*isDone, true)) return;
  // A copy, because telling and resuming change the stored list during the loop.
  std::vector<Untold> orders = kept;
  for (Untold& untold : orders) {
    // Orders of this start are still in the line of PlacedOrder, which takes care of them.
    if (untold.start == thisStart->id) continue;
    untold.place.title = titleOf(toldLater(untold.order).title, untold.place);
    // An unsent claim is resumed and goes out through begin(). An unsent order with AskServer,
    // such as a purchase, isn't sent now: he only reads that it hasn't arrived.
    const bool isClaim = untold.order.ifLost.way != Way::AskServer;  // which is sent now
    // Asked before the comparison with Sent, which Granted would pass as well: the order would
    // then be sent or asked about again, although its result is known.
    if (untold.state == OrderState::Granted)
      tellGranted(untold);
    else
      untold.state >= OrderState::Sent || isClaim ? ::findOut(untold) : tellUnsent(untold);
  }
}
