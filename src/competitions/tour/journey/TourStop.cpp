#include "competitions/tour/journey/TourStop.h"

#include "platform/Translations.h"
#include "platform/scene/Templates.h"
#include "platform/scene/TransformExtension.h"

void TourStop::show(const TourMatch& match) {
  outcome_ = match.result.isEmpty() ? QString() : match.outcome;
  shirt->setKit(match.club.kit);
  shirt->setOpacity(match.result.isEmpty() ? 0.45 : 1);
  score->setPlainText(match.result);
  points->setActive(!match.result.isEmpty());
  points->setText("+" + QString::number(match.points) + " " + text("Tournaments/Tour points.abbr"));
  Q_EMIT changed();
}

void TourJourney::show(const WorldTour& tour) {
  const std::span all(tour.matches);
  const std::size_t played = tour.played();
  Q_EMIT changed();  // the sides are as wide as it lets them
  if (tour.next()) {
    fill(*before, all.first(played));
    return fill(*after, all.subspan(played + 1));
  }
  const std::size_t half = isWhole ? played : (played + 1) / 2;
  fill(*before, all.first(half));
  fill(*after, all.subspan(half));
}

/// Many stops are smaller.
void TourJourney::fill(SceneItem& side, std::span<const TourMatch> matches) {
  TransformExtension::Clear(&side);
  const double each = side.width() / double(std::max<std::size_t>(2, matches.size()));
  for (std::size_t i = 0; i < matches.size(); ++i) {
    auto* stop = copyTemplate<TourStop>("Tour/TourStop", &side);
    if (!stop) return;
    stop->setX(each * (double(i) + 0.5) - stop->width() / 2);
    stop->setLocalScale(std::min(1.0, each / (stop->width() + 6)));
    stop->show(matches[i]);
  }
}
