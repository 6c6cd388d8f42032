#include "training/daily/Training_Slide.h"

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "platform/motion/ItemTween.h"
#include "training/dribble/DoubleDribbleUI.h"
#include "training/result/SquadTraining.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/refreshBadges.h"

/// Nobody watches the runners behind the shop or a message.
void Training_Slide::onStart() {
  Slide::onStart();
  eachFrame([this] {
    for (PlayerModel* player : {team->captain, team->second, team->third}) {
      player->isCovered = Modal::Instance().IsVisible();
    }
  });
}

void Training_Slide::OnShow() {
  PageManager& pages = PageManager::Instance();
  const std::optional<int> skipCost = pages.GetPageOptions().Get<TrainingPage>().skipCost;
  if (!skipCost) {  // opened by a push message, without the data that Page_Training_Redirect loads
    return pages.ShowPage(PageState::Page_Training_Redirect, {}, false);
  }
  team->showOwn(ownKit());
  double stride = 0;
  for (PlayerModel* player : {team->captain, team->second, team->third}) {
    player->PlayerAnimPoseShifted("MG_run_loop", stride);
    stride += 1.0 / 3;  // nobody runs in step with his mates, but all are drawn in the same frames
  }
  startDailyTrainingMainButton->ButtonClick = [this] { StartDailyTraining(); };
  const auto play = [skipCost](bool withLessons) { DoubleDribbleUI::Open(*skipCost, withLessons); };
  startGameBtn->ButtonClick = [play] { play(false); };
  howToPlayBtn->ButtonClick = [play] { play(true); };
  buttonCamp->ButtonClick = wayTo(PageState::Page_Training_Camp);
  buttonPersonal->ButtonClick = wayTo(PageState::Page_Training_Personal);
  buttonReport->ButtonClick = wayTo(PageState::Page_Training_Report);

  const double rest = frames->localPosition().x();
  frames->setLocalPosition({rest + frames->width(), frames->localPosition().y()});
  tween::moveXTo(*frames, rest, 0.25).delay(0.1).ease(ease::outCubic);
  refreshBadges(*this);
}

void Training_Slide::StartDailyTraining() {
  const auto onEnd = [](SquadTraining::Outcome outcome) {
    if (outcome == SquadTraining::Outcome::Trained) return;
    // Loads whether the training is due.
    PageManager::Instance().ShowPage(PageState::Page_Training_Redirect, {}, false);
  };
  SquadTraining::Start({}, {*this, onEnd});
}
