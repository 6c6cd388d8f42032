#include "match/clips/StoryBook.h"

#include <gtest/gtest.h>

#include <QTemporaryDir>

namespace {

/// What is said of a book with these lines; nothing when it can be read.
std::string complaint(const QByteArray& scene, const QByteArray& clip, const QByteArray& cues,
                      const QByteArray& duels = {}) {
  const QTemporaryDir folder;
  const auto write = [&](const QString& name, const QByteArray& text) {
    QFile file(folder.filePath(name));
    EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(text) == text.size());
  };
  write("scenes.txt", "scene chance\n" + scene);
  write("clips.txt", "# one clip\n" + clip);
  write("cues.txt", cues);
  write("duels.txt", duels);
  try {
    const StoryBook book(folder.path());
    return {};
  } catch (const std::runtime_error& error) {
    return QString(error.what()).remove(folder.path() + '/').toStdString();
  }
}

}  // namespace

TEST(StoryBook, RefusesWhatNoMatchCouldShowWithItsLine) {
  const QByteArray shot = "att1 at 0 16\ngk at 0 1\n0.5 att1 shoots\ncue 1\n0 camera follow play\n",
                   saved = "1 gk holds_low\n", cut = "0.8 camera face gk\n", clip = "chance1 chance\n";
  struct Case {
    QByteArray scene, clip, cues;
    std::string complaint;
  };
  const std::vector<Case> cases{
      {"leaves shot\n" + shot + saved, clip, "chance1 -1 -1.2 0.5 cheers/sighs\n", ""},
      {"leaves shot\n" + shot, clip, "", "clips.txt:2: its scene lacks a shot"},
      {"after shot\n" + shot + saved, clip, "", "clips.txt:2: its scene lacks a camera after the kick"},
      {"after shot\n" + shot + saved + cut, clip, "", ""},
      {"after wing\n" + shot, clip, "", "clips.txt:2: its scene lacks the run of who crosses"},
      {shot + "either\n1 gk misses_low\n1 ball in 2 0.4\nor\n1 gk reaches\n", clip, "",
       "clips.txt:2: its scene lacks the ball in the net"},
      {shot + "1 def1 slides\n", clip, "", "clips.txt:2: its scene lacks def1"},
      {shot + "gk at 0 2\n", clip, "", "clips.txt:2: gk begins twice"},
      {shot + "1 gk saves_low\n", clip, "", "clips.txt:2: its scene lacks an end of the ball's flight"},
      {"after near\natt1 at 0 16\n1 att1 despairs\ncue 1\n", clip, "", "clips.txt:2: its scene lacks a kick"},
      {"att1 at 0 16\n1 att1 despairs\n", clip, "", "clips.txt:2: its scene lacks a cue"},
      {shot + saved, clip + clip, "", "clips.txt:3: a second chance1"},
      {"next goal_kick\natt1 at 0 16\ncue 1\n", clip, "", "scenes.txt: unknown clip goal_kick"},
      {shot + saved, clip, "chance1 1\n", "cues.txt:1: it would come after the clip: 1"},
      {shot + saved, clip, "chance1 -1 -1.2 0.5 cheesr\n", "cues.txt:1: unknown sound cheesr"}};
  for (const Case& told : cases) EXPECT_EQ(complaint(told.scene, told.clip, told.cues), told.complaint);
}

TEST(StoryBook, RefusesALineThatTellsNothingWhereItStands) {
  const QByteArray people = "att1 at 0 16\ngk at 0 1\n";
  const std::map<QByteArray, std::string> complaints{
      {"scene chance", "a second chance"},
      {"leaves keepr", "the ball can't be \"keepr\""},
      {"after near fra", "the ball can't be \"fra\""},
      {"dfe2 at 3 14", "nobody plays dfe2"},
      {"1 gk savse_low", "unknown verb savse_low"},
      {"1 gk saves_low lefft", "nothing is done \"lefft\""},
      {"1 0.5 gk goes 0 2", "nobody arrives before he sets out"},
      {"0 camera golve gk", "unknown camera golve"},
      {"0 camera glove", "whom does the camera look at?"},
      {"1 ball too 0 1 2", "the ball comes \"to\" a place or goes \"in\", not too"},
      {"slow 1 2 0", "time doesn't stand still"},
      {"or", "\"or\" without \"either\""},
      {"1 gk saves_low {corner}", "nothing to put in: 1 gk saves_low {corner}"}};
  for (const auto& [line, complaint] : complaints) {
    EXPECT_EQ(::complaint(people + line + "\n", "", ""), "scenes.txt:4: " + complaint);
  }
}

TEST(StoryBook, RefusesADuelThatNobodyCouldFight) {
  const QByteArray duel = "duel nicked\natt2 at -6 0\ndef1 at -1 -4\nball with def1\n1 att1 wins\n";
  EXPECT_EQ(complaint("", "", "", duel), "");
  EXPECT_EQ(complaint("", "", "", duel + "1.1 dfe1 stumbles\n"), "duels.txt:6: its scene lacks dfe1");
  EXPECT_EQ(complaint("", "", "", duel + "1.1 def1 stumbels\n"), "duels.txt:6: unknown verb stumbels");
  EXPECT_EQ(complaint("", "", "", "att2 at -6 0\n" + duel), "duels.txt:1: it belongs to no duel");
  EXPECT_EQ(complaint("", "", "", "duel alone\nball with att1\n"), "duels.txt: one has nobody who loses the ball");
}
