#include "match3d/ClipFilm.h"

#include <QtMath>
#include <algorithm>

#include "match3d/camera/Framing.h"
#include "presentation3d/drawing/widenFor.h"

/// What the board shows: the added minutes, or the number of the player who leaves.
static int numberOnBoard(const ClipAction& action) {
  const int minutes = action.ClipMatchAction.vid.property;
  const auto leaving = std::ranges::find(action.cast, "att1", &ClipPart::role);
  return minutes > 0 || leaving == action.cast.end() ? minutes : leaving->player->shirtNumber;
}

ClipFilm::ClipFilm(const ClipAction& action, bool hasNames, std::vector<QColor> shines)
    : clip_(std::make_shared<MovingClip>(action.clipName, action.staging)),
      boardNumber_(numberOnBoard(action)),
      additions_{.supporters = {action.homeColour.rgb(), action.awayColour.rgb()}, .shines = std::move(shines)} {
  for (const ClipPart& part : action.cast) performers_->emplace_back(part, hasNames);
}

ClipFilm ClipFilm::withLongBall(double kickedAt, QVector2D place, bool isOnGround,
                                const std::optional<MovingClip::Steal>& steal) const {
  ClipFilm film = *this;
  film.clip_ = std::make_shared<MovingClip>(clip_, kickedAt, place, isOnGround, steal);
  return film;
}

/// From the middle of the picture to the right and upwards, in halves of the height that the camera films before it is
/// widened.
static QRectF fromMiddle(const QRectF& shares, QSizeF pixels) {
  const double format = pixels.width() / pixels.height(), widened = std::max(1.0, usualFormat / format);
  const auto point = [&](QPointF share) { return QPointF((2 * share.x() - 1) * format, 1 - 2 * share.y()) * widened; };
  return QRectF(point(shares.bottomLeft()), point(shares.topRight()));
}

/// How much of the picture's upper end is covered in its middle, as by the kicks of a shoot-out.
static double coveredAbove(const std::vector<QRectF>& notes) {
  double covered = 0;
  for (const QRectF& note : notes) {
    const bool isAbove = note.left() < 0.5 && note.right() > 0.5 && note.center().y() < 0.25;
    if (isAbove) covered = std::max(covered, note.bottom());
  }
  return covered;
}

/// What was to be the whole picture comes below that.
static void filmBelow(double covered, Camera& camera) {
  const double slope = std::tan(qDegreesToRadians(double(camera.fieldOfView) / 2)), wider = slope / (1 - covered);
  const QVector3D ahead = Frame(camera.eye, camera.target).towards({0, wider - slope});
  camera.target = camera.eye + ahead * (camera.target - camera.eye).length();
  camera.fieldOfView = float(2 * qRadiansToDegrees(std::atan(wider)));
}

QImage ClipFilm::draw(double seconds, QSize pixels, const Display& display) {
  const std::size_t shot = display.shot.value_or(clip_->shotAt(seconds));
  MovingClip::Moment moment = clip_->at(seconds, shot, fromMiddle(display.buttons, pixels));
  widenFor(pixels, moment.camera);
  if (const double covered = coveredAbove(display.notes); covered > 0) filmBelow(covered, moment.camera);
  Stadium::Additions additions = additions_;
  additions.covered = display.notes;
  return Stadium::Instance().draw(moment, *performers_, boardNumber_, pixels, additions);
}
