#pragma once

#include <QString>
#include <vector>

namespace Zarvo {

/// The user's friends in the social network, and what they ask of each other. Texts stay as they are sent.
struct FriendsObject {
  /// For a friendly match.
  struct ChallengeRequest {
    QString id, to, from, time, claimed, type, from_club_id, fbid;
  };
  struct CreditRequest {
    QString id, to, from, time, claimed, type, from_club_id, fbid;
  };
  struct ClubValue {
    QString val, global_rank, division_rank, country_rank, old_global_rank, old_division_rank, old_country_rank;
  };
  struct Friend {
    QString user_id, club_id, fbid, clubname, country, division, name;
    ClubValue club_value;
    bool claimed = false;
  };

  std::vector<ChallengeRequest> challenge_request;
  int challenge_count = 0;
  std::vector<Friend> friends;
  std::vector<CreditRequest> credit_request;
  int credit_count = 0;
};

}  // namespace Zarvo
