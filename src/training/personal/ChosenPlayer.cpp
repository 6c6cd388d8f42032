/*
 * Fills the card of one player and plays his gains after a training. show() sets the card anew and
 * drops gains that are still to pop up, so revealGains() has to come after it. What the buttons
 * say depends on the player, the offer and the staff; a negative cost means that there is no such
 * training.
 */
#include "training/personal/ChosenPlayer.h"

#include "core/sound/SoundConfig.h"
#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "records/PlayerKind.h"
#include "training/TrainingStaff.h"
#include "training/personal/customTrainingWords.h"
#include "training/result/TrainedSquad.h"

static constexpr auto gainPops = "gain pops";

void ChosenPlayer::show(const Zarvo::Player& player, const std::optional<TrainingOffer>& offer) {
  // The same player keeps his model and its pose; only another one replaces the model and cancels
  // the confirmations.
  if (std::exchange(shown_, player.id) != player.id) {
    model->SetPlayer(player, "FP_Pose_10");
    for (MainButton* button : {buttonUpgrade, upgradeHomeGrown}) button->CancelConfirmAnimation(true);
  }
  playerNameText->setPlainText(player.name.lastName);
  playerType->setTerm(ZarvoHelper::GetPlayerTypeI2LKey(int(player.type_int)));
  qualities->show(player);
  qualities->showGains({});
  // Calls still waiting would put the former player's gains on the new bars.
  tweens().cancelCalls(*this, gainPops);
  const auto bars = skillBarsIn(*skills);
  showSkills(bars, player);
  showGains(bars, {});
  const bool hasFocus = TrainingStaff::teachesFocus();
  buttonFocus->setActive(hasFocus);
  if (hasFocus) buttonFocus->SetLabel(customTrainingWords(player));
  showPrices(player, offer);
}

void ChosenPlayer::showPrices(const Zarvo::Player& player, const std::optional<TrainingOffer>& offer) {
  const qint64 cost = player.trainingCost;
  const bool isOffered = cost >= 0 && !player.trainingBlocked;
  const qint64 price = offer ? offer->priceOf(cost) : cost;
  buttonUpgrade->SetLabel(isOffered ? text("Players/Training/Train") : noTrainingWords(player));
  buttonUpgrade->SetLabelZarvo(isOffered ? price : -1);
  buttonUpgrade->setKind(isOffered ? "go" : "quiet");
  // The old price appears only beside a lower one.
  oldPriceLabel->setActive(isOffered && price < cost);
  oldPriceLabel->setText(SpriteHelper::CREDIT_PRICE + QString::number(cost));

  // This training needs the ordinary one to be available as well, and its price ignores the offer.
  upgradeHomeGrown->setActive(isOffered && player.trainingCostHomegrown >= 0 && TrainingStaff::teachesHomegrown());
  upgradeHomeGrown->SetLabel(text("Players/Training/homegrown bonus")
                                 .replace("[amount]", QString::number(player.homegrown_ti))
                                 .replace("[icon]", SpriteHelper::TRAINING_POINTS));
  upgradeHomeGrown->SetLabelZarvo(player.trainingCostHomegrown);
}

void ChosenPlayer::revealGains(const Zarvo::Player& trained) {
  constexpr double between = 0.05, linesAfter = 0.6;  // seconds
  const Zarvo::Player::Skills gains = trained.trainingGains.value_or(Zarvo::Player::Skills());
  const auto bars = skillBarsIn(*skills);
  double delay = between;
  // From the last bar to the first; bars without a gain take no time. Gains at 9 and 4 pop up
  // after 0.05 and 0.1 seconds.
  for (std::size_t i = bars.size(); i-- > 0;) {
    if (gains[i] == 0) continue;
    // The bar and its gain are copied, since the call comes later than the end of this method.
    tween::after(*this, delay, [bar = bars[i], gain = gains[i]] { bar->showGain(gain); }).named(gainPops);
    delay += between;
  }
  // Ten bars need 0.5 seconds at most, so the sums come last.
  tween::after(*this, linesAfter, [this, sums = gainedSums(trained)] { qualities->showGains(sums); }).named(gainPops);
  model->PlayerAnimPose("strongman");
  burst->play();
  sounds().playerCardTrainEffectFlexmanAnimation.Play();
}

void ChosenPlayer::setBusy(bool isBusy) {
  for (MainButton* button : {buttonUpgrade, upgradeHomeGrown}) {
    button->CancelConfirmAnimation(true);  // his skills come back at once, before they grow
    button->SetBusy(isBusy);
  }
}
