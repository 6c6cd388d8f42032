#pragma once

#include "presentation3d/drawing/Across.h"
#include "presentation3d/drawing/LitMesh.h"

struct Columns {
  int left = 0, right = 0;
};

/// Where anything lies in a band. Those who stand apart have columns of their own.
std::vector<Columns> occupied(const std::vector<LitMesh>& meshes, int band);

/// Fills some columns of one band, with smooth edges: each pixel is the mean of four samples. Where one triangle covers
/// them all, it is coloured once.
///
/// Bands share nothing, so each can have its thread; a thread's memory serves one after the other, since fresh memory
/// for a whole picture costs more than the drawing.
class BandPainter {
 public:
  BandPainter(const std::vector<LitMesh>& meshes, const Bands& bands, int band, Columns columns);

  /// Of a picture that shows only this area.
  void copyTo(QRgb* picture, QRect area) const;
  void layOver(QRgb* picture, QSize size) const;

 private:
  /// Four samples in a square: the upper left one, the one right of it, and those below.
  struct Block {
    Lanes closeness;
    LaneFlags colours;
  };

  struct Area {
    int left, top, right, bottom;
  };

  void paintOutline(const LitMesh& mesh);
  void paintFront(const LitMesh& mesh, const Triangle& triangle);
  /// The blocks among which a triangle lies.
  Area areaOf(const ScreenPoint& a, const ScreenPoint& b, const ScreenPoint& c) const;
  template <class Colour>
  void fill(ScreenPoint a, ScreenPoint b, ScreenPoint c, const Slope& slope, const Colour& colour);

  Block* blocks_;
  std::size_t band_;
  int left_, top_, width_, height_;  // blocks
};
