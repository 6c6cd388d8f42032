#pragma once

#include "records/Fixture.h"
#include "ui/widgets/lists/Scroller.h"

/// The head of a matchday among the fixtures.
struct MatchdayRow : ScrollerData {
  explicit MatchdayRow(int day) : number(day) {}
  int number;
};

struct LeagueFixturesReply {
  std::vector<Zarvo::Fixture> fixtures;
};
inline void read(const Json& json, LeagueFixturesReply& reply) { Members{json}("fixtures", reply.fixtures); }

/// All matches of a season under their matchdays, and the row at which the list opens: the day of the club's next
/// match.
struct LeagueFixtures {
  static constexpr std::size_t matchesInDay = 14;

  LeagueFixtures(const std::vector<Zarvo::Fixture>& fixtures, qint64 ownClub);

  Scroller::Rows rows;
  int firstShown = 0;
};
