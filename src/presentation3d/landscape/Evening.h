#pragma once

#include "presentation3d/drawing/Lanes.h"
#include "presentation3d/drawing/Light.h"

// The figures' light on an evening: their lamp is the low sun, and shade is lit by the sky.

struct EveningLight {
  QVector3D factor;  // for a colour
  float lampShare;   // of what full lamplight would add: a shadow takes that away
};
EveningLight eveningLight(float openness, QVector3D normal);

/// What a shadow takes from a colour in full lamplight.
QVector3D shadowLoss();

/// Of four neighbours, 0 to 255.
struct FourColours {
  Lanes red, green, blue;
};

/// The sky from its horizon, 0, up to 1. Haze has the same colours.
FourColours dusk(Lanes height);
