#pragma once

#include "account/Stored.h"

/// What screens leave for the TimeChecker, which tells of it when its time has come. The device remembers it; moments
/// are texts in UTC.
namespace Reminders {

inline StoredText staffSince{"StaffAlertTimeStamp"};
inline StoredInt secondsToNextStaff{"StaffSecondsToNextUnlock"};

inline StoredText stadiumSince{"StadiumAlertTimeStamp"};
inline StoredInt stadiumLevel{"StadiumLevel"};
inline StoredBool areBuildersBusy{"StadiumDataUpgradeInProgress"};

inline StoredInt worldTourPoints{"WorldTourPoints"};  // when they were last seen

/// When a youth search of that tier is free again.
inline QByteArray youthSearchKey(int tier) { return "YouthPullTimeStamp_" + QByteArray::number(tier); }
inline QString youthSearchAt(int tier) { return preferences().getText(youthSearchKey(tier)); }
inline void setYouthSearchAt(int tier, const QString& moment) { preferences().setText(youthSearchKey(tier), moment); }
constexpr int youthTiers = 7;

/// They were about the club of somebody else.
inline void forget() {
  for (StoredText* moment : {&staffSince, &stadiumSince}) *moment = QString();
  for (StoredInt* number : {&secondsToNextStaff, &stadiumLevel, &worldTourPoints}) *number = 0;
  areBuildersBusy = false;
  for (int tier = 0; tier < youthTiers; ++tier) setYouthSearchAt(tier, {});
}

}  // namespace Reminders
