#include "club/staff/ClubStaff_Slide.h"

#include <numeric>

#include "account/OwnClub.h"
#include "account/PlayerPrefsHelper.h"
#include "account/Unlocked.h"
#include "club/staff/StaffPerks.h"
#include "core/config/ConfigManager.h"
#include "core/sound/SoundConfig.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/childrenOf.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/Reminders.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/lessons/sayOnce.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/whenUncovered.h"
#include "ui/orders/LevelUp.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

using namespace StaffMembers;

/// In the row of the screen.
constexpr std::array jobOrder{PRESIDENT, SPORTING_DIRECTOR, FINANCIAL_DIRECTOR, ASSISTANT_MANAGER,
                              PHYSIO,    STADIUM_MANAGER,   SECRETARY,          YOUTH_ACADEMY_COACH};
constexpr int levelThatMayReset = 10;

bool isHired(int role) { return std::ranges::count(hired(), role) > 0; }

APICallManager::Call staffQuestion() {
  return {"personnel/get-personnel2", {{"club_id", QString::number(ownClub().id)}}};
}

/// New boosters also come with time, but nobody forgets what he has learnt.
int levelsOf(const PersonnelReply& staff) {
  return std::accumulate(staff.personnel.begin(), staff.personnel.end(), 0,
                         [](int sum, const PersonnelObject& member) { return sum + member.level; });
}

/// It costs a booster.
const LevelUp<PersonnelReply> boosters{"club/add-booster",
                                       [](const PersonnelReply& staff, const Order& order) {
                                         return staff.memberOf(order.field("personnel_type").toInt()).level;
                                       },
                                       [](const PersonnelReply&) { return 0; }, staffQuestion};
const ProofFor resets{"club/reset-boosters", isInClub, [](const Order& order) {
                        const auto isReset = [before = order.shownFigure](const PersonnelReply& now) {
                          return levelsOf(now) < before;
                        };
                        return proofFrom<PersonnelReply>(staffQuestion(), isReset);
                      }};
const ProofFor hires{"personnel/hire-personnel", isInClub, [](const Order& order) {
                       const auto isThere = [role = order.field("type").toInt()](const PersonnelReply& now) {
                         return now.unlock && now.unlock->unlockedPersonnel &&
                                std::ranges::count(*now.unlock->unlockedPersonnel, role) > 0;
                       };
                       return proofFrom<PersonnelReply>(staffQuestion(), isThere);
                     }};

void explainBoosters() {
  sayOnce(
      TutorialEvent::CLUB_STAFF, SECRETARY,
      text("Staff/Staff_modals/The secretary booster gives you").replace("[creditsicon]", SpriteHelper::CREDIT_COIN),
      "Misc/Buttons/Great");
}

}  // namespace

QString ClubStaff_Slide::GetSlideName() const { return text("Clubs/Club") + " - " + text("Staff/Staff"); }

void ClubStaff_Slide::componentComplete() {
  Slide::componentComplete();
  buttonLevelUp->ButtonClick = [this] { IncreaseLevel(); };
  resetStaffButton->ButtonClick = [this] {
    openModal(ConfirmModal{
        .term = "Staff/StaffBooster/Reset", .onConfirm = {*this, [this] { ResetStaff(); }}, .price = reply_.resetCost});
  };
  stairs->onValueChanged.add(*this, [this](double) { TellLevel(); });
  for (ClubStaffHires* card : {hireLeft, hireRight}) {
    card->hireButton->ButtonClick = [this, card] { TryAndHire(*card); };
  }
  const std::vector<StaffPlace*> all = Jobs();
  for (std::size_t i = 0; i < all.size(); ++i) {
    all[i]->ButtonClick = [this, role = jobOrder[i]] { Choose(role); };
  }
}

std::vector<StaffPlace*> ClubStaff_Slide::Jobs() const { return childrenOf<StaffPlace>(*places); }

StaffPlace& ClubStaff_Slide::JobOf(int role) const {
  return *Jobs().at(std::size_t(std::ranges::find(jobOrder, role) - jobOrder.begin()));
}

void ClubStaff_Slide::onEnable() {
  Slide::onEnable();
  PlayerPrefsHelper::MarkAsComplete(PlayerPrefsEvent::FORCED_ALERT_ON_STAFF_SHOWN);
  Alerts::RemoveAlert(Alerts::AlertType::Personnel_LevelUp);
}

void ClubStaff_Slide::OnShow() { LoadData(); }

void ClubStaff_Slide::LoadData() {
  waiting->Load<PersonnelReply>(staffQuestion(), [this](const PersonnelReply& reply) {
    OnData(reply);
    return soonest({reply.unlock ? reply.unlock->toNextPersonnel.value_or(0) : 0});
  });
}

