#pragma once

#include <gtest/gtest.h>

#include "tactics/pitch/FlyingMan.h"
#include "testing/Hands.h"

/// Holds a player until he comes along, and lets him go elsewhere. Something may happen on the way.
inline void carry(Hands& hands, const FlyingMan& man, QPointF from, QPointF to,
                  const std::function<void()>& onTheWay = {}) {
  hands.press(from);
  hands.pass(FlyingMan::longPress + 0.1);
  hands.moveTo((from + to) / 2);
  EXPECT_TRUE(man.picture->isActive());
  hands.pass(0.3);  // places make room
  if (onTheWay) onTheWay();
  hands.moveTo(to);
  hands.lift();
  hands.pass(1);
}
