/*
 * Runs the page from which the user enters each competition. OnShow fills in the club, sets up the
 * league buttons, binds the other buttons and starts the entrance animation. ShowLeagues stands
 * apart because it runs again whenever keepOwnLeagueTrue calls back, without binding the rest or
 * animating anew. The helpers above the methods open pages, or show a staff message where a
 * competition can't be entered.
 */
#include "competitions/hub/Tournaments_Slide.h"

#include "account/OwnClub.h"
#include "account/SuperLeague.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/ownLeague.h"

namespace {

void open(PageState page, const PageOptions& options = {}) { PageManager::Instance().ShowPage(page, options); }

void openLeague(PageState league) {
  open(league);
  // Opening the league from here also marks its tutorial notification as done.
  markDone(TutorialEvent::TOURNAMENTS_LEAGUE_NOTIFICATION);
}

void openFixtures() { goToOwnClub("Fixtures"); }

/// The premier division's table can be read by everybody.
void openPremierDivision() {
  // While the super league is closed, the president's message takes the place of the page.
  if (!*isSuperLeagueOpen)
    return ModalConfig::PopStaffModal(StaffMembers::PRESIDENT, text("Staff/Staff_modals/Super League"));
  open(PageState::Page_Tournaments_SuperLeague,
       LeaguePage{.division = 1, .type = "pd", .group = 1, .isPremierDivision = true});
}

}  // namespace

void Tournaments_Slide::OnShow() {
  team->showOwn(ownKit());
  team->captain->PlayerPose("lifts_cup");
  clubLabel->setPlainText(ownClub().name);
  ShowLeagues();
  BindWays();
  SlideIn();
  keepOwnLeagueTrue(*this, [this] { ShowLeagues(); });
}

void Tournaments_Slide::ShowLeagues() {
  // A new club has no league yet, and will begin in a normal one.
  const bool isAbove = ownClub().league_type > Zarvo::Club::LeaguelLevelType::normal;
  buttonLeague->SetLabel(text(isAbove ? "Tournaments/TourneyNames/Super League" : "Tournaments/TourneyNames/League"));
  buttonSuperLeague->setActive(!isAbove);
  buttonMasterLeague->setActive(isAbove);
  // Shown to a normal club while the super league is closed, and to a club above normal in either
  // case, as its master league button only brings up a message.
  comingSoonObj->setActive(!*isSuperLeagueOpen || isAbove);
  const PageState league = isAbove ? PageState::Page_Tournaments_SuperLeague : PageState::Page_Tournaments_League;
  // Holds the page by value, since the local variable is gone by the time of the click.
  buttonLeague->ButtonClick = [league] { openLeague(league); };
}

// None of these buttons depends on the club's league, so they needn't be bound again when the
// league changes.
void Tournaments_Slide::BindWays() {
  buttonCup->ButtonClick = [] { open(PageState::Page_Tournaments_Cup); };
  buttonChampions->ButtonClick = [] { open(PageState::Page_Tournaments_ChampionsLeagueHub); };
  buttonLadder->ButtonClick = [] { open(PageState::Page_Ladder_Match); };
  buttonFixtures->ButtonClick = openFixtures;
  buttonSuperLeague->ButtonClick = openPremierDivision;
  buttonMasterLeague->ButtonClick = [] {
    ModalConfig::PopStaffModal(StaffMembers::PRESIDENT,
                               text("Staff/Staff_modals/Masters League").replace("[game]", "ZYK"));
  };
}

void Tournaments_Slide::SlideIn() {
  fadeParent->setOpacity(0);
  tween::fadeTo(*fadeParent, 1, 0.2);
  // Starts 150 to the left and, after a delay of 0.1, arrives at 0.2 seconds.
  frameHolder->setLocalPosition({-150, 0});
  tween::moveXTo(*frameHolder, 0, 0.1).delay(0.1);
  starElement->setOpacity(0);
  starElement->setLocalScale(0);
  // The star waits until the frame has come to rest.
  tween::after(*this, 0.6, [this] { StarShine(); });
}

// The star grows and fades in for 0.5 seconds, then shrinks and fades out for 0.4, so it is gone
// after 0.9.
void Tournaments_Slide::StarShine() {
  tween::fadeTo(*starElement, 1, 0.5).ease(ease::inCubic);
  // Two full turns in 0.7 seconds, so the star still spins when it begins to shrink.
  tween::turnTo(*starElement, {0, 0, 720}, 0.7);
  tween::scaleTo(*starElement, 1, 0.5);
  // The delay equals the length of the growth, so the two tweens of the scale follow each other
  // and don't overlap.
  tween::scaleTo(*starElement, 0, 0.4).delay(0.5);
  tween::fadeTo(*starElement, 0, 0.4).delay(0.5).ease(ease::outCubic);
}
