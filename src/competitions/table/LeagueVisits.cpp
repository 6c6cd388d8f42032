#include "competitions/table/LeagueVisits.h"

#include "account/DataManager.h"
#include "account/OfUser.h"
#include "account/OwnClub.h"
#include "account/PlayerPrefsHelper.h"
#include "account/StoredOf.h"
#include "core/config/PageState.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/device/Preferences.h"
#include "platform/motion/Tween.h"
#include "services/accounts/GooglePlayGames.h"
#include "services/accounts/Orvane_FBModule.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/chrome/Alerts.h"
#include "ui/lessons/sayOnce.h"
#include "ui/modals/LeagueModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/whenUncovered.h"

using enum TutorialEvent;

namespace LeagueVisits {
namespace {

void offer() {
  using namespace Zarvo::DeltaDNA_Engage;
  if (isReadyForEngage()) Engage(DecisionPoints::LEAGUE);
}

/// The second message follows when the first one has been answered.
void FirstTimeModal(const Slide& slide, int seasonDay) {
  if (isDone(LEAGUE_EVENT)) return;
  const auto goOn = [] {
    sayOnce(LEAGUE_EVENT, StaffMembers::ASSISTANT_MANAGER, text("Staff/Staff_modals/Finish top 7"), "Misc/Buttons/Okay",
            [] { Orvane_DeltaDNA::SendTutorialEvent(3, 9, 10); });
  };
  openModal(
      StaffModal{.personnelType = StaffMembers::ASSISTANT_MANAGER,
                 .mainText = text("Staff/Staff_modals/league_firstvisit2").replace("[day]", QString::number(seasonDay)),
                 .buttonText = text("Misc/Buttons/Got It")},
      {slide, goOn});
}

/// Whether to remind the user to link his account: without a link, losing the device means losing the club.
bool mayLoseClub() {
  constexpr qint64 day = 86'400;
  const qint64 created = DataManager::Instance().CREATED_DATE;
  const qint64 age = created == 0 ? 0 : std::abs(DateAndTimeHelper::TimeDifferenceDates(created));
  const bool isDue = age >= 30 * day || (age >= 8 * day && !isDone(LEAGUE_CONNECT_EVENT_ONCE));
  using OrvaneGames::GooglePlayGames;
  const Orvane_FBModule& network = Orvane_FBModule::Instance();
  return isDue && GooglePlayGames::IsAvailable() && !GooglePlayGames::Instance().IsAuthenticated() &&
         network.Orvane_FBIsInitialized() && network.GetAccessToken().isEmpty();
}

void remindToConnect() {
  static OfUser<bool> isReminded;
  if (Modal::Instance().IsVisible() || *isReminded || !mayLoseClub()) return;
  const auto count = [](const SceneItem&) {
    *isReminded = true;
    markDone(LEAGUE_CONNECT_EVENT_ONCE);
  };
  openModal(StaffModal{.personnelType = StaffMembers::SECRETARY,
                       .mainText = text("Users/Settings/Connect to never lose your club"),
                       .buttonText = text("Users/Connect"),
                       .pageStateLink = PageState::Page_Settings,
                       .slideNumber = 1,
                       .onLeaving = count});
}

/// The leagues count upwards, the Super League downwards to its first division.
int heightOf(const ShownLeague& league) {
  constexpr int superLeague = 100, premierDivision = 200;
  if (league.type == ShownLeague::Level::gold) return premierDivision;
  return league.isAboveNormal() ? superLeague - league.division : league.division;
}

/// Promotion is celebrated; after a relegation the president finds a word of comfort.
void tellOfNewLeague(const ShownLeague& league) {
  static StoredOfClub<int> lastSeen{"HighestLeagueSeen"};
  const int before = lastSeen, now = heightOf(league);
  lastSeen = now;
  if (now < before) {
    openModal(StaffNews{staffNews(StaffMembers::PRESIDENT, text("Staff/Messages/MSG_4"))});
  } else if (now > before && before != 0) {  // a club's first league is no promotion
    using Zarvo::Club;
    openModal(LeagueLevelUpModal{.badge = Club::ClubLeagueTypeIconFromToken(league.type),
                                 .level = Club::GetLeagueDivisionText(league.type, league.division)});
  }
}

}  // namespace

void begin(const ShownLeague& league) {
  if (league.isAboveNormal()) {
    if (!Modal::Instance().IsVisible()) offer();
    return;
  }
  using enum PlayerPrefsEvent;
  PlayerPrefsHelper::MarkAsComplete(AFTER_TUT_POSTMATCH_ARROW_ON_TOURNAMENTS_BUTTON);
  if (PlayerPrefsHelper::IsNotComplete(SUPERLEAGUE_VISITED)) {
    preferences().setText("LEAGUE_VISITED", QString::number(DateAndTimeHelper::CurrentDateTimeInSeconds()));
  }
  if (isDone(LEAGUE_EVENT)) offer();
  markDone(TOURNAMENTS_LEAGUE_NOTIFICATION);
}

void speak(const Slide& slide, const ShownLeague& league, bool hasTable, int seasonDay) {
  if (league.isOwn && hasTable) tellOfNewLeague(league);
  if (!league.isAboveNormal()) {
    if (hasTable) whenUncovered(slide, [&slide, seasonDay] { FirstTimeModal(slide, seasonDay); });
    return remindToConnect();
  }
  if (!hasTable) return;
  const bool isOutside = ownClub().league_type <= ShownLeague::Level::normal;
  if (isOutside && Alerts::IsSuperLeagueNews()) {
    openModal(StaffNews{
        staffNews(StaffMembers::PRESIDENT, text("Staff/Staff_modals/Super League"), "Players/Training/MiniGame/Cool")});
  }
  PlayerPrefsHelper::MarkAsComplete(PlayerPrefsEvent::SUPERLEAGUE_VISITED);
}

}  // namespace LeagueVisits
