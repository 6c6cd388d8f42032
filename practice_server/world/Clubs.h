#pragma once

#include "practice_server/world/World.h"

/// The clubs of a new world, and how the client is told of one.

// Ids of the real server don't fit 32 bits either.
constexpr qint64 firstClubId = 4'300'000'001, firstUserId = 7'000'000'000;
/// Of the one who manages a club as long as no user does.
constexpr qint64 managerIdOf(int club) { return firstUserId - 1 - club; }

/// One of the teams that everybody knows in their country; there are two in each.
Json makeFranchise(Dice& dice, int number);
Club makeClub(World& world, int number);
/// One without a club: tables call clubs by their city.
std::string freeCity(World& world);
/// Three letters of a name that no other club goes by.
std::string shortNameFor(const World& world, const std::string& name, const Club* own = nullptr);

/// A club as its manager sees it, and as matches and fixtures show it.
Json clubCard(const World& world, const Club& club);
Json teamInfo(const Club& club);
Json managerLevel(const Club& club);
