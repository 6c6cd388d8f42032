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

using JsonUtilityFunctions::CheckIfJTokenExists;

namespace Zarvo::DeltaDNA_Engage {
namespace {

constexpr double closedFor = 30;  // seconds

const Owner gate;
bool isOpen = true;

/// Asks for a rating in the store, and again some days after the last answer: the stars that were given, or 6 for a
/// dialog that was closed. After five stars it never asks again.
void PopAppRating() {
  if (Modal::Instance().IsVisible()) return;
  static const std::map<int, int> daysToWait{{1, 27}, {2, 27}, {3, 13}, {4, 13}, {6, 3}};
  const int lastAnswer = preferences().getInt("Kavelund_Rate_App_Last_Value");
  if (lastAnswer != 0) {
    const auto wait = daysToWait.find(lastAnswer);
    const qint64 answered = preferences().getText("Kavelund_Rate_App_TimeStamp").toLongLong();
    if (wait == daysToWait.end() || DateAndTimeHelper::DaysLapsedSinceDate(answered, false) <= wait->second) return;
  }
  openModal(RateAppModal{});
}

}  // namespace

bool isReadyForEngage() { return isOpen; }

void Engage(const QString& point) {
  const QString decisionPoint = point.toLower();
  if (!isOpen && decisionPoint != DecisionPoints::REWARDED_VIDEO_WORLD_TOUR) return;
  isOpen = false;
  tweens().cancelCalls(gate);
  tween::after(gate, closedFor, [] { isOpen = true; });
  const auto page = [] { return PageManager::Instance().CurrentPageState; };
  const bool isForVideos =
      decisionPoint == DecisionPoints::REWARDED_VIDEOS || decisionPoint == DecisionPoints::REWARDED_VIDEO_WORLD_TOUR;
  Orvane_DeltaDNA::RequestEngagement(decisionPoint, [=, asked = page()](const Json& engagement) {
    if (isForVideos) return RunGameParEngagement(engagement);
    if (page() != asked || !PageManager::Instance().CurrentPage) return;  // no window follows him to another page
    whenUncovered(*PageManager::Instance().CurrentPage, [engagement] {
      if (!News::areWaiting()) RunGameParEngagement(engagement);
    });
  });
}

void EngageWhenReady(const Owner& place, const QString& point) {
  constexpr double pause = 1;  // second
  if (isOpen) return Engage(point);
  tween::after(place, pause, [&place, point] { EngageWhenReady(place, point); });
}

void RunGameParEngagement(const Json& engagement) {
  if (!CheckIfJTokenExists(engagement, "parameters")) return;
  const Json& parameters = engagement["parameters"];
  const Members member(parameters);
  QString action;
  member("action", action);
  OGUtil::Log("ACTION=", action);

  if (action == "app_rating") {
    PopAppRating();
  } else if (action == "show_buy_cash") {
    openModal(CashInjectionModal{});
  } else if (action == "show_store") {
    QString section;
    member("shop_section", section);
    openModal(ShopModal{ShopSection::GetShopSectionType(section, ShopSection::NONE)});
  } else if (action == "bonus_offer") {
    if (CheckIfJTokenExists(parameters, "offer")) openModal(SalesOffersModal{parameters["offer"]});
  } else if (action == "rewarded_video") {
    OffersManager& offers = OffersManager::Instance();
    if (Members{engagement}("transactionID", offers.TransactionId)) offers.SetVideoOfferable(true);
  } else if (action == "rewarded_video_world_tour") {
    OffersManager& offers = OffersManager::Instance();
    if (Members{engagement}("transactionID", offers.TicketTransactionId)) offers.OnVideoAvailabilityChanged.raise();
  }
}

}  // namespace Zarvo::DeltaDNA_Engage
