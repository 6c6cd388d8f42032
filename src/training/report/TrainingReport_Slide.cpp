/*
 * Shows what a training has brought and counts down to the next one. OnShow takes the waiting time
 * from the page options or asks for it, and StartCountdown then also requests the trained squad,
 * from which ShowGains draws the rows and the totals. What the training before this page left in
 * the static members is cleared as it is read, so that a later visit doesn't show it again. For a
 * new report the figures are set first and then land by a fixed timetable.
 */
#include "training/report/TrainingReport_Slide.h"

#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/Replies.h"
#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "players/PlayerCard.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "training/TrainingStaff.h"
#include "training/report/TrainingReportCellView.h"
#include "training/report/reportLessons.h"
#include "ui/chrome/Alerts.h"
#include "ui/navigation/goTo.h"
#include "ui/navigation/whenUncovered.h"

void TrainingReport_Slide::OnShow() {
  isFromCamp_ = std::exchange(trainingDataIsFromCamp, false);
  // Those still learning start with all skills shown; Expand later changes isExpanded_ alone.
  isBeginner_ = isExpanded_ = !ReportLessons::isExpert();
  Q_EMIT expandedChanged();
  squadValueLabel->setText(SpriteHelper::CASH_COIN + "+" + std::exchange(clubValueIncrease, {}));
  squadValueHolder->setActive(isFromCamp_);

  scroller->AddKind<TrainingReportCellView>(
      [](const TrainingReportCellData& row) { PlayerCard::GeneratePlayerCard3D(row.player.id); });
  scroller->AddKind<TrainedKeepersCellView>();
  BindButtons();
  TrainingStaff::load({*this, [] {}});  // for the personal training

  // Taking the value out of the options means that the next visit asks for the time again, as this
  // one would be out of date.
  const auto known = std::exchange(PageManager::Instance().GetPageOptions().Get<TrainingReportPage>().known, {});
  if (known) {
    waiting->ShowContent();
    return StartCountdown(*known);
  }
  waiting->LoadWholeOnce({"training/get-next-training"},
                         dataTo<NextTraining>([this](const NextTraining& next) { StartCountdown(next); }));
}

void TrainingReport_Slide::BindButtons() {
  buttonCamp->ButtonClick = wayTo(PageState::Page_Training_Camp);
  buttonPersonal->ButtonClick = wayTo(PageState::Page_Training_Personal);
  buttonDailyTraining->ButtonClick = wayTo(PageState::Page_Training_Redirect);
  buttonExpand->ButtonClick = [this] { Expand(); };
  campBadge->setActive(Alerts::currentAlerts.contains(Alerts::AlertType::TrainingCamp));
  personalBadge->setActive(Alerts::currentAlerts.contains(Alerts::AlertType::Personal_Training));
}

void TrainingReport_Slide::StartCountdown(const NextTraining& next) {
  const auto seconds = double(next.seconds);
  const auto showWay = [this](bool isDue) {
    countdownHolder->setActive(!isDue);
    buttonDailyTraining->setActive(isDue);
  };
  // Being static, the longest wait outlives the page. If 7200 seconds were seen first and the page
  // opens again with 1800 left, the share starts at 0.25 rather than at 1.
  longestWait_ = std::max(longestWait_, seconds);
  const auto showTimeLeft = [this, seconds](double passed) {
    countdown->setText(DateAndTimeHelper::SecondsToHours(qint64(seconds - passed)));
    // The lower bound of 1 avoids dividing by zero when the training is due on the first visit.
    timeLeft_ = (seconds - passed) / std::max(1.0, longestWait_);
    Q_EMIT timeLeftChanged();
  };
  // Sets the right button and text at once, without waiting for the countdown's first update.
  showWay(seconds <= 0);
  showTimeLeft(0);
  countdown->OnCountdownUpdate.set(*this, showTimeLeft);
  countdown->OnCountdownEnd.set(*this, [showWay](double) { showWay(true); });
  countdown->ResetSeconds(seconds).Play();
  gains->LoadOnce<TrainedSquad>([this](const TrainedSquad& squad) { ShowGains(squad); });
}

void TrainingReport_Slide::ShowGains(const TrainedSquad& squad) {
  if (squad.players.empty()) return gains->ShowEmpty(text("Players/Training/Nobody trained"));
  players_.clear();
  for (const Zarvo::Player& player : squad.players) players_.push_back(withSumsChanged(player, 1));
  sortByGain(players_);
  ShowPlayers();
  ShowOverview();
  AskForOffer();
}

