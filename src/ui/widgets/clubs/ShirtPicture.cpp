#include "ui/widgets/clubs/ShirtPicture.h"

#include <QCache>
#include <QPainter>

#include "core/util/UtilityFunctions.h"
#include "platform/items/Pictures.h"
#include "presentation3d/model/Kit.h"

namespace {

constexpr QSize size(256, 256);
constexpr int keptShirts = 64;

QImage layer(const QString& name, const QColor& colour = Qt::white) {
  return Pictures::draw("shirts/" + name, {.size = size, .tint = colour});
}

QImage drawShirt(const Zarvo::ClubKit& kit) {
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

void ShirtPicture::SetKit(const Zarvo::ClubKit& kit) {
  static QCache<QString, QImage> drawn(keptShirts);
  const QString key = kit.shirt_pattern + kit.shirt_color_1 + kit.shirt_color_2 + kit.shirt_color_3;
  if (!drawn.contains(key)) drawn.insert(key, new QImage(drawShirt(kit)));
  setImage(*drawn.object(key));
}
