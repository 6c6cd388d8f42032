#pragma once

#include <QObject>

/// Booleans among the preferences: only a stored 1 is true.
class PlayerPrefsBool {
 public:
  static void SetBool(const QString& name, bool value);
  static bool GetBool(const QString& name, bool defaultValue = false);
};

/// Things that happen once on each device, also to old hands: a hint shown, a page visited. They are stored under their
/// names. What only new managers are shown is a TutorialEvent.
class PlayerPrefsHelper {
  Q_GADGET

 public:
  enum class PlayerPrefsEvent {
    PAGE_ASSISTANT_PLAYER_CARD_SHOWN,
    PAGE_ASSISTANT_FIRST_TIME_SHOWN,
    SHOP_FIRST_BIWEEKLY_GIFT_CLAIMED,
    SHOP_FIRST_BIWEEKLY_GIFT_FIRST_SHOP_REDIRECT,
    TACTICS_C_FINALE,
    TACTICS_CL_FINALE,
    AFTER_TUT_FIRST_VISIT_NEXT_MATCH,
    AFTER_TUT_FIRST_VISIT_WORLD_TOUR,
    AFTER_TUT_FIRST_REALVISIT_WORLD_TOUR,
    AFTER_TUT_FIRST_SKIP_MATCH_CLICK,
    AFTER_TUT_POSTMATCH_ARROW_ON_TOURNAMENTS_BUTTON,
    FIRST_OFFER_HAS_POPPED,
    FORCED_ALERT_ON_STAFF_SHOWN,
    FIRST_LOSS_WORLD_TOUR_STAFF_SHOWN,
    WORLD_TOUR_SEASON_REWARDS_ARROW_SHOWN,
    SETTINGS_VISITED,
    LEAGUE_VISITED,
    SUPERLEAGUE_VISITED,
    TRANSFER_GIFT_PROMISED,
    TACTICS_FULL_ATTACK,
  };
  Q_ENUM(PlayerPrefsEvent)

  static bool IsComplete(PlayerPrefsEvent event);
  static bool IsNotComplete(PlayerPrefsEvent event) { return !IsComplete(event); }
  static void MarkAsComplete(PlayerPrefsEvent event);
  /// True once on this device, and never again.
  static bool IsFirstTime(PlayerPrefsEvent event);
  static void MarkAsIncomplete(PlayerPrefsEvent event);
};

using PlayerPrefsEvent = PlayerPrefsHelper::PlayerPrefsEvent;
