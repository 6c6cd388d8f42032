#pragma once

#include <mutex>
#include <optional>

#include "platform/Owner.h"
#include "presentation3d/landscape/Diorama.h"
#include "stadium/StadiumReply.h"
#include "stadium/island/Levels.h"

/// A stadium on its island, to be drawn from any side. It is built when it is first drawn, which takes some tenths of a
/// second; its stills are kept, so that a user who comes back to one needn't wait.
class StadiumWorld {
 public:
  using Ready = std::function<void(std::shared_ptr<StadiumWorld>)>;

  StadiumWorld(const island::Levels& levels, const island::Look& look);

  /// Comes back on the frame loop, if the owner is still there.
  static void build(const Owner& owner, const island::Levels& levels, const island::Look& look, Ready onReady);

  /// One with more than one sample is a still.
  QImage draw(const Camera& camera, QSize pixels, int samples);
  /// Where a facility's label belongs.
  QVector3D placeOf(UpgradeType facility) const;
  /// From where it alone fills a picture.
  Camera nearTo(UpgradeType facility) const;

 private:
  island::Levels levels_;
  island::Look look_;
  std::mutex mutex_;  // several views may show the same world
  std::optional<Diorama> diorama_;
};

island::Levels levelsOf(const StadiumReply& stadium);
island::Look lookOf(const std::optional<StadiumAppearance>& appearance);
