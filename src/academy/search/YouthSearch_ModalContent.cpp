/*
 * Lets the user edit a copy of the wishes, which is stored on confirmation. Set takes the copy and
 * has Fill bind each group of buttons to one of its fields; a click changes that field and
 * refreshes the price warning. UpdatePrefs then stores the copy.
 */
#include "academy/search/YouthSearch_ModalContent.h"

#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"

void YouthSearch_ModalContent::Set(const YouthSearchModal& opened) {
  edited_ = opened;
  Fill(*positionGroup, edited_.wishes.position);
  Fill(*playerGroup, edited_.wishes.playerType);
  WarningLabelController();
  buttonUpdate->ButtonClick = [this] { UpdatePrefs(); };
}

std::vector<ChoiceButton*> YouthSearch_ModalContent::ButtonsIn(const QQuickItem& group) {
  std::vector<ChoiceButton*> found;
  for (QQuickItem* item : group.childItems()) {
    if (auto* button = qobject_cast<ChoiceButton*>(item)) found.push_back(button);
  }
  return found;
}

// A button's place among the ChoiceButtons of its group is the value it stands for. The handlers
// keep a reference to chosen, so it must outlive them, as a field of edited_ does.
void YouthSearch_ModalContent::Fill(const QQuickItem& group, int& chosen) {
  const std::vector<ChoiceButton*> all = ButtonsIn(group);
  for (int i = 0; i < int(all.size()); ++i) {
    all[std::size_t(i)]->setChosen(i == chosen);
    all[std::size_t(i)]->ButtonClick = [this, all, i, &chosen] {
      if (std::exchange(chosen, i) == i) return;
      for (ChoiceButton* button : all) button->setChosen(button == all[std::size_t(i)]);
      buttonUpdate->setKind("go");
      WarningLabelController();
    };
  }
}

void YouthSearch_ModalContent::WarningLabelController() {
  const double factor = edited_.priceFactors[std::size_t(edited_.wishes.count())];
  // Rounding matters: a factor of 1.15 gives slightly less than 15 in floating point, which
  // truncation would turn into 14.
  const int more = qRound((factor - 1) * 100);
  warningHolder->setActive(more > 0);
  warningLabel->setText(text("Players/Youth/criteriavaluetxt")
                            .replace("[amount]", UtilityFunctions::PerCent(UtilityFunctions::WithSign(more))));
}

/// The page is loaded again, since prices and chances depend on the wishes.
void YouthSearch_ModalContent::UpdatePrefs() {
  edited_.wishes.store();
  Close();
  PageManager::Instance().ReloadPage();
}
