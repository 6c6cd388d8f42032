#include "presentation3d/model/PlayerPoses.h"

#include <algorithm>

namespace PlayerPoses {

template <std::size_t count>
static QString clampedAt(const std::array<const char*, count>& poses, int index) {
  return poses[std::size_t(std::clamp(index, 0, int(count) - 1))];
}

QString ofRarity(const Zarvo::Player& player) {
  static constexpr std::array byRarity{"FP_Pose_00", "FP_Pose_13", "FP_Pose_11", "FP_Pose_28",
                                       "FP_Pose_10", "FP_Pose_26", "FP_Pose_31"};
  return player.isGoalkeeper ? "FP_Pose_14" : clampedAt(byRarity, player.rarity);
}

std::pair<QString, double> moveOf(const Zarvo::Player& player) {
  constexpr int firstMidfielder = 9, firstAttacker = 15;  // player types; full-backs are defenders here
  if (player.isGoalkeeper) return {"GK_TakingGoalKick_01", 1.3};
  if (int(player.type_int) < firstMidfielder) return {"FP_tactics_01", 2.6};
  if (int(player.type_int) < firstAttacker) return {"FP_runGoal_01", 1.8};
  return {"scissors", 1.6};
}

QString ofHomeTeam(int slot) {
  static constexpr std::array poses{"FP_GK_Pose_23", "FP_Pose_21", "FP_Pose_14"};
  return clampedAt(poses, slot);
}

QString ofAwayTeam(int slot) {
  static constexpr std::array poses{"FP_Pose_26", "FP_Pose_13", "FP_Pose_17"};
  return clampedAt(poses, slot);
}

}  // namespace PlayerPoses
