/*
 * Runs the negotiation from the menu, perhaps through the lesson, to the intro, the game and its
 * result. OnShow() wires buttons, pointer and lesson; Step() turns frame time into steps of the
 * rules during play, while Drag() and Dismiss() pass on what the user does. Lesson and game share
 * game_, so ResetGameState() comes before either. The end of the game and the skip button both
 * lead to DealStruck(), which keeps the bonus and changes the page, or first offers another try.
 */
#include "club/sponsors/MinigameHandshake.h"

#include "account/DataManager.h"
#include "account/Negotiation.h"
#include "club/ShownClub.h"
#include "club/overview/ClubReply.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Numbers.h"
#include "core/util/Replies.h"
#include "platform/Translations.h"
#include "platform/device/Preferences.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "system/System.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ConfettiController.h"
#include "ui/effects/Shaking.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"

namespace {

constexpr auto isNew = "NegotiationTutorialCompleted";  // 1 until the first negotiation
constexpr auto hint = "hint";
constexpr int skippedBonus = 10, goodBonus = 10, greatBonus = 19;  // per cent

// Each limit belongs to the next praise: 9 is still Well Done, 10 is Great, 19 Awesome and 20
// Fantastic.
const char* praise(int bonus) {
  return bonus <= 0   ? "Players/Training/MiniGame/More Practice Needed"
         : bonus < 10 ? "Players/Training/MiniGame/Well Done"
         : bonus < 16 ? "Players/Training/MiniGame/Great"
         : bonus < 20 ? "Players/Training/MiniGame/Awesome"
                      : "Players/Training/MiniGame/Fantastic";
}

}  // namespace

void MinigameHandshake::OnShow() {
  const bool isNewToIt = preferences().getInt(isNew, 1) == 1;
  const auto begin = [this, isNewToIt](bool withLesson) {
    // The preference is read again at the tap. The first tap sets it to 0, so a later one is not
    // forced into the lesson, while isFirst_ stays true.
    if (isNewToIt && preferences().getInt(isNew, 1) == 1) {
      isFirst_ = true;
      preferences().setInt(isNew, 0);
      if (!withLesson) Orvane_DeltaDNA::SendTutorialEvent(3, 3, 10);
      withLesson = true;
    }
    topBar().LiftTopBarUp();
    withLesson ? StartLesson() : GameIntro();
  };
  startNegotiationButton->ButtonClick = [begin] { begin(false); };
  howToPlayButton->ButtonClick = [begin] { begin(true); };
  skipNegotiation->ButtonClick = [this] {
    // It is paid with the signature; the first one costs nothing.
    if (!isFirst_ && DataManager::Instance().ZARVO < Negotiation::skipCost) return ModalConfig::PopMissingCredits();
    sounds().miniGameSkipped.Play();
    // A bonus of 10 is not below goodBonus, so a skipped game offers no second try.
    DealStruck(skippedBonus, !isFirst_);
  };
  skipHowTo->ButtonClick = [this] { lesson_.end(); };
  retryOnceButton->ButtonClick = [this] { GameIntro(); };
  tutorialHolder->OnButtonClick = [this] { lesson_.tap(); };
  // Keeps the gap between hand and pointer, so the hand does not jump: grabbed at 430 while it is
  // at 412, the offset is -18, and a move to 330 asks for 312.
  playerHand->OnOnBeginDrag = [this](const PointerEvent& event) { dragOffset_ = game_.own() - PlaceOf(event); };
  playerHand->OnOnDrag = [this](const PointerEvent& event) { Drag(event); };
  const QList<QQuickItem*> things = distractions->childItems();
  // The position among the children is the thing's number in the game, so their order matters. A
  // child of another type gets no handler but still takes up a number.
  for (std::size_t i = 0; i < std::size_t(things.size()); ++i) {
    if (auto* thing = qobject_cast<ButtonClickBehaviour*>(things[int(i)])) {
      thing->OnButtonDown = [this, i] { Dismiss(i); };
    }
  }
  lesson_.OnStep = [this](const HandshakeLesson::Step& step) {
    Say(step.term);
    lessonPicture_ = step.shows;
    if (step.shows == HandshakeLesson::Shows::Distraction) {
      game_.distract(HandshakeGame::thingsOnTheTable - 1);
      sounds().miniGameTackled.Play();
    }
    // True makes Drag() ignore the pointer, so in the lesson the hand moves just in the step that
    // asks for it.
    wasDragged_ = step.shows != HandshakeLesson::Shows::Drag;
    ShowHint(step);
  };
  lesson_.OnEnd = [this] {
    lessonPicture_ = HandshakePicture::Of::Hands;
    HideHint();
    GameIntro();
  };
  eachFrame([this] { Step(); });
  pageHold_.set(true);  // dragging moves the hand, not the page
  const auto takeSkipCost = [this](const ClubReply& reply) {
    if (reply.club.id == 0) return;  // a refusal: the cost stays as it was known
    Negotiation::skipCost = reply.sponsorSkipCost;
    ShowSkipCost();
  };
  APICallManager::Instance().Ask({"club/get-club", ShownClub::field()}, {*this, wholeTo<ClubReply>(takeSkipCost)});
  ResetGameState();
}

