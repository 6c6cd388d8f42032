/*
 * Lets the user choose what a player works at and sends the choice as an order. Set() stores
 * asked_ first, because ShowSkills() and Send() read the player from there. A focus counts from 1
 * in the records but from 0 in the tabs, so Set() takes one off and Send() adds it again. The
 * caller hears of the new training only when the order is granted.
 */
#include "training/personal/CustomTraining_ModalContent.h"

#include "core/util/Json.h"
#include "platform/Translations.h"
#include "players/card/SkillBar.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"

void CustomTraining_ModalContent::Set(const CustomTrainingModal& asked) {
  asked_ = asked;
  // A player without a setting starts with skill 1 and the first tab of each focus.
  const auto training =
      asked.player.customTraining.value_or(Zarvo::Player::CustomTraining{.specialistSkill = 1, .regime = {}});
  const auto regime = training.regime.value_or(Zarvo::Player::CustomTraining::Regime{1, 1, 1});
  specialistSkill_ = training.specialistSkill;
  int number = 0;
  for (const auto& [header, tabs, focus] : {std::tuple(focus1Header, f1, regime.focus1),
                                            {focus2Header, f2, regime.focus2},
                                            {focus3Header, f3, regime.focus3}}) {
    header->setText(text("Players/Training/focus").replace("[number]", QString::number(++number)));
    // Goalkeepers are sent with 0 for the second and third focus; the clamp makes that the first
    // tab instead of -1.
    tabs->choose(std::clamp(focus, 1, tabs->count()) - 1);
    for (SceneItem* item : std::initializer_list<SceneItem*>{header, tabs}) {
      item->setActive(tabs == f1 || !asked.player.isGoalkeeper);
    }
  }
  ShowSkills();
  updateButton->ButtonClick = [this] { Send(); };
}

void CustomTraining_ModalContent::ShowSkills() {
  int number = 0;
  for (QQuickItem* item : skills->childItems()) {
    auto* button = qobject_cast<MainButton*>(item);
    // Other children get no number, so they do not shift the skills.
    if (!button) continue;
    button->SetLabel(text(skillTerm(number, asked_.player.isGoalkeeper) + ".abbr"));
    button->setKind("quiet");
    // All buttons turn quiet first, so the former choice loses its white.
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
  const Zarvo::Player::CustomTraining training{.specialistSkill = specialistSkill_, .regime = regime};
  // Holds copies of the training and of onChanged, so that neither is read from this window after
  // close().
  const auto takeOver = [training, close = Callback<>{*this, [this] { Close(); }}, onChanged = asked_.onChanged] {
    close();
    onChanged(training);
  };
  // The second, first and third tab go out as 2,1,3; a goalkeeper with the second tab sends 2,0,0.
  placeOrder(
      {.call = {"training/set-player-custom-training",
                {{"player_id", QString::number(asked_.player.id)},
                 {"specialist_skill", QString::number(specialistSkill_)},
                 {"regime", QStringLiteral("%1,%2,%3").arg(regime.focus1).arg(regime.focus2).arg(regime.focus3)}}},
       .ifLost = Order::setAgain,
       .button = updateButton,
       .onGranted = {PageManager::Instance(), takeOver}});
}
