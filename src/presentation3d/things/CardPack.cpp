#include "presentation3d/things/CardPack.h"

#include <QPainter>
#include <QPainterPath>

#include "platform/scene/Look.h"
#include "presentation3d/model/Kit.h"
#include "presentation3d/things/Solid.h"

namespace {

constexpr float width = 1, height = 1.4f, thickness = 0.11f;
constexpr float tearHeight = 0.7f;  // shares of the height
constexpr float toothHeight = 0.035f;
constexpr int columns = 24, rowsOfHalf = 12;

/// What is printed on the foil: gold in red, white in green.
QImage print() {
  QImage image(320, 448, QImage::Format_ARGB32_Premultiplied);
  image.fill(Qt::black);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  const QPointF middle(160, 224);
  const auto hexagon = [&](double radius) {
    QPolygonF corners;
    for (const QVector2D corner : regular(6, float(radius), 90)) corners << middle + corner.toPointF();
    return corners;
  };
  painter.setPen(Qt::NoPen);
  for (const int y : {30, 408}) {
    painter.setBrush(QColor(90, 90, 0));
    painter.drawRect(0, y, 320, 6);
  }
  painter.setBrush(Qt::red);
  painter.drawPolygon(hexagon(126));
  painter.setBrush(Qt::black);
  painter.drawPolygon(hexagon(98));
  painter.setBrush(QColor(0, 255, 0));
  painter.drawEllipse(middle, 72, 72);
  // A ball: one patch in the middle, five at its edge.
  QPainterPath ball;
  ball.addEllipse(middle, 70, 70);
  painter.setClipPath(ball);
  painter.setBrush(Qt::black);
  painter.setPen(QPen(Qt::black, 5));
  const auto patch = [&](QPointF at, float turn) {
    QPolygonF corners;
    for (const QVector2D corner : regular(5, 25, turn)) corners << at + corner.toPointF();
    painter.drawPolygon(corners);
  };
  patch(middle, -90);
  for (const QVector2D way : regular(5, 1, -90)) {
    painter.drawLine(middle, middle + way.toPointF() * 70);
    patch(middle + way.toPointF() * 68, 90);
  }
  return image;
}

std::shared_ptr<const PatternPaint> paint() {
  static const auto made = [] {
    auto paint = std::make_shared<PatternPaint>();
    paint->pattern = print();
    paint->second.fill(toVector(Look::reward()));
    paint->third.fill(toVector(Look::white()));
    return paint;
  }();
  return made;
}

/// How much of each bone a height follows.
std::array<float, 3> holdOf(float share) {
  const float low = softStep(share, 0.5, 0.15), high = softStep(share, 0.5, 0.85);
  return {low, 1 - low - high, high};
}

/// Zigzag; where the wrapper has given way, its upper half stands off.
float tearAt(float across, const PackPose& pose, bool isUpper) {
  const float teeth = std::abs(std::fmod(across * 6, 2.0f) - 1) - 0.5f;
  const float gap = isUpper && across < pose.torn ? 0.035f : 0;
  return tearHeight + teeth * 2 * toothHeight + gap;
}

QVector3D place(float across, float up, float side, const PackPose& pose) {
  const auto hold = holdOf(up);
  float size = 0, rise = 0;
  for (std::size_t i = 0; i < hold.size(); ++i) {
    size += hold[i] * pose.bones[i].size;
    rise += hold[i] * pose.bones[i].height;
  }
  const float x = 2 * across - 1, y = 2 * up - 1;
  const float fullness = (1 - x * x * x * x) * (1 - std::pow(std::abs(y), 6.0f));
  const float swollen = 1 + (size - 1) * 5;
  const float crimped = std::abs(y) > 0.93f ? 0.008f * std::sin(across * 90) : 0;
  return {x * width / 2 * size, y * height / 2 + rise, side * (thickness * fullness * swollen + 0.006f) + crimped};
}

std::shared_ptr<const Mesh> half(bool isUpper, QVector3D foil, const PackPose& pose) {
  auto mesh = std::make_shared<Mesh>();
  for (const float side : {1.0f, -1.0f}) {
    const auto first = quint16(mesh->vertices.size());
    const auto at = [&](int column, int row) {
      const float across = float(column) / columns, share = float(row) / rowsOfHalf;
      const float tear = tearAt(across, pose, isUpper);
      const float up = isUpper ? tear + (1 - tear) * share : tear * share;
      return QVector2D(across, up);
    };
    const auto pointAt = [&](int column, int row) {
      const QVector2D shares = at(column, row);
      return place(shares.x(), shares.y(), side, pose);
    };
    for (int row = 0; row <= rowsOfHalf; ++row) {
      for (int column = 0; column <= columns; ++column) {
        const QVector3D across = pointAt(std::min(column + 1, columns), row) - pointAt(std::max(column - 1, 0), row);
        const QVector3D up = pointAt(column, std::min(row + 1, rowsOfHalf)) - pointAt(column, std::max(row - 1, 0));
        const QVector2D shares = at(column, row);
        mesh->vertices.push_back({.position = pointAt(column, row),
                                  .normal = unit(QVector3D::crossProduct(across, up) * side),
                                  .colour = foil,
                                  .pattern = {shares.x(), 1 - shares.y()},
                                  .surface = Surface::Boots});
      }
    }
    for (int row = 0; row < rowsOfHalf; ++row) {
      for (int column = 0; column < columns; ++column) {
        const auto a = quint16(first + row * (columns + 1) + column), b = quint16(a + 1);
        const auto c = quint16(a + columns + 1), d = quint16(c + 1);
        side > 0 ? mesh->triangles.insert(mesh->triangles.end(), {a, b, d, a, d, c})
                 : mesh->triangles.insert(mesh->triangles.end(), {a, d, b, a, c, d});
      }
    }
  }
  return mesh;
}

/// What shines through the tear.
std::shared_ptr<const Mesh> light() {
  static const auto made = [] {
    auto mesh = std::make_shared<Mesh>();
    addPlate(*mesh, {box(width * 0.9f, 0.3f), 0.02f, 0.002f}, {QVector3D(1.3f, 1.25f, 0.9f), Surface::Painted},
             movedBy(0, (tearHeight - 0.5f) * height, 0));
    return mesh;
  }();
  return made;
}

}  // namespace

std::vector<Placement> cardPack(int rarity, const PackPose& pose) {
  const QVector3D foil = toVector(Look::rarityLights().value(rarity)) * 0.8f;
  constexpr float line = 0.014f;
  using enum PackPose::Part;
  std::vector<Placement> parts;
  if (pose.part != Lower) parts.push_back({.mesh = half(true, foil, pose), .paint = paint(), .outline = line});
  if (pose.part != Upper) parts.push_back({.mesh = half(false, foil, pose), .paint = paint(), .outline = line});
  if (pose.part != Upper && pose.torn > 0) parts.push_back({.mesh = light(), .outline = 0});
  return parts;
}
