#include "match3d/ClipFilm.h"

#include <QtMath>

#include "match3d/stadium/Stadium.h"

/// On a narrow screen one sees more above and below, not less aside.
static void fit(Camera& camera, QSize pixels) {
  constexpr float usual = 16.0f / 9;
  const float format = float(pixels.width()) / float(pixels.height());
  if (format >= usual) return;
  const float slope = std::tan(qDegreesToRadians(camera.fieldOfView / 2)) * usual / format;
  camera.fieldOfView = 2 * qRadiansToDegrees(std::atan(slope));
}

/// What the board shows: the added minutes, or the number of the player who leaves.
static int numberOnBoard(const ClipAction& action) {
  const int minutes = action.ClipMatchAction.vid.property;
  const auto leaving = std::ranges::find(action.cast, "att1", &ClipPart::role);
  return minutes > 0 || leaving == action.cast.end() ? minutes : leaving->player->shirtNumber;
}

ClipFilm::ClipFilm(const ClipAction& action, bool hasNames)
    : clip_(action.clipName), boardNumber_(numberOnBoard(action)) {
  for (const ClipPart& part : action.cast) performers_.emplace_back(part, hasNames);
}

QImage ClipFilm::draw(double seconds, QSize pixels, int samples) {
  MovingClip::Moment moment = clip_.at(seconds);
  fit(moment.camera, pixels);
  return Stadium::Instance().draw(moment, performers_, boardNumber_, pixels, samples);
}
