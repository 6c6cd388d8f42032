#pragma once

#include "presentation3d/items/PlayerModel.h"

/// A player of whom only the number is known: he appears as soon as the server has told what he looks like.
class PlayerHero : public PlayerModel {
  Q_OBJECT
  QML_ELEMENT

 public:
  void show(qint64 playerId, const QString& pose);

 private:
  qint64 wanted_ = 0;
};
