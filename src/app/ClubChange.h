#pragma once

#include "records/Club.h"
#include "ui/navigation/PageOptions.h"
#include "ui/orders/Order.h"

/// What a user has read before he gives up his club for another one.
struct ClubChange {
  static constexpr auto call = "user/get-settings";

  qint64 club = 0;  // that he gives up
  int price = 0;    // credits

  /// Founds the new club. It goes out only if he still gives up no more than he has read.
  Order order(const Zarvo::Club& founded) const;
};

void read(const Json& json, ClubChange& change);

/// The page on which a club is founded. Who has one has agreed to give it up, and finds back to where he was.
struct CreateClubPage {
  ClubChange change = {};
  PageState cameFrom{};
  PageOptions told = {};
};
