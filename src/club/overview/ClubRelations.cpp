/*
 * Turns what one manager does to another into orders, and says for each how a lost answer is
 * settled. Friendship and blocking name the wanted state, so they can simply be set again. A
 * friendly would be created twice that way, so the own fixtures are searched for it instead.
 */
#include "club/overview/ClubRelations.h"

#include "account/OwnClub.h"
#include "club/fixtures/ClubFixtures.h"
#include "ui/orders/Order.h"

namespace {

/// The friendly match against that club that has not been played yet.
qint64 friendlyAgainst(qint64 club, const ClubFixturesReply& own) {
  const auto isIt = [club](const Zarvo::Fixture& match) {
    return match.matchType.is(MatchType::Friendly) && match.has(club) && !match.show_score;
  };
  const auto found = std::ranges::find_if(own.fixtures, isIt);
  // 0 stands for no such match, and the proof in challenge relies on that.
  return found == own.fixtures.end() ? 0 : found->match_id;
}

/// What the server tells of a friendly. After a lost answer these are the own fixtures.
struct FriendlyReply {
  std::optional<qint64> match;
  ClubFixturesReply own;
};

void read(const Json& json, FriendlyReply& reply) {
  // With a match_id this is the answer to the order itself; without one the same JSON is read as
  // the fixtures that the proof fetched.
  if (!Members{json}("match_id", reply.match)) read(json, reply.own);
}

}  // namespace

void ClubRelations::challenge(qint64 club, std::function<void(qint64)> onMatch) {
  const QString own = QString::number(ownClub().id);
  // The lost order counts as carried out if an unplayed friendly against that club is among the
  // fixtures.
  const auto hasMatch = [club](const ClubFixturesReply& now, const Purse& purse) {
    return passingProof(friendlyAgainst(club, now) != 0, purse);
  };
  const auto open = [club, onMatch](const FriendlyReply& reply) {
    // Either reply ends in a match id, so the caller needn't know which way it came.
    onMatch(reply.match ? *reply.match : friendlyAgainst(club, reply.own));
  };
  placeOrder({.call = {"match/create-friendly", {{"club_id", QString::number(club)}}},
              .ifLost = proofFrom<ClubFixturesReply>({"club/get-fixtures-2", {{"club_id", own}}}, hasMatch),
              .blocksTaps = true,
              .onGranted = {*this, open}});
}

void ClubRelations::setFriend(qint64 user, bool isFriend, std::function<void()> onDone) {
  setRelation(isFriend ? "user/add-friend" : "user/delete-friend", user, std::move(onDone));
}

void ClubRelations::setBlocked(qint64 user, bool isBlocked, std::function<void()> onDone) {
  setRelation(isBlocked ? "user/block-user" : "user/unblock-user", user, std::move(onDone));
}

void ClubRelations::setRelation(const QString& path, qint64 user, std::function<void()> onDone) {
  placeOrder({.call = {path, {{"user_id", QString::number(user)}}},
              .ifLost = Order::setAgain,
              .blocksTaps = true,
              .onGranted = {*this, std::move(onDone)}});
}
