#pragma once

#include "services/reports/Tracker.h"

/// What features report about the players, but for what the game server must see (Orvane_DeltaDNA). Nothing that goes
/// out here may hold a token.
class Orvane_Analytics {
 public:
  static void LogFirebaseAnalyticsEvent(const QString& eventName, const Tracker::Parameters& parameters = {});

  // What every game counts.
  static void LogFirebaseAppOpenEvent();
  static void LogFirebaseSignupEvent();
  static void LogFirebaseLoginEvent();
  static void LogFirebaseTutorialBeginEvent();
  static void LogFirebaseTutorialEndEvent();
  static void LogFirebaseAcheivementEvent(const QString& achievement);

  /// To the attribution service. "Signup" also has the first session measured.
  static void LogApsFlyerEvent(const QString& eventName, const Tracker::Parameters& parameters);
  /// With who he is and which club he has.
  static void LogApsFlyerEvent(const QString& eventName);

  static void SetUserId(const QString& userId);

  /// For a new user: how long he stays in his first run of the client.
  static void SetFirstSession();

  /// How many days after its creation the account comes back, each milestone once on a device.
  static void LogLoginDays();
};
