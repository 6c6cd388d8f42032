/*
 * Keeps the set of alerts that wait for the user and tells the badges when to look again. An
 * update from the server empties the set and refills it from local rules, the squad's lessons and
 * the reply, then raises one event; single additions and removals go through the same last step.
 * Badges and the menu button don't read the reply but ask by place, which the table of kinds maps
 * to alert types.
 */
#include "ui/chrome/Alerts.h"

#include <algorithm>
#include <array>

#include "account/DataManager.h"
#include "core/util/DateAndTimeHelper.h"
#include "ui/chrome/Reminders.h"
#include "ui/lessons/FirstTransfer.h"
#include "ui/lessons/TutorialProgress.h"

using Type = Alerts::AlertType;
using AlertSlot::Slot;
using enum TutorialEvent;

namespace {

constexpr qint64 hour = 3600;
constexpr qint64 day = 24 * hour;

/// How the server calls an alert, and where its badge is.
struct Kind {
  Type type;
  Slot slot;
  // Null for an alert that only local rules set.
  const char* key = nullptr;
};
// A type without a row here, such as Super_League, lights no badge and doesn't count for the menu,
// even if it is in the set.
constexpr std::array kinds{
    Kind{Type::Next_Match, Slot::NextMatch, "next_match"},
    Kind{Type::Tactics, Slot::Tactics, "tactics"},
    Kind{Type::Youth_Academy, Slot::Youth, "youth_academy"},
    Kind{Type::Training, Slot::Training, "training"},
    Kind{Type::Personal_Training, Slot::Training, "personal_training"},
    Kind{Type::TrainingCamp, Slot::Training, "training_camp"},
    Kind{Type::Sponsor, Slot::Club, "sponsor"},
    Kind{Type::Personnel_LevelUp, Slot::Club, "personnel_levelup"},
    Kind{Type::Stadium, Slot::Club, "stadium"},
    Kind{Type::Club_Achievement, Slot::Club, "club_achievement"},
    Kind{Type::Inbox, Slot::Inbox, "inbox"},
    Kind{Type::Friends_Center, Slot::Friends, "friends"},
    Kind{Type::FanMenu, Slot::Fans, "fanmenu"},
    Kind{Type::Fan_Section, Slot::Fans, "fansection"},
    Kind{Type::Fan_League, Slot::Fans, "fanleague"},
    Kind{Type::Squad, Slot::Squad, "squad"},
    Kind{Type::CashInject, Slot::Cash, "cashinject"},
    Kind{Type::Shop, Slot::Shop, "shop3"},
    Kind{Type::Help, Slot::Help, "help"},
    Kind{Type::Transfer, Slot::Transfer, "transfer"},
    Kind{Type::Tournaments, Slot::Tournaments, "tournaments"},
    Kind{Type::Settings, Slot::Settings},
};

/// Seconds since the account was made; none while that is unknown.
std::optional<qint64> accountAge() {
  const qint64 created = DataManager::Instance().CREATED_DATE;
  if (created == 0) return {};
  return DateAndTimeHelper::CurrentDateTimeInSeconds() - created;
}

bool tournamentsWait() {
  const std::optional<qint64> age = accountAge();
  // The two rules don't overlap: this one needs an account older than 7 days, the Super League's
  // news one of 7 days at most. An unknown age meets neither.
  const bool isNewPlayerDue =
      isDone(FIRST_MATCH_DONE) && !isDone(LEAGUE_EVENT) && Reminders::worldTourPoints > 0 && age && *age > 7 * day;
  return isNewPlayerDue || Alerts::IsSuperLeagueNews();
}

// Only adds, so an alert whose condition has ended stays until it is removed or the next update.
// Running it twice does no harm, because the alerts are a set.
void addLocalAlerts() {
  auto& alerts = Alerts::currentAlerts;
  if (tournamentsWait()) alerts.insert(Type::Tournaments);
  if (FirstTransfer::isOver() && !isDone(SHOP_REWARD_EVENT) && !isDone(SHOP_OPENED_FIRST_TIME)) {
    alerts.insert(Type::Shop);
  }
  // An unknown age counts as 0 and so keeps the alert back.
  if (PlayerPrefsHelper::IsNotComplete(PlayerPrefsEvent::SETTINGS_VISITED) && accountAge().value_or(0) > 2 * hour) {
    alerts.insert(Type::Settings);
  }
  if (PlayerPrefsHelper::IsComplete(PlayerPrefsEvent::AFTER_TUT_FIRST_VISIT_NEXT_MATCH) &&
      PlayerPrefsHelper::IsNotComplete(PlayerPrefsEvent::AFTER_TUT_FIRST_REALVISIT_WORLD_TOUR)) {
    alerts.insert(Type::Next_Match);
  }
}

bool mayShow(Type type) {
  // The camp's alert waits for the lesson or for the account's sixth day, whatever the server
  // says.
  return type != Type::TrainingCamp || isDone(MINIGAME_EASYSCORE3) || accountAge().value_or(0) >= 6 * day;
}

void addServerAlerts(const Json& data) {
  for (const Kind& kind : kinds) {
    int isWaiting = 0;
    if (kind.key && Members{data}(kind.key, isWaiting) && isWaiting == 1 && mayShow(kind.type)) {
      Alerts::currentAlerts.insert(kind.type);
    }
  }
  // Three stages: nothing before the first mark, then the transfer alert until that lesson is
  // completed, then the stadium's until its own is done.
  if (!isDone(TRANSFER_AFTER_TUT_DONE_SHOW_ALERT)) return;
  if (!isDone(TRANSFER_AFTER_TUT_DONE_COMPLETED)) {
    Alerts::currentAlerts.insert(Type::Transfer);
  } else if (!isDone(STADIUM_AFTER_TRANSFER_TWO_DONE)) {
    Alerts::currentAlerts.insert(Type::Stadium);
  }
}

}  // namespace

