#pragma once

#include <QDateTime>
#include <QString>

/// Times as texts, and the few questions the client asks the clock. The server's times are Unix times in seconds;
/// dates are shown in the device's time zone.
namespace DateAndTimeHelper {

enum class TimeConvertOptionsEnum {
  TimeToday = 1,           // 09:05
  DayNumber,               // 5
  MonthOnly,               // January
  MonthAbbrOnly,           // Jan
  DateMonth,               // 5. January
  DateMonthAbbr,           // 5. Jan
  DateMonthAbbrYear,       // 5. Jan 2024
  DateMonthAbbrYearAbbar,  // 5. Jan 24
  HourMinuteDateMonthYear  // 09:05 - 5. Jan 2024
};

enum class NewUserTimeSpan {
  NEWER_THAN_MINUTES_5,
  NEWER_THAN_HOUR_1,
  NEWER_THAN_HOUR_2,
  NEWER_THAN_DAYS_1,
  NEWER_THAN_DAYS_7
};

/// A timer: "0", "0:59", "1:05:09".
QString SecondsToHours(qint64 seconds);

QString TranslatedMonthNameFromDateTime(const QDateTime& date, bool abbreviated);
/// Capitalised, the first letter is a capital and no other.
QString TimeConverter(qint64 unixTime, TimeConvertOptionsEnum option, bool capitalise = false);

/// Seconds from now, negative for the past.
qint64 TimeDifferenceDates(qint64 unixTime);
/// Whole days since then. With the check for the next day, less than a day counts as one when the date has changed.
qint64 DaysLapsedSinceDate(qint64 unixTime, bool checkForNextDay);
qint64 TimeUntilEndOfTodayInSeconds();
qint64 TimeLapsedFromDateTimeInSeconds(const QDateTime& date);
qint64 CurrentDateTimeInSeconds();

qint64 GetNewUserTimeSpanInSeconds(NewUserTimeSpan span);
/// Whether the account, created at that Unix time, is not older than the span.
bool IsNewUser(NewUserTimeSpan span, qint64 accountCreated);

}  // namespace DateAndTimeHelper
