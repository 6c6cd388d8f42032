/*
 * Puts the players of a match on two rows of models, matching each holder's direct child models
 * with players by index. SetModelsForMatch() fills both rows and, if a side is empty, has
 * SetModelsForMatchBlack() fill one with silhouettes. That one borrows its shapes from home_, so
 * the home players are stored first.
 */
#include "presentation3d/items/PlayerModelForMatch.h"

#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"

using Pose = void (PlayerModel::*)(int slot);

static void show(const PlayerModelForMatch::Players& players, const SceneItem& holders, Pose pose) {
  const auto models = holders.findChildren<PlayerModel*>(Qt::FindDirectChildrenOnly);
  for (int slot = 0; slot < models.size(); ++slot) {
    const bool isTaken = slot < int(players.size());
    // Two players on three places leave slot 2 inactive; players beyond the last place are left
    // out.
    models[slot]->setActive(isTaken);
    if (!isTaken) continue;
    models[slot]->SetPlayer3DCard(players[std::size_t(slot)]);
    (models[slot]->*pose)(slot);
  }
}

void PlayerModelForMatch::SetModelsForMatch(const Players& home, const Players& away) {
  home_ = home;
  show(home, *homeTeamHolders, &PlayerModel::HomeTeamMatchPose);
  show(away, *awayTeamHolders, &PlayerModel::AwayTeamMatchPose);
  if (home.empty() || away.empty()) SetModelsForMatchBlack(home.empty());
}

void PlayerModelForMatch::SetModelsForMatchBlack(bool isHomeUnknown) {
  const SceneItem& holders = isHomeUnknown ? *homeTeamHolders : *awayTeamHolders;
  // Unknown opponents have the shapes of the home players.
  Players shapes = isHomeUnknown ? Players() : home_;
  const auto models = holders.findChildren<PlayerModel*>(Qt::FindDirectChildrenOnly);
  // One shape for each place: three home players on five places get two default ones added, seven
  // lose their last two.
  shapes.resize(std::size_t(models.size()), ScriptForDefaultZarvoSelectionModel::Player());
  show(shapes, holders, isHomeUnknown ? &PlayerModel::HomeTeamMatchPose : &PlayerModel::AwayTeamMatchPose);
  for (PlayerModel* model : models) model->SetAsUnknown();
}
