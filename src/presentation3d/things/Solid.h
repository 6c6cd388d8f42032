#pragma once

#include <QMatrix4x4>
#include <span>

#include "presentation3d/drawing/Scene.h"

// Solid things, such as chests and coins, are put together from plates of any outline.

using Outline = std::vector<QVector2D>;  // counter-clockwise; all of it can be seen from its middle

Outline box(float width, float height);
Outline regular(int corners, float radius, float turn = 0);  // degrees
Outline star(float radius);

struct PlateShape {
  Outline outline;
  float thickness = 0.1f;  // along z, half of it to both sides
  float bevel = 0.01f;     // how far its edges are rounded off
};

/// Its front and back may carry a pattern: see PatternPaint.
struct Material {
  QVector3D colour;
  Surface surface = Surface::Shiny;
  bool hasPattern = false;
};

void addPlate(Mesh& mesh, const PlateShape& plate, const Material& material, const QMatrix4x4& place = {});

/// From the lathe: the outline's right half, turned about the y axis, from the foot up.
void addTurned(Mesh& mesh, const Outline& half, const Material& material, const QMatrix4x4& place = {});

/// A round bar along a curve in the picture's plane.
void addBar(Mesh& mesh, const Outline& curve, float radius, const Material& material);

/// A line without corners through all points.
Outline smoothed(const Outline& points);

QMatrix4x4 movedBy(float x, float y, float z);
