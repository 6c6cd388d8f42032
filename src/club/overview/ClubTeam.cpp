/*
 * Dresses the four models and slides the whole group in from 900 units to the left. At least four
 * players are needed, since at() throws for fewer.
 */
#include "club/overview/ClubTeam.h"

#include "platform/motion/ItemTween.h"

void ClubTeam::SetModels(const std::vector<Zarvo::Player>& players) {
  static constexpr std::array poses{"FP_Pose_10", "FP_Pose_17", "FP_Pose_00", "FP_Pose_00"};
  const std::array models{second, third, first, fourth};  // the captain and his neighbour stand in front
  for (std::size_t i = 0; i < models.size(); ++i) models[i]->SetPlayer(players.at(i), poses[i]);
  // Read before the shift, so that the movement ends where the team stood.
  const QPointF place = localPosition();
  setActive(true);
  setLocalPosition(place - QPointF(900, 0));
  tween::moveTo(*this, place, 0.4).delay(0.1).ease(ease::outCubic);
}
