/*
 * Hands out stadium worlds and draws them, keeping both the worlds and their stills for reuse.
 * build() looks a world up by its levels and look on a worker, makes one if needed and posts it to
 * the frame loop. The diorama comes later, at the first draw(), which holds a lock throughout
 * because the views of a world share it. A still is looked for in stills(), then asked of Album; a
 * picture with one sample goes past both.
 */
#include "stadium/world/StadiumWorld.h"

#include <QtMath>

#include "platform/Kept.h"
#include "platform/Workers.h"
#include "platform/device/Album.h"
#include "platform/motion/FrameLoop.h"
#include "stadium/island/buildStadium.h"

static constexpr int threads = 4;

namespace {

// Key of both stores. A world's entry leaves camera and pixels at their defaults, since it serves
// any view.
struct Still {
  island::Levels levels;
  island::Look look;
  Camera camera;
  QSize pixels;

  bool operator==(const Still&) const = default;
};

std::size_t qHash(const Still& still, std::size_t seed) {
  const auto& [levels, look, camera, pixels] = still;
  for (const auto& [first, size] : {std::pair<const void*, std::size_t>(&levels, sizeof levels),
                                    {&look.first, sizeof look.first},
                                    {&look.second, sizeof look.second},
                                    {&camera, sizeof camera}}) {
    // Numbers without gaps between them. With a seed of its own, qHashBits would differ from start to start, and the
    // album never find a picture again.
    seed = qHashMulti(seed, qHashBits(first, size, 0));
  }
  // Album gets this number and not the key itself, so a member that changes the picture has to go
  // into it, or two stadiums would share one still.
  return qHashMulti(seed, int(look.roof), int(look.surroundings), pixels);
}

Kept<Still, QImage>& stills() {
  static Kept<Still, QImage> kept;
  return kept;
}

/// Both pages of a stadium show the same one.
Kept<Still, std::shared_ptr<StadiumWorld>>& worlds() {
  static Kept<Still, std::shared_ptr<StadiumWorld>> kept;
  return kept;
}

}  // namespace

StadiumWorld::StadiumWorld(const island::Levels& levels, const island::Look& look)
    : levels_(island::known(levels)), look_(look) {}

void StadiumWorld::build(const Owner& owner, const island::Levels& levels, const island::Look& look, Ready onReady) {
  workers().start([watch = owner.watch(), levels, look, onReady] {
    guarded(Place::current(), [&] {
      const Still itself{levels, look, {}, {}};
      const auto known = worlds().find(itself);
      const auto world = known ? *known : std::make_shared<StadiumWorld>(levels, look);
      // 8 << 20 is 8 MiB, counted in bytes as for the stills. It is an estimate: a new world has
      // no diorama yet that could be measured.
      constexpr qsizetype usualSize = 8 << 20;
      if (!known) worlds().insert(itself, world, usualSize);
      frameLoop().post([watch, world, onReady] {
        // Asked here and not on the worker, as the owner may go while the post waits.
        if (!watch.expired()) onReady(world);
      });
    });
  });
}

QImage StadiumWorld::draw(const Camera& camera, QSize pixels, int samples) {
  const std::scoped_lock lock(mutex_);
  const auto draw = [&] {
    if (!diorama_) diorama_.emplace(buildStadium(levels_, look_), threads);
    return diorama_->draw(camera, pixels, samples, threads);
  };
  if (samples == 1) return draw();
  const Still still{levels_, look_, camera, pixels};
  if (const auto known = stills().find(still)) return *known;
  const QImage picture = Album::drawnOnce(qHash(still, std::size_t(samples)), draw);
  stills().insert(still, picture, picture.sizeInBytes());
  return picture;
}

QVector3D StadiumWorld::placeOf(UpgradeType facility) const { return island::labelPlace(facility, levels_, look_); }

Camera StadiumWorld::nearTo(UpgradeType facility) const {
  using enum UpgradeType;
  const QVector3D side = QVector3D(-0.3f, 0.62f, 0.73f) * 300;
  const QVector3D belowItsLabel(0, isInternal(facility) ? 17 : 8, 0);
  const float size = isInternal(facility) ? 40 : facility == PITCH || facility == ROOF ? 150 : 80;
  const QVector3D place = placeOf(facility) - belowItsLabel;
  // The offset is about 301 long, so a facility of size 40 gets 40 / 301 = 0.133 radians, or 7.6
  // degrees, and one of 80 gets 15.2.
  return {.eye = place + side, .target = place, .fieldOfView = float(qRadiansToDegrees(size / side.length()))};
}

island::Levels levelsOf(const StadiumReply& stadium) {
  island::Levels levels;
  for (int i = 0; i < upgradeTypes; ++i) levels.of(UpgradeType(i)) = stadium.of(UpgradeType(i)).level;
  return levels;
}

island::Look lookOf(const std::optional<StadiumAppearance>& appearance) {
  const StadiumAppearance chosen = appearance.value_or(StadiumAppearance());
  const auto colour = [](const QColor& own) {
    return QVector3D(float(own.redF()), float(own.greenF()), float(own.blueF()));
  };
  // A grade of 0 becomes 1 and one of 7 becomes 3, so the casts get a number from 1 to 3.
  return {.roof = ROOF_TYPE(std::clamp(chosen.grade, 1, 3)),
          .surroundings = ENVIRONMENT_TYPE(std::clamp(chosen.environment, 1, 3)),
          .first = colour(chosen.color1),
          .second = colour(chosen.color2)};
}
