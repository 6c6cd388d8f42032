#pragma once

#include <QPointF>
#include <QSizeF>
#include <set>

#include "tactics/lineup/LineUp.h"

/// Where the places lie on the pitch.
namespace PitchPlaces {

/// A club's mentality is the stance of its team: the more it attacks, the further up the pitch it stands.
enum FieldStance { NONE, CATENACCIO, DEFENSIVE, SLIGHTLY_DEFENSIVE, NORMAL, SLIGHTLY_ATTACKING, ATTACKING, ALL_OUT };

/// Across from -1 (left) to 1, and down from 0 (the far end) to 1. Those in the middle of a line close up when some of
/// them are not shown.
QPointF spotOf(LineUp::Position place, FieldStance stance, const std::set<LineUp::Position>& shown);
/// Where a spot lies on a pitch of that size, seen from its middle. The far end is narrower.
QPointF onPitch(QPointF spot, QSizeF pitch);

}  // namespace PitchPlaces
