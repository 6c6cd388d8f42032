/*
 * Turns a leaf about its upright axis; turnPage cancels a running turn and returns the new tween
 * for further settings.
 */
#include "players/binder/BookLeaf.h"

void BookLeaf::setAngle(double degrees) {
  setTurn(QVector3D(0, float(degrees), 0));
  Q_EMIT angleChanged();
}

Tween& BookLeaf::turnPage(double from, double to, double seconds) {
  tweens().cancel(*this);
  setAngle(from);
  return tween::value(*this, from, to, seconds, [this](double degrees) { setAngle(degrees); });
}
