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
  medal->Show(achievement.type, achievement.reachedLevel, achievement.maxLevel);
  titleLabel->setText(LocalizeHelper::AchievementsTitle(achievement.type));
  descriptionLabel->setText(LocalizeHelper::AchievementsDescription(achievement.type));
  const int rarity = RarityConfig::MIN_RARITY + achievement.giftRarity;
  giftImage->setSprite(ConfigManager::Instance().rarityConfig.GetChest(rarity));
  claimButton->ButtonClick = [this, achievement] { ClaimAchievement(achievement); };
  isClaimable_ = state == Achievement::State::Claimable;
  isDone_ = state == Achievement::State::Done;
  ShowProgress(achievement, club);
  Q_EMIT changed();
}

void AchievementCell::ShowProgress(const Achievement& achievement, const Zarvo::Club& club) {
  using Club = Zarvo::Club;
  const bool isLeague = achievement.type == "up_rising", isRank = achievement.type == "world_beater";
  const QString goal = number(achievement.goalValue);
  isStep_ = !isClaimable_ && !isDone_ && (isLeague || isRank);
  share_ = isDone_                     ? 1
           : achievement.goalValue > 0 ? std::min(1.0, double(achievement.currentValue) / achievement.goalValue)
                                       : 0;
  if (isLeague) {
    const auto type = Club::ClubLeagueTypeFromToken(achievement.leagueType, achievement.leagueDivision);
    currentLeague->setText(Club::GetLeagueDivisionText(club.league_type, club.league_division));
    goalLeague->setText(Club::GetLeagueDivisionText(type, achievement.leagueDivision));
  } else if (isRank) {
    currentLeague->setText(number(achievement.currentValue));
    goalLeague->setText(goal);
  }

  const bool hasNumbers = !isLeague && !isRank && !achievement.hidesProgress;
  if (isClaimable_) {
    const QString claim = text("Misc/Buttons/Claim");
    claimButton->SetLabel(hasNumbers ? claim + "  ·  " + goal + " / " + goal : claim);
  } else if (isDone_) {
    using enum DateAndTimeHelper::TimeConvertOptionsEnum;
    progressLabel->setText(DateAndTimeHelper::TimeConverter(*achievement.claimedTime, DateMonthAbbrYear));
  } else {
    progressLabel->setText(number(achievement.currentValue) + " / " + goal);
  }
}

void AchievementCell::ClaimAchievement(const Achievement& achievement) {
  const Callback<> onSeen{*this, [] { PageManager::Instance().ReloadPage(); }};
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
