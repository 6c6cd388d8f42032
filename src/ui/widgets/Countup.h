#pragma once

#include "platform/items/Label.h"

/// Shows the time since something has begun, in minutes and seconds: "07", "01:07", "95:30".
class Countup : public Label {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(double startFromSeconds MEMBER startFromSeconds_)

 public:
  explicit Countup(QQuickItem* parent = nullptr);

  Countup& Play() { return isRunning_ = true, *this; }
  /// Stops, and stands at its beginning.
  Countup& Reset();
  double Seconds() const { return timeGoneBy_; }

 private:
  void Count();
  void Write();

  double startFromSeconds_ = 0;
  double timeGoneBy_ = 0;
  bool isRunning_ = false;
};
