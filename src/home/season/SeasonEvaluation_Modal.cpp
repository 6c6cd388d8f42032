/*
 * Fills the end-of-season modal and decides when its parts appear. Set() puts in the results, the
 * board's words and the login share, keeps the reward back from the top bar's counters, and then
 * opens the secretary's greeting. The callback given to that greeting poses the team, by the
 * trophy that ShowResults() has stored. Closing passes a reward on to RewardsModal; without one,
 * onDisable() lets the counters run again.
 */
#include "home/season/SeasonEvaluation_Modal.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/scene/Templates.h"
#include "rewards/Reward.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ConfettiController.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"

void SeasonResult::show(const SeasonOutcome& outcome) {
  words->setText(outcome.words);
  isWon_ = outcome.isWon;
  isPromotion_ = outcome.isPromotion;
  Q_EMIT changed();
}

void SeasonEvaluation_Modal::Set(const SeasonEvaluationModal& opened) {
  const auto season = recordFrom<SeasonEvaluation>(opened.season);
  rewards_ = season.rewards;
  ShowResults(season.tournaments);
  president->setSprite(UtilityFunctions::CheckAvailablePersonnelSprite(StaffMembers::PRESIDENT, true));
  boardComment->setTerm(boardTerm(season.boardComment));
  // Missing login days count as 0; 7 days give a share of 0.5 and the text "7 / 14".
  const double days = season.loginDays.value_or(0);
  loginShare_ = days / SeasonEvaluation::days;
  loginText_ = QStringLiteral("%1 / %2").arg(days).arg(SeasonEvaluation::days);
  hasReward_ = !rewards_.empty();
  KeepRewardBack();
  claimButton->SetLabel(text(hasReward_ ? "Game/Claim" : "Misc/Buttons/Okay"));
  claimButton->ButtonClick = [this] { Close(); };
  Q_EMIT changed();
  // Copies what it needs, because season is a local that is gone when the greeting ends.
  const auto tell = [this, comment = season.boardComment, status = season.tournaments] {
    isTold_ = true;
    Q_EMIT changed();
    ShowTeam(leagueOutcome(status.league).isPromotion, comment);
  };
  openModal(StaffModal{.personnelType = StaffMembers::SECRETARY,
                       .mainText = text("Staff/Staff_modals/Welcome to the new season, boss!"),
                       .buttonText = text("Misc/Buttons/Thanks")},
            {*this, tell});
}

/// The server has paid it already, perhaps before the last start. The counters show it when it flies to them.
void SeasonEvaluation_Modal::KeepRewardBack() const {
  const DataManager& user = DataManager::Instance();
  // Amounts of one kind add up: cash rewards of 100 and 200 lower the shown cash by 300. A kind
  // that isn't among them reads as 0.
  std::map<Reward::Kind, qint64> paid;
  for (const Reward& reward : rewardsIn(rewards_)) paid[reward.kind] += reward.amount;
  topBar().HoldCurrencies();
  topBar().buttonCash->show(user.CASH - paid[Reward::Kind::Cash]);  // the club may have been in debt
  topBar().buttonZarvo->show(std::max<qint64>(0, user.ZARVO - paid[Reward::Kind::Credits]));
}

void SeasonEvaluation_Modal::ShowResults(const SeasonEvaluation::Status& reached) {
  const SeasonOutcome inLeague = leagueOutcome(reached.league), inCup = cupOutcome(reached.cup),
                      inChampions = championsOutcome(reached.champions);
  league->show(inLeague);
  cup->show(inCup);
  champions->show(inChampions);
  // One trophy at most, the champions' before the league's before the cup's: with league and cup
  // both won, it is the league's.
  trophy_ = inChampions.isWon ? "trophies/champions"
            : inLeague.isWon  ? "trophies/league"
            : inCup.isWon     ? "trophies/cup"
                              : "";
}

void SeasonEvaluation_Modal::ShowTeam(bool isPromotion, int boardComment) {
  const bool hasTrophy = !trophy_.isEmpty();
  if (!hasTrophy && !isPromotion) {
    if (isReproach(boardComment)) return team->showBeaten(ownKit());
    team->showOwn(ownKit());
    return team->captain->PlayerAnimPose("FP_celebration_01");  // thanks to the fans
  }
  team->showCheering(ownKit());
  if (hasTrophy) team->captain->PlayerPose("lifts_cup");
  copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder)->StartEmission();
}

void SeasonEvaluation_Modal::Close() {
  ModalContent::Close();
  if (!hasReward_) return;
  isClaimed_ = true;
  openModal(RewardsModal{.data = rewards_});
}

// The counters were held even without a reward, so they must be released here unless Close() has
// handed the reward on.
void SeasonEvaluation_Modal::onDisable() {
  if (!isClaimed_ && PageManager::IsInstantiated()) topBar().ResumeCurrencies();
}
