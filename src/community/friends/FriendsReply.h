#pragma once

#include "records/Club.h"

/// The user's friends, who are other managers, and what they have given him.
struct FriendsReply {
  int total = 0;
  std::optional<Zarvo::Club> ownClub;
  std::vector<Zarvo::Club> friends;  // a part of them
  int giftsCredits = 0;              // wait to be claimed
  int giftValue = 0;                 // credits that one gift is worth

  bool goesOn() const { return !friends.empty() && int(friends.size()) < total; }
};

inline void read(const Json& json, FriendsReply& reply) {
  const Members member(json);
  Json own, friends = Json::array();
  member("total", reply.total);
  member("friends", friends);
  member("gifts_credits", reply.giftsCredits);
  member("gift_value", reply.giftValue);
  if (member.filled("own_club", own)) reply.ownClub = Zarvo::Club::ClubFromToken(own);
  reply.friends = Zarvo::Club::ClubsFromToken(friends);
}
