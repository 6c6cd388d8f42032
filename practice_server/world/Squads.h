#pragma once

#include "practice_server/world/Players.h"

/// The players of a club: who belongs to it, who plays, and how strong they are together.

/// Gives a new club its players, as good as its league.
void makeSquad(World& world, Club& club);
/// A player comes to the club, where he is new for a day.
Player& join(const World& world, Club& club, Player player);
/// A youngster takes his place in the squad.
void retire(World& world, Club& club, Player& player);
qint64 wagesOf(const Club& club);
/// Until a club has its league, it hardly plays: the board pays what it doesn't earn.
qint64 wagesToPay(const Club& club);
/// He can't leave: nobody else could stand in goal.
bool isLastKeeper(const Club& club, const Player& player);

/// For clubs without a user: when nobody is left who can stand in goal, the academy sends somebody.
void findKeeper(World& world, Club& club);
/// Lines up the best eleven and five substitutes of a club without a user.
void chooseLineup(const World& world, Club& club);
/// After a player of the line-up has left the club: the next best takes his place, and the manager gets a message.
void fillPlace(World& world, Club& club, const std::string& place);
/// The players of a club in a match: eleven on the pitch, then the substitutes. Hurt and banned ones stay at home, and
/// the best of the others take their places.
constexpr int startersInTeam = 11;
Team teamOf(const World& world, const Club& club);
/// As its manager has set it up: with gaps, and with men who can't play.
Team teamAsSet(const Club& club);
/// The captain and the takers of set pieces: the best of the eleven, until the manager chooses others.
Team::Takers takersOf(const Club& club);
bool canField(const Team& team);
/// Whether eleven are lined up who can all play.
bool isReady(const World& world, const Club& club);

/// How strong players are together in attack, midfield, defence and goal: "a", "m", "d" and "g".
struct Strength {
  double attack = 0, midfield = 0, defence = 0, goal = 0;

  Strength& operator+=(const Strength& other);
  Strength operator*(double factor) const;
};
/// What one player adds to it from a place such as "dcl"; nothing from outside of the pitch.
Strength strengthAt(const std::string& place, const SkillSum& skill);
/// What the starters are worth, line by line: each counts with the quality of his place.
SkillSum lineStrengths(const Club& club);  // as its manager has lined it up
SkillSum lineStrengths(const Team& team);  // of those who play
