#pragma once

#include "presentation3d/drawing/Scene.h"

/// What people hold, by name: ball, clipboard, contract, tablet, phone, folder, radio, bottle, bag, stopwatch. Its
/// middle is at 0 and its front looks forwards. Throws std::runtime_error for anything else.
std::vector<Placement> heldThing(const QString& name);
