/*
 * Lets the user choose a kind of search and shows what it costs and promises. Show stores the
 * reply and fills the rail, the meter and the wishes; from then on each move of the slider runs
 * SetDataForCurrentPull, which redraws chances, offer, price and rest for the chosen pull. The
 * buttons pass that pull and its price to OnPull. GainGoodwill plays afterwards, on the same
 * overlay. reply_ is a copy of its own, which changes when an offer runs out.
 */
#include "academy/search/YouthChoice.h"

#include "academy/search/YouthSearch_ModalContent.h"
#include "account/DataManager.h"
#include "account/Unlocked.h"
#include "core/sound/SoundConfig.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "core/util/prices.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"

using UtilityFunctions::PerCent;
using UtilityFunctions::WithSign;

namespace {

QString credits(qint64 amount) { return SpriteHelper::CREDIT_COIN + " " + QString::number(amount); }

}  // namespace

void YouthChoice::componentComplete() {
  SceneItem::componentComplete();
  slider->onValueChanged.add(*this, [this](double) {
    sounds().youthSearchBarTicks.Play();
    // A confirmation already begun belongs to the kind chosen before, at its price, and must not
    // carry over to this one.
    buttonPullPaid->CancelConfirmAnimation(true);
    SetDataForCurrentPull();
  });
  discountTimerCountdown->OnCountdownEnd.add(*this, [this](double) {
    // The offer is ended in the stored reply, so rail, details and the price at the next tap
    // change together without waiting for a new load.
    reply_.endOffer();
    slider->show(reply_, YouthWishes::stored().count());
    SetDataForCurrentPull();
  });
  for (MainButton* button : {buttonPullFree, buttonPullPaid}) {
    button->ButtonClick = [this] { OnPull(PullChosen(), PriceNow()); };
  }
  customizeSearchButton->ButtonClick = [this] { ActivateCustomizeModal(); };
}

void YouthChoice::Show(const YouthReply& reply, std::size_t chosen) {
  reply_ = reply;
  // The times in the reply count from this moment; ShowRest subtracts what has passed since.
  toldAt_ = gameClock().unixTime();
  setActive(true);
  slider->show(reply, YouthWishes::stored().count());
  goodwillHolder->UpdateGoodwillStats(reply.goodwill);
  ShowWishes();
  if (reply.offerExpiresIn > 0) discountTimerCountdown->ResetSeconds(double(reply.offerExpiresIn)).Play();
  slider->setValue(double(chosen));
  // Called outright, so the details are filled even if the slider already stood at this value.
  SetDataForCurrentPull();
}

void YouthChoice::SetDataForCurrentPull() {
  const YouthReply::Pull& pull = PullChosen();
  expectedQualitySlider->show(pull.chances[0], pull.raisedChance(0));
  chanceOfWonderKid->show(pull.chances[1], pull.raisedChance(1));
  ShowOffer(pull);
  ShowPrice(pull);
  ShowRest(pull);
}

void YouthChoice::ShowOffer(const YouthReply::Pull& pull) {
  const bool isCheaper = pull.priceOff > 0 && !pull.isFree();
  discountTimerObj->setActive(pull.isAvailable && (isCheaper || pull.morePotential > 0));
  // A lower price goes before added potential when a pull has both: 20 off reads as minus 20 per
  // cent, otherwise 50 more as plus 50.
  offerTag->setText(isCheaper ? PerCent(-pull.priceOff)
                              : PerCent(WithSign(pull.morePotential)) + " " + text("Players/Headers/Potential"));
}

void YouthChoice::ShowPrice(const YouthReply::Pull& pull) {
  const qint64 price = PriceNow();
  buttonPullFree->setActive(pull.isAvailable && pull.isFree());
  buttonPullPaid->setActive(pull.isAvailable && !pull.isFree());
  buttonPullPaid->SetLabelZarvo(price);
  // Must follow the setActive calls above, as it reads the button's state. With a cost of 250, a
  // price of 200 shows the old one beside it; 275 because of a wish does not.
  const bool isReduced = buttonPullPaid->isActive() && price < wholeNumber(pull.cost);
  oldPrice->setActive(isReduced);
  oldPrice->setText(credits(wholeNumber(pull.cost)));
  // The daily drop is told only at the ordinary price, not next to a reduced one.
  freeInLabel->setActive(buttonPullPaid->isActive() && !isReduced && pull.drop > 0);
  freeInLabel->setText(text("Players/Drops X per day").replace("[credits]", credits(pull.drop)));
}

/// A used kind rests: the server tells how long, or else until the end of the day.
void YouthChoice::ShowRest(const YouthReply::Pull& pull) {
  searchNotReadyLabel->setActive(!pull.isAvailable);
  // Paused before the early return, so that the countdown of a resting kind doesn't run on behind
  // one that is available.
  searchNotReadyLabel->Pause();
  if (pull.isAvailable) return;
  searchNotReadyLabel->SetTextAround(
      text("Players/Youth/Next search available in").replace("[countdown]", "<color=orange>[countdown]</color>"));
  // With 70 seconds told and 30 gone, 40 are left. Without this, each move of the slider would
  // start again at 70.
  const qint64 gone = gameClock().unixTime() - toldAt_;
  const qint64 rest = pull.freeIn > 0 ? pull.freeIn - gone : DateAndTimeHelper::TimeUntilEndOfTodayInSeconds();
  searchNotReadyLabel->ResetSeconds(double(rest)).Play();
}

void YouthChoice::ShowWishes() {
  const YouthWishes wishes = YouthWishes::stored();
  customizeSearchButton->setActive(Unlocked::youthWishes);
  wishedPosition->setTerm(wishes.positionTerm());
  wishedType->setTerm(wishes.typeTerm());
}

void YouthChoice::ActivateCustomizeModal() const {
  // The factors are those valid now, so the modal agrees with the rail after an offer has ended.
  openModal(YouthSearchModal{.wishes = YouthWishes::stored(), .priceFactors = reply_.priceFactorsNow()});
}

void YouthChoice::GainGoodwill(int points, std::function<void()> onEnd) {
  buttonObject->setActive(false);
  goodwillGainTextNumberLabel->setText(QStringLiteral("+%1 %2").arg(points).arg(text("Players/Youth/Goodwill")));
  SceneItem& banner = *goodwillGainBannerHolder;
  banner.setActive(true);
  banner.setOpacity(0);
  tween::fadeTo(banner, 1, 0.5).ease(ease::outQuint);
  // The banner fades in for 0.5 seconds, stands until 1.1, then shrinks and flies to the label
  // until 1.6.
  tween::scaleTo(banner, 0.4, 0.5).delay(1.1);
  tween::moveToItem(banner, *goodwillHolder->goodwillLabel, 0.5)
      .delay(1.1)
      .ease(ease::outCubic)
      .onEnd([this, &banner, points, onEnd = std::move(onEnd)] {
        banner.setActive(false);
        // The meter takes over onEnd and calls it after its own count of 1 second, so whatever
        // follows waits for both.
        goodwillHolder->Gain(points, onEnd);
      });
}
