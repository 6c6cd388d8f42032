#pragma once

#include <QHash>

#include "platform/Event.h"
#include "platform/Kept.h"
#include "presentation3d/model/Appearance.h"

/// Everything that a picture depends on: the same shot gives the same picture.
struct Shot {
  Appearance appearance;
  Outfit outfit;
  QString pose;
  double seconds = -1;  // into the pose; its end by default
  int size = 0;         // pixels, of both sides
  QRect part;           // that alone is seen of it

  bool operator==(const Shot&) const = default;
};
std::size_t qHash(const Shot& shot, std::size_t seed = 0);

/// A picture that is being taken, or is there.
struct Photo {
  QImage picture;
  Event<> taken;
};

/// Takes the pictures of players and shirts for the 2D screens, on other threads, and keeps the last ones.
///
/// An item holds its photo for as long as it shows it or waits for it. A photo that is no longer held when its turn
/// comes is not taken, so rows may be recycled and pages may change at any time.
class PhotoShoot {
 public:
  static PhotoShoot& Instance();

  /// At once with its picture where that is kept.
  std::shared_ptr<Photo> Take(const Shot& shot);

 private:
  PhotoShoot();

  void Develop(const Shot& shot, const std::weak_ptr<Photo>& photo);
  void Deliver(const Shot& shot, const std::weak_ptr<Photo>& photo, const QImage& picture);

  QHash<Shot, std::weak_ptr<Photo>> waiting_;
  Kept<Shot, std::shared_ptr<Photo>> kept_;
};
