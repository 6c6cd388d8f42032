#pragma once

#include <QImage>

/// Reads a picture of 32 bits a pixel without a call into Qt for each of them, and only as long as the picture lives.
struct Pixels {
  explicit Pixels(const QImage& picture)
      : first(reinterpret_cast<const QRgb*>(picture.constBits())),
        perRow(picture.bytesPerLine() / qsizetype(sizeof(QRgb))),
        width(picture.width()),
        height(picture.height()) {}

  const QRgb* row(int y) const { return first + y * perRow; }

  const QRgb* first;
  qsizetype perRow;
  int width, height;
};
