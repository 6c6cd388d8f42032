#pragma once

#include <QtQml/qqmlregistration.h>

#include "core/util/DateAndTimeHelper.h"
#include "platform/items/Label.h"

/// A leaf of a calendar with a day and a month on it.
class CalendarIcon : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(CalendarIconBehaviour)
  WIDGET(Label, dateLabel)
  WIDGET(Label, monthLabel)

 public:
  void SetDate(int day) { SetDate(QString::number(day)); }
  void SetDate(const QString& day) { dateLabel->setText(day); }
  void SetMonth(const QString& month) { monthLabel->setText(month); }
  /// Of a Unix time; nothing for 0.
  void SetDay(qint64 time) {
    using enum DateAndTimeHelper::TimeConvertOptionsEnum;
    setActive(time > 0);
    SetDate(DateAndTimeHelper::TimeConverter(time, DayNumber));
    SetMonth(DateAndTimeHelper::TimeConverter(time, MonthAbbrOnly, true));
  }
};
