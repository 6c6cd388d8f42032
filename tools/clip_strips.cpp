/*
 * Draws clips of a match as strips of still pictures and hands each to the caller's save function.
 * A name becomes a made-up video between the clubs of the world's first match, the video becomes a
 * ClipAction, and its film is drawn at eight moments. Staging is set on the action before drawing,
 * as the film is built from it.
 */
#include "clip_strips.h"

#include <QPainter>

#include "match3d/ClipFilm.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/World.h"

namespace {

constexpr int moments = 8, columns = 4;
const QSize size(640, 360);

Zarvo::MatchClubs clubsOfFirstMatch() {
  World world{{}};
  Zarvo::MatchClubs clubs;
  read(Matches::clubsOf(world, world.matches().front()), clubs);
  return clubs;
}

/// The home club attacks, the away club defends.
Zarvo::MatchReport::MatchVideo videoOf(const QString& clip, const Zarvo::MatchClubs& clubs) {
  Zarvo::MatchReport::MatchVideo video{.id = clip, .property = 9, .empty = false};
  video.goalkeeper = clubs.away.players.front().id;
  // Pairs the home players from the end with the away players from the front: 10 with 1, then 9
  // with 2. Away player 0 is left out, being the goalkeeper.
  for (std::size_t i = 0; i < video.att.size(); ++i) {
    video.att[i] = clubs.home.players[10 - i].id;
    video.def[i] = clubs.away.players[1 + i].id;
  }
  return video;
}

QImage drawStrip(const ClipAction& clip, const QString& title) {
  ClipFilm film(clip, true);
  QImage strip(size.width() * columns, size.height() * moments / columns, QImage::Format_RGB32);
  QPainter painter(&strip);
  for (int i = 0; i < moments; ++i) {
    // Takes the middle of each eighth: a clip of 8 s is shown at 0.5, 1.5 and so on to 7.5, never
    // at its very start or end.
    const double seconds = clip.clipLenght * (i + 0.5) / moments;
    painter.drawImage(i % columns * size.width(), i / columns * size.height(), film.draw(seconds, size));
  }
  painter.setPen(Qt::white);
  painter.drawText(8, 18, QStringLiteral("%1  %2 s").arg(title).arg(clip.clipLenght, 0, 'f', 1));
  return strip;
}

ClipAction actionOf(const QString& clip, const Zarvo::MatchClubs& clubs, std::optional<bool> isHomeOnBall = {}) {
  MatchAction action;
  action.vid = videoOf(clip, clubs);
  if (!ClipViewer::CanShow(action)) qFatal("there is no clip %s", qPrintable(clip));
  return {action, clubs, {}, isHomeOnBall};
}

/// Each before a clip that has room for it. Those that come from afar are counted by themselves.
void drawDuels(const Zarvo::MatchClubs& clubs, const SaveStrip& save) {
  constexpr QVector2D afar(0, 80);
  std::size_t near = 0, far = 0;
  for (const Story& duel : StoryBook::Instance().duels(false)) {
    const bool isFar = duel.ballOwner == "att1";
    ClipAction clip = actionOf(isFar ? "through1" : "finrun2", clubs, false);
    // Each kind counts from 0, while the name uses the sum of both and so runs on from 1.
    clip.staging.duel = isFar ? far++ : near++;
    if (isFar) clip.staging.ball = afar, clip.staging.isFar = clip.staging.isHigh = true;
    const QString name = QStringLiteral("duel%1").arg(near + far);
    save(name, drawStrip(clip, name));
  }
}

}  // namespace

void drawClipStrips(const QStringList& clips, const SaveStrip& save) {
  constexpr int cameras = StoryBook::views / 2;
  const Zarvo::MatchClubs clubs = clubsOfFirstMatch();
  if (clips == QStringList("duels")) return drawDuels(clubs, save);
  const bool areAll = clips == QStringList("all");
  for (const QString& name : areAll ? StoryBook::Instance().clips() : clips) {
    ClipAction clip = actionOf(name, clubs);
    // view refers into the clip itself, so counting it also changes the staging that the next
    // strip is drawn with.
    for (int& view = clip.staging.view; view < (areAll ? 1 : cameras); ++view) {
      const QString title = view == 0 ? name : name + "_" + QString::number(view + 1);
      save(title, drawStrip(clip, title));
    }
  }
}
