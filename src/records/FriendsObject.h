#pragma once

#include <QString>
#include <vector>

/// The user's friends from the social network, with what they ask of each other. All values are the server's texts.
struct FriendsObject {
  struct Request {
    QString id, to, from, time, claimed, type, from_club_id, fbid;
  };
  using ChallengeRequest = Request;
  using CreditRequest = Request;

  struct ClubValue {
    QString val;
    QString global_rank, division_rank, country_rank;
    QString old_global_rank, old_division_rank, old_country_rank;
  };
  struct Friend {
    QString fbid, clubname, club_id, name, country;
    QString user_id, division;
    ClubValue club_value;
    bool claimed = false;
  };

  std::vector<ChallengeRequest> challenge_request;
  int challenge_count = 0;
  std::vector<Friend> friends;
  std::vector<CreditRequest> credit_request;
  int credit_count = 0;
};
