#include "club/sponsors/SponsorContract.h"

#include "account/Negotiation.h"
#include "account/OwnClub.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"

namespace {

QString cash(qint64 sum, int bonus) {
  return UtilityFunctions::CashToString(double(Negotiation::WithBonus(sum, bonus)), false);
}

}  // namespace

void SponsorContract::showSums(const SponsorOffer& offer, int bonus) {
  contractClubName->setPlainText(ownClub().name);
  contractAmountMoneyLabel->setPlainText(cash(offer.totalCash, bonus));
  contractDailyAmountMoneyLabel->setPlainText(cash(offer.cashPerDay, bonus) + " / " + text("Misc/Time/day"));
  creditsLabel->setPlainText(offer.credits > 0 ? "+ " + QString::number(offer.credits) : QString());
}

void SponsorContract::showSigned() {
  setTurn(tilt);
  signature->setWidth(signatureWidth);
  stamp->land("Clubs/Finances/Signed");
}

void SponsorContract::sign(std::function<void()> onSigned) {
  constexpr double writingTime = 1.5;  // seconds
  tween::turnTo(*this, tilt, 0.4).ease(ease::outExpo);
  sounds().sponsorDealSigned.Play();
  tween::widthTo(*signature, signatureWidth, writingTime).delay(0.4).onEnd(std::move(onSigned));
}

void SponsorContract::putStamp(std::function<void()> onStamped) {
  constexpr double stampTime = 0.5;  // seconds
  stamp->land("Clubs/Finances/Signed");
  tween::after(*this, stampTime, std::move(onStamped));
}

void SponsorContract::stopSigning() {
  tweens().cancel(*signature);
  tweens().cancel(*this);
}

void SponsorContract::turnBack() {
  stamp->setActive(false);
  signature->setWidth(0);
  tween::turnTo(*this, rest, 0.4);
}
