/*
 * Reduces a picture to 8 bits per pixel with a colour table made for it. withPalette gathers all
 * pixels that aren't fully transparent, chosen divides them into boxes and takes the mean of each,
 * and every pixel then gets the nearest of these colours. The error of each choice is spread to
 * pixels not yet visited, so rows must be handled from top to bottom and from left to right. Until
 * the table is written, colours are points with premultiplied alpha.
 */
#include "Palette.h"

#include <QVector4D>

#include <algorithm>
#include <cmath>
#include <vector>

namespace {

// As many as one byte can address. Entry 0 is kept for transparent pixels, which leaves 255.
constexpr std::size_t colourCount = 256;
constexpr float passedOn = 0.8f;  // of a colour that cannot be had, to its neighbours

/// Red, green and blue count as much as they show.
QVector4D toPlace(QRgb colour) {
  const float alpha = float(qAlpha(colour)) / 255;
  return {float(qRed(colour)) * alpha, float(qGreen(colour)) * alpha, float(qBlue(colour)) * alpha, 255 * alpha};
}

QRgb toColour(QVector4D place) {
  // Undoes toPlace, which turns white with alpha 128 into four times 128: 128 * 255 / 128 is 255
  // again. The lower limit of 1 prevents a division by 0.
  const float alpha = std::clamp(place.w(), 1.0f, 255.0f);
  const auto part = [&](float value) { return std::clamp(qRound(value * 255 / alpha), 0, 255); };
  return qRgba(part(place.x()), part(place.y()), part(place.z()), qRound(alpha));
}

/// Colours that are close to each other.
struct Box {
  std::vector<QVector4D> places;
  int axis = 0;  // its longest
  float spread = 0;

  // Finds the axis with the largest spread. There must be at least one place, because the ends
  // found are read at once; equal places leave the spread at 0.
  explicit Box(std::vector<QVector4D> all) : places(std::move(all)) {
    for (int i = 0; i < 4; ++i) {
      const auto [low, high] = std::minmax_element(places.begin(), places.end(),
                                                   [i](const QVector4D& a, const QVector4D& b) { return a[i] < b[i]; });
      const float length = (*high)[i] - (*low)[i];
      if (length > spread) axis = i, spread = length;
    }
  }

  QVector4D middle() const {
    QVector4D sum;
    for (const QVector4D& place : places) sum += place;
    return sum / float(places.size());
  }
  /// Long boxes and full ones are halved first.
  float weight() const { return spread * std::sqrt(std::sqrt(float(places.size()))); }
};

/// Halves boxes until there is one for each colour.
std::vector<QVector4D> chosen(std::vector<QVector4D> places) {
  std::vector<Box> boxes{Box(std::move(places))};
  while (boxes.size() < colourCount - 1) {
    // The number of places counts by its fourth root, so 16 times as many only double the weight.
    const auto largest = std::max_element(boxes.begin(), boxes.end(),
                                          [](const Box& a, const Box& b) { return a.weight() < b.weight(); });
    // A spread of 1 or more needs two different places, so neither half below can be empty.
    // Pictures with few colours end here with a shorter table.
    if (largest->spread < 1) break;
    auto& all = largest->places;
    const int axis = largest->axis;
    const auto half = all.begin() + std::ptrdiff_t(all.size() / 2);
    // Only parts the places at the median, which is cheaper than sorting. Of five, two go to the
    // lower half and three to the upper.
    std::nth_element(all.begin(), half, all.end(),
                     [axis](const QVector4D& a, const QVector4D& b) { return a[axis] < b[axis]; });
    // Must be copied before the next line replaces the vector that half points into.
    Box upper(std::vector<QVector4D>(half, all.end()));
    *largest = Box(std::vector<QVector4D>(all.begin(), half));
    boxes.push_back(std::move(upper));
  }
  std::vector<QVector4D> colours;
  for (const Box& box : boxes) colours.push_back(box.middle());
  return colours;
}

int nearest(const std::vector<QVector4D>& colours, QVector4D place) {
  const auto closer = [&](const QVector4D& a, const QVector4D& b) {
    return (a - place).lengthSquared() < (b - place).lengthSquared();
  };
  return int(std::min_element(colours.begin(), colours.end(), closer) - colours.begin());
}

}  // namespace

QImage withPalette(const QImage& picture) {
  const QImage source = picture.convertToFormat(QImage::Format_ARGB32);
  std::vector<QVector4D> places;
  for (int y = 0; y < source.height(); ++y) {
    const auto* row = reinterpret_cast<const QRgb*>(source.constScanLine(y));
    for (int x = 0; x < source.width(); ++x) {
      if (qAlpha(row[x]) > 0) places.push_back(toPlace(row[x]));
    }
  }
  // Nothing is visible, so the picture goes back in its own format.
  if (places.empty()) return picture;
  const std::vector<QVector4D> colours = chosen(std::move(places));

  QImage result(source.size(), QImage::Format_Indexed8);
  QList<QRgb> table{qRgba(0, 0, 0, 0)};
  for (const QVector4D& colour : colours) table << toColour(colour);
  result.setColorTable(table);
  // A new image has undefined contents, and transparent pixels are skipped later.
  result.fill(0);
  // What a colour lacks goes to its neighbours on the right and below, so that skin stays smooth.
  std::vector<QVector4D> below(std::size_t(source.width()) + 2);
  for (int y = 0; y < source.height(); ++y) {
    const auto* row = reinterpret_cast<const QRgb*>(source.constScanLine(y));
    uchar* out = result.scanLine(y);
    std::vector<QVector4D> lacking(below.size());
    // Takes over what the row above left for this one, and leaves zeros to collect for the next.
    std::swap(lacking, below);
    for (int x = 0; x < source.width(); ++x) {
      if (qAlpha(row[x]) == 0) continue;  // the first colour
      // One spare element at each end lets the first and last pixel pass on errors without a test.
      const std::size_t at = std::size_t(x) + 1;
      const QVector4D wanted = toPlace(row[x]) + lacking[at];
      const int colour = nearest(colours, wanted);
      out[x] = uchar(colour + 1);
      // The shares 7, 3, 5 and 1 make 16. An error of 20 becomes a rest of 1, so 16 of the 20 are
      // passed on.
      const QVector4D rest = (wanted - colours[std::size_t(colour)]) * (passedOn / 16);
      lacking[at + 1] += rest * 7;
      below[at - 1] += rest * 3;
      below[at] += rest * 5;
      below[at + 1] += rest;
    }
  }
  return result;
}
