#include "club/sponsors/Sponsor_Slide.h"

#include "account/DataManager.h"
#include "account/Negotiation.h"
#include "account/OfUser.h"
#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

constexpr qint64 day = 86'400;  // seconds

OfUser<std::size_t> tierForDeal;  // the chosen offer, kept while the user is at the handshake

/// Called with each reply that has the time left: the answer to the signature may have been lost.
void remindOfEnd(qint64 seconds) {
  constexpr int reminder = 300;  // takes the place of an earlier one
  LocalNotificationHelper::Schedule(LocalNotificationHelper::NotificationType::SPONSOR_EXPIRED, seconds, reminder);
}

APICallManager::Call question() { return {"club/get-sponsors", {{"club_id", QString::number(ownClub().id)}}}; }

/// The server's days may be shorter than those that were signed.
struct SignedContract {
  std::optional<qint64> secondsLeft;
};

void read(const Json& json, SignedContract& contract) {
  Members{json}("sponsors", "sponsor_expiry", contract.secondsLeft);
}

const ProofFor signatures{"club/sign-sponsor", isInClub, [](const Order&) {
                            return proofFrom<SponsorsReply>(question(),
                                                            [](const SponsorsReply& now, const Purse& purse) {
                                                              return passingProof(now.expiry.has_value(), purse);
                                                            });
                          }};

}  // namespace

QString Sponsor_Slide::GetSlideName() const {
  return text("Clubs/Finances/Finances") + " - " + text("Clubs/Finances/Sponsors");
}

void Sponsor_Slide::OnShow() {
  for (std::size_t i = 0; i < OfferButtons().size(); ++i) {
    OfferButtons()[i]->ButtonClick = [this, i] { ChangeValueOfContract(i); };
  }
  buttonSignContract->ButtonClick = [this] { Press(); };
  countdown->OnCountdownUpdate.add(*this, [this](double gone) { ShowTimeLeft(qint64(countdown->seconds - gone)); });
  waiting->Load<SponsorsReply>(question(), [this](const SponsorsReply& reply) {
    const bool isChoosing = !reply.expiry && contractDetails->isActive() && reply.sponsorId == sponsorId_ &&
                            reply.offers.size() == offers_.size();
    if (!isHeld_) isChoosing ? ShowOffers(reply.offers) : ShowSponsor(reply);
    return soonest({reply.expiry.value_or(0)});
  });
}

void Sponsor_Slide::onDisable() {
  if (isHeld_) Hold(false);
  Slide::onDisable();
}

void Sponsor_Slide::ShowSponsor(const SponsorsReply& reply) {
  sponsorId_ = reply.sponsorId;
  paperContract->head->show(reply.sponsorId);
  if (reply.expiry) {
    // Another device has signed while he negotiated.
    const bool isOthers = Negotiation::IsWaitingToBeSigned() && !Negotiation::IsSigned();
    if (isOthers) Order::Refusal::by("sponsor_already_signed").tell();
    return ShowRunning(reply.income, *reply.expiry);
  }
  if (reply.offers.empty()) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  offers_ = reply.offers;
  for (std::size_t i = 0; i < OfferButtons().size(); ++i) OfferButtons()[i]->setActive(i < offers_.size());
  contractExpiration->setActive(false);
  contractDetails->setActive(true);
  contractDetails->setOpacity(1);
  paperContract->turnBack();
  const bool isNews = Negotiation::TakeNews();
  shownBonus_ = isNews ? 0 : Negotiation::Bonus();
  ChangeValueOfContract(*tierForDeal < offers_.size() ? *tierForDeal : 0);
  ShowPriceOfSigning();
  Enter();
  if (isNews)
    RevealBonus();
  else
    PointAtSigning();
}

/// A handshake that was skipped is paid with the signature.
void Sponsor_Slide::ShowPriceOfSigning() {
  const bool costs = Negotiation::IsWaitingToBeSigned() && Negotiation::WasSkipped();
  const QString price = "\u00A0\u00A0" + SpriteHelper::CREDIT_PRICE + QString::number(Negotiation::AgreedSkipCost());
  buttonSignContract->SetLabel(text("Clubs/Sponsor/Sign") + (costs ? price : QString()));
}

void Sponsor_Slide::ShowRunning(const SponsorOffer& income, qint64 secondsLeft) {
  Negotiation::Forget();  // a running contract means that it was signed, even if that reply was lost
  *tierForDeal = 0;
  contractDetails->setActive(false);
  bonusSeal->setActive(false);
  contractExpiration->setActive(true);
  paperContract->showSums(income, 0);
  paperContract->showSigned();
  countdown->ResetSeconds(double(secondsLeft)).Play();
  ShowTimeLeft(secondsLeft);
  remindOfEnd(secondsLeft);
}

/// The page may stay open while the offers change, after a promotion for example.
void Sponsor_Slide::ShowOffers(const std::vector<SponsorOffer>& offers) {
  offers_ = offers;
  ChangeValueOfContract(*tierForDeal);
  ShowPriceOfSigning();
}

