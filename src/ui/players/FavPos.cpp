/*
 * Turns a field position into a short text and a colour. SetFavPos() takes the text from the
 * enumerator's own name, so renaming one changes what the user reads, and GetString() shortens it.
 * The colour comes from ranges of the enum and so depends on the order of its values.
 */
#include "ui/players/FavPos.h"

#include <QMetaEnum>

#include "platform/scene/Look.h"

using Positions = Zarvo::MatchPlayer::FieldPositions;

static QColor colourOf(Positions position) {
  const QList<QColor>& qualities = Look::qualities();
  if (position >= Positions::DL && position <= Positions::DR) return qualities[3];
  if (position >= Positions::DML && position <= Positions::OMR) return qualities[2];
  if (position >= Positions::FCL && position <= Positions::FCR) return qualities[1];
  if (position >= Positions::SUB1 && position <= Positions::SUB5) return qualities[0];
  return qualities[4];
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
  // "DMCR" has no L, so it loses its R and becomes "DMC"; "DC" has neither and stays as it is.
  QString shown = position;
  return shown.remove(position.contains('L') ? 'L' : 'R');
}
