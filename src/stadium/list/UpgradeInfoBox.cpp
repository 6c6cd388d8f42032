#include "stadium/list/UpgradeInfoBox.h"

#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"

using LocalizeHelper::Labelled;

void UpgradeInfoBox::show(const StadiumUpgradeCellData& facility, bool areBuildersBusy) {
  using enum StadiumUpgradeCellData::Status;
  constexpr int regional = 5;
  const StadiumUpgradeCellData::Status status = facility.status();
  header->setPlainText(facility.name());
  if (status == Locked) {
    infoText->setText(text(facility.minLevel == regional
                               ? "Clubs/Stadium/Unlucks when you reach a regional stadium level."
                               : "Clubs/Stadium/Unlucks when you reach a national stadium level."));
  } else {
    infoText->setPlainText(facility.description());
  }
  picture->setActive(facility.world && facility.known());
  if (picture->isActive()) picture->show(facility.world, facility.world->nearTo(*facility.known()));
  boosts->setActive(std::ranges::any_of(facility.nextLevel, [](const auto& boost) { return boost.has_value(); }));
  boosts->UpdateBoostObjects(Labelled(text("Misc/Next level"), QString::number(facility.level + 1)),
                             facility.nextLevel);
  btnUpgrade->setActive(status == Open && !areBuildersBusy);
  btnUpgrade->SetBusy(false);
  btnUpgrade->SetLabelCash(facility.upgradeCost.value_or(0));
}

void UpgradeInfoBox::showTimeLeft(const QString& facility, const QString& time) {
  countdownHolder->setActive(!time.isEmpty());
  buildingCountdown->setPlainText(Labelled(facility, time));
}
