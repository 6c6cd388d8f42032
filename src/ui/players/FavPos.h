#pragma once

#include "platform/items/Label.h"
#include "records/MatchPlayer.h"

/// The place where a player likes to play, on the colour of its line.
class FavPos : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FavPosBehaviour)
  Q_PROPERTY(QColor ground READ ground NOTIFY changed)
  WIDGET(Label, text_PlayerPosition)

 public:
  void SetFavPos(Zarvo::MatchPlayer::FieldPositions position);
  /// "DCL" is shown as "DC": the middle of a line has no sides.
  static QString GetString(const QString& position);

  QColor ground() const { return ground_; }

 Q_SIGNALS:
  void changed();

 private:
  QColor ground_ = Qt::transparent;
};
