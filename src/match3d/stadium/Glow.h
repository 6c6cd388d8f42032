#pragma once

#include <QPainter>

#include "match3d/MovingClip.h"
#include "match3d/camera/Lens.h"

/// Cameras flash in the stands: now and then, and everywhere when there is something to cheer about.
void drawFlashes(QPainter& painter, const Lens& lens, double seconds, float joy);

/// Somebody stands in a light of his own: it lies on the grass, and sparks rise from it around him.
void drawShine(QPainter& painter, const Lens& lens, QVector3D feet, const QColor& colour, double seconds);

/// The eyes of somebody who is angry, if he looks towards the camera.
void drawGlowingEyes(QPainter& painter, const Lens& lens, const MovingClip::Person& person,
                     const std::vector<JointMove>& moves);
