#include "match/clips/ClipSounds.h"

#include <QRandomGenerator>

#include "core/sound/SoundConfig.h"
#include "platform/motion/FrameLoop.h"

namespace {

struct Sound {
  AudioContainerSound SoundConfig::*single = nullptr;
  AudioContainerSoundArray SoundConfig::*set = nullptr;
  int number = 0, last = 0;  // of the set; one of them by chance

  constexpr Sound() = default;
  constexpr Sound(AudioContainerSound SoundConfig::*sound) : single(sound) {}
  constexpr Sound(AudioContainerSoundArray SoundConfig::*sounds, int from, int to = 0)
      : set(sounds), number(from), last(to) {}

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

using Config = SoundConfig;

struct ClipSounds {
  const char* clip;
  int variants;  // "miss1" to "miss10"; 0 for the name as it stands
  Sound home;    // when the home club acts
  Sound away;

  bool isFor(const QString& name) const {
    if (variants == 0) return name == QLatin1String(clip);
    if (!name.startsWith(QLatin1String(clip))) return false;
    const int number = name.mid(int(qstrlen(clip))).toInt();
    return number >= 1 && number <= variants;
  }
};

constexpr Sound cheering(&Config::matchGoalCheering), booing(&Config::matchBooing, 0),
    sighing(&Config::matchSavedChance, 2), shortWhistle(&Config::matchHalfTimeWhistle),
    announcer(&Config::matchStadiumAnnouncer, 1), goalAnnouncer(&Config::matchStadiumAnnouncer, 2),
    saved(&Config::matchSavedChance2, 0, 2), missed(&Config::matchSavedChance, 0),
    almost(&Config::matchMissedChance, 0), outrage(&Config::matchBooing, 2);

constexpr ClipSounds firstSounds[] = {{"goal_top_left", 0, cheering, cheering},
                                      {"goal_top_middle", 0, cheering, cheering},
                                      {"goal_top_right", 0, cheering, cheering},
                                      {"penaltygoal", 3, cheering, cheering},
                                      {"goal_low_left", 0, cheering, cheering},
                                      {"goal_low_middle", 0, cheering, cheering},
                                      {"goal_low_right", 0, cheering, cheering},
                                      {"goal_lower_left", 0, cheering, cheering},
                                      {"goal_lower_middle", 0, cheering, cheering},
                                      {"Goal_Lower_Right", 0, cheering, cheering},
                                      {"goal3", 0, cheering, cheering},
                                      {"penaltycall1", 0, cheering, cheering},
                                      {"bruttackle", 0, sighing, cheering},
                                      {"prothit", 0, sighing, cheering},
                                      {"brutmiss", 0, cheering, sighing},
                                      {"yellow", 0, &Config::matchSubstitutionsClappingForInjuries, booing},
                                      {"red", 0, cheering, booing},
                                      {"red2", 0, cheering, booing},
                                      {"no_red_given", 0, outrage, outrage},
                                      {"defwin", 7, {&Config::matchMissedChance, 1}, &Config::matchPenaltyGiven},
                                      {"protmiss", 0, almost, almost},
                                      {"miss", 10, missed, missed},
                                      {"quiet_blocked", 0, missed, missed},
                                      {"quiet_again2", 0, almost, almost},
                                      {"save", 11, saved, saved},
                                      {"quiet_denied", 5, saved, saved},
                                      {"quiet_spot", 3, missed, missed},
                                      {"injury_sub", 0, announcer, announcer},
                                      {"addtime", 0, announcer, announcer},
                                      {"subin", 0, announcer, announcer},
                                      {"player_celebrate", 10, goalAnnouncer, goalAnnouncer},
                                      {"refblow", 0, &Config::matchFullTimeWhistle, &Config::matchFullTimeWhistle},
                                      {"refblow_draw", 0, &Config::matchFullTimeWhistle, &Config::matchFullTimeWhistle},
                                      {"refblow_break", 0, shortWhistle, shortWhistle},
                                      {"refblow_penalties", 0, shortWhistle, shortWhistle},
                                      {"quiet_decided", 0, cheering, cheering},
                                      {"quiet_lost", 0, &Config::matchFullTimeWhistle, &Config::matchFullTimeWhistle},
                                      {"quiet_lost_kicks", 0, cheering, cheering},
                                      {"quiet_stopped", 4, missed, missed},
                                      {"quiet_offside", 0, shortWhistle, shortWhistle},
                                      {"quiet_offside2", 0, shortWhistle, shortWhistle},
                                      {"injurystart", 2, shortWhistle, shortWhistle},
                                      {"foulcall", 2, shortWhistle, shortWhistle},
                                      {"quiet_foul", 0, shortWhistle, shortWhistle},
                                      {"freefoul1", 0, shortWhistle, shortWhistle},
                                      {"penalty_foul", 2, shortWhistle, shortWhistle},
                                      {"kickoff", 0, &Config::matchKickOffWhistle, &Config::matchKickOffWhistle}};

constexpr Sound applause(&Config::matchNoChanceAtmosphere, 1);

constexpr ClipSounds secondSounds[] = {{"injury_sub", 0, applause, applause}, {"subin", 0, applause, applause},
                                       {"injurystart", 2, missed, missed},    {"foulcall", 2, missed, missed},
                                       {"freefoul1", 0, missed, missed},      {"quiet_foul", 0, missed, missed},
                                       {"penalty_foul", 2, missed, missed}};

/// The stands calm down after a celebration.
Routine playAtmosphere() {
  co_await seconds(5);
  sounds().matchNoChanceAtmosphere.Play(QRandomGenerator::global()->bounded(3));
}

}  // namespace

void playClipSound1(const Owner& match, const QString& clip, double volume, bool isOfHome) {
  for (const ClipSounds& sounds : firstSounds) {
    if (sounds.isFor(clip)) (isOfHome ? sounds.home : sounds.away).play(volume);
  }
  if (clip.startsWith("player_celebrate")) frameLoop().start(match, playAtmosphere());
}

void playClipSound2(const QString& clip, double volume) {
  for (const ClipSounds& sounds : secondSounds) {
    if (sounds.isFor(clip)) sounds.home.play(volume);
  }
}
