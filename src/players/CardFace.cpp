#include "players/CardFace.h"

#include "account/DataManager.h"
#include "core/config/ConfigManager.h"
#include "core/util/DateAndTimeHelper.h"
#include "platform/Translations.h"
#include "ui/players/SkillCircleSetup.h"

void CardFace::ShowPlayer(const Zarvo::Player& player, bool animateSkillCircles) {
  guiPlayerFirstNameLabel->setPlainText(player.name.firstName);
  guiPlayerSurnameLabel->setPlainText(player.name.lastName);
  guiPlayerAgeLabel->setText(AgeOf(player));
  guiPlayerFlag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(player.country));
  retiredPlayerIcon->setActive(player.IsRetired());
  SkillCircleSetup::SetSkillCircles(player.skillSum.SkillSumArray(), {highCircle, mediumCircle, lowCircle, goalCircle},
                                    CircleSkill::Scale::PLAYER, animateSkillCircles);
  ApplyRarity(player.rarity);
  ShowSkillDescription(player);
}

void CardFace::ApplyRarity(int rarity) {
  rarity_ = std::clamp(rarity, 0, 6);
  rarityLabel->setText(ConfigManager::Instance().playerCardConfig.playerCardRarityTier(rarity_).tierName);
  Q_EMIT rarityChanged();
}

void CardFace::AnimateSkillCircleGains(int high, int medium, int low, int goalkeeping) {
  gains_ = {high, medium, low, goalkeeping};
  Q_EMIT gainsChanged();
}

/// What a training has added to each of the player's qualities, in the order of the circles.
static std::array<int, 4> gainsOf(const Zarvo::Player& trained) {
  const auto gains = trained.trainingGainQualities.value_or(Zarvo::Player::SkillSum()).SkillSumArray();
  const auto placed = SkillCircleSetup::StrongestFirst(trained.skillSum.SkillSumArray());
  const auto at = [&](std::size_t place) { return gains[std::size_t(placed[place]) - 1]; };
  const bool isGoalkeeper = trained.skillSum.goalkeeper > 0;
  return isGoalkeeper ? std::array{0, 0, 0, gains[3]} : std::array{at(0), at(1), at(2), 0};
}

void CardFace::ShowGains(const Zarvo::Player& trained) {
  const auto [high, medium, low, goalkeeping] = gainsOf(trained);
  AnimateSkillCircleGains(high, medium, low, goalkeeping);
}

std::vector<SceneItem*> CardFace::GrownCircles(const Zarvo::Player& trained) const {
  const std::array circles{highCircle, mediumCircle, lowCircle, goalCircle};
  const auto gains = gainsOf(trained);
  std::vector<SceneItem*> grown;
  for (std::size_t i = 0; i < circles.size(); ++i) {
    if (gains[i] > 0) grown.push_back(circles[i]);
  }
  return grown;
}

void CardFace::ShowSkillDescription(const Zarvo::Player& player) {
  static constexpr std::array names{"Attack", "Midfield", "Defense", "Goalkeeper"};
  const auto sums = player.skillSum.SkillSumArray();
  const int strongest = sums[3] > 0 ? CircleSkill::GOAKEEPER : SkillCircleSetup::StrongestFirst(sums)[0];
  const bool isNewManager = DateAndTimeHelper::IsNewUser(DateAndTimeHelper::NewUserTimeSpan::NEWER_THAN_DAYS_7,
                                                         DataManager::Instance().CREATED_DATE);
  skillDesctiption->setText(
      isNewManager ? text(QStringLiteral("Players/%1.shortened").arg(names[std::size_t(strongest) - 1])) : QString());
}