std::set<Type> Alerts::currentAlerts;

Event<>& Alerts::Changed() {
  static Event<> changed;
  return changed;
}

bool Alerts::IsSuperLeagueNews() {
  // Without a stored visit this is 0, which is long enough ago to pass the 4 hours. An unknown age
  // is taken as 8 days below and so fails the limit of 7.
  const qint64 lastVisit = preferences().getText("LEAGUE_VISITED", "0").toLongLong();
  return isDone(LEAGUE_EVENT) && DateAndTimeHelper::CurrentDateTimeInSeconds() - lastVisit >= 4 * hour &&
         PlayerPrefsHelper::IsNotComplete(PlayerPrefsEvent::SUPERLEAGUE_VISITED) &&
         accountAge().value_or(8 * day) <= 7 * day;
}

bool Alerts::IsAt(Slot slot) {
  // No row has the slot None, so a badge without a place stays hidden.
  return std::any_of(kinds.begin(), kinds.end(),
                     [=](const Kind& kind) { return kind.slot == slot && currentAlerts.contains(kind.type); });
}

bool Alerts::HasNewsForMenu() {
  return std::any_of(kinds.begin(), kinds.end(), [](const Kind& kind) {
    return kind.slot != Slot::Cash && kind.slot != Slot::Shop && currentAlerts.contains(kind.type);
  });
}

void Alerts::UpdateAlerts(const Json& alertData) {
  currentAlerts.clear();
  addLocalAlerts();
  // Comes before the server's alerts, because it may erase the squad's alert and would take away
  // one the reply has just set.
  SquadTutorialAlertHandler();
  if (alertData.is_object() && !alertData.empty()) addServerAlerts(alertData);
  AlertHandler();
}

void Alerts::AlertHandler() {
  addLocalAlerts();
  Changed().raise();
}

void Alerts::SquadTutorialAlertHandler() {
  const std::optional<qint64> age = accountAge();
  // Outside the window from 1 to 72 hours the set is left as it is. The absolute value treats a
  // creation date ahead of the clock in the same way.
  if (!age || std::abs(*age) <= hour || std::abs(*age) >= 72 * hour) return;
  const bool isAtSale = !isDone(SQUAD_CHECK_SELLPLAYER_EVENT) && !isDone(SQUAD_CHECK_SELLPLAYER_EVENT_OPENCARD) &&
                        !isDone(SQUAD_CHECK_SELLPLAYER_NOTIF);
  const bool isAtTraining =
      isDone(SQUAD_CHECK_SELLPLAYER_NOTIF) && !isDone(SQUAD_CHECK_PT_NOTIF) && !isDone(PERSONAL_TRAINING_DONE);
  // currentAlerts is changed directly, without an event: badges would disappear and appear again in between.
  if (isAtSale || isAtTraining)
    currentAlerts.insert(Type::Squad);
  else
    currentAlerts.erase(Type::Squad);
}

void Alerts::ShowTransferNotif() {
  markDone(TRANSFER_AFTER_TUT_DONE_SHOW_ALERT);
  Add(Type::Transfer);
}

void Alerts::HideTransferNotif() {
  // The mark keeps the lesson from setting the alert again at the next update, which turns to the
  // stadium instead.
  markDone(TRANSFER_AFTER_TUT_DONE_COMPLETED);
  RemoveAlert(Type::Transfer);
}

void Alerts::Add(Type type) {
  currentAlerts.insert(type);
  AlertHandler();
}

void Alerts::RemoveAlert(Type type) {
  // The refresh that follows applies the local rules again, so an alert they set comes back at
  // once unless its condition has been ended first.
  currentAlerts.erase(type);
  AlertHandler();
}
