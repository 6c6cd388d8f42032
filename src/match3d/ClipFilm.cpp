#include "match3d/ClipFilm.h"

#include "presentation3d/drawing/widenFor.h"

/// What the board shows: the added minutes, or the number of the player who leaves.
static int numberOnBoard(const ClipAction& action) {
  const int minutes = action.ClipMatchAction.vid.property;
  const auto leaving = std::ranges::find(action.cast, "att1", &ClipPart::role);
  return minutes > 0 || leaving == action.cast.end() ? minutes : leaving->player->shirtNumber;
}

ClipFilm::ClipFilm(const ClipAction& action, bool hasNames, std::vector<QColor> shines)
    : clip_(action.clipName, action.staging),
      boardNumber_(numberOnBoard(action)),
      additions_{.supporters = {action.homeColour.rgb(), action.awayColour.rgb()}, .shines = std::move(shines)} {
  for (const ClipPart& part : action.cast) performers_.emplace_back(part, hasNames);
}

/// From the middle of the picture to the right and upwards, in halves of the height that the camera films before it is
/// widened.
static QRectF fromMiddle(const QRectF& shares, QSizeF pixels) {
  const double format = pixels.width() / pixels.height(), widened = std::max(1.0, usualFormat / format);
  const auto point = [&](QPointF share) { return QPointF((2 * share.x() - 1) * format, 1 - 2 * share.y()) * widened; };
  return QRectF(point(shares.bottomLeft()), point(shares.topRight()));
}

QImage ClipFilm::draw(double seconds, QSize pixels, const Display& display) {
  MovingClip::Moment moment = clip_.at(seconds, fromMiddle(display.buttons, pixels));
  widenFor(pixels, moment.camera);
  additions_.covered = display.notes;
  return Stadium::Instance().draw(moment, performers_, boardNumber_, pixels, additions_);
}
