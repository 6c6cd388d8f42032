#include "competitions/tour/prizes/RewardTrack.h"

#include "core/util/TransformExtension.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"

void RewardStep::Show(const LifetimeReward& reward, bool isNext) {
  reward_ = reward;
  isNext_ = isNext;
  picture->setSprite(reward.sprite());
  name->setText(reward.text());
  points->setText(QString::number(reward.points) + " " + translations().text("Tournaments/points.abbr_pts"));
  Q_EMIT changed();
}

void RewardTrack::Show(const std::vector<LifetimeReward>& rewards, int points) {
  TransformExtension::Clear(steps);
  share_ = shareOf(rewards, points);
  Q_EMIT shareChanged();
  const double each = steps->width() / double(std::max<std::size_t>(1, rewards.size()));
  bool isNext = true;  // the first that is not won yet
  for (std::size_t i = 0; i < rewards.size(); ++i) {
    const LifetimeReward& reward = rewards[i];
    auto* step = copyTemplate<RewardStep>("Tour/RewardStep", steps);
    if (!step) return;
    step->isLarge = isLarge_;
    step->setPosition({each * double(i), 0});
    step->setSize({each, steps->height()});
    const bool isAhead = !reward.isClaimed && !reward.isClaimable;
    step->Show(reward, isAhead && isNext);
    if (!reward.isClaimed) isNext = false;
    step->buttonClaimLifetimeReward->ButtonClick = [this, reward, button = step->buttonClaimLifetimeReward] {
      if (OnClaim) OnClaim(reward, *button);
    };
    step->picture->setLocalScale(0);
    tween::scaleTo(*step->picture, 1, 0.3).delay(0.1 + 0.1 * double(i)).ease(ease::outBack);
  }
}
