/*
 * Asks the server what to do at a certain point of the game and carries out its answer: a window
 * to open or a rewarded video to offer. Engage closes a gate for 30 seconds, sends the request and
 * passes the reply to RunGameParEngagement, at once for videos and otherwise when the page is
 * uncovered. At a closed gate a plain Engage is dropped, except for the world tour video, while
 * EngageWhenReady waits. The gate is shared by all callers.
 */
#include "services/offers/DeltaDNA_Engage.h"

#include <map>

#include "core/util/DateAndTimeHelper.h"
#include "core/util/OGUtil.h"
#include "platform/device/Preferences.h"
#include "platform/motion/Tween.h"
#include "services/offers/OffersManager.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/News.h"
#include "ui/modals/ShopModals.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/whenUncovered.h"

namespace Zarvo::DeltaDNA_Engage {
namespace {

constexpr double closedFor = 30;  // seconds

// Owns the call that reopens the gate, so that Engage can cancel it without touching others.
const Owner gate;
bool isOpen = true;

/// What the server has the client do.
struct Engagement {
  QString action;       // such as "show_store"
  QString shopSection;  // that is opened then
  // Unset when the reply has none; an action that needs it is then passed over.
  std::optional<SalesOffersModal> sale;
  std::optional<QString> transaction;  // of a rewarded video
};

void read(const Json& json, Engagement& engagement) {
  const Members member(json);
  member("parameters", "action", engagement.action);
  member("parameters", "shop_section", engagement.shopSection);
  member("parameters", "offer", engagement.sale);
  // Stands beside "parameters", not in it.
  member("transactionID", engagement.transaction);
}

/// Asks for a rating in the store, and again some days after the last answer: the stars that were given, or 6 for a
/// dialog that was closed. After five stars it never asks again.
void PopAppRating() {
  // Unlike the other windows, this one gives way to a window that is already open.
  if (Modal::Instance().IsVisible()) return;
  static const std::map<int, int> daysToWait{{1, 27}, {2, 27}, {3, 13}, {4, 13}, {6, 3}};
  const int lastAnswer = preferences().getInt("Kavelund_Rate_App_Last_Value");
  if (lastAnswer != 0) {
    const auto wait = daysToWait.find(lastAnswer);
    const qint64 answered = preferences().getText("Kavelund_Rate_App_TimeStamp").toLongLong();
    // 5 isn't in the map, so it ends here. The last day of the wait still counts: after 3 stars
    // day 13 is too early, and day 14 asks.
    if (wait == daysToWait.end() || DateAndTimeHelper::DaysLapsedSinceDate(answered, false) <= wait->second) return;
  }
  openModal(RateAppModal{});
}

}  // namespace

bool isReadyForEngage() { return isOpen; }

void Engage(const QString& point, std::function<void()> onShown) {
  // The DecisionPoints constants have to be in lower case to match this.
  const QString decisionPoint = point.toLower();
  if (!isOpen && decisionPoint != DecisionPoints::REWARDED_VIDEO_WORLD_TOUR) return;
  isOpen = false;
  // Drops the earlier reopening: a world tour request 20 seconds after another one moves it from
  // second 30 to second 50.
  tweens().cancelCalls(gate);
  tween::after(gate, closedFor, [] { isOpen = true; });
  const auto page = [] { return PageManager::Instance().CurrentPageState; };
  const bool isForVideos =
      decisionPoint == DecisionPoints::REWARDED_VIDEOS || decisionPoint == DecisionPoints::REWARDED_VIDEO_WORLD_TOUR;
  // asked holds the page at the time of the request. A user who left it and came back before the
  // reply still gets the window.
  Orvane_DeltaDNA::RequestEngagement(decisionPoint, [=, asked = page()](const Json& engagement) {
    if (isForVideos) return RunGameParEngagement(engagement);
    if (page() != asked || !PageManager::Instance().CurrentPage) return;  // no window follows the user to another page
    whenUncovered(*PageManager::Instance().CurrentPage, [engagement, onShown] {
      // News come first: the engagement is dropped, not put off, and onShown isn't called.
      if (News::areWaiting()) return;
      RunGameParEngagement(engagement);
      if (onShown) onShown();
    });
  });
}

void EngageWhenReady(const Owner& place, const QString& point) {
  constexpr double pause = 1;  // second
  if (isOpen) return Engage(point);
  // place is held by reference and has to outlive the wait. Waiting points have no fixed order:
  // the first to find the gate open closes it for the others.
  tween::after(place, pause, [&place, point] { EngageWhenReady(place, point); });
}

void RunGameParEngagement(const Json& reply) {
  const auto told = recordFrom<Engagement>(reply);
  OffersManager& offers = OffersManager::Instance();
  OGUtil::Log("ACTION=", told.action);
  if (told.action == "app_rating") {
    PopAppRating();
  } else if (told.action == "show_buy_cash") {
    openModal(CashInjectionModal{});
  } else if (told.action == "show_store") {
    openModal(ShopModal{ShopSection::GetShopSectionType(told.shopSection, ShopSection::NONE)});
  } else if (told.action == "bonus_offer" && told.sale) {
    openModal(*told.sale);
  } else if (told.action == "rewarded_video" && told.transaction) {
    offers.TransactionId = *told.transaction;
    offers.SetVideoOfferable(true);
  } else if (told.action == "rewarded_video_world_tour" && told.transaction) {
    // Set before the event is raised, so that its handlers read the new id.
    offers.TicketTransactionId = *told.transaction;
    offers.OnVideoAvailabilityChanged.raise();
  }
}

}  // namespace Zarvo::DeltaDNA_Engage
