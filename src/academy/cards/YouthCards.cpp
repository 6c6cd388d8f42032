/*
 * Shows the players of one search as cards and leads the user through them. ShowCardPack fills the
 * cards and opens the pack; when it has opened, they fly out, and the landing of the last one arms
 * the turning. Taps, the timers and the back key all end in TurnCard, which checks after each card
 * whether all have turned. The last one triggers OnSeen, the sell buttons and the way on. isArmed_
 * is true only while taps count.
 */
#include "academy/cards/YouthCards.h"

#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/effects/ConfettiController.h"
#include "ui/lessons/sayOnce.h"

namespace {

constexpr auto automaticTurning = "automatic turning";
constexpr int legendary = 5;

// SpawnPlayerCards picks a flight by the card's index, so there must be no more than three active
// cards.
constexpr std::array flights{YouthCard::Flight{{35, 38, -20}, {18, 24, -25}, 0.2},
                             YouthCard::Flight{{23, -63, -2}, {15, -10, -23}, 0.25},
                             YouthCard::Flight{{70, -17, 30}, {76, -49, -18}, 0.28}};

const char* joyOver(qint64 potential) {
  // 163 gives the first label, 110 the second, 109 the last.
  return potential > 162 ? "Misc/Buttons/Awesome" : potential > 109 ? "Misc/Buttons/Great" : "Misc/Buttons/Proceed";
}

}  // namespace

void YouthCards::componentComplete() {
  SceneItem::componentComplete();
  buttonContinue->ButtonClick = [this] { OnContinue(); };
  for (YouthCard* card : Cards()) card->backside->OnButtonClick = [this, card] { TurnByTap(*card); };
}

// Only active cards are listed, so the result shrinks once ShowCardPack has switched off those
// without a player.
std::vector<YouthCard*> YouthCards::Cards() const {
  std::vector<YouthCard*> found;
  for (QQuickItem* item : playerCardsHolder->childItems()) {
    if (auto* card = qobject_cast<YouthCard*>(item); card && card->isActive()) found.push_back(card);
  }
  return found;
}

void YouthCards::ShowCardPack(std::vector<Zarvo::Player> players, int tier, bool isPresent) {
  // Sorted upwards, so that the best player lands on the last card; equals keep their order.
  std::ranges::stable_sort(players, {}, &Zarvo::Player::GetBestQualityVal);
  const std::vector<YouthCard*> all = Cards();
  // Players beyond the number of cards are left out of the show.
  players.resize(std::min(players.size(), all.size()));
  isPresent_ = isPresent;
  qint64 highestPlayerPotential = 0;
  setActive(true);
  for (std::size_t i = 0; i < all.size(); ++i) {
    all[i]->setActive(i < players.size());
    if (i >= players.size()) continue;
    all[i]->prepare(players[i]);
    highestPlayerPotential = std::max(highestPlayerPotential, players[i].potential);
  }
  buttonContinue->setActive(false);
  buttonContinue->SetLabel(text(joyOver(highestPlayerPotential)));
  rarityHolder->setOpacity(0);
  setOpacity(0);
  tween::fadeTo(*this, 1, 0.3);
  boosterPackEffect->OpenByItself(tier, [this] { SpawnPlayerCards(); });
}

void YouthCards::SpawnPlayerCards() {
  const std::vector<YouthCard*> all = Cards();
  for (std::size_t i = 0; i < all.size(); ++i) {
    // The way from the card's own place to the pack: the back starts there and flies home to 0, 0.
    const QPointF toMiddle = boosterPackEffect->worldPosition() - all[i]->worldPosition();
    all[i]->flyOut(toMiddle, flights[i], [this, all, i] {
      if (i == 0) all[i]->swing();
      // Nothing may be turned before the last card has landed, so its callback alone arms the
      // turning.
      if (i + 1 == all.size()) ArmTurning();
    });
  }
}

