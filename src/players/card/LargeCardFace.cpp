/*
 * Adds to the plain card face a posed model, a mark for an injury or a ban, and an age that can
 * include months.
 */
#include "players/card/LargeCardFace.h"

#include "core/util/DateAndTimeHelper.h"
#include "platform/Translations.h"

void LargeCardFace::ShowInPose(const Zarvo::Player& player, const QString& pose) {
  ShowPlayer(player);
  model->SetPlayer(player, pose);
}

void LargeCardFace::ShowMove(const Zarvo::Player& player) {
  const auto [move, seconds] = PlayerPoses::moveOf(player);
  model->ShowMove(move, seconds);
}

void LargeCardFace::ShowTimeOut(qint64 injury, qint64 ban) {
  // An injury goes before a ban: 7200 and 2 show the injury and its time, 0 and 2 show the red
  // card and "2".
  timeOut->setActive(injury > 0 || ban > 0);
  timeOutSprite->setSprite(injury > 0 ? "icons/matchInjury" : "icons/matchRed");
  timeOutCounter->setText(injury > 0 ? DateAndTimeHelper::SecondsToHours(injury) : QString::number(ban));
}

QString LargeCardFace::AgeOf(const Zarvo::Player& player) const {
  if (!showsMonths) return CardFace::AgeOf(player);
  // The days are left out: 17 years, 3 months and 20 days read as 17 years and 3 months.
  const auto& [years, months, days] = player.age;
  return translations().counted("Players/Age/years.abbreviation", "[years]", years) + " " +
         translations().counted("Players/Age/months.abbreviation", "[months]", months);
}
