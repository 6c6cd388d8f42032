#include "ui/orders/UntoldOrders.h"

#include "account/OfUser.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/device/Preferences.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/PlacedOrder.h"
#include "ui/widgets/refreshWhenDue.h"

using Way = OrderProof::Way;

namespace {

constexpr auto key = "orders-untold";

/// Where the user sees what has come of an order.
struct Place {
  PageState page{};
  int slide = 0;
  QString title = {};  // as he read it then
};

struct Untold {
  qint64 user = 0;
  Order order;
  OrderProof::Before before;
  Place place;
};

/// What windows sell that open over any page is found elsewhere.
struct Window {
  QString path;
  PageState page;
  const char* title;
};

const Window* windowOf(const Order& order) {
  static const std::array windows{Window{"club/buy-cash", PageState::Page_Club_Finances, "Clubs/Finances/Finances"},
                                  Window{"player/buy-player", PageState::Page_Squad, "Players/Squad"},
                                  Window{"player/sell-player", PageState::Page_Squad, "Players/Squad"},
                                  Window{"shop/claim-timed-offer", PageState::Page_Empty, "Game/Shop/Shop"}};
  const auto window = std::ranges::find(windows, order.call.path, &Window::path);
  return window == windows.end() ? nullptr : &*window;
}

Place placeOf(const Order& order) {
  if (const Window* window = windowOf(order)) return {.page = window->page};
  const PageManager& pages = PageManager::Instance();
  using enum PageState;
  static constexpr std::array ofOneMatch{Page_PreMatch, Page_MatchCenter, Page_MatchRedirect};  // over by then
  if (std::ranges::count(ofOneMatch, pages.CurrentPageState) > 0) return {.page = Page_Next_Match};
  return {.page = pages.CurrentPageState,
          .slide = pages.CurrentSlideIndex,
          .title = pages.CurrentPageName.isEmpty() ? pages.CurrentSlideName : pages.CurrentPageName};
}

/// In the language that he has chosen since, unless the page has no title of its own.
QString titleOf(const Order& order, const Place& place) {
  if (const Window* window = windowOf(order)) return text(window->title);
  const PageUIDefinition* page = PageConfig::GetPageUIDefinition(place.page);
  const QString title = page ? PageConfig::titleOf(*page) : QString();
  return title.isEmpty() ? place.title : title;
}

/// The key to somebody's account in the social network. It is never written down: whoever is signed in there has it.
constexpr auto secret = "facebook_token";

Json toJson(const Untold& untold) {
  const auto& [user, order, before, place] = untold;
  Json fields = Json::object();
  for (const auto& [name, value] : order.call.fields) {
    fields[name.toStdString()] = name == secret ? std::string() : value.toStdString();
  }
  return {{"user", user},
          {"path", order.call.path.toStdString()},
          {"fields", fields},
          {"stage", order.stage},
          {"way", int(order.ifLost.way)},
          {"credits", before.purse.credits},
          {"time", before.purse.time},
          {"is_mixed", before.purse.isMixed},
          {"told", before.told},
          {"page", int(place.page)},
          {"slide", place.slide},
          {"title", place.title.toStdString()}};
}

void read(const Json& json, Untold& untold) {
  const Members member(json);
  member("user", untold.user);
  member("path", untold.order.call.path);
  member("fields", untold.order.call.fields);
  for (auto& [name, value] : untold.order.call.fields) {
    if (name == secret) value = DataManager::Instance().FacebookToken;
  }
  member("stage", untold.order.stage);
  int way = 0;
  member("way", way);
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
}

bool isOf(const Untold& untold, const Order& order) {
  return untold.user == DataManager::Instance().USERID && untold.order.isSame(order);
}

std::vector<Untold> kept() {
  QString problem;
  std::vector<Untold> orders;
  const auto json = JsonUtilityFunctions::parseObject(preferences().getText(key).toUtf8(), problem);
  if (json) Members{*json}.ifReadable("orders", orders);  // another version of the game may have kept them
  return orders;
}

void write(const std::vector<Untold>& orders) {
  if (orders.empty()) return preferences().remove(key);
  Json list = Json::array();
  for (const Untold& untold : orders) list.push_back(toJson(untold));
  preferences().setText(key, QString::fromStdString(Json{{"orders", list}}.dump()));
}

void say(const char* term, const Place& place) {
  StaffModal news = staffNews(StaffMembers::SECRETARY, text(term).replace("[page]", place.title));
  const PageManager& pages = PageManager::Instance();
  const bool isElsewhere = place.page != pages.CurrentPageState || place.slide != pages.CurrentSlideIndex;
  if (isElsewhere && PageConfig::GetPageUIDefinition(place.page)) {
    news.buttonText = text("Game/Shop/Show me");
    news.pageStateLink = place.page;
    news.slideNumber = place.slide;
  }
  openModal(news);
}

/// What a claim has brought. Those of quests have a name of their own.
Json rewardsOf(const Json& reply) {
  for (const char* name : {"rewards", "result"}) {
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "data", name)) return reply["data"][name];
  }
  return {};
}

