#include "testing/page_examples.h"

#include "practice_server/world/Matches.h"
#include "training/daily/Training_Slide.h"
#include "ui/navigation/PageClub.h"
#include "ui/navigation/PageValues.h"

PageOptions pageExample(PageState page) {
  // A new user of any practice server finds the same world.
  static const auto [match, rival] = [] {
    World world{{}};
    const int club = world.addUser("a new user").club();
    const Match& next = *Matches::nextOf(world, club, Match::League);
    return std::pair(next.id, world.clubs()[std::size_t(next.home == club ? next.away : next.home)].id());
  }();
  return PageOptions(MatchPage{.match = match})
      .Add(ClubPage{.club = PageClub::canBeOf(page) ? rival : 0})
      .Add(TrainingPage{.skipCost = 3})
      .Add(ComposePage{.user = 1000,
                       .club = rival,
                       .to = "Ana Beltrue / Castellar",
                       .answers = "Nice win yesterday! How about a friendly on Sunday?"});
}
