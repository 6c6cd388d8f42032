#pragma once

#include <QMap>
#include <QString>

/// Counts what users do: here in a file of the data folder, one JSON object a line.
class Tracker {
 public:
  using Parameters = QMap<QString, QString>;

  explicit Tracker(const QString& fileName);

  void setUser(const QString& id) { user_ = id; }
  void send(const QString& event, const Parameters& parameters);

 private:
  QString file_;
  QString user_;
};

/// How the game is played.
Tracker& analytics();
/// Which advertisement brought the player.
Tracker& attribution();
