/*
 * Gives each page the same set of options, with ids taken from a practice world. That world is
 * built once, at the first call, and only three ids are kept from it.
 */
#include "testing/page_examples.h"

#include "app/ClubChange.h"
#include "practice_server/world/Matches.h"
#include "training/daily/Training_Slide.h"
#include "ui/navigation/PageClub.h"
#include "ui/navigation/PageValues.h"

PageOptions pageExample(PageState page) {
  // A new user of any practice server finds the same world.
  static const auto [match, own, rival] = [] {
    World world{{}};
    const int club = world.addUser("a new user").club();
    // Relies on a new user having a league match ahead, as the result is dereferenced unchecked.
    // The rival is whichever side of it is not the user's club.
    const Match& next = *Matches::nextOf(world, club, Match::League);
    const auto idOf = [&](int number) { return world.clubs()[std::size_t(number)].id(); };
    return std::tuple(next.id, idOf(club), idOf(next.home == club ? next.away : next.home));
  }();
  return PageOptions(MatchPage{.match = match})
      .Add(ClubPage{.club = PageClub::canBeOf(page) ? rival : 0})
      .Add(TrainingPage{.skipCost = 3})
      .Add(CreateClubPage{.change = {.club = own, .price = Rules::clubChangePrice}})
      .Add(ComposePage{.user = 1000,
                       .club = rival,
                       .to = "Ana Beltrue / Castellar",
                       .answers = "Nice win yesterday! How about a friendly on Sunday?"});
}
