#pragma once

#include "records/MatchClub.h"

/// What a line-up is worth before its match.
namespace LineUp {

using Players = std::vector<Zarvo::MatchPlayer>;

constexpr std::size_t size = 11;

/// Who stands on the pitch: the first eleven with a place there.
Players startersOf(const Players& lineUp);

/// The quality that counts in a place, as Look::qualities() counts them: 1 attack, 2 midfield, 3 defence, 4
/// goalkeeping.
int qualityOf(Zarvo::MatchPlayer::FieldPositions position);
int valueOf(const Zarvo::MatchPlayer& player);
int valueAt(const Zarvo::MatchPlayer& player, Zarvo::MatchPlayer::FieldPositions position);
int strengthOf(const Players& starters);

/// Somebody is missing, or cannot play.
bool needsAttention(const Players& starters);
/// The three best of those who can play, the best one first.
std::vector<qint64> starsOf(const Players& starters);

/// Where a place lies: across from -1 to 1, and from 0 at the far end to 1 at the own goal. A club that attacks moves
/// up.
QPointF spotOf(Zarvo::MatchPlayer::FieldPositions position, int mentality);

}  // namespace LineUp
