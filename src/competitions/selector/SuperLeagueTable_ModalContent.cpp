#include "competitions/selector/SuperLeagueTable_ModalContent.h"

#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

void SuperLeagueTable_ModalContent::Set(const SuperLeagueTableModal& opened) {
  opened_ = opened;
  const QString code = Zarvo::Club::GetLeagueTypeString(opened.shown.type);
  const auto shown = std::ranges::find_if(opened_.divisions, [&](const SuperLeagueDivision& entry) {
    return entry.leagueType == code && entry.division == opened.shown.division;
  });
  selectedGroup_ = qMax(1, opened.shown.group);
  SelectDivision(shown == opened_.divisions.end() ? 1 : int(shown - opened_.divisions.begin()) + 1);
  updateLeagueSelection->ButtonClick = [this] { Confirm(); };
  groupSearchInputField->onSubmit.add(*this, [this] { OnInputFieldEndEdit(); });
}

void SuperLeagueTable_ModalContent::SelectDivision(int number) {
  selectedDivision_ = number;
  if (selectedGroup_ > amountGroup()) selectedGroup_ = 1;
  maxNumberLabel->setText(
      text("Tournaments/selectgroup_maxnumber").replace("[amount]", QString::number(amountGroup())));
  groupSearchInputField->setText(QString::number(selectedGroup_));
  light->KickOffShine(number);
  Q_EMIT changed();
}

void SuperLeagueTable_ModalContent::SelectGroup(int group) {
  selectedGroup_ = group;
  Q_EMIT changed();
}

/// Anything but a number stays in the field, for the user to correct.
void SuperLeagueTable_ModalContent::OnInputFieldEndEdit() {
  bool isNumber = false;
  const int typed = groupSearchInputField->text().trimmed().toInt(&isNumber);
  if (!isNumber) return;
  SelectGroup(std::clamp(typed, 1, amountGroup()));
  groupSearchInputField->setText(QString::number(selectedGroup_));
}

void SuperLeagueTable_ModalContent::Confirm() {
  if (isSearched()) {
    OnInputFieldEndEdit();
    if (groupSearchInputField->text() != QString::number(selectedGroup_)) {
      tween::moveXTo(*groupSearchInputField, groupSearchInputField->localPosition().x() + 10, 0.15).ease(ease::shake);
      return;
    }
  }
  Close();
  const SuperLeagueDivision& chosen = Division(selectedDivision_);
  const ShownLeague& shown = opened_.shown;
  const bool isShown = Zarvo::Club::GetLeagueTypeString(shown.type) == chosen.leagueType &&
                       shown.division == chosen.division && shown.group == selectedGroup_;
  if (isShown) return;
  PageManager::Instance().ShowPage(
      PageState::Page_Tournaments_SuperLeague,
      LeaguePage{.division = chosen.division, .type = chosen.leagueType, .group = selectedGroup_});
}

void ModalButton::onStart() {
  using Zarvo::Club;
  button->ButtonClick = [this] { isDivision_ ? choice_->SelectDivision(value_) : choice_->SelectGroup(value_); };
  if (!isDivision_) return button->SetLabel(QString::number(value_));
  const SuperLeagueDivision& entry = choice_->Division(value_);
  const ShownLeague league{.type = Club::ClubLeagueTypeFromToken(entry.leagueType, entry.division)};
  button->SetLabel(league.name());
  badge->setSprite(Club::ClubLeagueTypeIconFromToken(league.type));
  level->setText(Club::GetLeagueDivisionText(entry.leagueType, entry.division));
}
