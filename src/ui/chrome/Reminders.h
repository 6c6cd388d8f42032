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

}  // namespace Reminders
