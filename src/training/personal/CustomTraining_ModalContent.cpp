#include "training/personal/CustomTraining_ModalContent.h"

#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "platform/Translations.h"
#include "players/card/SkillBar.h"

void CustomTraining_ModalContent::Set(const CustomTrainingModal& asked) {
  asked_ = asked;
  const auto training =
      asked.player.customTraining.value_or(Zarvo::Player::CustomTraining{.specialistSkill = 1, .regime = {}});
  const auto regime = training.regime.value_or(Zarvo::Player::CustomTraining::Regime{1, 1, 1});
  specialistSkill_ = training.specialistSkill;
  for (const auto& [tabs, focus] : {std::pair(f1, regime.focus1), {f2, regime.focus2}, {f3, regime.focus3}}) {
    tabs->Choose(std::clamp(focus, 1, tabs->count()) - 1);
    tabs->setActive(tabs == f1 || !asked.player.isGoalkeeper);
  }
  ShowSkills();
  updateButton->ButtonClick = [this] { Send(); };
  buttonClose->ButtonClick = [] { Modal::Instance().Hide(); };
}

void CustomTraining_ModalContent::ShowSkills() {
  int number = 0;
  for (QQuickItem* item : skills->childItems()) {
    auto* button = qobject_cast<MainButton*>(item);
    if (!button) continue;
    button->SetLabel(translations().text(skillTerm(number, asked_.player.isGoalkeeper) + ".abbr"));
    button->setKind("quiet");
    if (number == specialistSkill_) button->SetButtonColor(MainButton::ButtonColors::White);
    button->ButtonClick = [this, number] {
      specialistSkill_ = number;
      ShowSkills();
    };
    ++number;
  }
}

void CustomTraining_ModalContent::Send() {
  const bool isGoalkeeper = asked_.player.isGoalkeeper;
  const Zarvo::Player::CustomTraining::Regime regime{f1->current() + 1, isGoalkeeper ? 0 : f2->current() + 1,
                                                     isGoalkeeper ? 0 : f3->current() + 1};
  updateButton->SetBusy(true);
  const auto onReply = [this, regime](const Json& reply) {
    Modal::Instance().Hide();
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "error")) return ModalConfig::PopFailure();
    asked_.onChanged({.specialistSkill = specialistSkill_, .regime = regime});
  };
  const auto onFail = [this](const QString& told) {
    updateButton->SetBusy(false);
    if (told.isEmpty()) ModalConfig::PopFailure();
  };
  APICallManager::Instance().Post(
      {{"player_id", QString::number(asked_.player.id)},
       {"specialist_skill", QString::number(specialistSkill_)},
       {"regime", QStringLiteral("%1,%2,%3").arg(regime.focus1).arg(regime.focus2).arg(regime.focus3)}},
      "training/set-player-custom-training", {*this, onReply}, {*this, onFail});
}
