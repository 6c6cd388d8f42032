/*
 * Turns moves made in the line-up, and changed tactics, into commands for the game server.
 * LiveOrder::after() reads a move from where the players stand once it is done, told() writes it
 * as "sub" or "pos", and ordersFor() puts these before the tactics.
 */
#include "match_screens/live_tactics/LiveOrder.h"

LiveOrder LiveOrder::after(const LineUp& lineUp, qint64 moved, qint64 displaced) {
  const LineUp::Player *player = lineUp.find(moved), *other = lineUp.find(displaced);
  const bool hasComeIn = other && LineUp::isBench(other->fieldPositionEnum);
  // Whoever is on the bench now must be player1. If 290 takes the place of 230, then 230 is the
  // displaced one and sits there, so the two are swapped for "sub 230,290,".
  if (hasComeIn) std::swap(player, other);
  return {.isSubstitution = LineUp::isBench(player->fieldPositionEnum),
          .player1 = *player,
          .player2 = other ? std::optional(*other) : std::nullopt};
}

MatchOrder LiveOrder::told() const {
  const QString partner = player2 ? QString::number(player2->id) : QString();
  const bool isPlaceFree = !isSubstitution && !player2;
  return {isSubstitution ? "sub" : "pos",
          {QString::number(player1.id), partner, isPlaceFree ? player1.fieldPosition : QString()}};
}

std::vector<MatchOrder> ordersFor(const std::vector<LiveOrder>& moves, const Zarvo::MatchClub::MatchData& now,
                                  const Zarvo::MatchClub::MatchData& wanted) {
  std::vector<MatchOrder> orders;
  for (const LiveOrder& move : moves) orders.push_back(move.told());
  const auto change = [&](const char* command, int from, int to) {
    if (to != from) orders.push_back({command, {QString::number(to)}});
  };
  change("att", now.attackingStyle, wanted.attackingStyle);
  change("foc", now.focus, wanted.focus);
  change("men", now.mentality, wanted.mentality);
  return orders;
}
