/*
 * Shows one group in a view that moves from slide to slide. SetupScroller first refills it through
 * ShowData, and only a change of slide moves it and fades it in. ShowData derives the table rows,
 * the captains and the match list from the same group.
 */
#include "competitions/champions/ChampionsLeagueGroupViewScroller.h"

#include "account/OwnClub.h"
#include "competitions/champions/GroupClubCellView.h"
#include "platform/motion/ItemTween.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/clubs/ManagerHubFixtureCell.h"

namespace {

constexpr double rowHeight = 70;

}  // namespace

void ChampionsLeagueGroupViewScroller::SetupScroller(SceneItem& slide, const ChampionsGroup& group) {
  ShowData(group);
  if (parentItem() == &slide) return;  // only its data was loaded again
  setSceneParent(&slide, false);
  setOpacity(0);
  tween::fadeTo(*this, 1, 0.3);
}

void ChampionsLeagueGroupViewScroller::ShowData(const ChampionsGroup& group) {
  std::vector<GroupClubRow> clubs(group.table.size());
  for (std::size_t i = 0; i < clubs.size(); ++i) clubs[i].club = group.table[i];
  table->AddKind<GroupClubCellView>(goToClubOf);
  table->SetRows(clubs);

  // Captains follow the table's order. With three clubs the fourth figure is hidden; a fifth club
  // would get a row but no captain.
  const std::array captains{first, second, third, fourth};
  for (std::size_t i = 0; i < captains.size(); ++i) {
    captains[i]->setActive(i < clubs.size());
    if (i >= clubs.size()) continue;
    if (clubs[i].club.id == ownClub().id)
      captains[i]->showOwn(clubs[i].club.kit);
    else
      captains[i]->showRivals(clubs[i].club.kit, clubs[i].club.name);
  }

  Scroller::Rows matches;
  for (const Zarvo::Fixture& match : group.matches) {
    const auto row = std::make_shared<ManagerHubCellData>(match);
    // The match's own flag isn't enough: the user's club must also take part.
    row->canPlay = match.is_playable && match.has(ownClub().id);
    row->isOfLeague = true;
    matches.push_back(row);
  }
  fixtures->AddKind<ManagerHubFixtureCell>(rowHeight, goToMatchOf);
  fixtures->SetRows(matches);
  fixtureListHolder->setActive(!matches.empty());
}
