/*
 * Loads one club, the user's own or a rival's, and fills the slide from the reply. OnShow binds
 * the buttons before the club has arrived; those handlers read club_ when tapped, so they follow
 * every later load. ShowClub stores the club, fills what both kinds share and hides the items that
 * depend on the kind, after which ShowOwn or ShowRival switches on the fitting ones. A changed
 * friendship or block loads the club again instead of patching the slide.
 */
#include "club/overview/ClubMain_Slide.h"

#include "account/Negotiation.h"
#include "account/OwnClub.h"
#include "club/ShownClub.h"
#include "club/search/Report_ModalContent.h"
#include "club/search/SearchClub_ModalContent.h"
#include "core/config/ConfigManager.h"
#include "core/config/PageState.h"
#include "core/net/Refusals.h"
#include "core/util/Names.h"
#include "core/util/Numbers.h"
#include "core/util/Replies.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "records/clubColour.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageClub.h"
#include "ui/navigation/goTo.h"
#include "ui/players/SkillCircleSetup.h"
#include "ui/widgets/clubs/TeamFigures.h"

namespace {

void open(PageState page, const PageOptions& options = {}, int slide = 0) {
  PageManager::Instance().ShowPage(page, options, true, slide);
}

// Ranks count from 1; 0 or less means that there is none and gives a dash.
QString place(int rank) { return rank < 1 ? QString("-") : UtilityFunctions::FormatNumber(rank); }

}  // namespace

QString ClubMain_Slide::GetSlideName() const {
  if (!ShownClub::isOwn()) return text("Clubs/Club");
  return text("Clubs/My franchise").replace("[franchise_name_medium]", RichText::name(ownClub().nameMed));
}

void ClubMain_Slide::OnShow() {
  BindWays();
  LoadData();
  ShowSwipeHint(0);
  PageManager::Instance().OnSwipe.add(*this, [this](double, int slide) { ShowSwipeHint(slide); });
}

void ClubMain_Slide::onDisable() {
  Slide::onDisable();
  hand_.hide();
}

/// Shown until the user has once swiped to a rival's second slide.
void ClubMain_Slide::ShowSwipeHint(int slide) {
  using enum TutorialEvent;
  const bool isRival = !ShownClub::isOwn();
  // Counts only if the hand was visible when slide 1 came up, so a swipe made without the hint
  // doesn't use it up.
  if (isRival && slide == 1 && hand_.isShown()) markDone(CLUB_SWIPE_TUTORIAL);
  if (slide > 0) return hand_.hide();
  // The hint waits until the sponsor event is done. A hand that is already shown is left alone, as
  // this runs again whenever slide 0 is reported.
  const bool isDue = isRival && isDone(SPONSORSIGN_EVENT) && !isDone(CLUB_SWIPE_TUTORIAL);
  if (isDue && !hand_.isShown()) hand_.swipeAbove(*buttonReport, TutorialHandController::TutorialHandState::SWIPE_LEFT);
}

/// At the first visit to his own club the user is shown the sponsor, who pays most, or the finances, which lead to him.
/// Not while the tutorial's arrow points at the menu.
void ClubMain_Slide::PointAtMoney() {
  if (isDone(TutorialEvent::CLUB_ARROW) || topBar().tutorialArrow->isActive()) return;
  // Marked before the hand appears, so it points here once, whether or not the user follows it.
  markDone(TutorialEvent::CLUB_ARROW);
  const MainButton& way = renewSponsorButton->isActive() ? *renewSponsorButton : *financesButton;
  // For a button 200 wide and 60 high the offset is (80, -24).
  hand_.pointAt(way, {way.width() / 2 - 20, 6 - way.height() / 2});  // its words can be read
}

void ClubMain_Slide::LoadData() {
  const auto show = [this](const ClubReply& reply) {
    if (reply.error == RefusalWord("club_does_not_exist")) {
      waiting->ShowEmpty(text("Users/Sorry, no club was found"));
      // Optional: Club_Page sets it only when it hasn't been reduced to a single slide.
      if (OnClubMissing) OnClubMissing();
    } else {
      // An id of 0 is taken as a reply that brought no club, and club_ then keeps what it had.
      reply.club.id == 0 ? waiting->ShowFailed() : ShowClub(reply);
    }
  };
  // The whole reply is asked for, because the error and the cash are read from outside its data.
  waiting->LoadWhole({"club/get-club", ShownClub::field()}, wholeTo<ClubReply>(show));
}

