#include "training/camps/CampPicture.h"

#include "account/OwnClub.h"

void CampPicture::onStart() {
  struct Moment {
    const char* pose;
    double share;  // of its length
  };
  static constexpr std::array<std::array<Moment, 2>, 3> camps{{
      {{{"leaps", 1}, {"FP_Pose_31", 1}}},                    // by the sea
      {{{"MG_run_loop", 0.12}, {"MG_run_loop", 0.62}}},       // in the mountains
      {{{"FP_runGoal_01", 0.3}, {"FP_celebration_04", 0.6}}}  // in the big city
  }};
  const auto& [first, second] = camps[std::size_t(camp_ - 1)];
  team->showOwn(ownKit());
  team->captain->PlayerPoseFreezeAtTime(first.pose, first.share);
  team->second->PlayerPoseFreezeAtTime(second.pose, second.share);
}
