#include "presentation3d/things/PrizeModel.h"

#include "presentation3d/drawing/drawScene.h"
#include "presentation3d/things/Treasures.h"
#include "presentation3d/things/Trophies.h"

namespace {

// From a little above, as near as the largest thing allows.
const Camera camera{.eye = {0, 1.1f, 6}, .target = {0, 0, 0}, .fieldOfView = 20};

std::vector<Placement> partsOf(PrizeModel::Thing thing, int grade, double openness, const PackPose& pack) {
  switch (thing) {
    case PrizeModel::Thing::Cash:
      return cashNotes();
    case PrizeModel::Thing::Credits:
      return creditsCoin();
    case PrizeModel::Thing::TrainingCamp:
      return trainingCamp(grade);
    case PrizeModel::Thing::StaffBooster:
      return staffBooster();
    case PrizeModel::Thing::Chest:
      return chest(grade, float(openness));
    case PrizeModel::Thing::CardPack:
      return cardPack(grade, pack);
    case PrizeModel::Thing::LeagueTrophy:
      return leagueTrophy();
    case PrizeModel::Thing::CupTrophy:
      return cupTrophy();
    case PrizeModel::Thing::ChampionsTrophy:
      return championsTrophy();
    case PrizeModel::Thing::SuperTrophy:
      return superTrophy();
    case PrizeModel::Thing::Star:
      break;
  }
  return goldenStar();
}

}  // namespace

SceneView::Drawing PrizeModel::nextDrawing() {
  return [thing = thing_, grade = grade_, facing = facing_, openness = openness_, pack = pack_](QSize pixels) {
    QMatrix4x4 turned;
    turned.rotate(facing.y(), 0, 1, 0);
    turned.rotate(facing.x(), 1, 0, 0);
    turned.rotate(facing.z(), 0, 0, 1);
    Scene scene{.camera = camera, .placements = partsOf(thing, grade, openness, pack)};
    for (Placement& part : scene.placements) part.place = turned * part.place;
    return drawWhatStands(scene, pixels);
  };
}
