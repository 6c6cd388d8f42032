/*
 * Puts the result show of a team training over the current page and leads on to the training
 * report. Opening it makes the overlay from its template, splits the gained total into a base and
 * the game's share, picks up to three players and starts a coroutine that times everything that
 * follows. Its waits are matched to the lengths of the tweens it starts, so changing one means
 * checking the other. The button comes at the very end, and the page is held and the top bar
 * hidden until the overlay goes.
 */
#include "training/result/StatOverlayScript.h"

#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Numbers.h"
#include "core/util/Replies.h"
#include "core/util/SpriteHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "training/report/TrainingReport_Slide.h"
#include "ui/effects/Shaking.h"
#include "ui/lessons/sayOnce.h"
#include "ui/navigation/PageManager.h"

void StatOverlayScript::Open(const TrainedSquad& squad, int score) {
  auto* overlay =
      qobject_cast<StatOverlayScript*>(fillWithTemplate("Overlays/StatOverlayScript", PageManager::Instance().topView));
  if (overlay) overlay->StartOverlay(squad, score);
}

void StatOverlayScript::onEnable() {
  PageManager& pages = PageManager::Instance();
  pages.ShowTopBar(false);
  pageHold_.set(true);
  // Ends when the page changes, a tapped push message for example.
  pages.OnPageLeave.add(*this, [this] {
    setActive(false);
    destroy();
  });
}

void StatOverlayScript::onDisable() {
  pageHold_.set(false);
  // Without a page manager there is no top bar to bring back and no subscription to end.
  if (!PageManager::IsInstantiated()) return;
  PageManager& pages = PageManager::Instance();
  pages.OnPageLeave.remove(*this);
  pages.ShowTopBar(true);
}

void StatOverlayScript::GoBack() {
  // Proceed makes the button busy, so going back twice asks the server once.
  if (proceedButton->isActive() && !proceedButton->isBusy()) Proceed();
}

void StatOverlayScript::StartOverlay(const TrainedSquad& squad, int score) {
  std::vector<Zarvo::Player> players = squad.players;
  // Sorts a copy, and has to come before the stars are handed out, since they take the first
  // three.
  sortByGain(players);
  for (TrainingStar* star : {best, second, third}) {
    // The size of stars_ is also the index of the next player: with two players the third star
    // finds 2 < 2 false and stays hidden.
    star->setActive(stars_.size() < players.size());
    if (!star->isActive()) continue;
    star->SetPlayer(players[stars_.size()]);
    stars_.push_back(star);
  }
  total_ = totalGain(players);
  bonus_ = std::max(0, score - 100);
  // The gains already contain the game's bonus, so its share is taken out again. With a total of
  // 60 and a score of 120 this is 60 * 20 / 120 = 10, leaving 50 to count first. Rounding down
  // loses nothing, as the rest stays in total_.
  extraTotal_ = total_ * bonus_ / (100 + bonus_);
  total_ -= extraTotal_;

  for (SceneItem* part : {totalGroup, bonus}) part->setOpacity(0);
  proceedButton->setActive(false);
  proceedButton->ButtonClick = [this] { Proceed(); };
  frameLoop().start(*this, Play());
}

Routine StatOverlayScript::Play() {
  if (bonus_ > 0) {
    ShowBonus();
    co_await seconds(1);
  }
  co_await seconds(0.5);
  CountTotal();
  co_await seconds(1.5);
  for (std::size_t number = 0; number < stars_.size(); ++number) {
    ShowStar(number);
    co_await seconds(0.65);
  }
  for (TrainingStar* star : stars_) {
    star->StartFlex();
    co_await seconds(0.5);
  }
  // The loop has already waited 0.5 seconds after the last star began, so that much is taken off.
  co_await seconds(TrainingFlex::experienceFlies + TrainingFlex::flight - 0.5);
  sounds().trainingPointsAllocated.Play();
  for (TrainingStar* star : stars_) {
    star->ShowGains();
    star->ShowGainBox();
    co_await seconds(0.3);
  }
  ShowTutorialPrompt();
  // From here on GoBack works too, even while the button is still fading in.
  proceedButton->setActive(true);
  proceedButton->setOpacity(0);
  tween::fadeTo(*proceedButton, 1, 0.3);
}

void StatOverlayScript::ShowBonus() {
  bonusLabel->setText(UtilityFunctions::PerCent(UtilityFunctions::WithSign(bonus_)));
  bonus->setLocalScale(0.5);
  tween::scaleTo(*bonus, 1, 0.5).ease(ease::outBack).delay(0.5);
  tween::fadeTo(*bonus, 1, 0.3).ease(ease::outCubic).delay(0.5);
}

void StatOverlayScript::CountTotal() {
  sounds().reportPointsAddedOnFieldLoud.Play();
  totalGroup->setLocalScale(2.4);
  tween::fadeTo(*totalGroup, 1, 0.2);
  tween::scaleTo(*totalGroup, 1, 0.2).ease(ease::inCubic);
  CountTo(0, total_, 0.1);
  // Also zero where a small share rounds down, as 5 * 20 / 120 does; total_ is then the whole sum
  // already.
  if (extraTotal_ == 0) return;
  // What the game has added flies in.
  tween::moveToItem(*bonus, *totalGroup, 0.5).ease(ease::outCubic).delay(0.6);
  tween::fadeTo(*bonus, 0, 0.3).delay(0.8);
  // The first count is over after 0.6 seconds; this one ends at 1.5, just as Play goes on to the
  // stars.
  CountTo(total_, total_ + extraTotal_, 1);
}

void StatOverlayScript::CountTo(int from, int to, double delay) {
  tween::value(
      *this, from, to, 0.5,
      [this](double count) { totalLabel->setText("+" + QString::number(int(count)) + SpriteHelper::TRAINING_GAIN); })
      .ease(ease::outQuad)
      .delay(delay);
}

void StatOverlayScript::ShowStar(std::size_t number) {
  sounds().trainingPlayerCardsAppear.Play();
  stars_[number]->Appear([this] { Explode(); });
}

void StatOverlayScript::Explode() {
  sounds().trainingExplosion.Play();
  ZarvoHelper::ScreenShake(*movementHolder, 10);
}

void StatOverlayScript::ShowTutorialPrompt() {
  // The largest element of an empty list could not be dereferenced below.
  if (stars_.empty()) return;
  const auto potential = [](const TrainingStar* star) { return star->GetPlayer().potentialLeft; };
  // Chosen among the stars shown, not the whole squad; of equals the first, who gained at least as
  // much.
  const Zarvo::Player::Name& name = (*std::ranges::max_element(stars_, {}, potential))->GetPlayer().name;
  sayOnce(TutorialEvent::TRAINING_MODAL_EVENT, StaffMembers::ASSISTANT_MANAGER,
          text("Staff/Staff_modals/Great training. Train every day")
              .replace("[player]", name.firstName + " " + name.lastName),
          "Misc/Buttons/Got It");
}

/// If the call fails, the report opens all the same: it loads again and shows the reason.
void StatOverlayScript::Proceed() {
  proceedButton->SetBusy(true);
  const auto showReport = [](const std::optional<NextTraining>& next) {
    PageManager::Instance().ShowPage(PageState::Page_Training_Report, TrainingReportPage{.isNew = true, .known = next},
                                     false);
  };
  APICallManager::Instance().Ask({"training/get-next-training"},
                                 {*this, [showReport](const Json& reply) { showReport(dataIn<NextTraining>(reply)); }},
                                 {*this, [showReport](const QString&) { showReport({}); }});
}
