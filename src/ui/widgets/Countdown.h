#pragma once

#include "platform/Event.h"
#include "platform/items/Label.h"

/// Shows the time left until a deadline: "4:07", "1:39:02", "2d 0:15:00". It counts on while it is hidden or the
/// program is in the background, and past zero.
class Countdown : public Label {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(double seconds MEMBER seconds)
  Q_PROPERTY(QString splitterDays MEMBER splitterDays)
  Q_PROPERTY(QString splitterHours MEMBER splitterHours)
  Q_PROPERTY(QString splitterMinutes MEMBER splitterMinutes)
  Q_PROPERTY(QString splitterSeconds MEMBER splitterSeconds)
  Q_PROPERTY(QString onZero MEMBER onZero)
  Q_PROPERTY(bool hideSeconds MEMBER HideSeconds)
  Q_PROPERTY(bool showText MEMBER showText)
  Q_PROPERTY(bool showOnlyDays MEMBER showOnlyDays)

 public:
  explicit Countdown(QQuickItem* parent = nullptr);

  Countdown& Play();
  Countdown& Pause();
  /// Stops and starts over.
  Countdown& Reset();
  Countdown& ResetSeconds(double seconds);
  /// The time already counted stays counted.
  Countdown& SetSeconds(double seconds);
  Countdown& SetSplitterText(const QString& days, const QString& hours, const QString& minutes, const QString& seconds);
  Countdown& SetPreText(const QString& text);
  Countdown& SetPostText(const QString& text);
  /// Of a text that names the time left as "[countdown]".
  Countdown& SetTextAround(const QString& text);

  double GetTimePassed() const { return timeGoneBy_; }

  /// As the label shows it.
  QString SecondsToTimeString(double seconds) const;

  Event<double> OnCountdownUpdate;  // at every whole second, with the seconds counted
  Event<double> OnCountdownEnd;     // once at zero, and again when there was time left since

  double seconds = 1000;
  QString splitterDays, splitterHours = ":", splitterMinutes = ":", splitterSeconds;
  QString onZero = "0:00";
  bool HideSeconds = false;
  bool showText = true;
  bool showOnlyDays = false;  // from one day up

  /// Below so many seconds left another text is shown.
  bool overrideTextWhenTimeLessThanValue = false;
  double valueToCheck = 0;
  QString overridingText;

 private:
  void Count();
  void Write(double left);

  double timeGoneBy_ = 0;
  bool isRunning_ = false;
  bool hasHitZero_ = false;
  QString preText_, postText_;
};
