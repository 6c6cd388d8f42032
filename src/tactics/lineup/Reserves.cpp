/*
 * Gathers the players without a place in two sorted groups. The pointers lead into the squad of
 * lineUp, which must outlive them.
 */
#include "tactics/lineup/Reserves.h"

#include "tactics/lineup/BestTeam.h"

Reserves reservesOf(const LineUp& lineUp) {
  Reserves reserves;
  for (const LineUp::Player& player : lineUp.squad()) {
    if (player.onField) continue;
    // A new youth player counts among the others.
    const bool isNewcomer = player.is_new && !player.IsYouth();
    (isNewcomer ? reserves.newcomers : reserves.others).push_back(&player);
  }
  BestTeam::sort(reserves.newcomers);
  BestTeam::sort(reserves.others);
  return reserves;
}
