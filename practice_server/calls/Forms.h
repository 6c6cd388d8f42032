#pragma once

#include <QLocale>

#include "practice_server/network/Router.h"
#include "practice_server/world/Clubs.h"
#include "practice_server/world/Season.h"

/// What requests name and replies tell in more than one feature.

/// The club that a request asks for by "club_id"; the user's own without one.
Club& clubFrom(World& world, User& user, const Request& request);
/// The user's player of "player_id".
Player& playerOf(Club& club, const Request& request);
std::string nameIn(const Request& request, const char* field);
std::string countryIn(const Request& request);
/// A kit as the client writes it; what it leaves out stays as it was.
Json kitFrom(const QString& text, Json kit);

/// For the names of days and months.
QLocale localeOf(const User& user);

/// For calls that need no answer.
Json accept(World& world, User& user, const Request& request);
/// For what costs less or brings more until the day ends, or the round: refuses an order that was on its way meanwhile.
/// It names the time at which the user has seen the offer. The client orders again if that is still as good.
void expectSameOffer(const World& world, const Request& request, int rounds = Rules::roundsInDay);
/// For what gets dearer with every purchase, such as the bank's help: refuses the order as well when another device has
/// bought the same since the user saw the price. Comes right before the purchase, of which it keeps the time.
void expectSamePrice(const World& world, User& user, const Request& request, const std::string& product);
/// Takes credits from the user, or refuses when there are too few.
void charge(User& user, qint64 credits);
/// Pays out what a reward row says.
void reward(World& world, User& user, const Json& row);
/// The same for what he gets in the shop, which comes along to his next club.
void rewardFromShop(World& world, User& user, const Json& row);

/// Every third day credits come with a bonus, and chests cost less.
bool hasShopBonus(int day);
/// Whether a video still brings him a ticket for the world tour today.
bool hasVideoForTicket(const World& world, const User& user);
/// The chests of the shop by their names, and what the codes of other games have brought.
Json chestCards(const World& world, const User& user);
Json promoCard(const User& user);

/// How long the club's sponsor still pays.
qint64 secondsWithSponsor(const World& world, const Club& club);

/// A new match of the user with a club, to be played in this round.
Json challenge(World& world, const User& user, const Club& rival, Match::Type type);
/// A match as it is played or played again.
Json playable(const LiveFeed& feed, const Json& played, Match::Type type);

/// The quests under way.
Json questCards(World& world, User& user);
/// The last present for a new manager takes a visit on so many days.
void countGiftDay(const World& world, User& user);
/// What a new manager gets for coming back; null when there is nothing.
Json loginGift(const World& world, User& user);

/// The user's own club as the login tells of it, and that of somebody else.
Json ownClubCard(const World& world, const User& user);
Json rivalCard(const World& world, const Club& club);
Json hiredStaff(const Club& club);
Json ranksOf(const World& world, const Club& club);
/// Empty on most days.
Json tourCampaign(const World& world);
/// Where a club stands on the ladder or on the world tour: in the world, its country and so on.
Json ranksIn(const World& world, const Club& own, Season::Ranking ranking);
/// What it has won there in the last season, and not taken yet.
Json prizesOf(const Club& club, const std::string& competition);
/// The one of which a club has claimed most; none before the first claim.
Json bestAchievement(const Club& club);
/// One that he can claim, or else the one that he is closest to; none when he has them all.
Json nextAchievement(const Club& club);
bool hasAchievementToClaim(const Club& club);
/// How many matches in a row its manager has played without a goal against him, here or with a club before.
int longestCleanRun(const Club& club);
bool hasFreeSearch(const World& world, const User& user);
/// Whether a chest that he has won with his fan club waits for the user.
bool hasFanChest(const User& user, const char* type);
bool mayHire(const World& world, const Club& club);
/// What is special about camps and about the academy's searches today; null on most days, and when the user couldn't
/// make use of it.
Json campOffer(const World& world, const User& user);
Json searchOffer(const World& world, const User& user);
/// Whether the daily training is due, and whether a camp is open to the user.
bool mayTrain(const World& world, const User& user);
bool mayGoToCamp(const World& world, const User& user);
/// Whether personal training costs less in this round, and he hasn't made use of it.
bool hasCheapTraining(const World& world, const Club& club);
bool hasMail(const World& world, const User& user);
/// Gifts that wait for the user: those of other users, and those with which the world's managers answer his own, a
/// round later.
int giftsFor(const World& world, const User& user);
/// Whether the user wants to hear nothing of a club's manager.
bool isBlocked(const User& user, const Club& club);
double qualityOf(const Club& club);

Json playerCards(const World& world, const Club& club);
/// What the card of a player who is for sale tells the buyer: the price, and the wages that he would pay.
Json offerFor(const World& world, const Player& player, const Club& buyer);
/// A player wherever he is now, or as much as is known of one who has retired.
Json playerCard(World& world, qint64 id, const Club* buyer = nullptr);

/// The teams to choose from, by country.
Json franchiseList(const World& world);
Json languagesOnOffer();

/// Whether a match of the user is being played.
bool isPlaying(const World& world, const User& user);
