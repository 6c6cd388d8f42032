#include "tests/page_examples.h"

#include "practice_server/world/Matches.h"

PageOptions pageExample() {
  // A new user of any practice server finds the same world.
  static const auto [match, rival] = [] {
    World world{{}};
    const int club = world.addUser("a new user").club();
    const Match& next = *Matches::nextOf(world, club, {"l"});
    return std::pair(next.id, world.clubs()[std::size_t(next.home == club ? next.away : next.home)].id());
  }();
  return PageOptions::GetInstance("matchId", match)
      .Add("club_id", rival)
      .Add("player_id", "1000")
      .Add("skip_cost", 3)
      .Add("club_name", "Ana Beltrue / Castellar")
      .Add("answers", "Nice win yesterday! How about a friendly on Sunday?");
}