void TrainingReport_Slide::ShowPlayers() {
  Scroller::Rows rows;
  // Two passes over the same list put goalkeepers last and keep the largest gain first within both
  // groups. The stripes follow the row count, heading included.
  const auto add = [&](bool areGoalkeepers) {
    for (const Zarvo::Player& player : players_) {
      if (player.isGoalkeeper != areGoalkeepers) continue;
      rows.push_back(std::make_shared<TrainingReportCellData>(player, rows.size() % 2 == 0, isExpanded_));
    }
  };
  add(false);
  if (std::ranges::any_of(players_, &Zarvo::Player::isGoalkeeper)) {
    rows.push_back(std::make_shared<TrainedKeepersData>(isExpanded_));
  }
  add(true);
  // Keeps the scroll position, since Expand rebuilds all rows while the user is somewhere in the
  // list.
  scroller->SetRows(std::move(rows), true);
}

void TrainingReport_Slide::Expand() {
  isExpanded_ = !isExpanded_;
  // The label names what the next tap will do, not what is shown now.
  buttonExpand->labelText->setTerm(isExpanded_ ? "Players/Training/Less" : "Players/Training/All skills");
  Q_EMIT expandedChanged();
  ShowPlayers();
}

void TrainingReport_Slide::ShowOverview() {
  totalLabel->setText("+" + QString::number(totalGain(players_)) + SpriteHelper::TRAINING_GAIN);
  Zarvo::Player::SkillSum sum;
  for (const Zarvo::Player& player : players_) {
    const Zarvo::Player::SkillSum gained = gainedSums(player);
    sum.attack += gained.attack;
    sum.midfield += gained.midfield;
    sum.defense += gained.defense;
    sum.goalkeeper += gained.goalkeeper;
  }
  attack->show(sum.attack);
  midfield->show(sum.midfield);
  defence->show(sum.defense);
  goalkeeping->show(sum.goalkeeper);
  // Comes last because the bubbles need their numbers before they appear.
  if (PageManager::Instance().GetPageOptions().Get<TrainingReportPage>().isNew) LandOneByOne();
}

void TrainingReport_Slide::LandOneByOne() {
  // The bubbles start at 1, 1.5, 2 and 2.5 seconds, from the goal forward. The total follows at 3
  // and the club value at 3.1, so a change to these steps has to move the later delays too.
  double delay = 1;
  for (QualityBubble* bubble : {goalkeeping, defence, midfield, attack}) {
    bubble->appear(delay);
    delay += 0.5;
  }
  const auto grow = [](SceneItem& figure, double after) {
    figure.setLocalScale(0);
    tween::scaleTo(figure, 1, 0.5).ease(ease::outElastic).delay(after).onStart([] {
      sounds().reportTotalTiAppears.Play();
    });
  };
  grow(*totalHolder, 3);
  if (isFromCamp_) grow(*squadValueHolder, 3.1);

  flare->setActive(true);
  flare->setLocalScale(0);
  flare->setOpacity(1);
  tween::scaleTo(*flare, 1, 0.5).delay(3.25);
  tween::turnTo(*flare, {0, 0, -600}, 2).delay(3.25);
  // Fading from 4.75 for half a second ends at 5.25, just when the turn that began at 3.25 is
  // over.
  tween::fadeTo(*flare, 0, 0.5).delay(4.75);
  tween::after(*this, 4.25, [] { sounds().reportFeelGoodAfterTraining.Play(); });

  PageManager& pages = PageManager::Instance();
  // The top bar stays away during the very first report and returns after 5 seconds, before the
  // lesson that may point at it.
  pages.ShowTopBar(!ReportLessons::isFirst());
  tween::after(*this, 5, [this, &pages] {
    pages.ShowTopBar(true);
    // The lesson waits until nothing covers the page, so that it doesn't compete with whatever the
    // user has opened in those 5 seconds.
    whenUncovered(*this, [this] { ReportLessons::afterTraining(isFromCamp_); });
  });
}

void TrainingReport_Slide::AskForOffer() {
  using namespace Zarvo::DeltaDNA_Engage;
  if (ReportLessons::areDone(isFromCamp_) && isReadyForEngage()) Engage(DecisionPoints::TRAINING);
}