void ClubMain_Slide::ShowClub(const ClubReply& reply) {
  club_ = reply.club;
  colour_ = colourOf(club_);
  PageClub::Instance().remember(club_);
  // SetModels makes the team active, so this happens at the first load only. A reload after a
  // block or a new friendship doesn't make the players walk in again.
  if (!team->isActive()) {
    team->SetModels(ShownClub::isOwn() ? TeamFigures::own(club_.kit) : TeamFigures::rivals(club_.kit, club_.name));
  }
  clubName->setPlainText(club_.name);
  clubFlag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(club_.country));
  clubLevelBadge->setSprite(Zarvo::Club::ClubLeagueTypeIconFromToken(club_.league_type));
  const QString league = Zarvo::Club::GetLeagueDivisionText(club_.league_type, club_.league_division);
  // Without a league the label holds the ID alone, with no separator in front.
  const QString plays = league.isEmpty() ? "" : text("Tournaments/TourneyNames/League") + " " + league + " · ";
  clubIDLabel->setPlainText(plays + "ID " + QString::number(club_.id));
  SkillCircleSetup::ShowStrength(club_, {goalKeeperSkill, defenseSkill, midfieldSkill, attackSkill},
                                 SkillCircleSetup::Discs::All, true);
  strength->setPlainText(UtilityFunctions::FormatNumber(club_.strenght.value_or(Zarvo::Club::Strenght()).total()));
  ShowRanks();
  ShowManager();
  // Everything that depends on the kind of club or on its state is hidden first, since a reload
  // can change what applies. The two methods below then need to care only for what they show.
  for (SceneItem* item :
       std::initializer_list<SceneItem*>{renewSponsorButton, experience, buttonLevelUp, financesButton, buttonChallenge,
                                         buttonBlockPlayer, buttonReport, buttonAddFriend, buttonSendMessage}) {
    item->setActive(false);
  }
  ShownClub::isOwn() ? ShowOwn(reply) : ShowRival(reply);
  // Comes after colour_ and levelShare_ are set, because QML reads both again at this signal.
  Q_EMIT changed();
}

void ClubMain_Slide::ShowRanks() {
  const auto ranks = club_.ranks.value_or(Zarvo::Club::Rank());
  worldRank->setPlainText(place(ranks.world));
  countryRank->setPlainText(place(ranks.country));
  clubRank->setPlainText(place(ranks.club));
  // This button opens the ranks of the club's franchise, so it is of no use to a club without one.
  buttonClubRank->SetInteractable(club_.franchiseId != 0);
}

void ClubMain_Slide::ShowManager() {
  constexpr int longestName = 22;
  managerName->setPlainText(ZarvoHelper::GetShortenedManagerName(club_.managerName, longestName));
  managerProfilePicture->SetPicture(club_.userId);
  reputationButton->SetReputation(club_);
  const auto level = club_.manager_level.value_or(Zarvo::Club::Manager_level());
  labelManagerLevel->setPlainText(text("Clubs/Experience Level") + " " + QString::number(level.current.level));
  // Both are counted from the start of the current level. With 1300 points, a level that begins at
  // 1000 and a next one at 1500, gone is 300 and all is 500: the share is 0.6 and the label reads
  // "300 / 500".
  const int gone = level.xp - level.current.xp, all = level.next.xp - level.current.xp;
  // At the highest level there is nothing left to reach, so the share is 1 and the label gives the
  // total points. The check on all also prevents a division by zero.
  const bool isHighest = level.next.level == level.current.level || all <= 0;
  levelShare_ = isHighest ? 1 : double(gone) / all;
  managerRepBarLabel->setPlainText(isHighest ? QString::number(level.xp) : QString("%1 / %2").arg(gone).arg(all));
}

void ClubMain_Slide::ShowOwn(const ClubReply& reply) {
  takeOwnClub(club_);
  // The reply holds 0 when the server sent no cost; the one known before then stays.
  if (reply.sponsorSkipCost > 0) Negotiation::skipCost = reply.sponsorSkipCost;
  // Shown when less than one second is left. Without an expiry in the reply the button stays
  // hidden.
  renewSponsorButton->setActive(reply.sponsorExpiry && *reply.sponsorExpiry < 1);
  financesButton->setActive(true);
  financeLabel->setPlainText(UtilityFunctions::CashToString(double(reply.cash), true));
  const bool hasNewLevel = club_.manager_level && club_.manager_level->boostersAvailable > 0;
  buttonLevelUp->setActive(hasNewLevel);
  experience->setActive(!hasNewLevel);
  // Must come last, as it picks its target by whether the sponsor button is active.
  PointAtMoney();
}

