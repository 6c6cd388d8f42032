#include "match_screens/first_match/MatchTutorialOverlay.h"

#include "core/sound/SoundConfig.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/StaffMembers.h"
#include "match_screens/live_tactics/LiveTactics_ModalContent.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/lessons/closeInLesson.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"

using Player = LineUp::Player;

namespace {

constexpr int defensive = 2;  // the mentality that is taught

void report(TutorialMatchController::Lesson learnt) {
  using enum TutorialMatchController::Lesson;
  const int step = learnt == Booster ? 20 : learnt == Mentality ? 30 : learnt == Substitution ? 40 : 0;
  if (step != 0) Orvane_DeltaDNA::SendTutorialEvent(3, 1, step);
}

}  // namespace

void MatchTutorialOverlay::Init(TutorialMatchController& controller, MatchCommentary& commentary, Match_Slide& pitch) {
  controller_ = &controller;
  commentary_ = &commentary;
  pitch_ = &pitch;
  staffImage->setSprite(UtilityFunctions::CheckAvailablePersonnelSprite(StaffMembers::ASSISTANT_MANAGER, true));
  staffName->setText(UtilityFunctions::CheckAvailablePersonnelTitel(StaffMembers::ASSISTANT_MANAGER));
  controller.OnLesson.add(*this, [this](Lesson lesson) { Teach(lesson); });
  controller.OnLearnt.add(*this, report);
  controller.OnLessonOver.add(*this, [this] { EndLesson(); });
  controller.OnEndMatch.add(*this, [this] { EndLesson(); });
  Orvane_DeltaDNA::SendTutEvent("tut_match");
}

void MatchTutorialOverlay::Teach(Lesson lesson) {
  frameLoop().start(*this, ShowPitch());
  switch (lesson) {
    case Lesson::None:
      return;
    case Lesson::Welcome:
      return Greet();
    case Lesson::Booster:
      Say(text("Staff/Livematch/use_order"));
      return TeachBooster();
    case Lesson::Skip:
      return AllowSkip();
    case Lesson::Reminder: {
      constexpr double reading = 8;  // seconds
      Say(text("Staff/Livematch/order_can_be_used"));
      tween::after(*this, reading, [this] { Reset(); });
      return;
    }
    case Lesson::Mentality:
      Say(text("Staff/Livematch/play_defensive").replace("[mentality]", LocalizeHelper::Mentality(defensive)));
      return LeadToTactics();
    case Lesson::Substitution:
      Say(text("Staff/Livematch/player_tired")
              .replace("[player_att]", RichText::plain(controller_->TiredPlayer()->name.lastName)));
      return LeadToTactics();
  }
}

/// A tap on the card itself lowers it: then the hand says how to raise it again.
void MatchTutorialOverlay::TeachBooster() {
  BoosterCard& card = *pitch_->boosters->attack;
  const auto point = [this, &card] {
    if (controller_->CurrentLesson() != Lesson::Booster) return;
    PointAt(card.isRaised() ? static_cast<SceneItem&>(*card.activateButton) : card);
  };
  card.Raise(true);
  point();
  connect(&card, &BoosterCard::raisedChanged, this, point);
}

/// As soon as nothing lies over the page any more.
Routine MatchTutorialOverlay::ShowPitch() {
  PageManager& pages = PageManager::Instance();
  while (pages.IsCovered()) co_await nextFrame();
  if (controller_->CurrentLesson() == Lesson::None) co_return;
  pages.GoToSlide(0, true);
  pageHold_.set(true);
}

void MatchTutorialOverlay::EndLesson() {
  pageHold_.set(false);
  Reset();
}

void MatchTutorialOverlay::Greet() {
  openModal(StaffModal{.personnelType = StaffMembers::ASSISTANT_MANAGER,
                       .mainText = text("Staff/Staff_modals/tutmatch"),
                       .buttonText = text("Misc/Buttons/Got It")},
            {*this, [this] { controller_->ContinueWithMatch(); }});
}

void MatchTutorialOverlay::AllowSkip() {
  MainButton& skip = *pitch_->buttons->endButton;
  skip.setActive(true);
  skip.ButtonClick = [this] {
    controller_->Pause();
    const auto end = [this] {
      sounds().matchFullTimeWhistle.Play();
      controller_->EndMatch();
    };
    const auto goOn = [this] {
      if (controller_->CurrentLesson() == Lesson::None) controller_->Play();
    };
    ModalConfig::PopConfirmModal("Matches/confirm_skipmatch", {*this, end}, {*this, goOn});
  };
}

