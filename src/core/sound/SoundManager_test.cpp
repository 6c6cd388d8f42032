/*
 * Checks the choice of sources, fades, the change from intro to loop, pitch and missing sounds
 * against the real SoundManager and the configured clips. The manager is one instance for the
 * whole run, so SetUp stops what an earlier test left playing. pass moves the time on, which lets
 * the tests look at a fade halfway.
 */
#include "core/sound/SoundManager.h"

#include "core/sound/SoundConfig.h"
#include "testing/Play.h"

class SoundTest : public Play {
 protected:
  // Frees the whole pool, so that the first short sound of a test gets the front source.
  void SetUp() override { manager.StopAll(); }
  // SetMuted also writes the preference, so this resets the stored choice along with the sources.
  void TearDown() override { manager.SetMuted(false); }

  SoundManager& manager = SoundManager::Instance();
};

TEST_F(SoundTest, AShortSoundTakesAFreeSourceAndInABurstTheFirst) {
  // One play for each source fills the pool from front to back; the last one therefore lands on
  // the back source.
  for (size_t i = 0; i < manager.soundSources.size(); ++i) sounds().matchGoalCheering.Play();
  EXPECT_EQ(manager.soundSources.back().clip(), sounds().matchGoalCheering.clip);

  sounds().generalBack.Play();
  EXPECT_EQ(manager.soundSources.front().clip(), sounds().generalBack.clip);

  // Long enough for the short sounds to end, so a free source is found again.
  pass(30);
  EXPECT_FALSE(manager.SoundSource().isPlaying());
}

TEST_F(SoundTest, MusicFadesAndPlayingAnewEndsTheFade) {
  sounds().generalBackGroundMusic.Play();
  const double volume = sounds().generalBackGroundMusic.volume;
  manager.AlterMusicLoudness(1, 0.3);
  pass(1.1);
  EXPECT_DOUBLE_EQ(manager.musicSource.volume(), 0.3);

  manager.FadeOutMusic(1);
  pass(0.5);
  // Halfway through the fade: had it survived, the volume would be 0 after the next pass, not the
  // configured one.
  sounds().generalBackGroundMusic.Play();
  pass(2);
  EXPECT_DOUBLE_EQ(manager.musicSource.volume(), volume);
  pass(600);
  EXPECT_TRUE(manager.IsMusicSourcePlaying()) << "music loops";
}

TEST_F(SoundTest, AFadeOutStopsItsOwnSoundAndNoLaterOne) {
  AudioSource& source = manager.soundSources.front();
  manager.PlayClipWithFadeOut(source, sounds().matchGoalCheering.clip, 0.5, 0.5, 0.5);
  pass(0.75);
  // The fade starts at 0.5 and lasts 0.5, so at 0.75 half of the volume of 0.5 is left. It ends at
  // 1, before the next check at 1.25.
  EXPECT_NEAR(source.volume(), 0.25, 0.05);
  pass(0.5);
  EXPECT_FALSE(source.isPlaying());

  manager.PlayClipWithFadeOut(source, sounds().generalBack.clip, 0.5, 2, 0.5);
  // Just before the fade is due at 2. The check comes at 2.9, after 2.5, when the old fade would
  // have stopped the source.
  pass(1.9);
  manager.PlayClip(source, sounds().matchGoalCheering.clip, 0.8);
  pass(1);
  EXPECT_TRUE(source.isPlaying());
  EXPECT_DOUBLE_EQ(source.volume(), 0.8);
}

TEST_F(SoundTest, TheIntroGivesWayToTheLoop) {
  const QString intro = sounds().matchKickOffWhistle.clip, loop = sounds().preMatchMusic.clip;
  // The loop is due after 1, so the intro is checked at once and the loop at 1.1.
  AudioContainerMusicWithIntro{intro, loop, 1, 0.6, 0.4}.Play();
  EXPECT_EQ(manager.musicSource.clip(), intro);
  pass(1.1);
  EXPECT_EQ(manager.musicSource.clip(), loop);
  EXPECT_DOUBLE_EQ(manager.musicSource.volume(), 0.4);
}

TEST_F(SoundTest, PitchVariesOnlyWhereAskedFor) {
  AudioSource& source = manager.SoundSource();
  for (int i = 0; i < 50; ++i) {
    manager.PlayClip(source, sounds().generalSwipe.clip, 1, true);
    // Exactly 1 would need a draw of exactly 0.5, which is too rare to matter in 50 rounds.
    EXPECT_THAT(source.pitch(), testing::AllOf(testing::Ge(0.9), testing::Le(1.1), testing::Ne(1)));
  }
  manager.PlayClip(source, sounds().generalSwipe.clip, 1, false);
  EXPECT_EQ(source.pitch(), 1);
}

TEST_F(SoundTest, WhatIsMissingPlaysNothing) {
  AudioContainerSound{}.Play();
  AudioContainerSoundArray{}.Play();
  // Numbers beyond either end of the list must neither crash nor play.
  sounds().cupSwipe.Play(99);
  sounds().cupSwipe.Play(-1);
  EXPECT_FALSE(manager.soundSources.front().isPlaying());

  // A clip that has a name passes the container's check, so this one reaches the source; the
  // missing file shows as one line in the log.
  AudioContainerSound{"no such file.ogg"}.Play();
  EXPECT_EQ(takeLog().size(), 1);
  EXPECT_FALSE(manager.soundSources.front().isPlaying());
}
