/*
 * Shows the entrance to the user's own club: its shirt, names and team, and a button for each part
 * of it. OnShow fills in what stays the same, slides the frame in and then calls ShowNews, which
 * sets the league badge and the marks for waiting alerts. ShowNews is also handed on as a
 * callback, so it has to bear being run again. It ends in GuideToSponsor, which locks or opens the
 * buttons to match.
 */
#include "club/hub/ClubOwnHub_Slide.h"

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/motion/ItemTween.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/ownLeague.h"

namespace {

/// To one slide of the club's page.
std::function<void()> toClub(const char* slide) {
  // Captures the pointer, not the text, so slide must outlive the button's handler; the callers
  // pass literals.
  return [slide] { goToOwnClub(slide); };
}

}  // namespace

void ClubOwnHub_Slide::OnShow() {
  const Zarvo::ClubKit kit = ownKit();
  photoForShirt->setKit(kit);
  clubLabel->setPlainText(ownClub().name);
  managerLabel->setPlainText(ownClub().managerName);
  team->SetModels(TeamFigures::own(kit));
  QString overview = text("Clubs/My franchise");
  btnOverview->SetLabel(overview.replace("[franchise_name_medium]", RichText::plain(ownClub().nameMed)));
  btnOverview->ButtonClick = toClub("Overview");
  btnStaff->ButtonClick = toClub("Staff");
  btnHistory->ButtonClick = toClub("History");
  btnStadium->ButtonClick = wayTo(PageState::Page_Club_Stadium);
  btnAchievements->ButtonClick = wayTo(PageState::Page_Achievements);
  // The resting place must be read before the frame is shifted, as it is where the movement ends.
  // A frame at x = 200 starts unseen at 50 and glides back to 200 while it fades in.
  const QPointF place = frameObj->localPosition();
  frameObj->setOpacity(0);
  frameObj->setLocalPosition(place - QPointF(150, 0));
  tween::fadeTo(*frameObj, 1, 0.2).delay(0.05);
  tween::moveTo(*frameObj, place, 0.1).delay(0.1);
  ShowNews();
  keepOwnLeagueTrue(*this, [this] { ShowNews(); });
}

void ClubOwnHub_Slide::ShowNews() {
  leagueBadge->setSprite(Zarvo::Club::ClubLeagueTypeIconFromToken(ownClub().league_type));
  using enum Alerts::AlertType;
  const auto& alerts = Alerts::currentAlerts;
  notifOverview->setActive(alerts.contains(Sponsor));
  notifStaff->setActive(alerts.contains(Personnel_LevelUp));
  notifStadium->setActive(alerts.contains(Stadium));
  notifAchievements->setActive(alerts.contains(Club_Achievement));
  // The guide needs both a waiting sponsor and a page without an active back button; a user who
  // can go back is not held here.
  const bool canGoBack = topBar().buttonBack->isActive();
  GuideToSponsor(notifOverview->isActive() && !canGoBack);
}

/// Until the club has a sponsor, only the way to the sponsors is open. He may have signed on another device meanwhile.
void ClubOwnHub_Slide::GuideToSponsor(bool isGuided) {
  // btnOverview is left out on purpose, for it is the way that stays open. The buttons are set
  // before the early return, so they follow isGuided on each call.
  for (MainButton* button : {btnStaff, btnStadium, btnHistory, btnAchievements}) button->SetInteractable(!isGuided);
  // The movement starts from where the arrow is now. Without this return, a second call with the
  // same answer would start another one and let the arrow drift: from 100 it swings to 126, and a
  // new start at 126 would aim for 152.
  if (tutorialArrow->isActive() == isGuided) return;
  tutorialArrow->setActive(isGuided);
  if (isGuided) tween::moveTo(*tutorialArrow, tutorialArrow->localPosition() + QPointF(26, 0), 0.5).pingPong();
}
