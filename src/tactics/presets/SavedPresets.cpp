/*
 * Keeps each preset as text under its own key in the device's preferences. Formations go through
 * Formations::read and write, line-ups are ids joined by commas. What is kept empty is removed.
 */
#include "tactics/presets/SavedPresets.h"

#include "platform/device/Preferences.h"

namespace SavedPresets {
namespace {

// Places count from 0, keys from 1: place 0 is playerSavedFormation1.
QString formationKey(int place) { return "playerSavedFormation" + QString::number(place + 1); }
QString lineUpKey(int place) { return "playerSavedLineup" + QString::number(place + 1); }

void keep(const QString& key, const QString& text) {
  text.isEmpty() ? preferences().remove(key) : preferences().setText(key, text);
}

}  // namespace

Formation formation(int place) { return Formations::read(preferences().getText(formationKey(place))); }

void keepFormation(int place, const Formation& formation) { keep(formationKey(place), Formations::write(formation)); }

std::vector<qint64> lineUp(int place) {
  std::vector<qint64> players;
  // The writer ends every id with a comma, so "7,9," leaves an empty last part that has to be
  // skipped.
  for (const QString& id : preferences().getText(lineUpKey(place)).split(',', Qt::SkipEmptyParts)) {
    players.push_back(id.toLongLong());
  }
  return players;
}

void keepLineUp(int place, const std::vector<qint64>& players) {
  QString text;
  for (const qint64 id : players) text += QString::number(id) + ',';
  keep(lineUpKey(place), text);
}

}  // namespace SavedPresets
