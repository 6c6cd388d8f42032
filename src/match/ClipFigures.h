#pragma once

#include "records/Club.h"
#include "records/Player.h"

/// The people in the clips who play for neither club.
enum class ClipFigure : qint64 {
  referee = -1001,
  phys = -1003,
  medic1 = -1004,
  medic2 = -1005,
  referee2 = -1006,
  referee3 = -1007
};

/// What he looks like, as a player without a club; his id is the figure's number. Referees wear grey when a team is in
/// black.
const Zarvo::Player& playerOf(ClipFigure figure, bool isBlackTaken = false);
/// A club's manager, in its colour. He looks as his user does elsewhere, as long as that one is drawn.
const Zarvo::Player& managerOf(const Zarvo::Club& club);
