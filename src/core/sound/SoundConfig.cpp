/*
 * Builds the sound containers from the JSON resource. entryOf finds the entry of a name, the small
 * helpers read its fields, and sound, soundSet and music put them together. The resource is read
 * once, at the first lookup.
 */
#include "core/sound/SoundConfig.h"

#include <QFile>
#include <nlohmann/json.hpp>

namespace {

/// The entry of a sound; an empty one, and a line in the log, where there is none.
const nlohmann::json& entryOf(const char* name) {
  // Null if the file can't be opened; find then finds nothing, so each name ends in the warning
  // and silence below.
  static const nlohmann::json sounds = [] {
    QFile file(":/sounds/sounds.json");
    return file.open(QIODevice::ReadOnly) ? nlohmann::json::parse(file.readAll().toStdString()) : nlohmann::json();
  }();
  // Static, since a reference to it is returned. It needs "files", which clipsOf insists on;
  // volume and pitch take their defaults.
  static const nlohmann::json silence = {{"files", {""}}};
  const auto found = sounds.find(name);
  if (found != sounds.end()) return *found;
  qWarning("no sound is configured for %s", name);
  return silence;
}

QStringList clipsOf(const nlohmann::json& entry) {
  QStringList clips;
  // at throws if an entry has no "files", unlike the optional fields below.
  for (const auto& file : entry.at("files")) clips.append(QString::fromStdString(file));
  return clips;
}

double volumeOf(const nlohmann::json& entry) { return entry.value("volume", 0.8); }
bool variesPitch(const nlohmann::json& entry) { return entry.value("usePitchVariation", false); }

}  // namespace

AudioContainerSound SoundConfig::sound(const char* name) {
  const auto& entry = entryOf(name);
  // Only the first file counts here; value(0) copes with an empty list.
  return {clipsOf(entry).value(0), volumeOf(entry), variesPitch(entry)};
}

AudioContainerSoundArray SoundConfig::soundSet(const char* name) {
  const auto& entry = entryOf(name);
  return {clipsOf(entry), volumeOf(entry), variesPitch(entry)};
}

AudioContainerMusic SoundConfig::music(const char* name) {
  const auto& entry = entryOf(name);
  return {clipsOf(entry).value(0), volumeOf(entry)};
}

const SoundConfig& sounds() {
  static const SoundConfig sounds;
  return sounds;
}
