#include "match/MatchEffectsPresenter.h"

#include <algorithm>

#include "core/sound/SoundConfig.h"
#include "platform/motion/Tween.h"

namespace {

using Layout = ShownEffect::AnimationType;
using Pose = ShownEffect::PlayerAnimation;

void playSoundsOf(const Owner& announcer, MatchEffect effect, bool clipsEnabled) {
  if (effect == MatchEffect::SUBSTITUTION || effect == MatchEffect::INJURY) {
    sounds().matchSubstitutionsClappingForInjuries.Play();
    if (!clipsEnabled) tween::after(announcer, 3, [] { sounds().matchStadiumAnnouncer.Play(); });
    return;
  }
  if (clipsEnabled) return;
  switch (effect) {
    case MatchEffect::GOAL:
      return sounds().matchGoalCheering.Play();
    case MatchEffect::PENALTYGIVEN:
      sounds().matchPenaltyGiven.Play();
      return sounds().matchHalfTimeWhistle.Play();
    case MatchEffect::PENALTYMISS:
      return sounds().matchSavedChance2.Play(3);
    case MatchEffect::YELLOW:
    case MatchEffect::YELLOWRED:
    case MatchEffect::RED:
      return sounds().matchBooing.Play();
    case MatchEffect::REFBLOW:
      return sounds().matchFullTimeWhistle.Play();
    case MatchEffect::HALFTIME:
      return sounds().matchHalfTimeWhistle.Play();
    default:
      return;
  }
}

}  // namespace

std::optional<ShownEffect> shownEffect(MatchEffect effect, const Zarvo::MatchPlayer* p1, const Zarvo::MatchPlayer* p2) {
  const auto card = [](const Zarvo::MatchPlayer* player, Pose pose) {
    return player ? std::optional(ShownEffect::PlayerCard{player, pose}) : std::nullopt;
  };
  switch (effect) {
    case MatchEffect::GOAL:
      return ShownEffect{effect, Layout::SIDES, "icons/matchGoal", {}, card(p1, Pose::GOAL)};
    case MatchEffect::SUBSTITUTION:
      return ShownEffect{effect, Layout::SIDES, nullptr, card(p1, Pose::NO_ANIMATION), card(p2, Pose::NO_ANIMATION)};
    case MatchEffect::PENALTYGIVEN:
      return ShownEffect{effect, Layout::SIDES, "icons/penaltyKick", {}, {}, true};
    case MatchEffect::PENALTYMISS:
      return ShownEffect{effect, Layout::SIDES, "icons/matchPenaltyMiss", {}, card(p1, Pose::PENALTY_MISS)};
    case MatchEffect::INJURY:
      return ShownEffect{effect, Layout::SIDES, "icons/matchInjury", {}, card(p1, Pose::NO_ANIMATION)};
    case MatchEffect::YELLOW:
      return ShownEffect{effect, Layout::SIDES, "icons/matchYellow", {}, card(p1, Pose::YELLOW_CARD)};
    case MatchEffect::YELLOWRED:
      return ShownEffect{effect, Layout::SIDES, "icons/matchYellowRed", {}, card(p1, Pose::RED_CARD)};
    case MatchEffect::RED:
      return ShownEffect{effect, Layout::SIDES, "icons/matchRed", {}, card(p1, Pose::RED_CARD)};
    case MatchEffect::REFBLOW:
    case MatchEffect::HALFTIME:
      return ShownEffect{effect, Layout::CENTER, nullptr, {}, {}, true};
    case MatchEffect::TACTICSCHANGE:
      return ShownEffect{effect, Layout::CENTER, "icons/tactics", {}, {}};
    default:
      return {};
  }
}

void MatchEffectsPresenter::ShowMatchEffect(MatchEffect effect, double timeDurationInSeconds,
                                            const Zarvo::MatchPlayer* p1, const Zarvo::MatchPlayer* p2,
                                            bool matchHasEnded, bool clipsEnabled) {
  EndEffectInstant();
  const bool isWhistle = effect == MatchEffect::REFBLOW || effect == MatchEffect::HALFTIME;
  if (matchHasEnded && !isWhistle) return;
  current_ = shownEffect(effect, p1, p2);
  if (!current_) return;
  OnEffectComes.raise(*current_);
  tween::after(*this, animationInTime, [=, this] { playSoundsOf(announcer_, effect, clipsEnabled); });
  const double stays = timeDurationInSeconds - animationInTime - animationOutTime;
  tween::after(*this, std::max(animationInTime, stays), [this] { EndEffect(); });
}

void MatchEffectsPresenter::EndEffect() {
  if (!current_ || std::exchange(effectIsEnding_, true)) return;
  OnEffectGoes.raise();
  tween::after(*this, animationOutTime, [this] { EndEffectInstant(); });
}

void MatchEffectsPresenter::MakeWayFor(const Zarvo::MatchReport::MatchVideo& clip) {
  if (!current_ || (!current_->left && !current_->right)) return;
  const auto isSeen = [&](const std::optional<ShownEffect::PlayerCard>& card) {
    return card && (card->player->id == clip.att.front() || card->player->id == clip.def.front());
  };
  if (!isSeen(current_->left) && !isSeen(current_->right)) EndEffect();
}

void MatchEffectsPresenter::EndEffectInstant() {
  tweens().cancelCalls(*this);
  effectIsEnding_ = false;
  if (!current_) return;
  current_.reset();
  OnEffectGone.raise();
}