void YouthCards::ArmTurning() {
  isArmed_ = true;
  tween::fadeTo(*rarityHolder, 1, 0.25);
  constexpr double hint = 1.5;  // seconds
  tween::after(*this, hint, [this] { hand_.pointAt(*Cards().front(), {40, 50}); }).named(automaticTurning);
  // The cards turn at 5, 6 and 7 seconds unless a tap comes first.
  double when = 5;
  for (YouthCard* card : Cards()) {
    tween::after(*this, when++, [this, card] {
      isArmed_ = false;  // all cards turn by themselves from here on
      hand_.hide();
      TurnCard(*card);
    }).named(automaticTurning);
  }
}

/// After the first tap the other cards no longer turn by themselves.
void YouthCards::TurnByTap(YouthCard& card) {
  // Taps are ignored while the cards still fly, once the automatic turning has begun, and on a
  // card already turned.
  if (!isArmed_ || card.hasTurned()) return;
  // The name covers both the hint and the waiting turns, so one call stops them together.
  tweens().cancelCalls(*this, automaticTurning);
  hand_.hide();
  TurnCard(card);
}

void YouthCards::TurnCard(YouthCard& card) {
  const int rarity = card.player().rarity;
  card.turnOver();
  // The first card stops swinging as soon as any card is turned; if it is the one turned, lie does
  // nothing.
  Cards().front()->lie();
  rarityHolder->ProcessCard(rarity);
  // One burst is enough, even when a second card of that rarity follows.
  if (rarity >= legendary && !std::exchange(hasConfetti_, true)) {
    copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder)->StartEmission();
  }
  IsEveryCardTurned();
}

void YouthCards::GoOn() {
  if (buttonContinue->isActive()) return OnContinue();
  // The first call stops the timers but leaves isArmed_ set, so the rest turn in the same go. Once
  // the automatic turning has begun, these calls do nothing.
  for (YouthCard* card : Cards()) TurnByTap(*card);
}

void YouthCards::IsEveryCardTurned() {
  if (!std::ranges::all_of(Cards(), &YouthCard::hasTurned)) return;
  OnSeen();
  // A card counts as turned when its turn begins. The 0.4 seconds outlast the 0.3 of the turn,
  // which would otherwise show the price again beside the button.
  if (!isPresent_) tween::after(*this, 0.4, [this] { ShowSellButtons(); });
  ExplainFirstPulls();
}

void YouthCards::ShowSellButtons() {
  for (YouthCard* card : Cards()) card->showSellButton();
}

/// The coach has something to say after each of the first three searches.
void YouthCards::ExplainFirstPulls() {
  struct Lesson {
    TutorialEvent event;
    const char *text, *answer;
  };
  using enum TutorialEvent;
  static constexpr std::array lessons{
      Lesson{YOUTHPULL_EVENT, "Staff/Staff_modals/the more rare the better training", "Misc/Buttons/Okay"},
      Lesson{YOUTHPULL_EVENT2, "Staff/Staff_modals/2nd_youthpull", "Misc/Buttons/Okay"},
      Lesson{YOUTHPULL_EVENT3, "Staff/Staff_modals/3rd_youthpull", "Misc/Buttons/Got It"}};
  // The lessons come in order: the first one not yet done is next, and with none left the button
  // appears at once.
  const auto next = std::ranges::find_if_not(lessons, isDone, &Lesson::event);
  const auto showWayOn = [this] {
    buttonContinue->setActive(true);
    buttonContinue->setLocalScale(0);
    tween::scaleTo(*buttonContinue, 1, 0.3).ease(ease::outExpo);
  };
  if (next == lessons.end()) return showWayOn();
  if (next->event == YOUTHPULL_EVENT) {
    Orvane_DeltaDNA::SendTutEvent("tut_youthPull ");
    Orvane_DeltaDNA::SendTutorialEvent(3, 4, 10);
  }
  // The cards get a second to themselves before the button and the coach's words come up together.
  tween::after(*this, 1, [lesson = *next, showWayOn] {
    showWayOn();
    sayOnce(lesson.event, StaffMembers::YOUTH_ACADEMY_COACH, text(lesson.text), lesson.answer);
  });
}
