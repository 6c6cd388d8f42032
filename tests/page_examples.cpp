/*
 * Supplies the options with which a page can be opened as an example. A scratch world gives a
 * match and a rival club that exist on the practice server as well, and one set of options carries
 * the values for several kinds of page.
 */
#include "tests/page_examples.h"

#include <algorithm>
#include <array>

#include "core/config/PageState.h"
#include "practice_server/world/Matches.h"
#include "training/daily/Training_Slide.h"
#include "ui/navigation/PageValues.h"

/// All others are about the user's own.
static bool isAboutAnyClub(PageState page) {
  using enum PageState;
  static constexpr std::array pages{Page_Club, Page_ClubRecords, Page_Club_HistoryStats, Page_Club_Transfers,
                                    Page_Achievements};
  return std::ranges::count(pages, page) > 0;
}

PageOptions pageExample(PageState page) {
  // A new user of any practice server finds the same world.
  static const auto [match, rival] = [] {
    // Built once, at the first call; later calls reuse the two ids.
    World world{{}};
    const int club = world.addUser("a new user").club();
    const Match& next = *Matches::nextOf(world, club, Match::League);
    // The rival is whichever side isn't the user's: if club 7 plays at home to 3, it is 3.
    return std::pair(next.id, world.clubs()[std::size_t(next.home == club ? next.away : next.home)].id());
  }();
  return PageOptions(MatchPage{.match = match})
      .Add(ClubPage{.club = isAboutAnyClub(page) ? rival : 0})
      .Add(TrainingPage{.skipCost = 3})
      .Add(ComposePage{.user = 1000,
                       .club = rival,
                       .to = "Ana Beltrue / Castellar",
                       .answers = "Nice win yesterday! How about a friendly on Sunday?"});
}
