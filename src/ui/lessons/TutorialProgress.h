#pragma once

#include <QObject>
#include <functional>

namespace Tutorial {
Q_NAMESPACE

/// The steps of the tutorial. Their names are the keys under which the device remembers them.
enum class TutorialEvent {
  SHOP_OPENED_FIRST_TIME,
  SHOP_REWARD_EVENT,
  LEAGUE_EVENT,
  LEAGUE_CONNECT_EVENT_ONCE,
  TRANSFER_EVENT,
  SQUAD_EVENT,
  SQUAD_CHECK_PT_EVENT,
  SQUAD_CHECK_PT_EVENT_OPENCARD,
  SQUAD_CHECK_SELLPLAYER_EVENT,
  SQUAD_CHECK_SELLPLAYER_EVENT_OPENCARD,
  SQUAD_CHECK_SELLPLAYER_NOTIF,
  SQUAD_CHECK_PT_NOTIF,
  FANLEAGUE_EVENT,
  FANSECTION_EVENT,
  YOUTHPULL_EVENT,
  YOUTHPULL_EVENT2,
  YOUTHPULL_EVENT3,
  SPONSORSIGN_EVENT,
  TRAINING_MODAL_EVENT,
  TRAINING_REPORT_EVENT,
  TRAINING_REPORT_EVENT_TWO,
  TRAINING_REPORT_EVENT_THREE,
  TRAINING_CAMP_EVENT,
  PLAYER_CARD_3D_SWIPE_TUTORIAL,
  SQUAD_BINDER_SWIPE_TUTORIAL,
  CLUB_SWIPE_TUTORIAL,
  TACTICS_LONGPRESS_TUTORIAL_A,
  TACTICS_LONGPRESS_TUTORIAL_B,
  FINANCES_ARROW_HELPONE,
  YOUTH_ARROW,
  TRAINING_REPORT_ARROW,
  CLUB_ARROW,
  PERSONALTRAINING_ARWOW,
  PERSONAL_TRAINING_DONE,
  NEXTMATCH_REWARD_CHECK,
  NEXTMATCH_REWARD_DAY2_CHECK,
  NEXTMATCH_REWARD_DAY3_CHECK,
  NEXTMATCH_REWARD_DAY4_CHECK,
  NEXTMATCH_REWARD_DAY5_CHECK,
  NEXTMATCH_REWARD_DAY6_CHECK,
  NEXTMATCH_REWARD_DAY7_CHECK,
  NEXTMATCH_REWARD_DAY8_CHECK,
  NEXTMATCH_REWARD_DAY9_CHECK,
  NEXTMATCH_REWARD_DAY10_CHECK,
  NEXTMATCH_REWARD_DAY11_CHECK,
  NEXTMATCH_REWARD_DAY12_CHECK,
  NEXTMATCH_ARROW,
  NEXTMACH_ARROW2,
  PREMATCH_SWIPE,
  FIRST_MATCH_CHECK,
  FIRST_MATCH_UNDERWAY_CHECK,
  FIRST_MATCH_DONE,
  MINIGAME_DRIBBLE,
  MINIGAME_EASYSCORE1,
  MINIGAME_EASYSCORE2,
  MINIGAME_EASYSCORE3,
  MINIGAME_EASYSCORE4,
  MINIGAME_EASYSCORE5,
  CLUB_STAFF,
  SETTINGS_SWIPE_TUTORIAL,
  MATCH_LOST_1,
  MATCH_LOST_2,
  MATCH_LOST_RESPAWN1,
  MATCH_LOST_RESPAWN2,
  MATCH_LOST_ANTISPAM1,
  MATCH_LOST_ANTISPAM2,
  TRANSFER_SELECT,
  TRANSFER_TUTORIAL_1,
  TRANSFER_TUTORIAL_2,
  TRANSFER_TUTORIAL_3,
  TRANSFER_TUTORIAL_4,
  RETENTION_DAY1_ISON,
  RETENTION_DAY1_ISDONE,
  STAFFBOOSTER_TUTORIAL,
  SPONSORSIGN_ARROW,
  TOURNAMENTS_LEAGUE_NOTIFICATION,
  TOURNAMENTS_SUPERLEAGUE_NOTIFICATION,
  RETENTION_REWARD_CHECK,
  SUPER_LEAGUE_FIRST_TIME,
  TRANSFER_AFTER_TUT_DONE_SHOW_ALERT,
  TRANSFER_AFTER_TUT_DONE_COMPLETED,
  TRANSFER_AFTER_TUT_DONE_STEP_1_STAFFMODALDONE,
  STADIUM_AFTER_TRANSFER_TWO_DONE,
  TRANSFER_PLAYER_BOUGHT,
  STADIUM_FIRST_UPGRADE,
  FIRST_STAFF_HIRE,
  TACTICS_PRESET_SAVED,
  TACTICS_ADD_PLAYER_TO_LINEUP,
};
Q_ENUM_NS(TutorialEvent)

}  // namespace Tutorial

using Tutorial::TutorialEvent;

/// Which steps of the tutorial the user has done, on this device.
class TutorialProgress {
 public:
  static bool IsEventCompleted(TutorialEvent event);
  static void MarkEventAsCompleted(TutorialEvent event);
  /// Until the program ends: the server has yet to confirm it.
  static void MarkEventForNow(TutorialEvent event);
  static void MarkEventAsUncompleted(TutorialEvent event);
  static void MarkALLEventsAsCompleted();
  /// Also what leads to it: the team is set. The user may have played the match on another device.
  static void MarkFirstMatchAsCompleted();

  /// Whether the six milestones are done.
  static bool TutorialIsComplete();
  /// Told once per installation, when the last milestone is done.
  static std::function<void()>& OnTutorialEnd();
};

inline bool isDone(TutorialEvent event) { return TutorialProgress::IsEventCompleted(event); }
inline void markDone(TutorialEvent event) { TutorialProgress::MarkEventAsCompleted(event); }
/// Marks it; true the first time, and only then.
inline bool isFirstTime(TutorialEvent event) {
  if (isDone(event)) return false;
  markDone(event);
  return true;
}
