#pragma once

#include "practice_server/world/World.h"

/// What a player is, can and costs, and how the client is told of him.

Player makePlayer(World& world, const std::string& place, int quality, int age);
/// Every player of the world by his id, or none.
Player* findPlayer(World& world, qint64 id);
/// A retired player whom the world no longer stores: as much as follows from his id.
Player longRetired(const World& world, qint64 id, const std::string& place = "mcl");

bool isOnPitch(const std::string& place);
bool isDefender(const std::string& place);  // also on the flanks
bool isForward(const std::string& place);
/// Whether the pitch of the line-up shows in red that he has no business there.
bool isLostAt(const std::string& place, qint64 player, const std::string& best);

SkillSum skillSumOf(const Player& player);
/// Which of the ten skills matter to him.
const std::array<int, 4>& mainSkillsOf(const Player& player);
/// Those that he trains, the first one most: his manager's plan may ask for others.
std::array<int, 4> trainedSkillsOf(const Player& player);
/// What he is worth more, in per mille, when his team attacks in this style; below 0 when others suit it better.
int worthInStyle(const Player& player, int style);
int typeOf(const Player& player);  // his character and his role in one number
/// What a youngster promises, 0 to 6: he learns more, and costs more.
int talentOf(const Player& player);
int rarityOf(const Player& player);
Rules::Bloom bloomOf(const Player& player);
int ageOf(const World& world, const Player& player);
/// Whether he is too old for a season that begins in that round.
bool retiresBefore(const Player& player, int season);
bool canPlay(const World& world, const Player& player);
qint64 priceOf(const World& world, const Player& player);
/// What his club gets for him at once.
qint64 salePriceOf(const World& world, const Player& player);
/// He takes no more hours with the coach in this round.
bool hasTrainedEnough(const Player& player);
/// In credits, of an hour with his club's coach; players from the academy may take two at once.
int trainingCostOf(const World& world, const Club& club, const Player& player);
int homegrownCostOf(const World& world, const Club& club, const Player& player);
/// What a club pays him for a round, when its financial director has had a word.
qint64 wageOf(const Club& club, const Player& player);

/// The same as his card says.
Json wagesTold(const Club& club, const Player& player);

/// A player with everything that his card shows, face and body included.
Json playerCard(const World& world, const Club& club, const Player& player);
/// What somebody does for the club this season, as his career tells it.
Json seasonOf(const World& world, const Club& club, const Player::Season& season);
/// His career in this season: a row for each club, the latest first.
Json seasonsOf(const World& world, const Club& club, const Player& player);
/// What he has done for a club stays with it, until he comes back.
void changeClub(Player& player, const Club& from, const Club& to);
/// His seasons from before the world began, the latest first: they follow from who he is, so that nobody keeps them.
Json careerBefore(const World& world, const Player& player);
