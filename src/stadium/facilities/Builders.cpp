/*
 * Places orders to upgrade a facility or to skip the waiting time, and keeps the reminders on the
 * device in step with the builders. A granted upgrade passes through Came(), which raises OnCame,
 * and then raises OnAnswered so that listeners load the stadium again; a granted skip reloads the
 * page. Both kinds of order share isOrdering_, which stays set after a grant or a refusal until
 * Saw() reports a loaded stadium.
 */
#include "stadium/facilities/Builders.h"

#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "stadium/StadiumReply.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/Reminders.h"
#include "ui/lessons/sayOnce.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/LevelUp.h"

namespace {

void remind(const QString& facility, double seconds) {
  // No time left means that there is nothing to wait for, so no reminder is scheduled.
  if (seconds <= 0) return;
  using enum LocalNotificationHelper::NotificationType;
  LocalNotificationHelper::Schedule(STADIUM_UPGRADE_DONE, qint64(seconds),
                                    reminderOf(ConvertStringToUpgradeType(facility)));
}

/// The builders may have come and gone before a lost answer is asked for again.
bool hasRisen(UpgradeType facility, const StadiumReply& now, const StadiumReply& before) {
  return now.of(facility).level > before.of(facility).level;
}

/// What is told of builders who have come. After a lost answer the stadium itself tells it.
struct BuildersReply {
  std::optional<double> seconds;
  bool showNotification = false;
  StadiumReply stadium;
};

void read(const Json& json, BuildersReply& reply) {
  const Members member(json);
  member("show_notification", reply.showNotification);
  // Without "upgrade_finished" the same JSON is read as a whole stadium, and `seconds` stays empty
  // as the mark of that case.
  if (!member("upgrade_finished", reply.seconds)) read(json, reply.stadium);
}

/// The facility that the order is about.
UpgradeType facilityOf(const Order& order) { return ConvertStringToUpgradeType(order.field("facility_name")); }

/// The next level counts from the day on which the builders come.
const LevelUp<StadiumReply> upgrades{
    "club/upgrade-facility",
    [](const StadiumReply& stadium, const Order& order) {
      const UpgradeType type = facilityOf(order);
      // Level 3 with builders at work counts as 4, and so does level 4 once they have gone. The
      // proof thus doesn't depend on when the stadium is asked for.
      return stadium.of(type).level + (stadium.upgrading() == type);
    },
    [](const StadiumReply& stadium, const Order& order) { return stadium.of(facilityOf(order)).upgrade_cost; }};
const ProofFor skips{
    "club/skip-facility-upgrade-time", isInClub, [](const Order& order) {
      const auto isFinished = [type = facilityOf(order)](const StadiumReply& now, const Purse& purse,
                                                         const StadiumReply& before) -> std::optional<bool> {
        if (!hasRisen(type, now, before)) return false;
        const Facility& then = before.of(type);
        // A risen level proves a skip only if the time can't have run out by itself. With 30
        // seconds left and an age of 12 the skip must have worked; with an age of 40 the payment
        // decides.
        const bool hadTime = double(purse.age()) >= then.upgrade_finished;  // without being paid for it
        return hadTime ? purse.hasPaid(then.instant_upgrade_cost) : true;
      };
      return proofFrom<StadiumReply>(isFinished);
    }};

}  // namespace

void Builders::UpgradeFacility(const QString& facility, double cash, Http::Fields more) {
  // exchange() sets the flag and tells whether it was set before, so a second tap ends here.
  if (std::exchange(isOrdering_, true)) return;
  const auto onGranted = [this, facility](const BuildersReply& reply) {
    const double seconds =
        reply.seconds ? *reply.seconds : reply.stadium.of(ConvertStringToUpgradeType(facility)).upgrade_finished;
    // A stadium read after a lost answer carries no word on notifications, so the reminder is then
    // scheduled anyway.
    Came(facility, seconds, reply.showNotification || !reply.seconds);
    OnAnswered.raise();
  };
  // Needed beyond the request itself: facilityOf() reads this field to find out which facility the
  // order is about.
  more.emplace_back("facility_name", facility);
  Order order = upgrades.orderFor(cash, std::move(more));
  order.onGranted = {*this, onGranted};
  order.onRefused = {*this, [this](const Order::Refusal& refusal) { Refused(refusal); }};
  placeOrder(std::move(order));
}

void Builders::Came(const QString& facility, double seconds, bool showNotification) {
  if (isFirstTime(TutorialEvent::STADIUM_FIRST_UPGRADE)) Orvane_DeltaDNA::SendTutEvent("tut_upgradeFacility");
  // Set before OnCame, so that listeners already find the builders busy, and Saw() doesn't
  // schedule the reminder again.
  Reminders::areBuildersBusy = true;
  OnCame.raise(facility);
  if (showNotification) remind(facility, seconds);
}

void Builders::Saw(const QString& facility, double seconds) {
  isOrdering_ = false;
  if (!Reminders::areBuildersBusy) remind(facility, seconds);  // the answer to the order came when the page was gone
  for (int i = 0; i < upgradeTypes; ++i) {
    const UpgradeType type = UpgradeType(i);
    // Only the named facility keeps its reminder. A name that matches none of the ten cancels them
    // all.
    if (ConvertUpgradeTypeToString(type) != facility) {
      LocalNotificationHelper::CancelSheduledNotification(reminderOf(type));  // the builders have gone
    }
  }
}

void Builders::SkipUpgrade(const QString& facility, int credits) {
  if (std::exchange(isOrdering_, true)) return;
  const UpgradeType type = ConvertStringToUpgradeType(facility);
  // The price may have changed since it was shown: for 20 credits seen, 18 passes but 25 doesn't.
  const auto isAsCheap = [type, credits](const StadiumReply& now) {
    return now.of(type).instant_upgrade_cost <= credits;
  };
  placeOrder({.call = {"club/skip-facility-upgrade-time", {{"facility_name", facility}}},
              .ifLost = skips,
              .onlyIf = proofFrom<StadiumReply>(isAsCheap),
              .onGranted = {*this, [] { PageManager::Instance().ReloadPage(); }},
              .onRefused = {*this, [this](const Order::Refusal& refusal) { Refused(refusal); }}});
}

void Builders::Refused(const Order::Refusal& refusal) {
  refusal.tell();
  // The stadium is loaded again after a refusal, too; otherwise isOrdering_ would stay set and
  // block further orders.
  OnAnswered.raise();
}

void welcomeToStadium() {
  using enum TutorialEvent;
  // Both steps of the transfer lesson must be done, or the welcome would come too early.
  if (!isDone(TRANSFER_AFTER_TUT_DONE_SHOW_ALERT) || !isDone(TRANSFER_AFTER_TUT_DONE_COMPLETED)) return;
  sayOnce(STADIUM_AFTER_TRANSFER_TWO_DONE, StaffMembers::STADIUM_MANAGER, text("Staff/Staff_modals/stadium"),
          "Misc/Buttons/Okay", Alerts::HideStadiumNotif);
}