void MinigameHandshake::onDisable() {
  pageHold_.set(false);
  // The bar is lifted when the menu is left, so in the menu there is nothing to undo.
  if (PageManager::IsInstantiated() && stage_ != Stage::Menu) topBar().LiftTopBarDown();
  HideHint();
  Slide::onDisable();
}

void MinigameHandshake::ResetGameState() {
  // Draws a new seed. The game is assigned in place, so its address, which the lesson is given,
  // stays the same.
  game_ = HandshakeGame();
  stepsOwed_ = 0;
  wasDragged_ = false;
  retryOnce->setActive(false);
  Say(nullptr);
  Enter(Stage::Menu);
}

void MinigameHandshake::StartLesson() {
  // Has to come before begin(), which reports its first step at once: a later reset would wipe the
  // text and wasDragged_.
  ResetGameState();
  Enter(Stage::Lesson);
  lesson_.begin(game_);
}

/// The hands come in, and "Go!" starts the clock.
void MinigameHandshake::GameIntro() {
  constexpr double away = 1100, coming = 0.83;  // seconds
  ResetGameState();
  Enter(Stage::Intro);
  goStartGameObj->setLocalScale(0);
  // At half the way the hands are at -756 and 756; at the end they are at -412 and 412, where the
  // rules start.
  tween::value(*this, 0, 1, coming, [this](double way) {
    const double place = away + (HandshakeGame::start - away) * way;
    game_.place(-place, place);
  }).ease(ease::outCubic);
  tween::after(*this, coming, [] { sounds().miniGameStarted.Play(); });
  // Growing takes 0.5 s, then it stays for 0.5 s and shrinks in 0.15 s, so play begins about 2 s
  // after the intro.
  tween::scaleTo(*goStartGameObj, 1, 0.5).delay(coming).ease(ease::outBack).onEnd([this] {
    tween::scaleTo(*goStartGameObj, 0, 0.15).delay(0.5).onEnd([this] { Enter(Stage::Play); });
  });
}

void MinigameHandshake::Step() {
  if (stage_ == Stage::Play && !PageManager::Instance().IsCovered()) {
    // Taken before the steps, so that sound and shaking come once, at the change. A second
    // distraction while the first still lasts makes no sound.
    const bool wasWarning = game_.isWarning(), wasDistracted = game_.isDistracted();
    // At 60 frames a second each frame owes 0.83 steps: the first frame runs none, the second runs
    // one and leaves 0.67. This keeps the pace of the rules apart from the frame rate.
    stepsOwed_ += gameClock().deltaTime() / HandshakeGame::step;
    for (; stepsOwed_ >= 1 && !game_.isOver(); --stepsOwed_) game_.advance();
    if (game_.isDistracted() && !wasDistracted) sounds().miniGameTackled.Play();
    if (game_.isWarning() && !wasWarning) {
      sounds().miniGameTackled.Play();
      ZarvoHelper::ScreenShake(*table, 20);
      System::vibrate();
      Say("Clubs/Sponsor/tut_txt13");
    }
    // DealStruck() leaves Play, so the next frame does not get here again.
    if (game_.isOver()) DealStruck(game_.bonus(), false);
  }
  // Sent in every stage, because intro and lesson move the hands inside game_ without a signal.
  Q_EMIT changed();
}

double MinigameHandshake::PlaceOf(const PointerEvent& event) const {
  const double place = table->mapFromScene(event.scenePosition).x();
  // The rules count the user's side as positive, so when mirrored a pointer at -300 becomes 300.
  return isMirrored() ? -place : place;
}

