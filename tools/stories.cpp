// Tells every clip in all the ways in which a match may show it, and prints a line for each: its name, the way, and a
// digest of the whole story. What is only rewritten leaves every line as it was.

#include <QCoreApplication>
#include <QCryptographicHash>
#include <QTextStream>
#include <algorithm>
#include <cstdio>

#include "match/clips/StoryBook.h"
#include "match/clips/staged.h"
#include "platform/device/Assets.h"

namespace {

QTextStream& operator<<(QTextStream& text, QVector2D place) { return text << place.x() << ' ' << place.y(); }
QTextStream& operator<<(QTextStream& text, QVector3D place) {
  return text << place.x() << ' ' << place.y() << ' ' << place.z();
}

template <class... Values>
void line(QTextStream& text, const Values&... values) {
  ((text << values << ' '), ...);
  text << '\n';
}

QString written(const Story& story) {
  QString all;
  QTextStream text(&all);
  text.setRealNumberPrecision(17);
  for (const auto& [who, place] : story.people) line(text, who, place);
  for (const Story::Way& way : story.ways) line(text, way.who, way.from, way.to, way.place, way.isFacingBall);
  for (const Story::Deed& deed : story.deeds)
    line(text, deed.who, deed.at, deed.verb, deed.isMirrored, deed.isOnGround, deed.curve);
  for (const Story::Gaze& gaze : story.gazes) line(text, gaze.who, gaze.from, gaze.whom, gaze.place);
  for (const Story::BallStop& stop : story.ballStops) line(text, stop.at, stop.place, stop.isInGoal);
  for (const Story::CameraShot& shot : story.shots) line(text, shot.from, shot.camera, shot.whom);
  for (const Story::Glare& glare : story.glares) line(text, glare.who, glare.from);
  for (const auto [who, what] : story.luggage.asKeyValueRange()) line(text, who, what);
  for (const Story::SlowMotion& slow : story.slowMotions) line(text, slow.from, slow.to, slow.pace);
  line(text, int(story.ballStart), story.ballOwner, story.ballFrom, story.isBallRolling, story.hasBall);
  line(text, story.start, story.crowdRises, story.confetti);
  line(text, story.isMirrored, story.isFilmedFromOtherSide, story.isLate);
  return all;
}

struct Way {
  QString name;
  Staging staging;
};

/// How a match may come to this clip.
std::vector<Way> waysTo(const QString& clip) {
  constexpr QVector2D near(10, 45), far(-8, 80);
  const StoryBook& book = StoryBook::Instance();
  std::vector<Way> ways{
      {"by itself", {}},
      {"alone", {.isAlone = true}},
      {"late", {.isLate = true}},
      {"across", {.isAcross = true}},
      {"from a friend", {.passer = "att2"}},
      {"from another", {.passer = "att5"}},
      {"from there", {.ball = near}},
      {"before the goal", {.ball = near, .isChance = true}},
      {"from afar", {.ball = far, .isFar = true}},
      {"through the air", {.ball = far, .isFar = true, .isHigh = true}},
      {"played back", {.ball = far, .isFar = true, .keepsDuelTime = true}},
      {"won afar", {.ball = far, .isFar = true, .startsWithDuel = true, .duel = 1}},
      {"won in the air", {.ball = far, .isFar = true, .isHigh = true, .startsWithDuel = true, .duel = 2}},
      {"shoot-out", {.isAwaited = true, .isShootOut = true}},
      {"shoot-out on", {.isAcross = true, .isShootOut = true}}};
  for (std::size_t duel = 0; duel < 6; ++duel) {
    ways.push_back({"won " + QString::number(duel), {.startsWithDuel = true, .duel = duel}});
  }
  QStringList clips = book.clips();
  clips.sort();
  const auto bringsBack = [&](const QString& other) { return book.isRestart(clip, book.sceneOf(other)); };
  if (std::ranges::any_of(clips, bringsBack)) ways.push_back({"quick", {.isShortRestart = true}});
  if (book.isGoal(clip)) {
    for (int again = 1; again <= 4; ++again) ways.push_back({"again " + QString::number(again), {.again = again}});
  }
  for (const QString& before : clips) {
    if (!book.follows(clip, before)) continue;
    const Staging after = stagingAfter(before, clip);
    ways.push_back({"after " + before, after});
    if (after.isKicked && book.isShot(before)) {
      Staging decided = after;
      decided.shot = std::make_shared<const ClipShown>(ClipShown{before, {.view = 1}});
      ways.push_back({"decides " + before, decided});
    }
  }
  return ways;
}

}  // namespace

int main(int argc, char** argv) {
  const QCoreApplication application(argc, argv);
  openAssets();
  const StoryBook& book = StoryBook::Instance();
  QStringList clips = book.clips();
  clips.sort();
  for (const QString& clip : clips) {
    for (const auto& [name, usual] : waysTo(clip)) {
      Staging staging = usual;
      for (staging.view = 0; staging.view < StoryBook::views; ++staging.view) {
        for (staging.depth = 0; staging.depth <= (book.isAnywhere(clip) ? 5 : 0); ++staging.depth) {
          const Story story = staged(clip, staging);
          const QByteArray digest = QCryptographicHash::hash(written(story).toUtf8(), QCryptographicHash::Sha1).toHex();
          std::printf("%s, %s, view %d, depth %d: %s, %.17g s\n", qPrintable(clip), qPrintable(name), staging.view,
                      staging.depth, digest.left(16).constData(), story.length());
        }
      }
    }
  }
}
