#include "core/util/StaffMembers.h"

#include <algorithm>
#include <array>

#include "platform/Translations.h"

namespace StaffMembers {

std::vector<int>& hired() {
  static std::vector<int> members;
  return members;
}

int available(int personnelType) {
  const auto& members = hired();
  const bool isHired = std::find(members.begin(), members.end(), personnelType) != members.end();
  return isHired ? personnelType : PRESIDENT;
}

QString title(int personnelType) {
  static constexpr std::array titles{"ClubPresident", "SportingDirector", "FinancialDirector", "AssistantManager",
                                     "Physio",        "Stadium Manager",  "Youth Coach",       "Secretary"};
  const bool isKnown = personnelType >= PRESIDENT && personnelType <= SECRETARY;
  return translations().text(QStringLiteral("Staff/Titles/") + titles[isKnown ? personnelType - 1 : 0]);
}

}  // namespace StaffMembers
