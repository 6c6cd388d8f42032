#pragma once

#include "presentation3d/drawing/Scene.h"

/// Draws a scene into a picture with a transparent ground and smooth edges.
///
/// Needs neither a display nor a graphics card, gives the same picture everywhere, and may run on any thread. More
/// threads share one picture; small ones are faster on one.
QImage drawScene(const Scene& scene, QSize pixels, int threads = 1);

/// A part of that picture, with as much less work.
QImage drawPart(const Scene& scene, QSize pixels, QRect part);

/// The piece of that picture in which something stands, at its offset(): figures often fill less than half of it.
QImage drawWhatStands(const Scene& scene, QSize pixels);

/// Draws it over what is in the picture. Its edges are not smoothed.
void drawSceneOver(QImage& picture, const Scene& scene, int threads = 1);
