#pragma once

#include <mutex>

#include "platform/Owner.h"
#include "presentation3d/landscape/Diorama.h"
#include "stadium/StadiumReply.h"
#include "stadium/island/Levels.h"

/// A stadium on its island, ready to be drawn from any side. Making one takes some tenths of a second, so it is done
/// on another thread.
class StadiumWorld {
 public:
  using Ready = std::function<void(std::shared_ptr<StadiumWorld>)>;

  StadiumWorld(const island::Levels& levels, const island::Look& look);

  /// Comes back on the frame loop, if the owner is still there.
  static void build(const Owner& owner, const island::Levels& levels, const island::Look& look, Ready onReady);

  QImage draw(const Camera& camera, QSize pixels, int samples);
  /// Where a facility's label belongs.
  QVector3D placeOf(UpgradeType facility) const;
  /// From where it alone fills a picture.
  Camera nearTo(UpgradeType facility) const;

 private:
  island::Levels levels_;
  island::Look look_;
  std::mutex mutex_;  // several views may show the same world
  Diorama diorama_;
};

island::Levels levelsOf(const StadiumReply& stadium);
island::Look lookOf(const std::optional<StadiumAppearance>& appearance);
