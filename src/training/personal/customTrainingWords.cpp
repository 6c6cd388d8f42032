/*
 * Turns the numbers of a player's training plan into one translated line, and picks the words for
 * why he can't be trained now.
 */
#include "training/personal/customTrainingWords.h"

#include <QStringList>

#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"
#include "players/card/SkillBar.h"

namespace {

/// Numbers begin at 1; others have no words.
template <std::size_t count>
QString wordFor(int number, const std::array<const char*, count>& terms) {
  return number >= 1 && number <= int(count) ? text(terms[std::size_t(number - 1)]) : QString();
}

}  // namespace

QString customTrainingWords(const Zarvo::Player& player) {
  static constexpr std::array first{"Players/Training/Technical", "Players/Tactical", "Players/Physical"};
  static constexpr std::array second{"Players/Offensive", "Players/Balanced", "Players/Defensive"};
  static constexpr std::array third{"Players/Winger", "Players/Central"};
  // The order matters: each test makes sure that what the next one reads is there.
  if (!player.customTraining || !player.customTraining->regime || player.customTraining->regime->focus1 <= 0) {
    return LocalizeHelper::Labelled(text("Players/Training/Training plan"), text("Players/No focus chosen"));
  }
  const auto& [focus1, focus2, focus3] = *player.customTraining->regime;
  QStringList focuses{wordFor(focus1, first)};
  // Goalkeepers show just the first focus. For others, 1, 3 and 2 give the terms for technical,
  // defensive and central, joined by slashes.
  if (!player.isGoalkeeper) focuses << wordFor(focus2, second) << wordFor(focus3, third);
  const int skill = player.customTraining->specialistSkill;
  // Skills count from 0, unlike the focuses, so 0 is a valid one. A number outside the player's
  // skills adds nothing to the line.
  if (skill < 0 || skill >= int(player.skills.size())) return focuses.join(" / ");
  return focuses.join(" / ") + " + " + text(skillTerm(skill, player.isGoalkeeper));
}

QString noTrainingWords(const Zarvo::Player& player) {
  return text(player.trainingBlocked ? "Players/Training/Too good" : "Players/Training/Enough");
}
