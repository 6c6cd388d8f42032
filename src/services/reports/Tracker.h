#pragma once

#include <QMap>
#include <QString>

/// A service that counts what users do.
class Tracker {
 public:
  using Parameters = QMap<QString, QString>;

  virtual ~Tracker() = default;

  virtual void setUser(const QString& id) = 0;
  virtual void send(const QString& event, const Parameters& parameters) = 0;
};

/// How the game is played.
Tracker& analytics();
/// Which advertisement brought the player.
Tracker& attribution();
