#include "club/sponsors/SponsorOfferButton.h"

#include "account/Negotiation.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"

void SponsorOfferButton::show(const SponsorOffer& offer, int bonus) {
  SetLabel(QString::number(offer.days));
  daysLabel->setText(translations().counted("Misc/Time/days", "[days]", offer.days));
  cashLabel->setPlainText(
      UtilityFunctions::CashToString(double(Negotiation::WithBonus(offer.totalCash, bonus)), false));
  creditsLabel->setPlainText(offer.credits > 0 ? "+ " + QString::number(offer.credits) : QString());
}
