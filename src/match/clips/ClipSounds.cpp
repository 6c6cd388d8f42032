#include "match/clips/ClipSounds.h"

#include <QHash>
#include <QRandomGenerator>
#include <QStringList>
#include <algorithm>

#include "core/sound/SoundConfig.h"
#include "platform/motion/FrameLoop.h"

namespace {

struct Sound {
  AudioContainerSound SoundConfig::*single = nullptr;
  AudioContainerSoundArray SoundConfig::*set = nullptr;
  int number = 0, last = 0;  // of the set; one of them by chance

  Sound() = default;
  Sound(AudioContainerSound SoundConfig::*sound) : single(sound) {}
  Sound(AudioContainerSoundArray SoundConfig::*sounds, int from, int to = 0) : set(sounds), number(from), last(to) {}

  void play(double volume) const {
    const SoundConfig& config = sounds();
    if (single) {
      AudioContainerSound sound = config.*single;
      sound.volume = volume;
      sound.Play();
    } else if (set) {
      AudioContainerSoundArray sounds = config.*set;
      sounds.volume = volume;
      sounds.Play(last > number ? QRandomGenerator::global()->bounded(number, last + 1) : number);
    }
  }
};

const QHash<QString, Sound>& stadiumSounds() {
  using Config = SoundConfig;
  static const QHash<QString, Sound> sounds{{"-", {}},
                                            {"first_whistle", &Config::matchKickOffWhistle},
                                            {"whistle", &Config::matchHalfTimeWhistle},
                                            {"last_whistle", &Config::matchFullTimeWhistle},
                                            {"announcer", {&Config::matchStadiumAnnouncer, 1}},
                                            {"scorer", {&Config::matchStadiumAnnouncer, 2}},
                                            {"cheers", &Config::matchGoalCheering},
                                            {"claps", &Config::matchSubstitutionsClappingForInjuries},
                                            {"applause", {&Config::matchNoChanceAtmosphere, 1}},
                                            {"relief", {&Config::matchSavedChance2, 0, 2}},
                                            {"roars", &Config::matchPenaltyGiven},
                                            {"gasps", {&Config::matchMissedChance, 0}},
                                            {"murmurs", {&Config::matchMissedChance, 1}},
                                            {"groans", {&Config::matchSavedChance, 0}},
                                            {"sighs", {&Config::matchSavedChance, 2}},
                                            {"boos", {&Config::matchBooing, 0}},
                                            {"outrage", {&Config::matchBooing, 2}}};
  return sounds;
}

/// The stands calm down after a celebration.
Routine playAtmosphere() {
  co_await seconds(5);
  sounds().matchNoChanceAtmosphere.Play(QRandomGenerator::global()->bounded(3));
}

}  // namespace

bool isClipSound(const QString& name) {
  const QStringList each = name.split('/');
  return each.size() <= 2 &&
         std::ranges::all_of(each, [](const QString& one) { return stadiumSounds().contains(one); });
}

void playClipSound(const Owner& match, const QString& name, double volume, bool isOfHome) {
  const QString sound = isOfHome ? name.section('/', 0, 0) : name.section('/', -1);
  stadiumSounds().value(sound).play(volume);
  if (sound == "scorer") frameLoop().start(match, playAtmosphere());
}
