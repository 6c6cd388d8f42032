#include "stadium/facilities/Builders.h"

#include "core/net/APICallManager.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/chrome/Alerts.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/TutorialProgress.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

static bool isRefused(const Json& reply) {
  return CheckIfJTokenExists(reply, "error") || !CheckIfJTokenExists(reply, "data");
}

void Builders::UpgradeFacility(const QString& facility, Http::Fields more) {
  if (std::exchange(isOrdering_, true)) return;
  const auto onReply = [this, facility](const Json& reply) {
    if (isRefused(reply)) return refused(reply);
    const Members data(reply.at("data"));
    double seconds = 0;
    bool showNotification = false;
    data("upgrade_finished", seconds);
    data("show_notification", showNotification);
    came(facility, seconds, showNotification);
    OnAnswered.raise();
  };
  const auto onLost = [this, facility](const QString&) {
    lost_ = facility;
    OnAnswered.raise();
  };
  more.emplace_back("facility_name", facility);
  APICallManager::Instance().PostNoRepost(more, "club/upgrade-facility", {*this, onReply}, {*this, onLost});
}

void Builders::came(const QString& facility, double seconds, bool showNotification) {
  if (!TutorialProgress::IsEventCompleted(TutorialEvent::STADIUM_FIRST_UPGRADE)) {
    Orvane_DeltaDNA::SendTutEvent("tut_upgradeFacility");
    TutorialProgress::MarkEventAsCompleted(TutorialEvent::STADIUM_FIRST_UPGRADE);
  }
  OnCame.raise(facility);
  if (seconds <= 0 || !showNotification) return;
  using enum LocalNotificationHelper::NotificationType;
  LocalNotificationHelper::Schedule(STADIUM_UPGRADE_DONE, qint64(seconds),
                                    reminderOf(ConvertStringToUpgradeType(facility)));
}

void Builders::Saw(const QString& facility, double seconds) {
  isOrdering_ = false;
  for (int i = 0; i < upgradeTypes; ++i) {
    const UpgradeType type = UpgradeType(i);
    if (ConvertUpgradeTypeToString(type) != facility) {
      LocalNotificationHelper::CancelSheduledNotification(reminderOf(type));  // the builders have gone
    }
  }
  const bool haveCome = !lost_.isEmpty() && lost_ == facility;
  lost_.clear();
  if (haveCome) came(facility, seconds, true);
}

void Builders::SkipUpgrade(const QString& facility) {
  if (std::exchange(isOrdering_, true)) return;
  const auto onReply = [this](const Json& reply) {
    isRefused(reply) ? refused(reply) : PageManager::Instance().ReloadPage();
  };
  APICallManager::Instance().PostNoRepost({{"facility_name", facility}}, "club/skip-facility-upgrade-time",
                                          {*this, onReply}, {*this, [this](const QString&) { OnAnswered.raise(); }});
}

/// Missing credits and cash are told wherever they are missing.
void Builders::refused(const Json& reply) {
  QString error;
  Members(reply).ifReadable("error", error);
  if (error == "not_enough_cash") {
    ModalConfig::PopStaffModal(StaffMembers::PRESIDENT, translations().text("Staff/Staff_modals/Not enough cash"));
  } else if (error != "not_enough_credits") {
    ModalConfig::PopFailure();
  }
  OnAnswered.raise();
}

void welcomeToStadium() {
  using enum TutorialEvent;
  const auto isDone = TutorialProgress::IsEventCompleted;
  if (!isDone(TRANSFER_AFTER_TUT_DONE_SHOW_ALERT) || !isDone(TRANSFER_AFTER_TUT_DONE_COMPLETED) ||
      isDone(STADIUM_AFTER_TRANSFER_TWO_DONE)) {
    return;
  }
  TutorialProgress::MarkEventAsCompleted(STADIUM_AFTER_TRANSFER_TWO_DONE);
  Alerts::HideStadiumNotif();
  ModalConfig::PopStaffModal(StaffMembers::STADIUM_MANAGER, translations().text("Staff/Staff_modals/stadium"));
}
