/*
 * Paints a club's shirt from tinted layers, at the size in pixels at which it is shown. A new kit,
 * a new item size and a resized stage all lead to fitPlace, which draws only what the store shared
 * by all shirts doesn't hold yet.
 */
#include "ui/widgets/clubs/ShirtPicture.h"

#include <QPainter>

#include "core/util/Colors.h"
#include "platform/Kept.h"
#include "platform/items/Pictures.h"
#include "platform/scene/Stage.h"
#include "presentation3d/model/Kit.h"

namespace {

/// Black shirts often lie on dark ground.
bool isDark(const QColor& shirt) { return qGray(shirt.rgb()) < 64; }

/// Around what is drawn already.
void drawRim(QPainter& painter, const QImage& shape) {
  // Twelve copies, 30 degrees apart, are shifted by 2.7 percent of the width, so a shirt 100
  // pixels wide gets a rim of 2.7 pixels. DestinationOver puts them behind what is there.
  const double width = shape.width() * 0.027;
  painter.setCompositionMode(QPainter::CompositionMode_DestinationOver);
  for (int step = 0; step < 12; ++step) painter.drawImage(QLineF::fromPolar(width, step * 30).p2(), shape);
}

QImage drawShirt(const Zarvo::ClubKit& kit, int side) {
  const auto layer = [side](const QString& name, const QColor& colour = Qt::white) {
    return Pictures::draw("shirts/" + name, {.size = {side, side}, .tint = colour});
  };
  // Only the last two characters count, and text that is no number gives 0. The remainder keeps
  // the result below the number of patterns; a 7 is padded to "07" for the layer's name.
  const int pattern = kit.shirt_pattern.right(2).toInt() % KitPatterns::count;
  const QColor colour = UtilityFunctions::HexToColor(kit.shirt_color_1);
  QImage shirt = layer("base", colour);
  QPainter painter(&shirt);
  painter.drawImage(0, 0,
                    layer(QStringLiteral("pattern%1").arg(pattern, 2, 10, QChar('0')),
                          UtilityFunctions::HexToColor(kit.shirt_color_2)));
  painter.drawImage(0, 0, layer("collar", UtilityFunctions::HexToColor(kit.shirt_color_3)));
  // The shade comes after the three coloured layers so that it falls on all of them.
  painter.drawImage(0, 0, layer("shade"));
  if (isDark(colour)) drawRim(painter, layer("base", QColor(200, 214, 222)));
  return shirt;
}

}  // namespace

ShirtPicture::ShirtPicture(QQuickItem* parent) : Picture(parent) {
  stage().resized.add(*this, [this] { fitPlace(); });
}

void ShirtPicture::setKit(const std::optional<Zarvo::ClubKit>& kit) {
  kit_ = kit.value_or(Zarvo::ClubKit::ReturnDefault());
  fitPlace();
}

void ShirtPicture::geometryChange(const QRectF& now, const QRectF& before) {
  Picture::geometryChange(now, before);
  if (now.size() != before.size()) fitPlace();
}

void ShirtPicture::fitPlace() {
  const int side = std::min(pixelSize().width(), pixelSize().height());
  // Kit and size may arrive in either order; whichever comes last gets past this check and draws.
  if (!kit_ || side <= 0) return;
  static Kept<QString, QImage> drawn;
  // The key has to name everything that drawShirt uses. Anything new that changes the drawing must
  // be added here, or shirts that differ would share one picture.
  const QString key =
      kit_->shirt_pattern + kit_->shirt_color_1 + kit_->shirt_color_2 + kit_->shirt_color_3 + QString::number(side);
  std::optional<QImage> shirt = drawn.find(key);
  if (!shirt) drawn.insert(key, shirt.emplace(drawShirt(*kit_, side)), shirt->sizeInBytes());
  setImage(*shirt);
}
