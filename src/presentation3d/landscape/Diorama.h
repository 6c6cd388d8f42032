#pragma once

#include <QImage>

#include "presentation3d/landscape/Finish.h"
#include "presentation3d/landscape/Landscape.h"

/// A landscape that stands still: lit once, then drawn from any side many times a second.
///
/// The figures' rasteriser lights every vertex in every picture. Here light, shade of neighbours and the lamp's shadow
/// are worked out in the constructor, triangles are cut at the near plane, and shapes outside the picture are skipped.
/// One thread may call draw() at a time; it shares the work among as many as it is given.
class Diorama {
 public:
  explicit Diorama(Landscape landscape, int threads = 4);

  /// Two samples smooth the edges.
  QImage draw(const Camera& camera, QSize pixels, int samples = 1, int threads = 4);

 private:
  /// Rows of a picture that are filled apart from each other. What reaches into several bands is filled in each, so a
  /// small picture has few.
  struct Bands {
    static constexpr int most = 32;

    explicit Bands(const Projection& view);

    int firstRow(int band) const { return (height * band + count - 1) / count; }
    int of(int row) const { return row * count / height; }

    int count;
    int height;
  };

  struct Part {
    Shapes shapes;
    QVector3D low, high;
  };
  struct Drawn {
    std::vector<ColouredPoint> points;
    std::array<std::vector<quint16>, Bands::most> bands;
  };

  void lightUp();
  void castShadow(int threads);
  /// Bands overlap by the margin, in rows.
  void project(const Part& part, const Projection& view, int margin, Drawn& drawn) const;
  void fill(const Canvas& canvas, int band) const;
  static bool isSeen(const Lamp& lamp, const Projection& view, const Canvas& canvas);
  static void add(const Lamp& lamp, const Projection& view, QImage& picture, int samples);

  std::vector<Part> parts_;  // the ground first
  std::size_t grounds_;
  std::vector<Lamp> lamps_;
  Shadow shadow_;
  std::vector<Drawn> drawn_;  // kept between pictures, so that drawing asks for no memory
};
