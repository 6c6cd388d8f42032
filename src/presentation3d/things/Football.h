#pragma once

#include "presentation3d/drawing/Scene.h"

constexpr float ballRadius = 0.12f;  // metres

/// Around 0.
std::shared_ptr<const Mesh> footballShape();
