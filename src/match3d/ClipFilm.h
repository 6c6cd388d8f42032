#pragma once

#include "match/clips/ClipViewer.h"
#include "match3d/stadium/Stadium.h"

/// A clip with the match's own players, ready to be drawn on any thread, though only on one at a time.
class ClipFilm {
 public:
  /// Keeps nothing of the match, which goes on meanwhile. Of the cast, those stand in a light who have a colour.
  ClipFilm(const ClipAction& action, bool hasNames, std::vector<QColor> shines = {});

  const MovingClip& clip() const { return *clip_; }
  /// It goes on otherwise: who has the ball then hits it there, or who wins it from him. Not to be drawn at the same
  /// time as this one.
  ClipFilm withLongBall(double kickedAt, QVector2D place, bool isOnGround,
                        const std::optional<MovingClip::Steal>& steal) const;

  /// What is seen of it, and what lies over the picture, in shares of it.
  struct Display {
    std::optional<std::size_t> shot;  // that the camera stays with
    std::vector<QRectF> notes;        // no name is written there
    QRectF buttons;                   // the camera keeps feet and ball from behind them
  };

  /// The first picture takes longer: everybody has to be dressed.
  QImage draw(double seconds, QSize pixels, const Display& display = {});

 private:
  std::shared_ptr<const MovingClip> clip_;
  std::shared_ptr<std::vector<Performer>> performers_ = std::make_shared<std::vector<Performer>>();
  int boardNumber_;
  Stadium::Additions additions_;
};
