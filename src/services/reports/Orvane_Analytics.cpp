#include "services/reports/Orvane_Analytics.h"

#include "account/DataManager.h"
#include "platform/motion/FrameLoop.h"

namespace {

Owner firstSession;
Owner signup;

Tracker::Parameters userAndClub() {
  const DataManager& state = DataManager::Instance();
  return {{"userId", QString::number(state.USERID)}, {"clubId", QString::number(state.CLUBID)}};
}

Routine StartTimeTracking() {
  constexpr qint64 longestBreak = 3600;  // seconds; who comes back later has begun another session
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

/// A routine that is started again begins anew.
void restart(const Owner& owner, Routine routine) {
  frameLoop().stopRoutines(owner);
  frameLoop().start(owner, std::move(routine));
}

}  // namespace

void Orvane_Analytics::LogFirebaseAnalyticsEvent(const QString& eventName, const Tracker::Parameters& parameters) {
  analytics().send(eventName, parameters);
}

void Orvane_Analytics::LogFirebaseTutorialEndEvent() { analytics().send("tutorial_complete", {}); }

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
  DataManager& state = DataManager::Instance();
  if (state.CREATED_DATE == 0) return;
  const double hours = std::abs(gameClock().unixTime() - state.CREATED_DATE) / 3600.0;
  struct Milestone {
    double after, before;  // hours
    const char* event;
    StoredOnce& isSent;
    bool isForAttribution;
  };
  constexpr double always = std::numeric_limits<double>::infinity();
  for (const Milestone& day : {Milestone{120, 240, "LoginDay5", state.LOGINDAY_5_10, false},
                               {216, 384, "LoginDay9", state.LOGINDAY_9_16, true},
                               {240, 480, "LoginDay10", state.LOGINDAY_10_20, false},
                               {552, 720, "LoginDay23", state.LOGINDAY_23_30, true},
                               {480, always, "LoginDay20", state.LOGINDAY_20, false}}) {
    if (day.isSent || hours <= day.after || hours >= day.before) continue;
    day.isSent.mark();
    day.isForAttribution ? LogApsFlyerEvent(day.event) : LogFirebaseAnalyticsEvent(day.event);
  }
}
