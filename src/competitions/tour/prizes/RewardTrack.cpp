/*
 * Lays prizes out as steps of equal width and keeps the share that the manager has covered. Each
 * show builds the steps anew, passes their clicks on to OnClaim and ends with layOut, which also
 * runs when the width changes. firstPoints_ remembers which prizes stood there, so that only
 * others make an entrance.
 */
#include "competitions/tour/prizes/RewardTrack.h"

#include <algorithm>

#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "platform/scene/TransformExtension.h"

void RewardStep::show(const LifetimeReward& reward, bool isNext) {
  reward_ = reward;
  isNext_ = isNext;
  picture->setSprite(reward.sprite());
  name->setText(reward.text());
  points->setText(QString::number(reward.points) + " " + text("Tournaments/Tour points.abbr"));
  Q_EMIT changed();
}

void RewardTrack::componentComplete() {
  SceneItem::componentComplete();
  connect(steps, &QQuickItem::widthChanged, this, &RewardTrack::layOut);
}

void RewardTrack::layOut() {
  const auto shown = steps->childItems();
  for (int i = 0; i < shown.size(); ++i) {
    const double each = steps->width() / double(shown.size());
    shown[i]->setX(each * i);
    shown[i]->setSize({each, steps->height()});
  }
}

void RewardTrack::show(const std::vector<LifetimeReward>& rewards, int points, int next) {
  TransformExtension::Clear(steps);
  share_ = shareOf(rewards, points);
  Q_EMIT shareChanged();
  const int first = rewards.empty() ? 0 : rewards.front().points;
  // Lists are told apart by the points of their first prize alone. The start value of -1 lets the
  // first prizes make their entrance too.
  const bool areOthers = std::exchange(firstPoints_, first) != first;
  for (std::size_t i = 0; i < rewards.size(); ++i) {
    const LifetimeReward& reward = rewards[i];
    auto* step = copyTemplate<RewardStep>("Tour/RewardStep", steps);
    if (!step) return;
    // Set before show, whose changed signal also announces isLarge.
    step->isLarge = isLarge_;
    step->show(reward, reward.points == next);
    // The reward is copied, as the caller's list may be gone by the time of the click.
    step->buttonClaimLifetimeReward->ButtonClick = [this, reward, button = step->buttonClaimLifetimeReward] {
      if (OnClaim) OnClaim(reward, *button);
    };
    if (!areOthers) continue;  // they stand there already
    step->picture->setLocalScale(0);
    // One after the other: the first waits 0.1 seconds, the third 0.3.
    tween::scaleTo(*step->picture, 1, 0.3).delay(0.1 + 0.1 * double(i)).ease(ease::outBack);
  }
  layOut();
}

void RewardTrack::pop(int number) {
  // A number past the end gives null, and nothing happens.
  const auto* step = qobject_cast<RewardStep*>(steps->childItems().value(number));
  if (!step) return;
  sounds().preMatchPlayersGetPlacedOnField.Play();
  step->picture->setLocalScale(1);
  tween::scaleTo(*step->picture, 1.3, 0.2).ease(ease::outExpo);
  // Waits as long as the growth takes, so that the two do not pull at the scale together.
  tween::scaleTo(*step->picture, 1, 0.1).delay(0.2).ease(ease::outExpo);
}
