#include "players/CardFace.h"

#include "account/DataManager.h"
#include "core/config/ConfigManager.h"
#include "platform/Translations.h"
#include "ui/players/SkillCircleSetup.h"

void CardFace::ShowPlayer(const Zarvo::Player& player, bool animateSkillCircles) {
  guiPlayerFirstNameLabel->setPlainText(player.name.firstName);
  guiPlayerSurnameLabel->setPlainText(player.name.lastName);
  guiPlayerAgeLabel->setText(ageOf(player));
  guiPlayerFlag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(player.country));
  retiredPlayerIcon->setActive(player.is_retired());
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

void CardFace::ShowSkillDescription(const Zarvo::Player& player) {
  static constexpr std::array names{"Attack", "Midfield", "Defense", "Goalkeeper"};
  const auto sums = player.skillSum.SkillSumArray();
  const int strongest = sums[3] > 0 ? CircleSkill::GOAKEEPER : SkillCircleSetup::strongestFirst(sums)[0];
  const bool isNewManager = DateAndTimeHelper::IsNewUser(DateAndTimeHelper::NewUserTimeSpan::NEWER_THAN_DAYS_7,
                                                         DataManager::Instance().CREATED_DATE);
  skillDesctiption->setText(
      isNewManager ? translations().text(QStringLiteral("Players/%1.shortened").arg(names[std::size_t(strongest) - 1]))
                   : QString());
}
