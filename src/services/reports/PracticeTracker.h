#pragma once

#include "services/reports/Tracker.h"

/// Writes what it is told into a file of the data folder, one JSON object a line.
class PracticeTracker : public Tracker {
 public:
  explicit PracticeTracker(const QString& fileName);

  void setUser(const QString& id) override { user_ = id; }
  void send(const QString& event, const Parameters& parameters) override;

 private:
  QString file_;
  QString user_;
};
