#include "match3d/Wipe.h"

#include <QPainter>
#include <cmath>

#include "platform/scene/Look.h"

/// Thinner and thinner stripes run before it, and after it.
void Wipe::draw(QImage& picture, double now) const {
  constexpr int stripes = 4;
  const double passed = (now - coversAt) / takes;
  if (std::abs(passed) >= 1) return;
  const QColor ground = colour.lightnessF() > 0.85 ? Look::plain() : colour;  // white would dazzle
  const double height = picture.height(), slant = height / 3, apart = height / 5;
  const double width = picture.width() + slant, before = stripes * apart;
  QPainter painter(&picture);
  painter.setRenderHint(QPainter::Antialiasing);
  painter.setPen(Qt::NoPen);
  painter.translate(passed * (width + before), 0);
  const auto fill = [&](double from, double to, const QColor& with) {
    painter.setBrush(with);
    painter.drawPolygon(QPolygonF{{from, 0}, {to, 0}, {to - slant, height}, {from - slant, height}});
  };
  for (int i = 0; i < stripes; ++i) {
    const double thick = apart * (stripes - i) / (stripes + 1);
    fill(-i * apart - thick, -i * apart, i == 0 ? Qt::white : ground);
    fill(width + i * apart, width + i * apart + thick, i == 0 ? Qt::white : ground);
  }
  fill(0, width, ground);
  for (double band = apart; band < width; band += 3 * apart) fill(band, band + apart, ground.lighter(115));
}