/// Whole days first, a clock for the last two.
void Sponsor_Slide::ShowTimeLeft(qint64 seconds) {
  const bool isLong = seconds > 2 * day;
  countdown->setActive(!isLong);
  timeLeftText->setPlainText(
      isLong ? translations().counted("Clubs/Finances/Expires in X days", "[days]", seconds / day + 1)
             : text("Game/Shop/Expires in"));
}

void Sponsor_Slide::ChangeValueOfContract(std::size_t tierChosen) {
  if (tierChosen >= offers_.size()) return;
  *tierForDeal = tierChosen;
  for (std::size_t i = 0; i < offers_.size() && i < OfferButtons().size(); ++i) {
    using enum MainButton::ButtonColors;
    OfferButtons()[i]->show(offers_[i], shownBonus_);
    OfferButtons()[i]->SetButtonColor(i == tierChosen ? White : Black);
  }
  negotiationPerformanceLabel->setPlainText(UtilityFunctions::PerCent(100 + shownBonus_));
  paperContract->showSums(offers_[tierChosen], shownBonus_);
}

void Sponsor_Slide::Enter() {
  bonusSeal->setActive(true);
  paperContract->setOpacity(0);
  const QPointF place = paperContract->localPosition();
  paperContract->setLocalPosition(place - QPointF(0, 500));
  tween::moveTo(*paperContract, place, 1).delay(0.05).ease(ease::outExpo);
  tween::fadeTo(*paperContract, 1, 0.2).delay(0.05);
}

/// The handshake's seal flies in, and all sums count up to what it won.
void Sponsor_Slide::RevealBonus() {
  constexpr double flight = 0.55, counting = 1;  // seconds
  Hold(true);
  const QPointF place = bonusSeal->localPosition();
  const int bonus = Negotiation::Bonus();
  negotiationPerformanceLabel->setPlainText(UtilityFunctions::PerCent(UtilityFunctions::WithSign(bonus)));
  bonusSeal->setLocalPosition({0, 0});
  bonusSeal->setLocalScale(2.2);
  sounds().teamSelectShritExplode.Play();
  dealPimpSunsplotion->setLocalScale(0);
  tween::scaleTo(*dealPimpSunsplotion, 1.5, 0.75).delay(1).ease(ease::inOutQuad).onEnd([this] {
    tween::scaleTo(*dealPimpSunsplotion, 1, 0.75).ease(ease::inOutQuad);
  });
  tween::scaleTo(*bonusSeal, 1, flight).delay(1).ease(ease::outQuad);
  tween::moveTo(*bonusSeal, place, flight).delay(1).ease(ease::outQuad).onEnd([this, bonus] {
    sounds().miniGameComplete.Play();
    tween::value(*this, 0, bonus, counting, [this](double value) {
      shownBonus_ = int(value);
      ChangeValueOfContract(*tierForDeal);
    }).onEnd([this] {
      Hold(false);
      PointAtSigning();
    });
  });
}

void Sponsor_Slide::PointAtSigning() {
  const bool isNews = !isDone(TutorialEvent::SPONSORSIGN_ARROW);
  tutorialArrow->setActive(isNews);
  if (!isNews) return;
  markDone(TutorialEvent::SPONSORSIGN_ARROW);
  tween::moveTo(*tutorialArrow, tutorialArrow->localPosition() + QPointF(-26, 0), 0.6).pingPong();
}

void Sponsor_Slide::Press() {
  if (isHeld_ || *tierForDeal >= offers_.size()) return;
  tutorialArrow->setActive(false);
  if (!Negotiation::IsWaitingToBeSigned()) {
    return PageManager::Instance().ShowPage(PageState::Page_Negotiation_Game, {}, false);
  }
  if (!Negotiation::WasSkipped()) return StartSigning();
  if (DataManager::Instance().ZARVO >= Negotiation::AgreedSkipCost()) return CheckSkipCost();
  ModalConfig::PopMissingCredits();
  OnSignFailure(Order::Refusal::by("not_enough_credits"));  // he can negotiate anew, which costs nothing
}

/// A skipped handshake is paid with the signature, which may come days later.
void Sponsor_Slide::CheckSkipCost() {
  const auto isAsCheap = [](const Json& club) {
    int cost = 0;
    Members{club}("sponsor_skip_cost", cost);
    return cost <= Negotiation::AgreedSkipCost();
  };
  const auto sign = [this](const Json&) {
    buttonSignContract->SetBusy(false);
    StartSigning();
  };
  const auto refuse = [this](const Order::Refusal& refusal) {
    buttonSignContract->SetBusy(false);
    if (refusal.why == Order::Refusal::Why::Changed) {  // he negotiates anew, and sees what it costs
      Negotiation::Forget();
      shownBonus_ = 0;
    }
    OnSignFailure(refusal);
  };
  buttonSignContract->SetBusy(true);
  checkOffer(proofFrom<Json>({"club/get-club", {{"club_id", QString::number(ownClub().id)}}}, isAsCheap), {*this, sign},
             {*this, refuse});
}