void MinigameHandshake::Drag(const PointerEvent& event) {
  if (stage_ != Stage::Play && stage_ != Stage::Lesson) return;
  const double place = dragOffset_ + PlaceOf(event);
  if (stage_ == Stage::Lesson) {
    if (wasDragged_) return;  // in the lesson the hand can be dragged once
    game_.drag(place);
    return lesson_.dragged();
  }
  const bool wasWarning = game_.isWarning();
  game_.drag(place);
  // The drag itself can end the warning, and its text has to go with it.
  if (wasWarning && !game_.isWarning()) Say(nullptr);
  wasDragged_ = true;
}

void MinigameHandshake::Dismiss(std::size_t thing) {
  // A tap on a thing that does not distract makes no sound and cannot move the lesson on.
  if (!game_.isDistractedBy(thing)) return;
  sounds().reportPointsAddedOnField.Play();
  game_.dismiss(thing);
  lesson_.dismissed();
}

void MinigameHandshake::Say(const char* term) {
  tutorialHolder->setActive(term);
  // The lesson is already at the new step when it reports it, so this answers for the text being
  // shown. Steps that want a drag or a dismissal do not block, nor does the warning during play.
  tutorialHolder->blocksTaps = lesson_.waitsForTap();
  tutorialTextBox->setPlainText(term ? text(term) : QString());
}

void MinigameHandshake::ShowHint(const HandshakeLesson::Step& step) {
  constexpr double isRead = 1.5;  // seconds
  HideHint();
  if (!step.waitsForTap()) return;
  const auto pointBelow = [this] {  // the last words can still be read
    hint_.pointAt(*tutorialTextBox, {tutorialTextBox->width() / 2 + 18, -tutorialTextBox->height() / 2 - 48});
  };
  // Counted from the start of the step: hands that move for 2.75 s get their hint after 4.25 s.
  // The name lets HideHint() cancel a hint that has not appeared yet.
  tween::after(*this, step.seconds + isRead, pointBelow).named(hint);
}

void MinigameHandshake::HideHint() {
  tweens().cancelCalls(*this, hint);
  hint_.hide();
}

void MinigameHandshake::DealStruck(int bonus, bool wasSkipped) {
  // The first result leaves Play, so a second one, or a skip outside the game, is dropped here.
  if (stage_ != Stage::Play) return;
  Say(nullptr);
  Enter(Stage::Done);
  praiseLabel->setPlainText(text(praise(bonus)));
  wonLabel->setPlainText(UtilityFunctions::PerCent(UtilityFunctions::WithSign(bonus)));
  finalDealTextBox->setLocalScale(0.6);
  tween::scaleTo(*finalDealTextBox, 1, 0.4).ease(ease::outBack);
  const bool isGreat = bonus >= greatBonus;
  (isGreat ? sounds().reportTotalTiAppears : sounds().trainingExplosion).Play();
  if (isGreat) copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder)->StartEmission();
  const bool mayTryAgain = isFirst_ && bonus < goodBonus;
  retryOnce->setActive(mayTryAgain);
  // Captures by value, as the button can call it after this function has returned.
  const auto keep = [=] { Negotiation::Keep(bonus, wasSkipped); };
  proceedOnceButton->ButtonClick = [this, keep] {
    keep();
    ChangeToSponsor();
  };
  if (mayTryAgain) return;  // whoever leaves now may still try again
  // Kept before the pause, so the result does not depend on the page change that follows.
  keep();
  tween::after(*this, isGreat ? 4 : 2, [this] { ChangeToSponsor(); });
}

void MinigameHandshake::ChangeToSponsor() {
  PageManager::Instance().ShowPage(PageState::Page_Club_Finances, {}, true, 1);
}

void MinigameHandshake::Enter(Stage stage) {
  stage_ = stage;
  // isFirst_ may have been set since the menu was shown, and it decides both the price and the
  // words.
  if (stage == Stage::Play) ShowSkipCost();
  Q_EMIT changed();
}

/// The button can be tapped only when its price is known.
void MinigameHandshake::ShowSkipCost() {
  const int cost = Negotiation::skipCost;
  QString words = text("Clubs/Sponsor/Skip");
  words.replace("[deal]", UtilityFunctions::PerCent(100 + skippedBonus));
  skipNegotiation->SetLabelZarvo(isFirst_ ? -1 : cost, isFirst_ ? words : words + "\u00A0\u00A0");
  // A cost of 0 or less counts as not known and locks the button, except in the first negotiation.
  skipNegotiation->SetInteractable(isFirst_ || cost > 0);
}
