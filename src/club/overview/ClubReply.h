#pragma once

#include "records/Club.h"

/// A club as its page shows it.
struct ClubReply {
  QString error;  // then the rest is unknown
  Zarvo::Club club;
  bool isFriend = false;
  bool isFacebookFriend = false;
  std::optional<qint64> sponsorExpiry;  // seconds left; of the own club only, as the next two are
  int sponsorSkipCost = 0;
  qint64 cash = 0;
};

/// From the whole reply: the cash stands beside the data.
inline void read(const Json& json, ClubReply& reply) {
  const Members all(json);
  all("error", reply.error);
  if (!JsonUtilityFunctions::CheckIfJTokenExists(json, "data")) return;
  reply.club = Zarvo::Club::ClubFromToken(json.at("data"));
  const Members data(json.at("data"));
  Json friendship;
  reply.isFriend = data("friend_info", friendship);
  data("friend_info", "is_facebook_friend", reply.isFacebookFriend);
  data("sponsor_expiry", reply.sponsorExpiry);
  data("sponsor_skip_cost", reply.sponsorSkipCost);
  all("user", "cash", reply.cash);
}
