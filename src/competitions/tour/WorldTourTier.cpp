/*
 * Builds the translated name and the badge path of a level from one table, whose order must follow
 * WorldTourTier, counted from 1.
 */
#include "competitions/tour/WorldTourTier.h"

#include "platform/Translations.h"

static constexpr std::array names{"Rookie", "Beginner", "Intermediate", "Expert", "Master"};

QString nameOf(WorldTourTier tier) {
  return text(QStringLiteral("Tournaments/%1 level").arg(names[std::size_t(tier) - 1]));
}

QString badgeOf(WorldTourTier tier) { return QStringLiteral("tour/tier") + names[std::size_t(tier) - 1]; }
