#include "club/overview/ClubTeam.h"

#include "platform/motion/ItemTween.h"

namespace {

struct Member {
  PlayerModelData face;
  const char* pose;
};
constexpr std::array team{Member{{1, 11, 0, 5, 2, true, false, false, 0}, "FP_Pose_00"},
                          Member{{9, 12, 5, 7, 4, true, true, false, 0}, "FP_Pose_10"},
                          Member{{3, 9, 0, 4, 2, true, false, false, 0}, "FP_Pose_17"},
                          Member{{13, 15, 0, 6, 4, true, false, false, 0}, "FP_Pose_00"}};

}  // namespace

void ClubTeam::SetModels(const std::optional<Zarvo::ClubKit>& kit) {
  const std::array models{first, second, third, fourth};
  for (std::size_t i = 0; i < models.size(); ++i) {
    models[i]->RandomizeModel(team[i].face);
    models[i]->SetShirtOnActivePlayer(kit);
    models[i]->PlayerPose(team[i].pose);
  }
  const QPointF place = localPosition();
  setActive(true);
  setLocalPosition(place - QPointF(900, 0));
  tween::moveTo(*this, place, 0.4).delay(0.1).ease(ease::outCubic);
}
