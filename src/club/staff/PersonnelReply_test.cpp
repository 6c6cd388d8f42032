#include "club/staff/PersonnelReply.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

TEST(PersonnelObject, IsReadAsFarAsItIsTold) {
  const auto told = recordFrom<PersonnelObject>(
      Json::parse(R"({"personnel_type": 3, "boost": 2, "levels_diff": [0, 5, 7.5, 10, 12.5, 15, 17.5, 20]})"));
  EXPECT_EQ(told.type, StaffMembers::FINANCIAL_DIRECTOR);
  EXPECT_EQ(told.level, 2);
  EXPECT_THAT(told.perkLevels, ElementsAre(5, 7.5, 10, 12.5, 15, 17.5, 20));

  const auto untold = recordFrom<PersonnelObject>(Json::object());
  EXPECT_EQ(untold.type, StaffMembers::SECRETARY);
  EXPECT_EQ(untold.level, 0);

  for (const char* levels : {"[0, 5, 10, 15]", R"([0, 5, 10, 15, 20, 25, 30, "much"])"}) {
    const auto half =
        recordFrom<PersonnelObject>({{"personnel_type", 4}, {"boost", 3}, {"levels_diff", Json::parse(levels)}});
    EXPECT_EQ(half.level, 3);
    EXPECT_THAT(half.perkLevels, IsEmpty());
  }
}
