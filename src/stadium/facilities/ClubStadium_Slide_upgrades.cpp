#include "account/DataManager.h"
#include "core/config/ConfigManager.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/scene/childrenOf.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "stadium/facilities/ClubStadium_Slide.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/TutorialProgress.h"

// Upgrades are paid for: each is asked for once. When the answer is lost, the stadium itself tells whether the builders
// came.

static bool isRefused(const Json& reply) {
  return JsonUtilityFunctions::CheckIfJTokenExists(reply, "error") ||
         !JsonUtilityFunctions::CheckIfJTokenExists(reply, "data");
}

void ClubStadium_Slide::UpgradeFacility(UpgradeType facility) {
  panel->buttonUpgrade->SetBusy(true);
  const auto onReply = [this, facility](const Json& reply) {
    if (isRefused(reply)) return OnRefused(reply);
    const Members data(reply.at("data"));
    double seconds = 0;
    bool showNotification = false;
    data("upgrade_finished", seconds);
    data("show_notification", showNotification);
    BuildersCame(facility, seconds, showNotification);
    RefreshData();
  };
  const auto onLost = [this, facility](const QString&) {
    asked_ = facility;
    RefreshData();
  };
  APICallManager::Instance().PostNoRepost(
      {{"facility_name", ConvertUpgradeTypeToString(facility)}, {"bypass_stadium_lvl", "true"}},
      "club/upgrade-facility", {*this, onReply}, {*this, onLost});
}

void ClubStadium_Slide::BuildersCame(UpgradeType facility, double seconds, bool showNotification) {
  if (!TutorialProgress::IsEventCompleted(TutorialEvent::STADIUM_FIRST_UPGRADE)) {
    Orvane_DeltaDNA::SendTutEvent("tut_upgradeFacility");
    TutorialProgress::MarkEventAsCompleted(TutorialEvent::STADIUM_FIRST_UPGRADE);
  }
  SaveCurrentBoostValuesToDatamanager();
  if (seconds <= 0 || !showNotification) return;
  using enum LocalNotificationHelper::NotificationType;
  LocalNotificationHelper::Schedule(STADIUM_UPGRADE_DONE, qint64(seconds), reminderOf(facility));
}

void ClubStadium_Slide::SkipUpgrade(UpgradeType facility) {
  panel->buttonSkip->SetBusy(true);
  const auto onReply = [this, facility](const Json& reply) {
    if (isRefused(reply)) return OnRefused(reply);
    LocalNotificationHelper::CancelSheduledNotification(reminderOf(facility));
    PageManager::Instance().ReloadPage();
  };
  APICallManager::Instance().PostNoRepost({{"facility_name", ConvertUpgradeTypeToString(facility)}},
                                          "club/skip-facility-upgrade-time", {*this, onReply},
                                          {*this, [this](const QString&) { RefreshData(); }});
}

/// Missing credits and cash are told wherever they are missing.
void ClubStadium_Slide::OnRefused(const Json& reply) {
  QString error;
  Members(reply).ifReadable("error", error);
  if (error == "not_enough_cash") {
    ModalConfig::PopStaffModal(StaffMembers::PRESIDENT, translations().text("Staff/Staff_modals/Not enough cash"));
  } else if (error != "not_enough_credits") {
    ModalConfig::PopFailure();
  }
  RefreshData();
}

void ClubStadium_Slide::SaveCurrentBoostValuesToDatamanager() const {
  DataManager& user = DataManager::Instance();
  user.StadiumInjuryReduction = float(boostOf(Boost::InjuryReduction));
  user.StadiumMatchRevenue = float(boostOf(Boost::MatchRevenue));
  user.StadiumSponsorBoost = float(boostOf(Boost::SponsorRevenue));
  user.StadiumHomeAdvantage = float(boostOf(Boost::HomeAdvantage));
}

void ClubStadium_Slide::UpgradeCheck() {
  DataManager& user = DataManager::Instance();
  const std::optional<UpgradeType> upgrading = stadiumData_.upgrading();
  const bool haveBuildersCome = asked_ && upgrading == asked_;
  if (haveBuildersCome) BuildersCame(*asked_, stadiumData_.of(*asked_).upgrade_finished, true);
  asked_.reset();
  if (upgrading) {
    user.StadiumDataUpgradeInProgress = true;
    return SetTimerSeconds(stadiumData_.of(*upgrading).upgrade_finished);
  }
  mainCountdown->Pause();
  if (!user.StadiumDataUpgradeInProgress) return;
  if (isFacilityShowing_) ToggleLayout();
  if (ConvertStringToUpgradeType(stadiumData_.prev_facility) == UpgradeType::PARKING) {
    view->camera.UpdateZoomState(2);
    view->camera.UpdateVerticalCameraPosition(0, StadiumCamera::CameraVerticalPostion::HIGH);
    view->camera.UpdateHorizontalCameraPosition(0, StadiumCamera::CameraHorizontalPostion::POS2);
  }
  user.StadiumDataUpgradeInProgress = false;
  UpgradeCompletedAnimation();
}

void ClubStadium_Slide::SetTimerSeconds(double seconds) {
  mainCountdown->onZero = translations().text("Clubs/Achievements/complete");
  mainCountdown->Reset().SetSeconds(seconds).Play();
  mainCountdown->OnCountdownEnd.set(*this, [](double) {
    ConfigManager::Instance().soundConfig.stadiumUpgradeStampAndCountingUp.Play();
    PageManager::Instance().ReloadPage();
  });
  ShowTimeLeft();
}

void ClubStadium_Slide::ShowTimeLeft() {
  const std::optional<UpgradeType> upgrading = stadiumData_.upgrading();
  if (!upgrading) return;
  const QString time = mainCountdown->SecondsToTimeString(mainCountdown->seconds - mainCountdown->GetTimePassed());
  labelOf(*upgrading)->ShowUpgrading(*upgrading, time);
  if (panel->type() == *upgrading) panel->ShowTimeLeft(time);
}

void ClubStadium_Slide::UpgradeCompletedAnimation() {
  const DataManager& user = DataManager::Instance();
  const std::array before{user.StadiumMatchRevenue, user.StadiumHomeAdvantage, user.StadiumInjuryReduction,
                          user.StadiumSponsorBoost};
  TopAppBar& bar = *PageManager::Instance().topAppBar;
  bar.SetTopBarBlocking(true);
  upgradeDoneBanner->Celebrate([&bar] { bar.SetTopBarBlocking(false); });
  const std::vector<BoostCounter*> counters = childrenOf<BoostCounter>(*boosts);
  for (std::size_t i = 0; i < boostKinds; ++i) {
    if (double(before[i]) == boostOf(Boost(i))) continue;
    counters[i]->AnimateStadiumBoostValues(double(before[i]), boostOf(Boost(i)));
  }
  bar.buttonBack->setActive(true);
}
