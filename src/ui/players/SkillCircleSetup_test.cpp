/*
 * Checks how sums are spread over circles, how a ring fills over time, and how positions are
 * shortened. The fixture makes four circles from the template for each test and destroys them
 * afterwards. Most of its tests set the same circles several times, so they also show whether
 * something is left over from the setup before.
 */
#include "ui/players/SkillCircleSetup.h"

#include "platform/scene/Templates.h"
#include "testing/Play.h"
#include "ui/players/FavPos.h"

using Scale = CircleSkill::Scale;

namespace {

class SkillCirclesTest : public Play {
 protected:
  void TearDown() override {
    for (CircleSkill* circle : {circles.high, circles.medium, circles.low, circles.goalkeeping}) circle->destroy();
    frame();
  }

  static CircleSkill* make() { return copyTemplate<CircleSkill>("CircleSkill", stage().canvas()); }
  static QString shownOn(const CircleSkill* circle) { return circle->scoreLabel->text(); }

  const SkillCircles circles{make(), make(), make(), make()};
};

}  // namespace

// 1, 2 and 3 are attack, midfield and defence. Each pair ties once, then all three, and the last
// case has no tie and turns the order round.
TEST_F(SkillCirclesTest, StrongestQualityComesFirstAndEqualOnesInTheirOrder) {
  const struct {
    SkillCircleSetup::Sums sums;
    std::array<int, 3> order;
  } cases[]{{{70, 70, 50, 0}, {1, 2, 3}},
            {{50, 70, 70, 0}, {2, 3, 1}},
            {{70, 50, 70, 0}, {1, 3, 2}},
            {{60, 60, 60, 0}, {1, 2, 3}},
            {{10, 20, 30, 0}, {3, 2, 1}}};
  for (const auto& [sums, order] : cases) {
    SkillCircleSetup::SetSkillCircles(sums, circles, Scale::PLAYER);
    EXPECT_EQ((std::array{circles.high->quality(), circles.medium->quality(), circles.low->quality()}), order);
    EXPECT_TRUE(circles.high->isDominant());
    EXPECT_FALSE(circles.medium->isDominant());
    EXPECT_FALSE(circles.goalkeeping->isActive());
  }
}

TEST_F(SkillCirclesTest, FixedPlacesKeepTheirSizeHoweverOftenTheyAreSet) {
  for (int i = 0; i < 3; ++i) {
    // The tie goes to the attack, so the low place is large; the second call moves the size to the
    // defence in the high place. Scales that multiplied up would not come back to 1.
    SkillCircleSetup::SetSkillCirclesFixed({70, 70, 50, 0}, circles, Scale::PLAYER);
    EXPECT_TRUE(circles.low->isDominant());  // the attack
    EXPECT_EQ(circles.low->scale(), 1);
    EXPECT_LT(circles.high->scale(), 1);
    SkillCircleSetup::SetSkillCirclesFixed({10, 10, 50, 0}, circles, Scale::PLAYER);
    EXPECT_EQ(circles.high->scale(), 1);
  }
  EXPECT_EQ(circles.high->y(), circles.low->y());
}

TEST_F(SkillCirclesTest, GoalkeepersHaveOneCircle) {
  // A goalkeeping sum of 1 is enough to hide the others, though they are far higher.
  SkillCircleSetup::SetSkillCircles({80, 80, 80, 1}, circles, Scale::TEAM);
  EXPECT_FALSE(circles.high->isActive());
  EXPECT_TRUE(circles.goalkeeping->isActive());
  EXPECT_EQ(shownOn(circles.goalkeeping), "1");
}

TEST_F(SkillCirclesTest, RingFillsTowardsTheBestThereIs) {
  const struct {
    int quality, sum;
    Scale scale;
    double seconds, fill;
  } cases[]{{CircleSkill::ATTACK, 150, Scale::PLAYER, 1.5, 0.75},
            {CircleSkill::ATTACK, 260, Scale::PLAYER, 1, 1},
            {CircleSkill::MIDFIELD, 400, Scale::CLUB, 4, 0.5},
            {CircleSkill::DEFENSE, 0, Scale::PLAYER, 0, 0}};
  for (const auto& [quality, sum, scale, seconds, fill] : cases) {
    // Each case differs from the one before in quality or sum, so the ring starts again from empty
    // and is still short of its end at half time.
    circles.high->SetupSkillCircle(quality, sum, true, scale);
    pass(seconds / 2);
    if (seconds > 0) EXPECT_LT(circles.high->fill(), fill);
    pass(seconds / 2 + 0.1);
    EXPECT_DOUBLE_EQ(circles.high->fill(), fill);
    EXPECT_EQ(shownOn(circles.high), sum > 0 ? QString::number(sum) : "-");
  }
}

TEST_F(SkillCirclesTest, RingOfTheSameSumStandsStill) {
  for (int i = 0; i < 2; ++i) {
    circles.high->SetupSkillCircle(CircleSkill::ATTACK, 50, true, Scale::PLAYER);
    if (i == 0) pass(1);
    // 50 of 200 is 0.25, reached after half a second. The second round checks without letting time
    // pass, when a ring that started again would still be at 0.
    EXPECT_DOUBLE_EQ(circles.high->fill(), 0.25);
  }
}

TEST(FavPos, NamesTheMiddleOfALineWithoutSides) {
  const std::pair<const char*, const char*> cases[]{{"DCL", "DC"},     {"DMCR", "DMC"}, {"MCL", "MC"}, {"DL", "DL"},
                                                    {"OML", "OML"},    {"MR", "MR"},    {"FCR", "F"},  {"SUB3", "SUB"},
                                                    {"SUBOUT", "SUB"}, {"GK", "GK"},    {"", ""}};
  for (const auto& [position, shown] : cases) EXPECT_EQ(FavPos::GetString(position), shown) << position;
}
