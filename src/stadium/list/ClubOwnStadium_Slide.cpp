#include "stadium/list/ClubOwnStadium_Slide.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/Tween.h"
#include "stadium/facilities/UpgradeNotes.h"
#include "stadium/list/StadiumUpgradeCellView.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/Reminders.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/ClubModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

/// How the device remembers a kind of boost.
constexpr std::array<const char*, boostKinds> boostNumbers{"1", "2", "4", "3"};

}  // namespace

void ClubOwnStadium_Slide::componentComplete() {
  Slide::componentComplete();
  scroller->AddKind<StadiumUpgradeCellView>([this](const StadiumUpgradeCellData& facility) {
    sounds().generalClickOnButtonDown.Play();
    Choose(facility.type);
  });
  infoBox->btnUpgrade->ButtonClick = [this] {
    const StadiumUpgradeCellData* facility = stadium_.find(chosen_);
    if (!facility) return;
    infoBox->btnUpgrade->SetBusy(true);
    builders_.UpgradeFacility(chosen_, double(facility->upgradeCost.value_or(0)));
  };
  builders_.OnCame.add(*this, [this](const QString& type) { OnCame(type); });
  builders_.OnAnswered.add(*this, [this] { LoadData(); });
  banner->buttonEdit->ButtonClick = [] {
    const Zarvo::Club& club = ownClub();
    openModal(ClubInfoModal{.info = ClubInfoModal::Stadium, .first = club.stadium, .second = club.city});
  };
  countdownObj->OnCountdownUpdate.add(*this, [this](double) { ShowCountdown(); });
  countdownObj->onZero = text("Clubs/Achievements/complete");
}

void ClubOwnStadium_Slide::OnShow() {
  welcomeToStadium();
  Alerts::HideStadiumNotif();
  LoadData();
}

void ClubOwnStadium_Slide::onDisable() {
  topBar().SetTopBarBlocking(false);
  Slide::onDisable();
}

void ClubOwnStadium_Slide::LoadData() {
  waiting->Load<StadiumListReply>([this](const StadiumListReply& reply) {
    ShowStadium(reply);
    return soonest({reply.building() ? qint64(reply.building()->buildingTimer) : 0});
  });
}

void ClubOwnStadium_Slide::ShowStadium(const StadiumListReply& reply) {
  const bool wasBuilding = stadium_.building() != nullptr;
  stadium_ = reply;
  banner->show(reply.boosts);
  ShowNextLevel();
  Reminders::stadiumLevel = reply.level;
  if (reply.level <= 1 && !Reminders::areBuildersBusy) {
    Reminders::stadiumSince = gameClock().utcNow().toString(Qt::ISODate);
  }

  const StadiumUpgradeCellData* building = reply.building();
  builders_.Saw(building ? building->type : QString(), building ? double(building->buildingTimer) : 0);
  if (building) {
    Reminders::areBuildersBusy = true;
    countdownObj->Reset().SetSeconds(double(building->buildingTimer)).Play();
    wasBuilding ? Choose(chosen_) : GoTo(building->type);
  } else {
    countdownObj->Pause();
    const StadiumUpgradeCellData* best = reply.bestUpgrade(DataManager::Instance().CASH);
    if (chosen_.isEmpty() && !reply.facilities.empty())
      GoTo(best ? best->type : reply.facilities.front().type);
    else
      Choose(chosen_);
    CelebrateFinished();
  }
  ShowCountdown();
  StadiumWorld::build(*this, reply.levels(), lookOf(reply.appearance),
                      [this](std::shared_ptr<StadiumWorld> world) { ShowWorld(std::move(world)); });
}

void ClubOwnStadium_Slide::ShowWorld(std::shared_ptr<StadiumWorld> world) {
  constexpr Camera wholeStadium{.eye = {-150, 300, 420}, .target = {0, 0, -10}, .fieldOfView = 27};
  constexpr double islandFormat = 2.2;
  world_ = std::move(world);
  currStadiumImg->show(world_, wholeStadium, islandFormat);
  Choose(chosen_);
}

void ClubOwnStadium_Slide::Choose(const QString& type) {
  if (type != chosen_) infoBox->btnUpgrade->CancelConfirmAnimation(true);
  chosen_ = type;
  for (StadiumUpgradeCellData& facility : stadium_.facilities) {
    facility.world = world_;
    facility.isChosen = facility.type == type;
  }
  scroller->SetRows(stadium_.facilities, true);
  const StadiumUpgradeCellData* facility = stadium_.find(type);
  infoBox->setActive(facility);
  if (facility) infoBox->show(*facility, stadium_.building() != nullptr);
}

/// What the stadium becomes; the highest has nothing above it.
void ClubOwnStadium_Slide::ShowNextLevel() {
  constexpr int levelsOfFacilities = 5;  // in each of the stadium's own
  const int next = stadium_.level + 1;
  const QString name = nameOfStadium(next);
  nextStadium->setActive(!name.isEmpty());
  if (name.isEmpty()) return;
  nextLevelHeader->setText(name);
  nextStadiumImg->show(island::evenLevels(next * levelsOfFacilities), lookOf(stadium_.appearance));
}

void ClubOwnStadium_Slide::GoTo(const QString& type) {
  Choose(type);
  const auto found = std::ranges::find(stadium_.facilities, type, &StadiumUpgradeCellData::type);
  const int row = int(found - stadium_.facilities.begin());
  const bool isInSight = row >= scroller->FirstVisibleIndex() && row < scroller->LastVisibleIndex();
  if (!isInSight) scroller->JumpToDataIndex(row);
}

void ClubOwnStadium_Slide::ShowCountdown() {
  const StadiumUpgradeCellData* building = stadium_.building();
  const double left = countdownObj->seconds - countdownObj->GetTimePassed();
  infoBox->showTimeLeft(building ? building->name() : QString(),
                        building ? countdownObj->SecondsToTimeString(left) : QString());
}

void ClubOwnStadium_Slide::OnCame(const QString& type) {
  tween::after(*this, 0.1, [] { sounds().clubStaffBoosterAdded.Play(); });
  tween::after(*this, 0.2, [] { sounds().youthPackExplodes.Play(); });
  UpgradeNotes::facility = type;
  const StadiumUpgradeCellData* facility = stadium_.find(type);
  std::size_t kind = 0;
  for (UpgradeNotes::Gain& gain : UpgradeNotes::gains) {
    while (kind < boostKinds && !(facility && facility->nextLevel[kind])) ++kind;
    gain.boost = kind < boostKinds ? boostNumbers[kind] : "0";
    gain.value = kind < boostKinds ? *facility->nextLevel[kind] : 0;
    ++kind;
  }
}

/// At the end of the countdown, or at a later visit.
void ClubOwnStadium_Slide::CelebrateFinished() {
  const StadiumUpgradeCellData* facility = stadium_.find(UpgradeNotes::facility);
  if (!Reminders::areBuildersBusy || !facility) return;
  Boosts before = stadium_.boosts;
  for (const UpgradeNotes::Gain& gain : UpgradeNotes::gains) {
    const auto kind = std::size_t(std::ranges::find(boostNumbers, QString(gain.boost)) - boostNumbers.begin());
    if (kind < boostKinds && before[kind]) *before[kind] -= gain.value;
  }
  Reminders::areBuildersBusy = false;
  UpgradeNotes::facility = "0";
  GoTo(facility->type);
  sounds().stadiumUpgradeStampAndCountingUp.Play();
  topBar().SetTopBarBlocking(true);
  upgradeDoneBanner->celebrate([] { topBar().SetTopBarBlocking(false); });
  banner->celebrate(before, stadium_.boosts);
}
