#pragma once

#include "presentation3d/model/Appearance.h"
#include "records/Player.h"

// What there is to choose from. Styles count from 1, the others from 0.
constexpr int hairStyles = 28;
constexpr int hairBands = 4;
constexpr int skinColours = 8;

// What the server tells becomes somebody who can be drawn. Whatever numbers it sends, a figure appears.

/// A player without an appearance looks like the built-in one.
Appearance toAppearance(const Zarvo::Player& player);
/// The player's kit, with boots and gloves of their own.
Outfit toOutfit(const Zarvo::Player& player);
/// A club without one plays in white.
Kit toKit(const std::optional<Zarvo::ClubKit>& kit);
