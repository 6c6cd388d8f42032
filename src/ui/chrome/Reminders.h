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

// What the manager has been told of; on a device that doesn't know him yet nothing is news.
constexpr int unknown = -1;
inline StoredInt worldTourPoints{"WorldTourPoints", unknown};
inline StoredInt worldTourTier{"world_tour_last_tier", unknown};

/// When a youth search of that tier is free again.
inline QByteArray youthSearchKey(int tier) { return "YouthPullTimeStamp_" + QByteArray::number(tier); }
inline QString youthSearchAt(int tier) { return preferences().getText(youthSearchKey(tier)); }
inline void setYouthSearchAt(int tier, const QString& moment) { preferences().setText(youthSearchKey(tier), moment); }
constexpr int youthTiers = 7;

/// For a change of the account.
inline void forget() {
  for (StoredText* moment : {&staffSince, &stadiumSince}) *moment = QString();
  for (StoredInt* number : {&secondsToNextStaff, &stadiumLevel}) *number = 0;
  for (StoredInt* told : {&worldTourPoints, &worldTourTier}) *told = unknown;
  areBuildersBusy = false;
  for (int tier = 0; tier < youthTiers; ++tier) setYouthSearchAt(tier, {});
}

}  // namespace Reminders
