#pragma once

#include <QString>
#include <array>

/// The levels of the world tour, which a manager climbs with all the points that he has ever won there.
enum class WorldTourTier { ROOKIE = 1, BEGINNER, INTERMEDIATE, EXPERT, MASTER };

constexpr std::array allTiers{WorldTourTier::ROOKIE, WorldTourTier::BEGINNER, WorldTourTier::INTERMEDIATE,
                              WorldTourTier::EXPERT, WorldTourTier::MASTER};

/// The points of the first reward at each level.
constexpr int firstPointsOf(WorldTourTier tier) { return std::array{2, 150, 400, 1000, 2000}[std::size_t(tier) - 1]; }

constexpr WorldTourTier GetUserTier(int points) {
  WorldTourTier reached = WorldTourTier::ROOKIE;
  for (const WorldTourTier tier : allTiers) {
    if (points >= firstPointsOf(tier)) reached = tier;
  }
  return reached;
}

QString nameOf(WorldTourTier tier);
/// The picture of its badge.
QString badgeOf(WorldTourTier tier);
