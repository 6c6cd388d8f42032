#pragma once

#include "core/util/Json.h"
#include "ui/widgets/lists/Scroller.h"

/// A club in the table of its league: as the server tells it, and a row of the list.
struct Standing : ScrollerData {
  int place = 0;
  QString club;
  int points = 0;
  bool isOwn = false;
};

inline void read(const Json& json, Standing& standing) {
  const Members member(json);
  member("place", standing.place);
  member("name", standing.club);
  member("points", standing.points);
  member("own", standing.isOwn);
}

struct StandingsReply {
  static constexpr auto call = "tournament/get-league";

  std::vector<Standing> clubs;
};

inline void read(const Json& json, StandingsReply& reply) { Members{json}("clubs", reply.clubs); }
