/*
 * Shows what a match has brought: a banner with words slides in, then the sum flies to the goal
 * and onArrival runs. Without words, as after a defeat without a bonus, the item stays hidden and
 * onArrival runs at once, so callers can rely on it in both cases.
 */
#include "competitions/tour/journey/PointsGain.h"

#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"

static QString wordsFor(const WorldTour& tour, int gained) {
  const auto with = [](const char* term, int amount) { return translations().counted(term, "[amount]", amount); };
  QStringList lines;
  const QString outcome = tour.lastOutcome();
  if (gained > 0 && outcome == "win") lines.append(with("Tournaments/Victory points", gained));
  if (gained > 0 && outcome == "draw") lines.append(with("Tournaments/Draw points", gained));
  if (tour.bonusPoints > 0) lines.append(with("Tournaments/Country bonus points", tour.bonusPoints));
  return lines.join("<br>");
}

void PointsGain::play(const WorldTour& tour, int gained, SceneItem& goal, std::function<void()> onArrival) {
  words->setText(wordsFor(tour, gained));
  setActive(!words->text().isEmpty());
  if (!isActive()) return onArrival();
  banner->setOpacity(0);
  banner->setLocalPosition({-width() / 2, 0});
  flyingGain->setActive(false);
  tween::moveXTo(*banner, 0, 0.5).ease(ease::outQuint);
  tween::fadeTo(*banner, 1, 0.5).ease(ease::outQuint);
  tween::fadeTo(*banner, 0, 0.2).delay(1.3);
  // The banner has faded out by now, at 1.3 + 0.2 seconds. The bonus is copied, but goal is held
  // by reference and must last until the number lands. A gain of 3 with a bonus of 5 flies as
  // "+8".
  tween::after(*this, 1.5, [this, gained, bonus = tour.bonusPoints, &goal, onArrival = std::move(onArrival)] {
    flyingGain->setText("+" + QString::number(gained + bonus));
    flyingGain->setActive(true);
    flyingGain->setLocalPosition({});
    flyingGain->setLocalScale(1.6);
    tween::scaleTo(*flyingGain, 0.8, 0.5);
    tween::moveToItem(*flyingGain, goal, 0.5).ease(ease::inOutCubic).onEnd([this, onArrival] {
      sounds().reportPointsAddedOnField.Play();
      setActive(false);
      onArrival();
    });
  });
}