/// A match of the world tour waits until he opens it; one of the ladder has been played by now.
const char* wordsFor(const Order& order) {
  const bool isWaiting = order.call.path.contains("world-tour") && order.call.path.endsWith("-match");
  return isWaiting ? "Game/Orders/Match" : "Game/Orders/Worked while away";
}

void findOut(Untold untold) {
  Order& order = untold.order;
  if (order.ifLost.way == Way::AskServer) order.ifLost = ProofFor::find(order);
  const bool isAsked = order.ifLost.way == Way::AskServer;
  if (isAsked && !order.ifLost.holds) return;  // another version's
  untold.place.title = titleOf(order, untold.place);
  TopAppBar& counters = *PageManager::Instance().topAppBar;
  const auto show = [isAsked, worked = wordsFor(order), place = untold.place, &counters](const Json& reply) {
    comesDueIn(0);  // the page still offers what he has by now
    const Json rewards = isAsked ? Json() : rewardsOf(reply);
    if (!rewards.is_null()) return openModal(RewardsModal{.data = rewards});
    counters.ResumeCurrencies();
    say(worked, place);
  };
  const auto explain = [place = untold.place, &counters](const Order::Refusal& refusal) {
    counters.ResumeCurrencies();
    if (refusal.why == Order::Refusal::Why::NotArrived) return say("Game/Orders/Not arrived while away", place);
    refusal.why == Order::Refusal::Why::Unclear ? say("Game/Orders/Unclear while away", place) : refusal.Tell();
  };
  order.onGranted = {PageManager::Instance(), show};
  order.onRefused = {PageManager::Instance(), explain};
  const bool isResumed = PlacedOrder::resume(std::move(order), untold.before);
  if (isResumed && !isAsked) counters.HoldCurrencies();  // a reward flies to them
}

/// What must not be sent twice costs or brings something; so does what the server calls a claim.
bool isWorthTelling(const Order& order) {
  if (order.ifLost.way == Way::AskServer) return bool(ProofFor::find(order).holds);
  // The next start doesn't know onlyIf any more: a quest that he wanted to skip may be fulfilled by then.
  return !order.onlyIf.holds && (order.ifLost.way == Way::ClaimAgain || order.call.path.contains("/claim-"));
}

}  // namespace

bool UntoldOrders::keep(const Order& order, const OrderProof::Before& before) {
  if (!isWorthTelling(order) || !order.call.token.isEmpty()) return false;
  std::vector<Untold> orders = kept();
  orders.push_back({DataManager::Instance().USERID, order, before, placeOf(order)});
  write(orders);
  return true;
}

void UntoldOrders::correct(const Order& order, const Purse& purse) {
  std::vector<Untold> orders = kept();
  for (Untold& untold : orders) {
    if (isOf(untold, order)) untold.before.purse = purse;
  }
  write(orders);
}

void UntoldOrders::forget(const Order& order) {
  std::vector<Untold> orders = kept();
  if (std::erase_if(orders, [&](const Untold& untold) { return isOf(untold, order); }) > 0) write(orders);
}

void UntoldOrders::findOut() {
  static OfUser<bool> isDone;
  if (std::exchange(*isDone, true)) return;
  for (const Untold& untold : kept()) {
    if (untold.user == DataManager::Instance().USERID) ::findOut(untold);
  }
}
