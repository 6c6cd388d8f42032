#include "presentation3d/items/PhotoShoot.h"

#include <QThreadPool>

#include "platform/Workers.h"
#include "platform/device/Album.h"
#include "platform/motion/FrameLoop.h"
#include "presentation3d/drawing/drawScene.h"
#include "presentation3d/model/Studio.h"

static constexpr float portraitTurn = -12;  // degrees

std::size_t qHash(const Shot& shot, std::size_t seed) {
  const auto& [appearance, outfit, pose, seconds, size, part] = shot;
  return qHashMulti(seed, appearance, outfit, pose, seconds, size, part.x(), part.y(), part.width(), part.height());
}

static QImage take(const Shot& shot) {
  const QSize size(shot.size, shot.size);
  const Camera usual = cameraOf(shot.outfit.view, shot.appearance);
  Placement figure = Studio::fitting(usual, size).place(shot.appearance, shot.outfit, shot.pose, shot.seconds);
  if (shot.outfit.view != View::Head) return drawPart({usual, {figure}}, size, shot.part);
  const Camera camera = portraitCamera(*figure.mesh, shot.appearance, shot.outfit.isSubstitute);
  figure.place.rotate(portraitTurn, 0, 1, 0);
  return inRoundFrame(drawScene({camera, {figure}}, size));
}

PhotoShoot::PhotoShoot() {
  workers().start([] { Studio::at(Studio::Distance::Tiny); });  // ready before the first list opens
}

PhotoShoot& PhotoShoot::Instance() {
  static PhotoShoot photoShoot;
  return photoShoot;
}

std::shared_ptr<Photo> PhotoShoot::Take(const Shot& shot) {
  if (const auto kept = kept_.find(shot)) return *kept;
  if (const auto waiting = waiting_.value(shot).lock()) return waiting;
  const auto photo = std::make_shared<Photo>();
  waiting_.insert(shot, photo);
  Develop(shot, photo);
  return photo;
}

void PhotoShoot::Develop(const Shot& shot, const std::weak_ptr<Photo>& photo) {
  workers().start([this, shot, photo] {
    QImage picture;
    if (!photo.expired())
      guarded(Place::current(), [&] { picture = Album::drawnOnce(qHash(shot), [&] { return take(shot); }); });
    frameLoop().post([=, this] { Deliver(shot, photo, picture); });
  });
}

void PhotoShoot::Deliver(const Shot& shot, const std::weak_ptr<Photo>& photo, const QImage& picture) {
  auto taken = photo.lock();
  // If it isn't this photo that waits, a later one of the same shot does, and has to stay.
  if (waiting_.value(shot).lock() == taken) waiting_.remove(shot);
  if (picture.isNull()) return;
  if (!taken) taken = std::make_shared<Photo>();  // no item waits any more, but the picture is kept for the next one
  taken->picture = picture;
  kept_.insert(shot, taken, picture.sizeInBytes());
  taken->taken.raise();
}
