#include "core/util/StaffMembers.h"

#include "testing/Play.h"

TEST(StaffMembers, ThePresidentStandsInForMissingStaff) {
  StaffMembers::hired().clear();
  EXPECT_EQ(UtilityFunctions::CheckAvailablePersonnel(StaffMembers::PHYSIO), StaffMembers::PRESIDENT);
  EXPECT_EQ(UtilityFunctions::CheckAvailablePersonnelTitel(99), "Club president");
  StaffMembers::hired() = {StaffMembers::PHYSIO};
  EXPECT_EQ(UtilityFunctions::CheckAvailablePersonnel(StaffMembers::PHYSIO), StaffMembers::PHYSIO);
  StaffMembers::hired().clear();
}
