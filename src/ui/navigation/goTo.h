#pragma once

#include "core/config/PageState.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

// Where buttons, clubs and matches lead to, on whichever page they are tapped.

/// For a button: btnStadium->ButtonClick = wayTo(PageState::Page_Club_Stadium);
inline auto wayTo(PageState page) {
  return [page] { PageManager::Instance().ShowPage(page); };
}

inline void goToClub(qint64 id) { PageManager::Instance().ShowPage(PageState::Page_Club, ClubPage{.club = id}); }
/// For the rows of a list: scroller->AddKind<RankingCellView>(goToClubOf);
inline constexpr auto goToClubOf = [](const auto& row) { goToClub(row.club.id); };

/// To one slide of the user's own club, such as "Staff".
inline void goToOwnClub(const QString& slide) {
  PageManager::Instance().ShowPage(PageState::Page_Club, ClubPage{.onlySlide = slide});
}

/// Before it, while it is played, or afterwards.
inline void goToMatch(qint64 id) {
  PageManager::Instance().ShowPage(PageState::Page_MatchRedirect, MatchPage{.match = id});
}
/// Also to one that can't begin yet: the page before it says why.
inline constexpr auto goToMatchOf = [](const auto& row) { goToMatch(row.fixture.match_id); };
