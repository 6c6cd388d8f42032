#include "core/sound/SoundManager.h"

#include "core/config/ConfigManager.h"
#include "testing/Play.h"

class SoundTest : public Play {
 protected:
  void SetUp() override { sounds.StopAll(); }
  void TearDown() override { sounds.SetMuted(false); }

  SoundManager& sounds = SoundManager::Instance();
  const SoundConfig& config = ConfigManager::Instance().soundConfig;
};

TEST_F(SoundTest, AShortSoundTakesAFreeSourceAndInABurstTheFirst) {
  for (size_t i = 0; i < sounds.soundSources.size(); ++i) config.matchGoalCheering.Play();
  EXPECT_EQ(sounds.soundSources.back().clip(), config.matchGoalCheering.clip);

  config.generalBack.Play();
  EXPECT_EQ(sounds.soundSources.front().clip(), config.generalBack.clip);

  pass(30);
  EXPECT_FALSE(sounds.SoundSource().isPlaying());
}

TEST_F(SoundTest, MusicFadesAndPlayingAnewEndsTheFade) {
  config.generalBackGroundMusic.Play();
  const double volume = config.generalBackGroundMusic.volume;
  sounds.AlterMusicLoudness(1, 0.3);
  pass(1.1);
  EXPECT_DOUBLE_EQ(sounds.musicSource.volume(), 0.3);

  sounds.FadeOutMusic(1);
  pass(0.5);
  config.generalBackGroundMusic.Play();
  pass(2);
  EXPECT_DOUBLE_EQ(sounds.musicSource.volume(), volume);
  pass(600);
  EXPECT_TRUE(sounds.IsMusicSourcePlaying()) << "music loops";
}

TEST_F(SoundTest, AFadeOutStopsItsOwnSoundAndNoLaterOne) {
  AudioSource& source = sounds.soundSources.front();
  sounds.PlayClipWithFadeOut(source, config.matchGoalCheering.clip, 0.5, 0.5, 0.5);
  pass(0.75);
  EXPECT_NEAR(source.volume(), 0.25, 0.05);
  pass(0.5);
  EXPECT_FALSE(source.isPlaying());

  sounds.PlayClipWithFadeOut(source, config.generalBack.clip, 0.5, 2, 0.5);
  pass(1.9);
  sounds.PlayClip(source, config.matchGoalCheering.clip, 0.8);
  pass(1);
  EXPECT_TRUE(source.isPlaying());
  EXPECT_DOUBLE_EQ(source.volume(), 0.8);
}

TEST_F(SoundTest, TheIntroGivesWayToTheLoop) {
  const QString intro = config.matchKickOffWhistle.clip, loop = config.preMatchMusic.clip;
  AudioContainerMusicWithIntro{intro, loop, 1, 0.6, 0.4}.Play();
  EXPECT_EQ(sounds.musicSource.clip(), intro);
  pass(1.1);
  EXPECT_EQ(sounds.musicSource.clip(), loop);
  EXPECT_DOUBLE_EQ(sounds.musicSource.volume(), 0.4);
}

TEST_F(SoundTest, PitchVariesOnlyWhereAskedFor) {
  AudioSource& source = sounds.SoundSource();
  for (int i = 0; i < 50; ++i) {
    sounds.PlayClip(source, config.generalSwipe.clip, 1, true);
    EXPECT_THAT(source.pitch(), testing::AllOf(testing::Ge(0.9), testing::Le(1.1), testing::Ne(1)));
  }
  sounds.PlayClip(source, config.generalSwipe.clip, 1, false);
  EXPECT_EQ(source.pitch(), 1);
}

TEST_F(SoundTest, WhatIsMissingPlaysNothing) {
  AudioContainerSound{}.Play();
  AudioContainerSoundArray{}.Play();
  config.cupSwipe.Play(99);
  config.cupSwipe.Play(-1);
  EXPECT_FALSE(sounds.soundSources.front().isPlaying());

  AudioContainerSound{"no such file.ogg"}.Play();
  EXPECT_EQ(takeLog().size(), 1);
  EXPECT_FALSE(sounds.soundSources.front().isPlaying());
}
