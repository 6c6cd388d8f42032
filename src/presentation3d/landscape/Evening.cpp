#include "presentation3d/landscape/Evening.h"

namespace {

const QVector3D gold(1.24f, 1.04f, 0.77f);
const QVector3D shade(0.82f, 0.84f, 0.98f);
const QVector3D horizon(1.0f, 0.74f, 0.50f);
const QVector3D rose(0.80f, 0.50f, 0.58f);
const QVector3D zenith(0.12f, 0.30f, 0.45f);

// A surface that looks at the eye has no bright rim: what is left does not depend on the camera.
QVector3D facing(QVector3D normal, float openness) { return lit(Surface::Cloth, openness, normal, normal).multiply; }

}  // namespace

EveningLight eveningLight(float openness, QVector3D normal) {
  static const float mostLamp = (facing(towardsLamp, 1) - facing(-towardsLamp, 1)).x();
  static const QVector3D closed = facing(-towardsLamp, 0);
  static const QVector3D open = facing(-towardsLamp, 1);
  const QVector3D shaded = closed + (open - closed) * openness;  // shade grows evenly with it
  const QVector3D fromLamp = facing(normal, openness) - shaded;
  return {shaded * shade + fromLamp * gold, fromLamp.x() / mostLamp};
}

QVector3D shadowLoss() {
  const QVector3D shaded = facing(-towardsLamp, 1) * shade;
  return QVector3D(1, 1, 1) - shaded / (shaded + (facing(towardsLamp, 1) - facing(-towardsLamp, 1)) * gold);
}

FourColours dusk(Lanes height) {
  // By way of rose: straight from gold to teal it would turn grey.
  constexpr float middleOfSky = 0.45f;
  const Lanes toRose = least(height / middleOfSky, Lanes{} + 1);
  const Lanes toZenith = most((height - middleOfSky) / (1 - middleOfSky), Lanes{});
  const auto mix = [&](float low, float middle, float high) {
    return (low + (middle - low) * toRose + (high - middle) * toZenith) * 255;
  };
  return {mix(horizon.x(), rose.x(), zenith.x()), mix(horizon.y(), rose.y(), zenith.y()),
          mix(horizon.z(), rose.z(), zenith.z())};
}
