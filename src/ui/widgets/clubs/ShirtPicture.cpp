#include "ui/widgets/clubs/ShirtPicture.h"

#include <QPainter>

#include "core/util/Colors.h"
#include "platform/Kept.h"
#include "platform/items/Pictures.h"
#include "platform/scene/Stage.h"
#include "presentation3d/model/Kit.h"

namespace {

QImage drawShirt(const Zarvo::ClubKit& kit, int side) {
  const auto layer = [side](const QString& name, const QColor& colour = Qt::white) {
    return Pictures::draw("shirts/" + name, {.size = {side, side}, .tint = colour});
  };
  const int pattern = kit.shirt_pattern.right(2).toInt() % KitPatterns::count;
  QImage shirt = layer("base", UtilityFunctions::HexToColor(kit.shirt_color_1));
  QPainter painter(&shirt);
  painter.drawImage(0, 0,
                    layer(QStringLiteral("pattern%1").arg(pattern, 2, 10, QChar('0')),
                          UtilityFunctions::HexToColor(kit.shirt_color_2)));
  painter.drawImage(0, 0, layer("collar", UtilityFunctions::HexToColor(kit.shirt_color_3)));
  painter.drawImage(0, 0, layer("shade"));
  return shirt;
}

}  // namespace

ShirtPicture::ShirtPicture(QQuickItem* parent) : Picture(parent) {
  stage().resized.add(*this, [this] { fitPlace(); });
}

void ShirtPicture::SetKit(const std::optional<Zarvo::ClubKit>& kit) {
  kit_ = kit.value_or(Zarvo::ClubKit::ReturnDefault());
  fitPlace();
}

void ShirtPicture::geometryChange(const QRectF& now, const QRectF& before) {
  Picture::geometryChange(now, before);
  if (now.size() != before.size()) fitPlace();
}

void ShirtPicture::fitPlace() {
  const int side = std::min(pixelSize().width(), pixelSize().height());
  if (!kit_ || side <= 0) return;
  static Kept<QString, QImage> drawn;
  const QString key =
      kit_->shirt_pattern + kit_->shirt_color_1 + kit_->shirt_color_2 + kit_->shirt_color_3 + QString::number(side);
  std::optional<QImage> shirt = drawn.find(key);
  if (!shirt) drawn.insert(key, shirt.emplace(drawShirt(*kit_, side)), shirt->sizeInBytes());
  setImage(*shirt);
}
