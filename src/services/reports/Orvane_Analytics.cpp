#include "services/reports/Orvane_Analytics.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "account/Stored.h"
#include "platform/motion/FrameLoop.h"

namespace {

Owner firstSession;
Owner signup;

Tracker::Parameters userAndClub() {
  const DataManager& state = DataManager::Instance();
  return {{"userId", QString::number(state.USERID)}, {"clubId", QString::number(ownClub().id)}};
}

Routine StartTimeTracking() {
  constexpr qint64 longestBreak = 3600;  // seconds; after a longer one another session has begun
  const qint64 start = gameClock().unixTime();
  for (const auto& [wait, event] : {std::pair(180, "3_min_session"), {120, "5_min_session"}, {120, "7_min_session"}}) {
    co_await unscaledSeconds(wait);
    if (gameClock().unixTime() - start > longestBreak) co_return;
    Orvane_Analytics::LogFirebaseAnalyticsEvent(event);
  }
}

Routine TrackAfterSignup(Tracker::Parameters user) {
  for (const auto& [wait, event] : {std::pair(180, "Session3"), {300, "Session5"}, {420, "Session7"}}) {
    co_await seconds(wait);
    attribution().send(event, user);
  }
}

/// Stops the owner's running routine before it starts the new one.
void restart(const Owner& owner, Routine routine) {
  frameLoop().stopRoutines(owner);
  frameLoop().start(owner, std::move(routine));
}

}  // namespace

void Orvane_Analytics::LogFirebaseAnalyticsEvent(const QString& eventName, const Tracker::Parameters& parameters) {
  analytics().send(eventName, parameters);
}

void Orvane_Analytics::LogFirebaseAppOpenEvent() { analytics().send("app_open", {}); }

void Orvane_Analytics::LogFirebaseSignupEvent() { analytics().send("sign_up", {}); }

void Orvane_Analytics::LogFirebaseLoginEvent() { analytics().send("login", {}); }

void Orvane_Analytics::LogFirebaseTutorialBeginEvent() { analytics().send("tutorial_begin", {}); }

void Orvane_Analytics::LogFirebaseTutorialEndEvent() { analytics().send("tutorial_complete", {}); }

void Orvane_Analytics::LogFirebaseAcheivementEvent(const QString& achievement) {
  analytics().send("unlock_achievement", {{"achievement_id", achievement}});
}

void Orvane_Analytics::LogApsFlyerEvent(const QString& eventName, const Tracker::Parameters& parameters) {
  attribution().send(eventName, parameters);
  if (eventName.compare("signup", Qt::CaseInsensitive) != 0) return;
  restart(signup, TrackAfterSignup({{"userId", parameters["userId"]}, {"clubId", parameters["clubId"]}}));
}

void Orvane_Analytics::LogApsFlyerEvent(const QString& eventName) { LogApsFlyerEvent(eventName, userAndClub()); }

void Orvane_Analytics::SetUserId(const QString& userId) {
  analytics().setUser(userId);
  attribution().setUser(userId);
}

void Orvane_Analytics::SetFirstSession() { restart(firstSession, StartTimeTracking()); }

void Orvane_Analytics::LogLoginDays() {
  const qint64 created = DataManager::Instance().CREATED_DATE;
  if (created == 0) return;
  const double hours = std::abs(gameClock().unixTime() - created) / 3600.0;
  struct Milestone {
    double after, before;  // hours
    const char* event;
    const char* key;  // under which the device remembers it
    bool isForAttribution;
  };
  constexpr double always = std::numeric_limits<double>::infinity();
  for (const Milestone& day : {Milestone{120, 240, "LoginDay5", "LoginDay5-10", false},
                               {216, 384, "LoginDay9", "LoginDay9-16", true},
                               {240, 480, "LoginDay10", "LoginDay10-20", false},
                               {552, 720, "LoginDay23", "LoginDay23-30", true},
                               {480, always, "LoginDay20", "LoginDay20+", false}}) {
    if (hours <= day.after || hours >= day.before || !StoredOnce(day.key).isFirst()) continue;
    day.isForAttribution ? LogApsFlyerEvent(day.event) : LogFirebaseAnalyticsEvent(day.event);
  }
}
