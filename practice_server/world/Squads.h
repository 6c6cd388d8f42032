#pragma once

#include "practice_server/world/World.h"

/// Gives a new club its players, as good as its league.
void makeSquad(World& world, Club& club);
Player makePlayer(World& world, const std::string& place, int quality, int age);
/// For clubs without a user: the best eleven and five substitutes.
void chooseLineup(const World& world, Club& club);
/// A player comes to the club, where he is new for a day.
Player& join(const World& world, Club& club, Player player);

SkillSum skillSumOf(const Player& player);
/// Which of the ten skills matter to him.
const std::array<int, 4>& mainSkillsOf(const Player& player);
int typeOf(const Player& player);  // his character and his role in one number
/// What a youngster promises, 0 to 6: he learns more, and costs more.
int talentOf(const Player& player);
int rarityOf(const Player& player);
/// What a club pays him for a round, when its financial director has had a word.
qint64 wageOf(const Club& club, const Player& player);
qint64 wagesOf(const Club& club);
int ageOf(const World& world, const Player& player);
bool canPlay(const World& world, const Player& player);
qint64 priceOf(const World& world, const Player& player);
/// Every player of the world by his id, or none.
Player* findPlayer(World& world, qint64 id);
/// A youngster takes his place in the squad.
void retire(World& world, Club& club, Player& player);
/// As much as is known of a player whom everybody has forgotten.
Player longRetired(const World& world, qint64 id, const std::string& place = "mcl");

/// A player with everything that his card shows, face and body included.
Json playerCard(const World& world, const Club& club, const Player& player);
/// What the player does for the club this season, as his career tells it.
Json seasonOf(const World& world, const Club& club, const Player& player);
/// His seasons from before the world began, the latest first: they follow from who he is, so that nobody keeps them.
Json careerBefore(const World& world, const Player& player);

/// The players of a club in a match: eleven on the pitch, then the substitutes. Hurt and banned ones stay at home, and
/// the best of the others take their places.
Team teamOf(const World& world, const Club& club);
/// After a player of the line-up has left the club: the next best takes his place, and the manager gets a message.
void fillPlace(World& world, Club& club, const std::string& place);
bool canField(const Team& team);

/// How strong players are together in attack, midfield, defence and goal: "a", "m", "d" and "g".
struct Strength {
  double attack = 0, midfield = 0, defence = 0, goal = 0;

  Strength& operator+=(const Strength& other);
};
/// What one player adds to it from a place such as "dcl"; nothing from outside of the pitch.
Strength strengthAt(const std::string& place, const SkillSum& skill);
/// What the starters are worth, line by line: each counts with the quality of his place.
SkillSum lineStrengths(const Club& club);  // as its manager has lined it up
SkillSum lineStrengths(const Team& team);  // of those who play

bool isOnPitch(const std::string& place);
bool isDefender(const std::string& place);  // also on the flanks
bool isForward(const std::string& place);
