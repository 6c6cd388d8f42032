/*
 * Lets the user choose one value from a row of buttons, or tick any number of player types. Set
 * keeps the question, makes the view read it and then gives the buttons their actions; the answer
 * goes back through OnValue or OnValueList before the modal closes.
 */
#include "market/search/TransferSelectValue_ModalContent.h"

#include "core/util/StaffMembers.h"
#include "platform/Translations.h"

void TransferSelectValue_ModalContent::Set(const TransferSelectValueModal& asked) {
  asked_ = asked;
  // The properties read asked_, so it has to be set before this signal makes QML fetch them again.
  Q_EMIT opened();
  savePlayerType->setActive(areTypes());
  if (areTypes()) return TickTypes();
  ButtonsSetup();
  // A lesson goes before the cap: its skill stays open even where the cap would lock it.
  if (asked.onlySkill > 0) return LeaveOnly(asked.onlySkill);
  if (asked.skillCap > 0) LockSkills();
}

std::vector<ChoiceButton*> TransferSelectValue_ModalContent::Buttons() const {
  std::vector<ChoiceButton*> found;
  for (const QQuickItem* holder : {figures, rarities, playerTypes}) {
    for (QQuickItem* item : holder->childItems()) {
      if (auto* button = qobject_cast<ChoiceButton*>(item)) found.push_back(button);
    }
  }
  // The index in this list is the answer that OnValue gets, so the order of holders and buttons
  // matters.
  return found;
}

void TransferSelectValue_ModalContent::ButtonsSetup() {
  const std::vector<ChoiceButton*> all = Buttons();
  for (int i = 0; i < int(all.size()); ++i) {
    all[i]->setChosen(i == asked_->marked);
    all[i]->ButtonClick = [this, all, i] {
      for (ChoiceButton* button : all) button->setChosen(button == all[i]);
      asked_->OnValue(i);
      CloseModal();
    };
  }
}

void TransferSelectValue_ModalContent::LockSkills() {
  for (ChoiceButton* button : Buttons()) {
    // With a cap of 115, 110 stays open and 115 is locked.
    if (button->labelText->text().toInt() < asked_->skillCap) continue;
    button->lock();
    // Replaces the action from ButtonsSetup, which therefore must run first.
    button->ButtonClick = [] {
      ModalConfig::PopStaffModal(StaffMembers::SPORTING_DIRECTOR, text("Staff/Staff_modals/transfer_skillblock"));
    };
  }
}

void TransferSelectValue_ModalContent::LeaveOnly(int skill) {
  constexpr double isInPlace = 0.5;  // seconds
  for (ChoiceButton* button : Buttons()) {
    const bool isWanted = button->labelText->text().toInt() == skill;
    button->SetInteractable(isWanted);
    if (isWanted) tween::after(*this, isInPlace, [this, button] { hand_.pointBeside(*button); });
  }
}

void TransferSelectValue_ModalContent::TickTypes() {
  int type = FirstType();
  for (ChoiceButton* button : Buttons()) {
    // Without an earlier choice the count isn't consulted and everything is ticked. Otherwise type
    // moves on by one per button, from 0 for goalkeepers and from 3 for others.
    button->setChosen(!asked_->types || std::ranges::count(*asked_->types, type++) > 0);
    button->ButtonClick = [button] { button->setChosen(!button->isChosen()); };
  }
  savePlayerType->ButtonClick = [this] { PlayerTypeSaving(); };
}

void TransferSelectValue_ModalContent::PlayerTypeSaving() {
  std::vector<int> chosen;
  int type = FirstType();
  for (const ChoiceButton* button : Buttons()) {
    if (button->isChosen()) chosen.push_back(type);
    // Counts unticked buttons too, or the later ones would get the wrong type.
    ++type;
  }
  asked_->OnValueList(chosen);
  CloseModal();
}

/// So that the user sees what he has chosen.
void TransferSelectValue_ModalContent::CloseModal() {
  tween::after(*this, 0.1, [this] { Close(); });
}
