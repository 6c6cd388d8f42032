#include "match_screens/pitch/MatchFigures.h"

void MatchFigures::showPlayers(const MatchAction& action, Zarvo::MatchClubs& clubs, const ShineOf& shineOf) {
  const auto& [id, property, goalkeeper, defenders, attackers, isEmpty] = action.vid;
  const Zarvo::MatchPlayer* main = clubs.FindPlayer(attackers[0]);
  if (!main) main = action.p1;
  if (!main) return;
  shines_.clear();
  const auto show = [&](PlayerModel& figure, const Zarvo::MatchPlayer* player, const QString& pose, double time) {
    figure.setActive(player);
    if (player) figure.SetPlayer(*player, pose, time);
    shines_ << (player ? shineOf(*player, clubs.FindPlayerClubId(player->id)) : QColor());
  };
  const bool isGoal = action.effect == MatchEffect::GOAL;
  show(*attacker, main, isGoal ? "FP_celebration_04" : "MG_run_loop", 0.4);
  show(*mate, clubs.FindPlayer(attackers[1]), "MG_run_loop", 0.9);
  show(*defender, clubs.FindPlayer(defenders[0]), isGoal ? "FP_dissapointment_01" : "MG_run_loop", 0.6);
  show(*keeper, clubs.FindPlayer(goalkeeper), "FP_GK_Pose_23", 1);
  Q_EMIT changed();
}