void ClubMain_Slide::ShowRival(const ClubReply& reply) {
  const bool hasManager = club_.userId != 0;
  buttonChallenge->setActive(true);
  buttonReport->setActive(true);
  // A club with user 0 has no manager to block, befriend or write to; it can still be challenged
  // and reported.
  for (MainButton* button : {buttonBlockPlayer, buttonAddFriend, buttonSendMessage}) button->setActive(hasManager);
  buttonBlockPlayer->SetLabel(text(club_.isBlocked ? "Users/Unblock" : "Users/Block"));
  buttonAddFriend->SetLabel(text(reply.isFacebookFriend ? "Users/Facebook"
                                 : reply.isFriend       ? "Users/FriendsCenter/Remove friend"
                                                        : "Users/FriendsCenter/Add friend"));
  // A Facebook friendship can't be changed here, and a blocked manager has to be unblocked before
  // he can be befriended.
  buttonAddFriend->SetInteractable(!reply.isFacebookFriend && !club_.isBlocked);
  buttonSendMessage->SetInteractable(!club_.isBlocked);
  // Holds the friendship as this reply told it. The reload after a granted change binds the
  // handler anew, so the next tap does the opposite.
  buttonAddFriend->ButtonClick = [this, isFriend = reply.isFriend] {
    relations_.setFriend(club_.userId, !isFriend, [this, isFriend] {
      SceneItem* mark = PageManager::Instance().burgerMenu->exclamationMark;
      if (!isFriend) {
        ParticleSpawner::StaticSpawner(*buttonAddFriend, mark, ParticleType::Friend, 1, 1, EffectType::Flash, true);
      }
      LoadData();
    });
  };
}

void ClubMain_Slide::BindWays() {
  renewSponsorButton->ButtonClick = [] {
    // A contract that waits to be signed leads to slide 1 of the finances instead of into a new
    // negotiation.
    if (Negotiation::IsWaitingToBeSigned()) return open(PageState::Page_Club_Finances, {}, 1);
    PageManager::Instance().ShowPage(PageState::Page_Negotiation_Game, {}, false);
  };
  financesButton->ButtonClick = [] { open(PageState::Page_Club_Finances); };
  buttonLevelUp->ButtonClick = [] { goToOwnClub("Staff"); };
  buttonWorldRank->ButtonClick = [] { open(PageState::Page_Club_Manager_Ranks, RankingPage{}); };
  buttonCountryRank->ButtonClick = [this] {
    open(PageState::Page_Club_Manager_Ranks, RankingPage{.country = club_.country, .franchise = club_.franchiseId});
  };
  buttonClubRank->ButtonClick = [this] {
    const QString franchise = club_.franchise ? club_.franchise->nameMed : QString();
    open(PageState::Page_Fan_Manager_Ranks, FansPage{.franchise = club_.franchiseId, .name = franchise});
  };
  reputationButton->mainButton->ButtonClick = [this] {
    // Only the own club narrows the ranks to its country; for a rival the country stays empty.
    open(PageState::Page_Club_Manager_Ranks,
         RankingPage{.country = club_.isOwnClub ? club_.country : QString(), .isOfManagers = true});
  };
  buttonChallenge->ButtonClick = [this] { relations_.challenge(club_.id, goToMatch); };
  buttonSendMessage->ButtonClick = [this] {
    open(PageState::Page_InboxCompose,
         ComposePage{.user = club_.userId, .club = club_.id, .to = club_.managerName + " / " + club_.name});
  };
  buttonBlockPlayer->ButtonClick = [this] {
    // Unblocking happens at once, while blocking is confirmed first.
    if (club_.isBlocked) return ToggleBlocked();
    ModalConfig::PopConfirmModal("Users/pmblock_text", {*this, [this] { ToggleBlocked(); }});
  };
  buttonSearch->ButtonClick = [] { openModal(SearchClubModal{}); };
  buttonReport->ButtonClick = [this] { openModal(ReportModal{.club = club_}); };
}

void ClubMain_Slide::ToggleBlocked() {
  relations_.setBlocked(club_.userId, !club_.isBlocked, [this] { LoadData(); });  // he may have been a friend
}