void Sponsor_Slide::StartSigning() {
  Hold(true);
  tween::fadeTo(*contractDetails, 0, 0.4).onEnd([this] { contractDetails->setActive(false); });
  hasWritten_ = false;
  paperContract->sign([this] {
    hasWritten_ = true;
    if (const auto show = std::exchange(afterWriting_, {})) show();
  });
  SignDeal();
}

void Sponsor_Slide::SignDeal() {
  // The loading ball blocks all taps until the user cancels it; then he may leave the page.
  topBar().SetTopBarBlocking(false);
  pageHold_.set(false);
  const auto isAsGood = [tier = *tierForDeal, shown = offers_[*tierForDeal]](const SponsorsReply& now) {
    return now.expiry || (tier < now.offers.size() && now.offers[tier].isAsGoodAs(shown));
  };
  Negotiation::Sign();
  const int skipCost = Negotiation::WasSkipped() ? Negotiation::AgreedSkipCost() : 0;
  const bool bringsCredits = offers_[*tierForDeal].credits > skipCost;
  const auto onSigned = [slide = QPointer(this), days = offers_[*tierForDeal].days,
                         bringsCredits](const SignedContract& contract) {
    Negotiation::Forget();  // also when the page is gone: the bonus counts for this contract only
    const qint64 duration = contract.secondsLeft.value_or(days * day);
    if (!slide) return remindOfEnd(duration);
    slide->StampOnceWritten([=] { slide->OnSignSuccess(duration, bringsCredits); });
  };
  placeOrder({.call = {"club/sign-sponsor",
                       {{"sponsor_id", QString::number(sponsorId_)},
                        {"sponsor_type", QString::number(*tierForDeal)},
                        {"minigame_result", QString::number(100 + Negotiation::Bonus())},
                        {"skip", QString::number(Negotiation::WasSkipped())}}},
              .ifLost = signatures,
              .onlyIf = proofFrom<SponsorsReply>(question(), isAsGood),
              .button = buttonSignContract,
              .blocksTaps = true,
              .onGranted = {PageManager::Instance(), onSigned},
              .onRefused = {*this, [this](const Order::Refusal& refusal) { OnSignFailure(refusal); }}});
}

/// The answer may be quicker than his hand.
void Sponsor_Slide::StampOnceWritten(std::function<void()> onStamped) {
  const auto stamp = [this, onStamped = std::move(onStamped)] { paperContract->putStamp(onStamped); };
  hasWritten_ ? stamp() : void(afterWriting_ = stamp);
}

void Sponsor_Slide::OnSignSuccess(qint64 duration, bool bringsCredits) {
  const SponsorOffer& offer = offers_[*tierForDeal];
  SponsorOffer income = offer;
  income.totalCash = Negotiation::WithBonus(offer.totalCash, shownBonus_);
  income.cashPerDay = Negotiation::WithBonus(offer.cashPerDay, shownBonus_);
  ParticleSpawner::StaticSpawner(*paperContract->contractAmountMoneyLabel, topBar().buttonCash, ParticleType::Cash, 20,
                                 0.5);
  if (bringsCredits) {
    ParticleSpawner::StaticSpawner(*paperContract->creditsLabel, topBar().buttonZarvo, ParticleType::Zarvo, 20, 0.5);
  }
  ShowRunning(income, duration);
  tween::after(*this, 1.5, [this] {
    Hold(false);
    if (!isOnAnotherTab(*this)) PageManager::Instance().GoToSlide(0, true);
    using enum TutorialEvent;
    if (isFirstTime(FINANCES_ARROW_HELPONE)) {
      topBar().ActivateTutorialArrow();
    }
    if (!isFirstTime(SPONSORSIGN_EVENT)) return;
    Orvane_DeltaDNA::SendTutEvent("tut_sponsorSign");
    Orvane_DeltaDNA::SendTutorialEvent(3, 3, 20);
    openModal(StaffNews{staffNews(StaffMembers::FINANCIAL_DIRECTOR,
                                  text("Staff/Staff_modals/sign new sponsor deal once old expires"))});
  });
}

void Sponsor_Slide::OnSignFailure(const Order::Refusal& refusal) {
  paperContract->stopSigning();
  tweens().cancel(*contractDetails);
  contractDetails->setActive(false);  // until the contract comes anew
  Hold(false);
  // Skipping was not paid, or another contract runs: the bonus is void.
  if (refusal.says("not_enough_credits") || refusal.says("sponsor_already_signed")) Negotiation::Forget();
  refusal.tell();
  waiting->Reload();
}

/// Nothing else can be done while the seal flies or the contract is signed.
void Sponsor_Slide::Hold(bool isHeld) {
  isHeld_ = isHeld;
  topBar().SetTopBarBlocking(isHeld);
  pageHold_.set(isHeld);
}
