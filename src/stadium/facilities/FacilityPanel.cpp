#include "stadium/facilities/FacilityPanel.h"

#include "core/util/LocalizeHelper.h"
#include "core/util/prices.h"
#include "platform/Translations.h"

using LocalizeHelper::Labelled;

QString FacilityPanel::GetFacilityRequirementsString(const Facility& facility) {
  if (!facility.upgrade_requirements) return {};
  QStringList lines;
  for (const auto& [isMet, what] : facility.upgrade_requirements->lines()) {
    const char* mark = isMet ? "<sprite=33> <color=#999999>" : "<sprite=34> <color=#EC5A01>";
    lines += mark + ("- " + what) + "</color></color>";
  }
  return lines.join("<br>");
}

void FacilityPanel::UpdateSlideoverObject(UpgradeType type, const StadiumReply& stadium) {
  if (std::exchange(type_, type) != type) {
    for (MainButton* button : {buttonUpgrade, buttonSkip}) button->CancelConfirmAnimation(true);
  }
  const Facility& facility = stadium.of(type);
  const bool isComplete = facility.GetFacilityState() == SlideOverStates::FULLY_UPGRADED;
  header->setText(nameOf(type));
  description->setTerm(Geti2lString(type, true));
  currentLevel->UpdateBoostObjects(Labelled(text("Misc/Current level"), QString::number(facility.level)),
                                   facility.curr_level);
  nextLevel->UpdateBoostObjects(Labelled(text("Misc/Next level"), QString::number(facility.level + 1)),
                                facility.next_level);
  nextLevel->setActive(!isComplete);
  maxLevel->setActive(isComplete);
  requirements->setText(isComplete ? QString() : GetFacilityRequirementsString(facility));
  needs->setPosition(0);
  const bool isAnyUpgrading = stadium.upgrading().has_value();
  infoBanner->setActive(isAnyUpgrading);
  if (stadium.upgrading() != type) infoText->setText(text("Clubs/Stadium/awaiting_upgrade_txt"));
  ShowButtons(facility, isAnyUpgrading);
}

void FacilityPanel::ShowButtons(const Facility& facility, bool isAnyUpgrading) {
  const SlideOverStates state = facility.GetFacilityState();
  const bool canStart = state == SlideOverStates::READY && !isAnyUpgrading && facility.can_upgrade;
  buttonUpgrade->setActive(state == SlideOverStates::READY || state == SlideOverStates::LOCKED);
  buttonUpgrade->SetBusy(false);
  buttonUpgrade->SetInteractable(canStart);
  buttonUpgrade->SetButtonColor(canStart ? MainButton::ButtonColors::Green : MainButton::ButtonColors::Grey);
  buttonUpgrade->SetLabelCash(canStart ? wholeNumber(facility.upgrade_cost) : -1);
  buttonSkip->setActive(state == SlideOverStates::UPGRADING && facility.instant_upgrade_cost > 0);
  buttonSkip->SetBusy(false);
  buttonSkip->SetLabelZarvo(facility.instant_upgrade_cost);
}

void FacilityPanel::ShowTimeLeft(const QString& time) {
  infoText->setText(Labelled(text("Misc/Upgrade in progress"), time));
}
