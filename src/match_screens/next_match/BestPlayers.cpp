/*
 * Fills the figures and the name tags of both teams from the same player lists, and signals an
 * entrance only when the ids differ from those shown last.
 */
#include "match_screens/next_match/BestPlayers.h"

void PlayerNameTag::show(const Zarvo::Player& player) {
  playerName->setPlainText(player.name.lastName.isEmpty() ? player.name.shortName : player.name.lastName);
  // A player without a name hides his tag again, so showNames has to activate the tag before it
  // calls this.
  setActive(!playerName->text().isEmpty());
  skill->setText(QString::number(player.TopSkillValue()));
}

static void showNames(const SceneItem& names, const BestPlayers::Players& players) {
  const auto tags = names.findChildren<PlayerNameTag*>(Qt::FindDirectChildrenOnly);
  for (int slot = 0; slot < tags.size(); ++slot) {
    const bool isTaken = slot < int(players.size());
    tags[slot]->setActive(isTaken);
    if (isTaken) tags[slot]->show(players[std::size_t(slot)]);
  }
}

static std::vector<qint64> idsOf(const BestPlayers::Players& players) {
  std::vector<qint64> ids;
  for (const Zarvo::Player& player : players) ids.push_back(player.id);
  return ids;
}

void BestPlayers::show(const Players& home, const Players& away) {
  models->SetModelsForMatch(home, away);
  models->awayTeamHolders->setActive(true);
  showNames(*homeNames, home);
  showNames(*awayNames, away);
  const auto teams = std::pair(idsOf(home), idsOf(away));
  // The new ids are stored as the old ones are compared. Their order counts too, and two empty
  // teams on the first call equal the initial value, so nothing is emitted.
  if (std::exchange(shown_, teams) != teams) Q_EMIT teamsEnter();  // a reload brings the same ones again
}

void BestPlayers::showAlone(const Players& home, const Poses& poses) {
  show(home, {});
  // Has to follow show(), which switches the away side on.
  models->awayTeamHolders->setActive(false);
  const auto holders = models->homeTeamHolders->findChildren<PlayerModel*>(Qt::FindDirectChildrenOnly);
  for (std::size_t slot = 0; slot < home.size() && slot < poses.size(); ++slot) {
    holders[int(slot)]->PlayerPose(poses[slot]);
  }
}
