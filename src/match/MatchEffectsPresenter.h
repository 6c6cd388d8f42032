#pragma once

#include "match/MatchAction.h"
#include "platform/Event.h"

/// What flies over the pitch with a line of commentary.
struct ShownEffect {
  enum class AnimationType { SIDES, CENTER };  // two halves from both sides, or one thing across the middle
  enum class PlayerAnimation { NO_ANIMATION, GOAL, PENALTY_MISS, YELLOW_CARD, RED_CARD };
  struct PlayerCard {
    const Zarvo::MatchPlayer* player = nullptr;
    PlayerAnimation animation = PlayerAnimation::NO_ANIMATION;
  };

  MatchEffect effect = MatchEffect::NONE;
  AnimationType layout = AnimationType::SIDES;
  const char* icon = nullptr;  // its picture: on the left or, with CENTER, in the middle
  // None where the effect has none, or nobody knows the player.
  std::optional<PlayerCard> left, right;
  bool hasWhistle = false;  // on the right or in the middle
};

/// None for an effect that shows nothing.
std::optional<ShownEffect> shownEffect(MatchEffect effect, const Zarvo::MatchPlayer* p1, const Zarvo::MatchPlayer* p2);

/// One effect after the other: when it comes, when it goes, and how it sounds. A screen only moves it.
class MatchEffectsPresenter : public Owner {
 public:
  static constexpr double animationInTime = 0.25, animationOutTime = 0.25;  // seconds

  /// Takes the place of the one on show. With clips, most of the sounds are theirs.
  void ShowMatchEffect(MatchEffect effect, double timeDurationInSeconds, const Zarvo::MatchPlayer* p1,
                       const Zarvo::MatchPlayer* p2, bool matchHasEnded, bool clipsEnabled);
  /// Moves it out before its time.
  void EndEffect();
  /// The same, unless the clip that begins is about somebody on show, too.
  void MakeWayFor(const Zarvo::MatchReport::MatchVideo& clip);
  /// When something else covers the match.
  void EndEffectInstant();

  /// Null when there is none.
  const ShownEffect* Current() const { return current_ ? &*current_ : nullptr; }

  Event<const ShownEffect&> OnEffectComes;
  Event<> OnEffectGoes;
  Event<> OnEffectGone;

 private:
  std::optional<ShownEffect> current_;
  bool effectIsEnding_ = false;
  Owner announcer_;  // of what is still to be said when the effect has gone
};
