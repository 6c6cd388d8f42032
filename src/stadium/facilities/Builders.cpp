#include "stadium/facilities/Builders.h"

#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "stadium/StadiumReply.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/Reminders.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"

namespace {

void remind(const QString& facility, double seconds) {
  if (seconds <= 0) return;
  using enum LocalNotificationHelper::NotificationType;
  LocalNotificationHelper::Schedule(STADIUM_UPGRADE_DONE, qint64(seconds),
                                    reminderOf(ConvertStringToUpgradeType(facility)));
}

/// The builders may have come and gone before a lost answer is asked for again.
bool hasRisen(UpgradeType facility, const StadiumReply& now, const StadiumReply& before) {
  return now.of(facility).level > before.of(facility).level;
}

const ProofFor upgrades{"club/upgrade-facility", [](const Order& order) {
                          const auto haveCome = [type = ConvertStringToUpgradeType(order.field("facility_name"))](
                                                    const StadiumReply& now, const Purse&, const StadiumReply& before) {
                            return now.upgrading() == type || hasRisen(type, now, before);
                          };
                          return proofFrom<StadiumReply>(haveCome);
                        }};
const ProofFor skips{"club/skip-facility-upgrade-time", [](const Order& order) {
                       const auto isFinished = [type = ConvertStringToUpgradeType(order.field("facility_name"))](
                                                   const StadiumReply& now, const Purse& purse,
                                                   const StadiumReply& before) -> std::optional<bool> {
                         if (!hasRisen(type, now, before)) return false;
                         const Facility& then = before.of(type);
                         const bool hadTime =
                             double(purse.age()) >= then.upgrade_finished;  // without being paid for it
                         return hadTime ? purse.hasPaid(then.instant_upgrade_cost) : true;
                       };
                       return proofFrom<StadiumReply>(isFinished);
                     }};

}  // namespace

void Builders::UpgradeFacility(const QString& facility, double cash, Http::Fields more) {
  if (std::exchange(isOrdering_, true)) return;
  const UpgradeType type = ConvertStringToUpgradeType(facility);
  const auto isAsCheap = [type, cash](const StadiumReply& now) { return now.of(type).upgrade_cost <= cash; };
  const auto onGranted = [this, facility, type](const Json& reply) {
    const Members data(reply.at("data"));
    double seconds = 0;
    bool showNotification = false;
    data("show_notification", showNotification);
    // The answer was lost; this reply is the stadium's, which has no "show_notification".
    if (!data("upgrade_finished", seconds)) {
      seconds = recordFrom<StadiumReply>(reply.at("data")).of(type).upgrade_finished;
      showNotification = true;
    }
    came(facility, seconds, showNotification);
    OnAnswered.raise();
  };
  more.emplace_back("facility_name", facility);
  placeOrder({.call = {"club/upgrade-facility", std::move(more)},
              .onlyIf = proofFrom<StadiumReply>(isAsCheap),
              .stage = qint64(cash),
              .onGranted = {*this, onGranted},
              .onRefused = {*this, [this](const Order::Refusal& refusal) { refused(refusal); }}});
}

void Builders::came(const QString& facility, double seconds, bool showNotification) {
  if (isFirstTime(TutorialEvent::STADIUM_FIRST_UPGRADE)) Orvane_DeltaDNA::SendTutEvent("tut_upgradeFacility");
  Reminders::areBuildersBusy = true;
  OnCame.raise(facility);
  if (showNotification) remind(facility, seconds);
}

void Builders::Saw(const QString& facility, double seconds) {
  isOrdering_ = false;
  if (!Reminders::areBuildersBusy) remind(facility, seconds);  // the answer to the order came when the page was gone
  for (int i = 0; i < upgradeTypes; ++i) {
    const UpgradeType type = UpgradeType(i);
    if (ConvertUpgradeTypeToString(type) != facility) {
      LocalNotificationHelper::CancelSheduledNotification(reminderOf(type));  // the builders have gone
    }
  }
}

void Builders::SkipUpgrade(const QString& facility, int credits) {
  if (std::exchange(isOrdering_, true)) return;
  const UpgradeType type = ConvertStringToUpgradeType(facility);
  const auto isAsCheap = [type, credits](const StadiumReply& now) {
    return now.of(type).instant_upgrade_cost <= credits;
  };
  placeOrder({.call = {"club/skip-facility-upgrade-time", {{"facility_name", facility}}},
              .onlyIf = proofFrom<StadiumReply>(isAsCheap),
              .onGranted = {*this, [](const Json&) { PageManager::Instance().ReloadPage(); }},
              .onRefused = {*this, [this](const Order::Refusal& refusal) { refused(refusal); }}});
}

void Builders::refused(const Order::Refusal& refusal) {
  refusal.Tell();
  OnAnswered.raise();
}

void welcomeToStadium() {
  using enum TutorialEvent;
  if (!isDone(TRANSFER_AFTER_TUT_DONE_SHOW_ALERT) || !isDone(TRANSFER_AFTER_TUT_DONE_COMPLETED) ||
      isDone(STADIUM_AFTER_TRANSFER_TWO_DONE)) {
    return;
  }
  markDone(STADIUM_AFTER_TRANSFER_TWO_DONE);
  Alerts::HideStadiumNotif();
  ModalConfig::PopStaffModal(StaffMembers::STADIUM_MANAGER, text("Staff/Staff_modals/stadium"));
}
