/*
 * Writes Unix seconds as timers and dates, and measures spans against the game clock. The present
 * is taken from gameClock() throughout, so setting its wall time governs each answer. Dates become
 * texts in local time by way of translated patterns, whereas the count of days compares dates in
 * UTC.
 */
#include "core/util/DateAndTimeHelper.h"

#include <QLocale>

#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"

namespace {

constexpr qint64 hour = 3600;
constexpr qint64 day = 24 * hour;

// Pads with a zero to two places, so 5 becomes "05"; a longer number keeps all its digits.
QString twoDigits(qint64 number) { return QStringLiteral("%1").arg(number, 2, 10, QChar('0')); }

QString dateText(const QDateTime& date, DateAndTimeHelper::TimeConvertOptionsEnum option) {
  using Option = DateAndTimeHelper::TimeConvertOptionsEnum;
  const auto month = [&](bool abbreviated) {
    return DateAndTimeHelper::TranslatedMonthNameFromDateTime(date, abbreviated);
  };
  // The translation holds both placeholders, so each language sets its own order and punctuation.
  const auto dayAndMonth = [&](bool abbreviated) {
    return text("Misc/Time/Day and month").replace("[day]", date.toString("d")).replace("[month]", month(abbreviated));
  };
  switch (option) {
    case Option::TimeToday:
      return date.toString("HH:mm");
    case Option::DayNumber:
      return date.toString("d");
    case Option::MonthOnly:
      return month(false);
    case Option::MonthAbbrOnly:
      return month(true);
    case Option::DateMonth:
      return dayAndMonth(false);
    case Option::DateMonthAbbr:
      return dayAndMonth(true);
    case Option::DateMonthAbbrYear:
      return dayAndMonth(true) + date.toString(" yyyy");
    case Option::DateMonthAbbrYearAbbar:
      return dayAndMonth(true) + date.toString(" yy");
    case Option::HourMinuteDateMonthYear:
      return date.toString("HH:mm - ") + dayAndMonth(true) + date.toString(" yyyy");
  }
  // Reached only by a value outside the enumeration, such as 0, which gives an empty text.
  return {};
}

}  // namespace

namespace DateAndTimeHelper {

QString SecondsToHours(qint64 seconds) {
  if (seconds < 1) return "0";
  // For 3661 seconds: 3661 / 3600 is 1 hour, the remaining 61 / 60 is 1 minute and 3661 % 60 is 1
  // second, so "1:01:01". Hours have no upper limit.
  const qint64 hours = seconds / hour;
  const qint64 minutes = seconds % hour / 60;
  const QString withinMinute = ":" + twoDigits(seconds % 60);
  if (hours == 0) return QString::number(minutes) + withinMinute;
  return QString::number(hours) + ":" + twoDigits(minutes) + withinMinute;
}

QString TranslatedMonthNameFromDateTime(const QDateTime& date, bool abbreviated) {
  // The month's name is part of the translation key, so it must be the English one of the C locale
  // whatever the language shown.
  const QString month = QLocale::c().monthName(date.date().month());
  return text("Misc/Time/Months/" + month + (abbreviated ? ".abbr" : ""));
}

QString TimeConverter(qint64 unixTime, TimeConvertOptionsEnum option, bool capitalise) {
  const QString text = dateText(QDateTime::fromSecsSinceEpoch(unixTime), option);
  return capitalise ? text.left(1).toUpper() + text.mid(1).toLower() : text;
}

qint64 TimeDifferenceDates(qint64 unixTime) {
  // The division cuts towards zero: 90.7 seconds ahead gives 90, and 90.3 seconds ago gives -90.
  return gameClock().utcNow().msecsTo(QDateTime::fromSecsSinceEpoch(unixTime)) / 1000;
}

qint64 DaysLapsedSinceDate(qint64 unixTime, bool checkForNextDay) {
  const QDateTime then = QDateTime::fromSecsSinceEpoch(unixTime, Qt::UTC);
  const qint64 days = TimeLapsedFromDateTimeInSeconds(then) / day;
  if (days > 0 || !checkForNextDay) return days;
  // For a time less than 24 hours ago the day of the month is enough to tell today from yesterday:
  // 22:30 seen from 01:30 gives 1.
  return gameClock().utcNow().date().day() == then.date().day() ? days : 1;
}

qint64 TimeUntilEndOfTodayInSeconds() {
  const QDateTime now = gameClock().utcNow().toLocalTime();
  // Counts to 23:59:59 local time. Within that last second the difference is negative by less than
  // 1000 ms, which the division turns into 0.
  return now.msecsTo(now.date().addDays(1).startOfDay().addSecs(-1)) / 1000;
}

qint64 TimeLapsedFromDateTimeInSeconds(const QDateTime& date) { return date.msecsTo(gameClock().utcNow()) / 1000; }

qint64 CurrentDateTimeInSeconds() { return gameClock().unixTime(); }

qint64 GetNewUserTimeSpanInSeconds(NewUserTimeSpan span) {
  switch (span) {
    case NewUserTimeSpan::NEWER_THAN_HOUR_1:
      return hour;
    case NewUserTimeSpan::NEWER_THAN_HOUR_2:
      return 2 * hour;
    case NewUserTimeSpan::NEWER_THAN_DAYS_1:
      return day;
    case NewUserTimeSpan::NEWER_THAN_DAYS_7:
      return 7 * day;
    case NewUserTimeSpan::NEWER_THAN_MINUTES_5:
      break;
  }
  return 300;
}

bool IsNewUser(NewUserTimeSpan span, qint64 accountCreated) {
  // The limit itself still counts: an account exactly 3600 seconds old is new for the span of an
  // hour.
  return CurrentDateTimeInSeconds() - accountCreated <= GetNewUserTimeSpanInSeconds(span);
}

}  // namespace DateAndTimeHelper