void ClubStaff_Slide::OnData(const PersonnelReply& reply) {
  reply_ = reply;
  toldAt_ = gameClock().unixTime();
  const auto unlock = reply.unlock.value_or(PersonnelReply::Unlock());
  if (unlock.unlockedPersonnel) hired() = *unlock.unlockedPersonnel;
  const auto first = std::ranges::find_if(jobOrder, isHired);
  if (!isHired(staffType_) && first != jobOrder.end()) staffType_ = *first;
  if (reply.unlock) RememberUnlock(unlock);
  if (reply_.memberOf(YOUTH_ACADEMY_COACH).level == PersonnelObject::highestLevel) {
    Unlocked::youthWishes.mark();
  }
  const bool isComplete = hired().size() >= jobOrder.size();
  const bool mayHire = !isComplete && unlock.toNextPersonnel && *unlock.toNextPersonnel <= 0;
  ShowStaff();
  if (mayHire && !unlock.available.empty()) OfferHires(unlock.available);
}

/// Kept for the reminder that somebody new can be hired.
void ClubStaff_Slide::RememberUnlock(const PersonnelReply::Unlock& unlock) const {
  if (hired().size() >= jobOrder.size()) {
    Reminders::secondsToNextStaff = 0;
  } else if (unlock.toNextPersonnel) {
    Reminders::staffSince = gameClock().utcNow().toString(Qt::ISODate);
    Reminders::secondsToNextStaff = int(*unlock.toNextPersonnel);
  }
}

// --- Those who are there ---

void ClubStaff_Slide::ShowStaff() {
  staffView->setActive(true);
  staffView->setOpacity(1);
  hireView->setActive(false);
  const qint64 gone = gameClock().unixTime() - toldAt_;
  const qint64 wait = reply_.unlock ? reply_.unlock->toNextPersonnel.value_or(0) - gone : 0;
  bool isNext = wait > 0;  // the first empty place shows the countdown
  const std::vector<StaffPlace*> all = Jobs();
  for (std::size_t i = 0; i < all.size(); ++i) {
    const int role = jobOrder[i];
    all[i]->show(role, reply_.memberOf(role).level, isHired(role), role == staffType_);
    const bool waits = isNext && !isHired(role);
    if (waits) isNext = false;
    waits ? all[i]->wait(wait) : all[i]->waitNoMore();
  }
  ShowChosen();
  ShowExperience();
}

void ClubStaff_Slide::Choose(int role) {
  if (role == staffType_) return;
  staffType_ = role;
  ShowStaff();
  avatarImage->setOpacity(0);
  tween::fadeTo(*avatarImage, 1, 0.2);
}

void ClubStaff_Slide::ShowChosen() {
  const PersonnelObject member = reply_.memberOf(staffType_);
  const int boosters = reply_.managerLevel.boostersAvailable;
  const bool canRise = boosters > 0 && member.level < PersonnelObject::highestLevel;
  avatarImage->setSprite(ConfigManager::Instance().iconsConfig.GetStaffSpriteLarge(staffType_));
  infoPanelHeader->setText(LocalizeHelper::StaffTitle(staffType_));
  boost->setText(StaffPerks::traitOf(staffType_));

  stairs->show(member, canRise);
  TellLevel();

  boosterCounterObject->setActive(boosters > 0);
  boosterCounter->setText(QString::number(boosters));
  buttonLevelUp->setActive(canRise);
  buttonLevelUp->SetLabel(
      text("Staff/StaffBooster/Unlock level X").replace("[level]", QString::number(member.level + 1)));
  if (canRise) whenUncovered(*this, explainBoosters);
}

void ClubStaff_Slide::TellLevel() {
  perkDescription->setText(StaffPerks::sentence(reply_.memberOf(staffType_), int(stairs->value())));
}

/// The experience that is missing for the next booster, while there is none.
void ClubStaff_Slide::ShowExperience() {
  const Zarvo::Club::Manager_level& manager = reply_.managerLevel;
  levelUpNOTReady->setActive(manager.boostersAvailable < 1);
  remainingXpLabel->setText(
      text("Staff/StaffBooster/XP Left For Next Boost")
          .replace("[xp]", QString::number(manager.next.xp - manager.xp) + " " + SpriteHelper::EXPERIENCE));
  currentXPLabel->setText(
      LocalizeHelper::Labelled(text("Clubs/Experience Level"), QString::number(manager.current.level)) + "   " +
      QString::number(manager.xp - manager.current.xp) + " / " + QString::number(manager.next.xp - manager.current.xp));
  resetStaffButton->setActive(manager.current.level >= levelThatMayReset);
  resetStaffButton->SetLabelZarvo(reply_.resetCost);
  resetStaffButton->SetInteractable(std::ranges::any_of(reply_.personnel, &PersonnelObject::hasBoosters));
  resetStaffButton->useConfirm = false;  // a question opens instead of a second press
  Q_EMIT changed();
}

