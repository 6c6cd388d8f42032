/*
 * Asks the server for the staff, keeps the answer for the user, and derives from the levels what a
 * personal training offers.
 */
#include "training/TrainingStaff.h"

#include "account/OfUser.h"
#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "core/util/Replies.h"
#include "core/util/StaffMembers.h"
#include "records/PersonnelDataClass.h"

namespace {

struct StaffReply {
  std::vector<PersonnelDataClass> personnel;
};
void read(const Json& json, StaffReply& staff) { Members{json}("personnel", staff.personnel); }

OfUser<std::vector<PersonnelDataClass>> known;

int levelOf(int member) {
  const auto& staff = *known;
  const auto found = std::ranges::find(staff, member, &PersonnelDataClass::personnelType);
  // Staff missing from the list counts as level 0, so an empty list teaches nothing.
  return found == staff.end() ? 0 : found->personnelLevel;
}

}  // namespace

void TrainingStaff::load(const Callback<>& onLoaded) {
  const auto onReply = [onLoaded](const Json& reply) {
    const auto staff = dataIn<StaffReply>(reply);
    // Leaves the known staff as it was and does not call onLoaded.
    if (!staff) return;
    *known = staff->personnel;
    onLoaded();
  };
  APICallManager::Instance().Ask({"personnel/get-personnel2"}, onLoaded.with<const Json&>(onReply));
}

// Above 6 means from level 7 on; the youth coach below needs level 6.
bool TrainingStaff::teachesFocus() { return levelOf(StaffMembers::ASSISTANT_MANAGER) > 6; }
bool TrainingStaff::teachesHomegrown() { return levelOf(StaffMembers::YOUTH_ACADEMY_COACH) > 5; }
