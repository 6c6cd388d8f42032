#include "match_screens/match/PostMatch_ModalContent.h"

#include <cmath>

#include "account/DataManager.h"
#include "core/sound/SoundConfig.h"
#include "core/sound/SoundManager.h"
#include "core/util/StaffMembers.h"
#include "core/util/UtilityFunctions.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "platform/scene/Templates.h"
#include "ui/effects/ConfettiController.h"

namespace {

constexpr double soundDelay = 0.5, cashTime = 1.5, xpTime = 0.5;  // seconds

struct Mood {
  const char *header, *button, *pose;
};
const Mood& moodOf(PostMatch_ModalContent::result result) {
  static constexpr std::array moods{
      Mood{"Matches/Postmatch/Victory", "Misc/Buttons/Awesome", "FP_celebration_04"},
      Mood{"Matches/Postmatch/Defeat", "Misc/Buttons/Proceed", "FP_dissapointment_01"},
      Mood{"Matches/Postmatch/Draw", "Misc/Buttons/Great", "FP_celebration_01"},
  };
  return moods[std::size_t(result)];
}

}  // namespace

std::optional<PostMatch_ModalContent::result> PostMatch_ModalContent::resultOf(const QString& score, bool isHome) {
  const QStringList goals = score.split('-');
  bool isRead[2] = {};
  const int home = goals.front().toInt(&isRead[0]), away = goals.back().toInt(&isRead[1]);
  if (goals.size() != 2 || !isRead[0] || !isRead[1]) return {};
  if (home == away) return result::draw;
  return (home > away) == isHome ? result::win : result::loose;
}

void PostMatch_ModalContent::Set(const PostMatchModal& match) {
  const auto& [earned, clubs, isLadder] = match;
  const bool isHome = clubs.home.id == DataManager::Instance().CLUBID;
  const auto own = [isHome](const auto& sides) { return isHome ? sides.home : sides.away; };
  const std::optional<result> result = resultOf(earned.score, isHome);

  homeShirt->SetKit(clubs.home.kit.value_or(Zarvo::ClubKit::ReturnDefault()));
  awayShirt->SetKit(clubs.away.kit.value_or(Zarvo::ClubKit::ReturnDefault()));
  score->setPlainText(earned.score);
  showResult(result);
  const std::vector<Zarvo::MatchPlayer>& players = own(clubs).players;
  const auto hero = std::ranges::find_if(players, [](const auto& player) { return player.skillSum.attack > 0; });
  playerModel->setActive(hero != players.end());
  if (hero != players.end()) {
    playerModel->SetPlayer(*hero);
    playerModel->PlayerAnimPose(result ? moodOf(*result).pose : PlayerPoses::stone);
  }

  regPanel->setActive(!isLadder);
  challengePoints->setActive(isLadder);
  countCash(*matchRevenueAmount, own(earned.attendanceCash));
  if (isLadder) {
    const int points = earned.challengePoints;
    challengePoints->setText((points >= 0 ? "+" : "") + QString::number(points) + " pts");
  } else {
    countCash(*victoryBonusAmount, own(earned.bonusCash));
    showExperience(own(earned.xp));
    routineEarned->setText("+" + QString::number(double(own(earned.routine)), 'f', 1));
  }
  const QString remark = own(earned.personnelText);
  staffImage->setSprite(UtilityFunctions::CheckAvailablePersonnelSprite(StaffMembers::ASSISTANT_MANAGER, true));
  staffText->setText(remark.size() > 1 ? translations().text("Staff/Postmatch/" + remark) : QString());
  buttonClose->ButtonClick = [] { Modal::Instance().Hide(); };
}

void PostMatch_ModalContent::showResult(std::optional<result> result) {
  header->setTerm(result ? moodOf(*result).header : "");
  buttonClose->labelText->setTerm(result ? moodOf(*result).button : "Misc/Buttons/Proceed");
  if (!result) return;
  if (*result == PostMatch_ModalContent::result::win) {
    header->setColor(Look::own());
    copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder)->StartEmission();
  }
  tween::after(*this, soundDelay, [result] {
    const SoundConfig& sounds = SoundManager::Instance().soundConfig;
    const auto& sound = *result == PostMatch_ModalContent::result::win    ? sounds.postMatchWonMatch
                        : *result == PostMatch_ModalContent::result::draw ? sounds.postMatchDrawnMatch
                                                                          : sounds.postMatchLostMatch;
    sound.Play();
  });
}

void PostMatch_ModalContent::showExperience(const Zarvo::PostMatch::TeamXP& xp) {
  tween::value(*this, 0, xp.total_xp, xpTime,
               [this](double count) { xpAdded->setText("+" + QString::number(std::round(count))); });
  QStringList lines;
  for (const auto& [reason, points] : xp.breakdown) {
    const QString key = reason.startsWith("match_comeback") ? "match_comeback" : reason;
    lines << QString::number(points) + " " + translations().text("Matches/Postmatch/" + key);
  }
  xpTexts->setText(lines.join(" · "));
}

void PostMatch_ModalContent::countCash(Label& label, qint64 amount) {
  tween::value(*this, 0, double(amount), cashTime, [&label](double count) {
    label.setText("+" + UtilityFunctions::CashToString(std::round(count), true));
  }).ease(ease::outCubic);
}
