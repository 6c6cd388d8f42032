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
  for (std::size_t i = 0; i < video.att.size(); ++i) {
    video.att[i] = clubs.home.players[10 - i].id;
    video.def[i] = clubs.away.players[1 + i].id;
  }
  return video;
}

QImage drawStrip(const ClipAction& clip) {
  ClipFilm film(clip, true);
  QImage strip(size.width() * columns, size.height() * moments / columns, QImage::Format_RGB32);
  QPainter painter(&strip);
  for (int i = 0; i < moments; ++i) {
    const double seconds = clip.clipLenght * (i + 0.5) / moments;
    painter.drawImage(i % columns * size.width(), i / columns * size.height(), film.draw(seconds, size));
  }
  painter.setPen(Qt::white);
  painter.drawText(8, 18, QStringLiteral("%1  %2 s").arg(clip.clipName).arg(clip.clipLenght, 0, 'f', 1));
  return strip;
}

}  // namespace

void drawClipStrips(const QStringList& clips, const std::function<void(const QString&, const QImage&)>& save) {
  const Zarvo::MatchClubs clubs = clubsOfFirstMatch();
  for (const QString& name : clips == QStringList("all") ? StoryBook::Instance().clips() : clips) {
    MatchAction action;
    action.vid = videoOf(name, clubs);
    if (!ClipViewer::CanShow(action)) qFatal("there is no clip %s", qPrintable(name));
    save(name, drawStrip({action, clubs}));
  }
}
