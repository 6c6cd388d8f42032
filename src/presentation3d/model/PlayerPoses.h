#pragma once

#include "records/Player.h"

/// Which pose a player takes where. The poses themselves stand in assets/models/poses.txt.
namespace PlayerPoses {

constexpr auto stone = "FP_Pose_00";
constexpr auto portrait = "portrait", sadPortrait = "sad_portrait";

/// How a player of his rarity stands.
QString ofRarity(const Zarvo::Player& player);
/// What somebody of his type shows off with, and for how many seconds.
std::pair<QString, double> moveOf(const Zarvo::Player& player);
/// For the three best players of a team before a match.
QString ofHomeTeam(int slot);
QString ofAwayTeam(int slot);

}  // namespace PlayerPoses