// --- In the tactics ---

void MatchTutorialOverlay::LeadToTactics() {
  MainButton& tactics = *pitch_->buttons->tacticsButton;
  tactics.setActive(true);
  tactics.ButtonClick = [this] {
    if (!controller_->tacticsLocked) OpenTactics();
  };
  PointAt(tactics);
}

void MatchTutorialOverlay::OpenTactics() {
  Reset();
  const bool isAboutMentality = controller_->CurrentLesson() == Lesson::Mentality;
  openModal(LiveTacticsModal{.match = controller_,
                             .commentary = commentary_,
                             .teach =
                                 [this, isAboutMentality](LiveTactics_ModalContent& tactics) {
                                   return isAboutMentality ? TeachMentality(tactics) : TeachSubstitution(tactics);
                                 }},
            {*this, [this] { OnTacticsClosed(); }});
}

/// Closed without an order: the lesson about mentality is left out, the one about substitutions is given again.
void MatchTutorialOverlay::OnTacticsClosed() {
  Reset();
  const Lesson missed = controller_->CurrentLesson();
  if (missed == Lesson::Mentality || missed == Lesson::Substitution) Orvane_DeltaDNA::SendTutorialEvent(3, 1, 30);
  if (missed == Lesson::Mentality) controller_->ContinueWithMatch();
  if (missed == Lesson::Substitution) Teach(Lesson::Substitution);
}

bool MatchTutorialOverlay::TeachMentality(LiveTactics_ModalContent& tactics) {
  constexpr int middle = 4, steps = 6;
  for (SceneItem* part : std::initializer_list<SceneItem*>{tactics.tacticsField, tactics.atackingStyle,
                                                           tactics.focusSide, tactics.refreshButton}) {
    closeInLesson(*part);
  }
  const bool isLearnt = tactics.Wanted().mentality == defensive;
  const Slider& slider = *tactics.tacticsSlider->slider;
  if (isLearnt)
    PointAt(*tactics.submit);
  else
    PointAt(slider, QPointF(40, (defensive - middle) * (slider.height() - 80) / steps - 40));
  return isLearnt;
}

/// Asks for the last substitute to replace the forward at the right; the user may tap either of them first.
bool MatchTutorialOverlay::TeachSubstitution(LiveTactics_ModalContent& tactics) {
  for (SceneItem* part : std::initializer_list<SceneItem*>{tactics.tacticsSlider, tactics.atackingStyle,
                                                           tactics.focusSide, tactics.refreshButton}) {
    closeInLesson(*part);
  }
  TacticsField& field = *tactics.tacticsField;
  for (const LineUp::Position place : LineUp::places()) {
    if (place != Player::FCR && place != Player::SUB5) closeInLesson(*field.At(place));
  }
  const bool isLearnt = !tactics.Moves().empty();
  const LineUp::Player* picked = field.GetLineUp().find(tactics.Picked());
  const bool isForwardNext = picked && picked->fieldPositionEnum == Player::SUB5;
  PointAt(isLearnt ? static_cast<SceneItem&>(*tactics.submit) : *field.At(isForwardNext ? Player::FCR : Player::SUB5));
  return isLearnt;
}

// --- What is seen ---

void MatchTutorialOverlay::Say(const QString& words) {
  Reset();
  staffText->setText(words);
  staffBox->setActive(true);
  staffBox->setOpacity(0);
  tween::fadeTo(*staffBox, 1, 0.2).ease(ease::inCubic);
}

void MatchTutorialOverlay::PointAt(const SceneItem& item, std::optional<QPointF> away) {
  constexpr double everythingIsInPlace = 0.5;  // seconds
  hand_.hide();
  tweens().cancelCalls(*this);
  tween::after(*this, everythingIsInPlace, [this, item = QPointer(&item), away] {
    if (!item) return;
    away ? hand_.pointAt(*item, *away) : hand_.pointBeside(*item);
  });
}

void MatchTutorialOverlay::Reset() {
  tweens().cancelCalls(*this);
  hand_.hide();
  staffBox->setActive(false);
}
