#pragma once

#include "presentation3d/model/Skeleton.h"

// Shapes of bodies to begin with; a player's own weights go on top.

JointScales slenderBody();
JointScales sturdyBody();
JointScales stoutBody();
JointScales strongBody();
