/*
 * Picks the one lesson that a visit to the squad page gives, and opens its message. The visit
 * first has to clear the badge; then the players are sorted by quality, and the stored marks of
 * finished lessons decide between selling, training and nothing. The chosen id goes to the
 * player's card through shared fields and back to the caller, with 0 for no lesson.
 */
#include "squad/SquadLessons.h"

#include <algorithm>

#include "account/DataManager.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "players/binder/PlayerOrder.h"
#include "players/card/CardLessons.h"
#include "ui/chrome/Alerts.h"
#include "ui/lessons/sayOnce.h"

namespace {

using enum TutorialEvent;
using Players = std::vector<Zarvo::Player>;

QString wordsAbout(const Zarvo::Player& player, const char* term) {
  return text(term).replace("[player]", player.name.lastName);
}

qint64 teachSelling(const Players& players) {
  // With nobody to sell, the whole selling lesson is marked as done, so that a later visit goes on
  // to training.
  const Zarvo::Player* chosen = SquadLessons::playerToSell(players);
  if (!chosen) {
    for (const TutorialEvent event :
         {SQUAD_CHECK_SELLPLAYER_NOTIF, SQUAD_CHECK_SELLPLAYER_EVENT, SQUAD_CHECK_SELLPLAYER_EVENT_OPENCARD}) {
      markDone(event);
    }
    return 0;
  }
  CardLessons::playerToSellID = chosen->id;
  sayOnce(SQUAD_CHECK_SELLPLAYER_EVENT, StaffMembers::SPORTING_DIRECTOR,
          wordsAbout(*chosen, "Staff/Staff_modals/sell_player"), "Misc/Buttons/Okay",
          [] { markDone(SQUAD_CHECK_SELLPLAYER_NOTIF); });
  return chosen->id;
}

qint64 teachTraining(const Players& players) {
  CardLessons::playerToTrainID = players.front().id;
  sayOnce(SQUAD_CHECK_PT_EVENT, StaffMembers::ASSISTANT_MANAGER,
          wordsAbout(players.front(), "Staff/Staff_modals/pt_player"), "Misc/Buttons/Got It",
          [] { markDone(SQUAD_CHECK_PT_NOTIF); });
  return players.front().id;
}

}  // namespace

// Counts on a list sorted from best to worst, and returns a pointer into it, so the list must
// outlive the result.
const Zarvo::Player* SquadLessons::playerToSell(const Players& bestFirst) {
  constexpr std::size_t enough = 20, spare = 16, goalkeepersToKeep = 3;
  if (bestFirst.size() <= enough) return nullptr;
  const auto goalkeepers = std::ranges::count_if(bestFirst, &Zarvo::Player::isGoalkeeper);
  if (std::size_t(goalkeepers) > goalkeepersToKeep) return &bestFirst[spare];
  // Up to three goalkeepers are kept, so the search passes over them. From index 16 a squad of 21
  // has five players left, at most three of them goalkeepers, so somebody is found.
  const auto found =
      std::find_if(bestFirst.begin() + spare, bestFirst.end(), [](const auto& player) { return !player.isGoalkeeper; });
  return found == bestFirst.end() ? &bestFirst.front() : &*found;
}

bool SquadLessons::answerBadge() {
  constexpr qint64 hour = 3600;
  const qint64 created = DataManager::Instance().CREATED_DATE;
  const qint64 age = std::abs(DateAndTimeHelper::TimeDifferenceDates(created));
  // An account without a date, or one of up to 3600 seconds, keeps its badge.
  if (created == 0 || age <= hour || !Alerts::currentAlerts.contains(Alerts::AlertType::Squad)) return false;
  Alerts::RemoveSquadNotif();
  return age < 72 * hour;
}

qint64 SquadLessons::begin(Players players) {
  if (players.empty() || !answerBadge()) return 0;
  sortPlayers(players, SortingOption::QUALITY);
  const bool hasBegunSelling = isDone(SQUAD_CHECK_SELLPLAYER_EVENT) || isDone(SQUAD_CHECK_SELLPLAYER_EVENT_OPENCARD) ||
                               isDone(SQUAD_CHECK_SELLPLAYER_NOTIF);
  if (!hasBegunSelling) return teachSelling(players);
  markDone(SQUAD_CHECK_SELLPLAYER_EVENT);
  markDone(SQUAD_CHECK_SELLPLAYER_EVENT_OPENCARD);
  if (isDone(SQUAD_CHECK_PT_EVENT) || isDone(SQUAD_CHECK_PT_EVENT_OPENCARD) || isDone(PERSONAL_TRAINING_DONE)) return 0;
  return teachTraining(players);
}

void SquadLessons::firstPageTurned() {
  sayOnce(SQUAD_EVENT, StaffMembers::ASSISTANT_MANAGER, text("Staff/Staff_modals/Improve team by transfer or youth"),
          "Misc/Buttons/Got It");
}
