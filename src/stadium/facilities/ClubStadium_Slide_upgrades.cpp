#include "account/DataManager.h"
#include "core/config/ConfigManager.h"
#include "platform/Translations.h"
#include "stadium/facilities/ClubStadium_Slide.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/navigation/PageManager.h"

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
  const double seconds = upgrading ? stadiumData_.of(*upgrading).upgrade_finished : 0;
  builders_.Saw(upgrading ? ConvertUpgradeTypeToString(*upgrading) : QString(), seconds);
  if (upgrading) {
    user.StadiumDataUpgradeInProgress = true;
    return SetTimerSeconds(seconds);
  }
  mainCountdown->Pause();
  if (!user.StadiumDataUpgradeInProgress) return;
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
  const Boosts before{user.StadiumMatchRevenue, user.StadiumHomeAdvantage, user.StadiumInjuryReduction,
                      user.StadiumSponsorBoost};
  TopAppBar& bar = *PageManager::Instance().topAppBar;
  bar.SetTopBarBlocking(true);
  upgradeDoneBanner->Celebrate([&bar] { bar.SetTopBarBlocking(false); });
  banner->Celebrate(before, stadiumData_.boosts);
  bar.buttonBack->setActive(true);
}
