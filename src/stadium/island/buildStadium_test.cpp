#include "stadium/island/Pieces.h"

#include "testing/Play.h"

using namespace island;

namespace {

constexpr Look look(ROOF_TYPE roof, ENVIRONMENT_TYPE surroundings) {
  return {roof, surroundings, {0.8f, 0.1f, 0.1f}, {1, 1, 1}};
}

/// The same for the same shapes. Woods and sea take long, and tell nothing of the levels.
double fingerprint(const Levels& asked, const Look& look) {
  Landscape landscape;
  Builder builder(landscape);
  const Levels levels = known(asked);
  for (const auto build : {buildFoundation, buildStairs, buildParking, buildServices, buildPitch, buildStands,
                           buildScoreboards, buildRoof, buildFloodlights}) {
    build(builder, levels, look);
  }
  double sum = 0;
  for (const Shapes& shapes : landscape.things) {
    for (const Corner& corner : shapes.corners) {
      const QColor colour(corner.colour);
      sum += double(corner.place.length() + colour.redF() * corner.place.x() + 2 * colour.greenF());
    }
  }
  return sum;
}

}  // namespace

TEST(BuildStadium, EveryLevelOfEveryFacilityShows) {
  const Look usual = look(ROOF_TYPE::CURVY, ENVIRONMENT_TYPE::LANDSCAPE);
  for (int i = 0; i < upgradeTypes; ++i) {
    const UpgradeType facility = UpgradeType(i);
    const bool isShort = facility == UpgradeType::ROOF || facility == UpgradeType::PITCH;
    Levels levels = evenLevels(10);
    double before = 0;
    for (int level = 0; level <= (isShort ? highestRoof : highestLevel); ++level) {
      levels.of(facility) = level;
      const double now = fingerprint(levels, usual);
      EXPECT_TRUE(std::isfinite(now));
      EXPECT_NE(now, before) << ConvertUpgradeTypeToString(facility).toStdString() << " " << level;
      before = now;
    }
    levels.of(facility) = 99;
    EXPECT_EQ(fingerprint(levels, usual), before) << "beyond the last known level nothing is lost";
  }
}

TEST(BuildStadium, EveryRoofHasItsOwnShape) {
  std::set<double> seen;
  for (const ROOF_TYPE roof : {ROOF_TYPE::CURVY, ROOF_TYPE::ROUNDED, ROOF_TYPE::CLASSIC}) {
    seen.insert(fingerprint(evenLevels(25), look(roof, ENVIRONMENT_TYPE::NORTHERN)));
  }
  EXPECT_EQ(seen.size(), 3u);
}
