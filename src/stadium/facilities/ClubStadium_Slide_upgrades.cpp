#include "account/StoredOf.h"
#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "stadium/facilities/ClubStadium_Slide.h"
#include "ui/chrome/Reminders.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

/// What the stadium was worth when the user looked at it last.
struct SeenBoosts {
  Boosts boosts;
};

Json toJson(const SeenBoosts& seen) {
  Json boosts = Json::array();
  for (const std::optional<double>& boost : seen.boosts) boosts.push_back(boost ? Json(*boost) : Json());
  return {{"boosts", boosts}};
}

void read(const Json& json, SeenBoosts& seen) { Members{json}("boosts", seen.boosts); }

StoredOfClub<SeenBoosts> seenBoosts{"stadium-boosts-seen"};

}  // namespace

void ClubStadium_Slide::UpgradeCheck() {
  const Boosts before = seenBoosts.value().boosts;
  seenBoosts = {stadiumData_.boosts};
  const std::optional<UpgradeType> upgrading = stadiumData_.upgrading();
  const double seconds = upgrading ? stadiumData_.of(*upgrading).upgrade_finished : 0;
  builders_.Saw(upgrading ? ConvertUpgradeTypeToString(*upgrading) : QString(), seconds);
  if (upgrading) {
    Reminders::areBuildersBusy = true;
    return SetTimerSeconds(seconds);
  }
  mainCountdown->Pause();
  if (!Reminders::areBuildersBusy) return;
  if (ConvertStringToUpgradeType(stadiumData_.prev_facility) == UpgradeType::PARKING) {
    view->camera.UpdateZoomState(2);
    view->camera.UpdateVerticalCameraPosition(0, StadiumCamera::CameraVerticalPostion::HIGH);
    view->camera.UpdateHorizontalCameraPosition(0, StadiumCamera::CameraHorizontalPostion::POS2);
  }
  Reminders::areBuildersBusy = false;
  UpgradeCompletedAnimation(before);
}

void ClubStadium_Slide::SetTimerSeconds(double seconds) {
  mainCountdown->onZero = text("Clubs/Achievements/complete");
  mainCountdown->Reset().SetSeconds(seconds).Play();
  constexpr qint64 minute = 60;  // with each one that passes it costs less to finish at once
  comesDueIn(std::min(qint64(seconds), qint64(seconds) % minute + 1));
  ShowTimeLeft();
}

void ClubStadium_Slide::ShowTimeLeft() {
  const std::optional<UpgradeType> upgrading = stadiumData_.upgrading();
  if (!upgrading) return;
  const QString time = mainCountdown->SecondsToTimeString(mainCountdown->seconds - mainCountdown->GetTimePassed());
  LabelOf(*upgrading)->ShowUpgrading(*upgrading, time);
  if (panel->Type() == *upgrading) panel->ShowTimeLeft(time);
}

void ClubStadium_Slide::UpgradeCompletedAnimation(const Boosts& before) {
  sounds().stadiumUpgradeStampAndCountingUp.Play();
  topBar().SetTopBarBlocking(true);
  upgradeDoneBanner->celebrate([] { topBar().SetTopBarBlocking(false); });
  banner->celebrate(before, stadiumData_.boosts);
  topBar().buttonBack->setActive(true);
}
