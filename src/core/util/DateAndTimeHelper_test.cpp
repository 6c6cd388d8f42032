/*
 * Checks timers, date texts and spans against a clock that the tests set themselves. The fixture
 * changes the wall time of the shared game clock and clears it after each test, so that no date
 * carries over into the next. Expected texts start from local times and expected spans from UTC
 * ones.
 */
#include "core/util/DateAndTimeHelper.h"

#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "testing/Play.h"

using namespace DateAndTimeHelper;

class DateTest : public Play {
 protected:
  void setNow(const QString& utc) { gameClock().setWallTime(at(utc)); }
  // The added Z makes the text UTC; the format with milliseconds is needed for times such as
  // 01:30:00.300.
  static QDateTime at(const QString& utc) { return QDateTime::fromString(utc + "Z", Qt::ISODateWithMs); }
  static qint64 unixTime(const QString& utc) { return at(utc).toSecsSinceEpoch(); }
  void TearDown() override { gameClock().setWallTime({}); }
};

TEST_F(DateTest, WritesTimers) {
  const struct {
    qint64 seconds;
    const char* timer;
  } cases[]{
      {-5, "0"},         {0, "0"},          {59, "0:59"},      {60, "1:00"},          {3599, "59:59"},
      {3600, "1:00:00"}, {3661, "1:01:01"}, {7199, "1:59:59"}, {360000, "100:00:00"},
  };
  for (const auto& [seconds, timer] : cases) EXPECT_EQ(SecondsToHours(seconds), timer);
}

TEST_F(DateTest, WritesDatesInLocalTime) {
  using Option = TimeConvertOptionsEnum;
  // Built in local time, so 09:05 comes out again in whatever time zone the test runs.
  const qint64 time = QDateTime(QDate(2024, 1, 5), QTime(9, 5)).toSecsSinceEpoch();
  const struct {
    Option option;
    const char* text;
  } cases[]{
      {Option::TimeToday, "09:05"},
      {Option::DayNumber, "5"},
      {Option::MonthOnly, "January"},
      {Option::MonthAbbrOnly, "Jan"},
      {Option::DateMonth, "5 January"},
      {Option::DateMonthAbbr, "5 Jan"},
      {Option::DateMonthAbbrYear, "5 Jan 2024"},
      {Option::DateMonthAbbrYearAbbar, "5 Jan 24"},
      {Option::HourMinuteDateMonthYear, "09:05 - 5 Jan 2024"},
      {Option(0), ""},
  };
  for (const auto& [option, text] : cases) EXPECT_EQ(TimeConverter(time, option), text);
  // The first character is the digit 5, so all that changes is the J, which becomes small.
  EXPECT_EQ(TimeConverter(time, Option::DateMonthAbbr, true), "5 jan");

  translations().setLanguage("fr-FR");
  EXPECT_EQ(TimeConverter(time, Option::HourMinuteDateMonthYear), "09:05 - 5 janv. 2024");
  // The language is shared by the whole program; left at French, it would change the texts of
  // later tests.
  translations().setLanguage(Translations::fallbackLanguage);
}

TEST_F(DateTest, CountsFromNow) {
  setNow("2024-03-10T01:30:00.300");
  // At 300 ms past the half-minute mark the two distances are 90.7 and -90.3 seconds, and both
  // lose their fraction.
  EXPECT_EQ(TimeDifferenceDates(unixTime("2024-03-10T01:31:31")), 90);
  EXPECT_EQ(TimeDifferenceDates(unixTime("2024-03-10T01:28:30")), -90);

  // In the leap year 2024, 28 February 02:00 lies eleven days less half an hour back, so ten whole
  // days have passed.
  const struct {
    const char* then;
    int days, withCheck;
  } cases[]{
      {"2024-03-09T22:30:00", 0, 1},  // three hours ago, but yesterday
      {"2024-03-10T00:30:00", 0, 0},
      {"2024-03-09T01:00:00", 1, 1},
      {"2024-02-28T02:00:00", 10, 10},
  };
  for (const auto& [then, days, withCheck] : cases) {
    EXPECT_EQ(DaysLapsedSinceDate(unixTime(then), false), days) << then;
    EXPECT_EQ(DaysLapsedSinceDate(unixTime(then), true), withCheck) << then;
  }
}

TEST_F(DateTest, AnAccountIsNewForTheWholeSpan) {
  setNow("2024-03-10T01:00:00");
  EXPECT_TRUE(IsNewUser(NewUserTimeSpan::NEWER_THAN_HOUR_1, unixTime("2024-03-10T00:00:00")));
  EXPECT_FALSE(IsNewUser(NewUserTimeSpan::NEWER_THAN_HOUR_1, unixTime("2024-03-09T23:59:59")));
}

TEST_F(DateTest, TheLocalDayEndsASecondBeforeMidnight) {
  gameClock().setWallTime(QDateTime(QDate(2024, 6, 5), QTime(23, 0)).toUTC());
  EXPECT_EQ(TimeUntilEndOfTodayInSeconds(), 3599);
  // Half a second past 23:59:59 the difference is -500 ms, which must come out as 0 and not as a
  // negative time.
  gameClock().setWallTime(QDateTime(QDate(2024, 6, 5), QTime(23, 59, 59, 500)).toUTC());
  EXPECT_EQ(TimeUntilEndOfTodayInSeconds(), 0);
}
