#pragma once

#include <QString>

/// Where users find help, and people who answer.
class SupportDesk {
 public:
  virtual ~SupportDesk() = default;

  virtual void identify(qint64 userId, const QString& clubName) = 0;
  virtual void showHelp() = 0;
};

SupportDesk& supportDesk();
