/*
 * Fills one panel with the first thing that applies: an invitation to link Facebook, an
 * achievement, or the manager's experience. show() clears what an earlier reply left, lets one
 * render method write the labels, button and progress fields, and then emits changed() so that QML
 * reads those fields again. The panel is reused from reply to reply, so a picture that show()
 * hides stays hidden until the chosen method switches it on. An achievement about leagues also
 * listens to the own club and redraws its part when the club changes.
 */
#include "home/HubPanel.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "app/FacebookConnectionSystem.h"
#include "core/config/ConfigManager.h"
#include "core/config/PageState.h"
#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"

namespace {

QString amount(int value, int goal) { return QStringLiteral("%1 / %2").arg(value).arg(goal); }

/// Some achievements count in something else than steps.
QString progressOf(const HubReply::Achievement& achievement) {
  const QString goal = LocalizeHelper::Labelled(text("Clubs/Goal"), QString::number(achievement.goal_value));
  // A rank is told as two labelled numbers, the user's own and the goal, instead of "3 / 10". Once
  // it can be claimed, only the goal is left.
  if (achievement.type == "world_beater") {
    if (achievement.claimable) return goal;
    return LocalizeHelper::Labelled(text("Clubs/FanSection/you"), QString::number(achievement.current_value)) + "   " +
           goal;
  }
  if (achievement.claimable) return text("Clubs/Achievements/complete");
  return amount(achievement.current_value, achievement.goal_value);
}

}  // namespace

void HubPanel::show(const HubReply& reply) {
  // The render methods switch on only what they need. Without this, an achievement's border would
  // stay behind the Facebook icon after the next reply.
  for (Picture* picture : {icon, border, prize, currentLeague, goalLeague}) picture->setActive(false);
  hasProgress_ = isReady_ = false;
  // An earlier "up_rising" achievement may have left a listener here. If it stayed, a change of
  // the club would draw leagues over whatever the panel shows by then.
  ownClubChanged().remove(*this);
  // The login is asked for anew on each call, so showing the same reply again after the user has
  // connected moves on to the achievement or the manager.
  const bool offersLink = reply.showConnect && !DataManager::Instance().FacebookIsLoggedIn();
  setActive(offersLink || reply.achievement || reply.managerInfo);
  managerPicture->setActive(!offersLink && !reply.achievement);
  if (offersLink)
    renderFacebook();
  else if (reply.achievement)
    renderAchievement(*reply.achievement);
  else if (reply.managerInfo)
    renderManagerInfo(*reply.managerInfo);
  Q_EMIT changed();
}

void HubPanel::renderFacebook() {
  icon->setActive(true);
  icon->setSprite("icons/social");
  header->setTerm("Users/Facebook");
  description->setTerm("Users/Settings/Connect to never lose your club");
  button->SetButtonColor(MainButton::ButtonColors::Blue);
  button->SetLabel(text("Users/Connect"));
  button->ButtonClick = FacebookConnectionSystem::FacebookConnect;
}

void HubPanel::renderAchievement(const HubReply::Achievement& achievement) {
  // Borders run from 1 to 3. A level other than 2 or 3, such as 0, gets the first one.
  const int metal = achievement.current_level == 3 ? 3 : achievement.current_level == 2 ? 2 : 1;
  hasProgress_ = true;
  // The server sends per cent and the bar takes a share, so 40 becomes 0.4.
  progress_ = achievement.type == "world_beater" ? 0 : achievement.progress / 100;  // a rank is no share
  progressText_ = progressOf(achievement);
  isReady_ = achievement.claimable;
  icon->setActive(true);
  border->setActive(true);
  border->setSprite(QStringLiteral("achievements/borderSolo%1").arg(metal));
  icon->setSprite(ConfigManager::Instance().iconsConfig.GetAchievementSprite(achievement.type));
  prize->setActive(true);
  // gift_rarity counts up from the lowest rarity: 0 gives the chest of MIN_RARITY itself.
  prize->setSprite(
      ConfigManager::Instance().rarityConfig.GetChest(RarityConfig::MIN_RARITY + achievement.gift_rarity, false));
  // This has to follow the lines above, because renderLeagues() replaces the progress and its text
  // with the two divisions. The listener keeps its own copy of the achievement, as it outlives the
  // reply.
  if (achievement.type == "up_rising" && !achievement.claimable) {
    renderLeagues(achievement);
    ownClubChanged().add(*this, [this, achievement] { renderLeagues(achievement); });
  }
  header->setText(LocalizeHelper::AchievementsTitle(achievement.type));
  description->setText(LocalizeHelper::AchievementsDescription(achievement.type));
  button->SetButtonColor(achievement.claimable ? MainButton::ButtonColors::Orange : MainButton::ButtonColors::Blue);
  button->SetLabel(text(achievement.claimable ? "Misc/Buttons/Claim" : "Misc/Buttons/Show More"));
  button->ButtonClick = wayTo(PageState::Page_Achievements);
}

// Shows the way from the club's present division to the one asked for. It runs within show() and
// again from the listener, where nobody else emits changed(), so it does that itself.
void HubPanel::renderLeagues(const HubReply::Achievement& achievement) {
  using Zarvo::Club;
  const Club& club = ownClub();
  const auto goal = Club::ClubLeagueTypeFromToken(achievement.league_type, achievement.league_division);
  currentLeague->setActive(true);
  currentLeague->setSprite(Club::ClubLeagueTypeIconFromToken(club.league_type));
  goalLeague->setActive(true);
  goalLeague->setSprite(Club::ClubLeagueTypeIconFromToken(goal));
  progress_ = 0;
  progressText_ = Club::GetLeagueDivisionText(club.league_type, club.league_division) + " / " +
                  Club::GetLeagueDivisionText(goal, achievement.league_division);
  Q_EMIT changed();
}

void HubPanel::renderManagerInfo(const HubReply::ManagerInfo& info) {
  DataManager& state = DataManager::Instance();
  // A booster that waits takes the place of the progress bar: with one available, isReady_ is true
  // and hasProgress_ false. The progress fields are filled in both cases.
  isReady_ = info.available_boosters > 0;
  hasProgress_ = !isReady_;
  progress_ = info.percent / 100;
  progressText_ = amount(info.xp, info.nextXp);
  managerPicture->SetPicture(state.USERID);
  // The labels take markup, as the "<br>" below shows, so a name goes through plain() first.
  header->setText(RichText::plain(ownClub().managerName));
  description->setText(text("Clubs/Experience Level") + QChar::Nbsp + QString::number(info.level) +
                       (isReady_ ? "<br>" + LocalizeHelper::Labelled(text("Staff/StaffBooster/Staff Booster Earned"),
                                                                     QString::number(info.available_boosters))
                                 : QString()));
  prize->setActive(isReady_);
  prize->setSprite("icons/staff");
  button->SetButtonColor(isReady_ ? MainButton::ButtonColors::Orange : MainButton::ButtonColors::Blue);
  button->SetLabel(text("Misc/Buttons/Show More"));
  button->ButtonClick = [] { goToOwnClub("Staff"); };
}
