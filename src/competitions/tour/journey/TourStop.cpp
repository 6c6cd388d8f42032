/*
 * Deals the matches of a tour to the two sides of a journey and spreads them evenly there. The
 * journey's show splits the list, fill rebuilds a side with a stop for each match, and layOut
 * places the stops, again whenever the width of a side changes.
 */
#include "competitions/tour/journey/TourStop.h"

#include "platform/Translations.h"
#include "platform/scene/Templates.h"
#include "platform/scene/TransformExtension.h"
#include "platform/scene/childrenOf.h"

void TourStop::show(const TourMatch& match) {
  // An empty result marks a match still to come: it stays faint, without points or outcome.
  outcome_ = match.result.isEmpty() ? QString() : match.outcome;
  shirt->setKit(match.club.kit);
  shirt->setOpacity(match.result.isEmpty() ? 0.45 : 1);
  score->setPlainText(match.result);
  points->setActive(!match.result.isEmpty());
  points->setText("+" + QString::number(match.points) + " " + text("Tournaments/Tour points.abbr"));
  Q_EMIT changed();
}

void TourJourney::componentComplete() {
  SceneItem::componentComplete();
  for (const SceneItem* side : {before, after}) {
    connect(side, &QQuickItem::widthChanged, this, [side] { layOut(*side); });
  }
}

void TourJourney::show(const WorldTour& tour) {
  const std::span all(tour.matches);
  const std::size_t played = tour.played();
  Q_EMIT changed();  // the sides are as wide as it lets them
  if (tour.next()) {
    // The next match is on neither side. With 7 matches and 3 played, before gets 0 to 2 and after
    // gets 4 to 6.
    fill(*before, all.first(played));
    return fill(*after, all.subspan(played + 1));
  }
  // Rounded up, so an odd match goes to before: 7 become 4 and 3.
  const std::size_t half = isWhole ? played : (played + 1) / 2;
  fill(*before, all.first(half));
  fill(*after, all.subspan(half));
}

void TourJourney::fill(SceneItem& side, std::span<const TourMatch> matches) {
  TransformExtension::Clear(&side);
  for (const TourMatch& match : matches) {
    auto* stop = copyTemplate<TourStop>("Tour/TourStop", &side);
    if (!stop) return;
    stop->show(match);
  }
  layOut(side);
}

/// Many stops are smaller.
void TourJourney::layOut(const SceneItem& side) {
  const std::vector<TourStop*> stops = childrenOf<TourStop>(side);
  // A lone stop gets half of the side, not all of it: 200 wide, its centre is at 50.
  const double each = side.width() / double(std::max<std::size_t>(2, stops.size()));
  for (std::size_t i = 0; i < stops.size(); ++i) {
    stops[i]->setX(each * (double(i) + 0.5) - stops[i]->width() / 2);
    stops[i]->setLocalScale(std::min(1.0, each / (stops[i]->width() + 6)));
  }
}
