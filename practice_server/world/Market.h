#pragma once

#include "practice_server/world/World.h"

/// Players who change their club. Players on the list get cheaper with time, until somebody takes them.
namespace Market {

/// Puts a player on the list for some rounds.
void offer(World& world, Player& player);
/// Sees to it that a few players are for sale whom the board has promised to that club.
void offerPromised(World& world, const Club& buyer);
bool isForSale(const World& world, const Club& club, const Player& player);
/// What a club pays for him now: its sporting director haggles.
qint64 askingPrice(const World& world, const Player& player, const Club& buyer);
/// The part of a player's card about his transfer, as that club sees it.
Json listing(const World& world, const Player& player, const Club& buyer);

/// Sells him at once, for less than his value, to a rival who can use and pay him; false when there is none.
bool sell(World& world, Club& from, qint64 player);
/// The club that offers a player, or none.
Club* sellerOf(World& world, qint64 player);
void transfer(World& world, Club& from, qint64 player, Club& to, qint64 price);
/// The rivals' transfers of a round: they list players whom they don't need, and buy others.
void trade(World& world);

}  // namespace Market
