/*
 * Dresses one flag of the row: Show hides the stamp, CompletedCountry brings it back with the
 * points, and changed() tells the bound properties of a new slot or expansion.
 */
#include "competitions/tour/earlier/FlagBehavior.h"

#include "core/util/LocalizeHelper.h"
#include "platform/motion/ItemTween.h"

void FlagBehavior::Show(const QString& country) {
  flag->setSprite("flags/" + country.toLower());
  countryName->setText("<uppercase>" + LocalizeHelper::CountryName(country));
  completetionStamp->setActive(false);
}

void FlagBehavior::SetSlot(double slot) {
  slot_ = slot;
  Q_EMIT changed();
}

void FlagBehavior::ExpandCountry() {
  // Nothing here closes a flag again; that takes a new one.
  isExpanded_ = true;
  Q_EMIT changed();
}

void FlagBehavior::CompletedCountry(int points) {
  pointsLabel->setText(QString::number(points));
  completetionStamp->setActive(true);
  completetionStamp->setLocalScale(2);
  tween::scaleTo(*completetionStamp, 1, 0.5).ease(ease::outExpo);
}
