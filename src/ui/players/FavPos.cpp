#include "ui/players/FavPos.h"

#include <QMetaEnum>

using Positions = Zarvo::MatchPlayer::FieldPositions;

static const char* colourOf(Positions position) {
  if (position >= Positions::DL && position <= Positions::DR) return "#29abe2";
  if (position >= Positions::DML && position <= Positions::OMR) return "#f7931e";
  if (position >= Positions::FCL && position <= Positions::FCR) return "#c1272d";
  if (position >= Positions::SUB1 && position <= Positions::SUB5) return "#606060";
  return "#93278f";
}

void FavPos::SetFavPos(Positions position) {
  text_PlayerPosition->setText(GetString(QMetaEnum::fromType<Positions>().valueToKey(position)));
  ground_ = colourOf(position);
  Q_EMIT changed();
}

QString FavPos::GetString(const QString& position) {
  for (const char* group : {"SUB", "F", "GK"}) {
    if (position.contains(QLatin1String(group))) return group;
  }
  const bool isCentral = position.size() == 4 || position.contains("DC") || position.contains("MC");
  if (!isCentral) return position;
  QString shown = position;
  return shown.remove(position.contains('L') ? 'L' : 'R');
}
