#pragma once

#include "records/Player.h"

/// The people in the clips who play for neither club.
enum class ClipFigure : qint64 {
  referee = -1001,
  manager = -1002,
  phys = -1003,
  medic1 = -1004,
  medic2 = -1005,
  referee2 = -1006,
  referee3 = -1007
};

/// What he looks like, as a player without a club; his id is the figure's number. Referees wear grey when a team is in
/// black.
const Zarvo::Player& playerOf(ClipFigure figure, bool isBlackTaken = false);