// --- What the manager does ---

void ClubStaff_Slide::Instruct(Order order, MainButton& button, std::function<void()> onDone) {
  order.button = &button;
  order.onGranted = {*this, std::move(onDone)};
  order.onRefused = {*this, [this](const Order::Refusal& refusal) {
                       refusal.tell();
                       LoadData();
                     }};
  placeOrder(std::move(order));
}

void ClubStaff_Slide::IncreaseLevel() {
  const auto celebrate = [this, role = staffType_] {
    const auto member = std::ranges::find(reply_.personnel, role, &PersonnelObject::type);
    if (member != reply_.personnel.end()) ++member->level;
    if (--reply_.managerLevel.boostersAvailable < 1) {
      markDone(TutorialEvent::STAFFBOOSTER_TUTORIAL);
    }
    if (role == staffType_) CelebrateLevel();  // the user may look at somebody else by now
    ShowStaff();
    JobOf(role).celebrate();
    LoadData();
  };
  Instruct(boosters.order(reply_, {{"personnel_type", QString::number(staffType_)}}), *buttonLevelUp, celebrate);
}

void ClubStaff_Slide::CelebrateLevel() {
  sounds().clubStaffBoosterAdded.Play();
  ParticleSpawner::StaticSpawner(*buttonLevelUp, avatarImage, ParticleType::Plus, 12, 0.5, EffectType::Flash, true);
  ParticleSpawner::StaticSpawner(*perkDescription, nullptr, ParticleType::Plus, 0, 0.5, EffectType::Flash);
  tweens().cancel(*avatarImage);
  avatarImage->setOpacity(1);
  avatarImage->setLocalScale(1.12);
  tween::scaleTo(*avatarImage, 1, 0.6).ease(ease::outElastic);
}

void ClubStaff_Slide::ResetStaff() {
  const int levels = levelsOf(reply_);
  const auto isAsGood = [levels, cost = reply_.resetCost](const PersonnelReply& now) {
    return levelsOf(now) >= levels && now.resetCost <= cost;
  };
  Instruct({.call = {"club/reset-boosters"},
            .ifLost = resets,
            .onlyIf = proofFrom<PersonnelReply>(staffQuestion(), isAsGood),
            .shownFigure = levels},
           *resetStaffButton, [this] { LoadData(); });
}

void ClubStaff_Slide::OfferHires(const std::vector<int>& roles) {
  staffView->setActive(false);
  hireView->setActive(true);
  hireView->setOpacity(1);
  const std::array cards{hireLeft, hireRight};
  for (std::size_t i = 0; i < cards.size(); ++i) {
    cards[i]->setActive(i < roles.size());
    if (i < roles.size()) cards[i]->Show(roles[i]);
  }
}

void ClubStaff_Slide::TryAndHire(ClubStaffHires& chosen) {
  ClubStaffHires& other = &chosen == hireLeft ? *hireRight : *hireLeft;
  other.hireButton->SetInteractable(false);
  const QString role = QString::number(chosen.TypeOfStaff());
  const auto welcome = [this, &chosen] {
    chosen.hireButton->SetInteractable(false);  // it could still be tapped while the card flies to its place
    hired().push_back(chosen.TypeOfStaff());
    if (isFirstTime(TutorialEvent::FIRST_STAFF_HIRE)) Orvane_DeltaDNA::SendTutEvent("tut_staffHire ");
    WelcomeHired(chosen);
  };
  Instruct({.call = {"personnel/hire-personnel", {{"type", role}}}, .ifLost = hires}, *chosen.hireButton, welcome);
}

/// The picture of the new member shrinks into its place in the row.
void ClubStaff_Slide::WelcomeHired(ClubStaffHires& chosen) {
  constexpr double way = 0.8;  // seconds
  sounds().reportPointsAddedOnField.Play();
  staffType_ = chosen.TypeOfStaff();
  staffView->setActive(true);
  StaffPlace* job = &JobOf(staffType_);
  ClubStaffHires& other = &chosen == hireLeft ? *hireRight : *hireLeft;
  tween::fadeTo(other, 0, way / 3);
  tween::scaleTo(chosen, 0.15, way).ease(ease::inOutQuad);
  tween::moveToItem(chosen, *job, way).ease(ease::inOutQuad).onEnd([this, job] {
    sounds().miniGameComplete.Play();
    ShowStaff();
    job->setLocalScale(0);
    tween::scaleTo(*job, 1, 0.6).ease(ease::outElastic);
    LoadData();
  });
}
