/*
 * Fills one achievement's cell and lets the user claim its reward. SetData works out the state
 * first, because ShowProgress chooses its texts by isClaimable_ and isDone_, and emits changed
 * last, when all values fit together. A claim goes out as an order; its reply opens the rewards,
 * and the page is reloaded after them.
 */
#include "club/achievements/AchievementCell.h"

#include "core/config/ConfigManager.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"

namespace {

QString number(int value) { return UtilityFunctions::FormatNumber(value); }

}  // namespace

void AchievementCell::SetData(const Achievement& achievement, const Zarvo::Club& club) {
  const Achievement::State state = achievement.state();
  medal->show(achievement.type, achievement.reachedLevel, achievement.maxLevel);
  titleLabel->setText(LocalizeHelper::AchievementsTitle(achievement.type));
  descriptionLabel->setText(LocalizeHelper::AchievementsDescription(achievement.type));
  const int rarity = RarityConfig::MIN_RARITY + achievement.giftRarity;
  giftImage->setSprite(ConfigManager::Instance().rarityConfig.GetChest(rarity));
  // The achievement is copied into the handler, since the reference may no longer be valid when
  // the button is pressed.
  claimButton->ButtonClick = [this, achievement] { ClaimAchievement(achievement); };
  isClaimable_ = state == Achievement::State::Claimable;
  isDone_ = state == Achievement::State::Done;
  ShowProgress(achievement, club);
  Q_EMIT changed();
}

void AchievementCell::ShowProgress(const Achievement& achievement, const Zarvo::Club& club) {
  using Club = Zarvo::Club;
  const bool isLeague = achievement.type == "up_rising", isRank = achievement.type == "world_beater";
  const QString goal = number(achievement.goalValue), all = goal + " / " + goal;
  // A league is shown as a step from the present one to the goal even when it is done, a world
  // rank only while it is still being worked for.
  isStep_ = (isLeague && !isClaimable_) || (isRank && !isClaimable_ && !isDone_);
  // 30 of 120 gives 0.25, and 150 of 120 stops at 1. The cast keeps the fraction, which whole
  // numbers would lose. A goal of 0 gives 0 instead of a division by zero, and a claimed
  // achievement is full whatever its numbers say.
  share_ = isDone_                     ? 1
           : achievement.goalValue > 0 ? std::min(1.0, double(achievement.currentValue) / achievement.goalValue)
                                       : 0;
  // Emptied first, or a cell that showed a league before would keep its icons for another
  // achievement.
  currentIcon_ = goalIcon_ = QString();
  if (isLeague) {
    const auto type = Club::ClubLeagueTypeFromToken(achievement.leagueType, achievement.leagueDivision);
    currentIcon_ = Club::ClubLeagueTypeIconFromToken(club.league_type);
    currentLeague->setText(Club::GetLeagueDivisionText(club.league_type, club.league_division));
    goalIcon_ = Club::ClubLeagueTypeIconFromToken(type);
    goalLeague->setText(Club::GetLeagueDivisionText(type, achievement.leagueDivision));
  } else if (isRank) {
    currentLeague->setText(number(achievement.currentValue));
    goalLeague->setText(goal);
  }

  const QString rank = LocalizeHelper::Labelled(text("Clubs/Goal"), goal);
  if (isClaimable_) {
    const bool hasNumbers = !isLeague && !achievement.hidesProgress;
    // With a goal of 50 the button reads "50 / 50" after its label; for a rank it names only the
    // goal, and for a league or hidden progress nothing follows.
    claimButton->SetLabel(text("Misc/Buttons/Claim") + (hasNumbers ? "  ·  " + (isRank ? rank : all) : QString()));
  } else if (isDone_) {
    using enum DateAndTimeHelper::TimeConvertOptionsEnum;
    progressLabel->setText(isRank ? rank : text("Clubs/Achievements/complete") + " " + all);
    // claimedTime is read without a check, so an achievement in the state Done must have one.
    achDate->setText(DateAndTimeHelper::TimeConverter(*achievement.claimedTime, DateMonthAbbrYear));
  } else {
    progressLabel->setText(number(achievement.currentValue) + " / " + goal);
  }
}

void AchievementCell::ClaimAchievement(const Achievement& achievement) {
  // Reloading waits for the rewards modal's callback; done on the reply, it would change the page
  // underneath while the rewards are being shown.
  const Callback<> onSeen{*this, [] { PageManager::Instance().ReloadPage(); }};
  // The modal is given the gift's rarity plus one, so 0 becomes 1.
  const auto reveal = [onSeen, rarity = achievement.giftRarity + 1](const Json& reply) {
    openModal(RewardsModal{.modal = RewardsModal::ofAchievement, .data = reply, .chestAmount = 3, .rarity = rarity},
              onSeen);
  };
  placeOrder({.call = {"club/claim-achievement", {{"type", achievement.type}}},
              .ifLost = Order::claimAgain(isInClub),
              .reward = LocalizeHelper::AchievementsTitle(achievement.type),
              .button = claimButton,
              .brings = reveal});
}
