#pragma once

#include "platform/motion/ItemTween.h"

/// How the panels of a page come in when they are first seen.
inline void enterFromLeft(SceneItem& panels) {
  panels.setOpacity(0);
  panels.setLocalPosition({-150, 0});
  tween::fadeTo(panels, 1, 0.2).ease(ease::inCirc);
  tween::moveXTo(panels, 0, 0.1).delay(0.1);
}
