#include "platform/items/Plate.h"

#include <QLinearGradient>
#include <QPainter>
#include <QQuickWindow>
#include <QSGGeometryNode>
#include <QSGOpaqueTextureMaterial>
#include <array>
#include <cmath>

#include "platform/Kept.h"
#include "platform/items/SharedTexture.h"
#include "platform/scene/Stage.h"

namespace {

/// Shows the quarters of a small picture in the corners of a place; what lies between them is stretched from its
/// middle.
class CornersNode : public QSGGeometryNode {
 public:
  CornersNode() : geometry_(QSGGeometry::defaultAttributes_TexturedPoint2D(), lines * lines, int(strip.size())) {
    std::ranges::copy(strip, geometry_.indexDataAsUShort());
    setGeometry(&geometry_);
    // The same two materials as an image node's, so that the renderer can draw it in one batch with pictures.
    setMaterial(&faded_);
    setOpaqueMaterial(&whole_);
  }

  void show(const std::shared_ptr<QSGTexture>& texture, const QRectF& place, QSizeF corner) {
    texture_ = texture;
    for (QSGOpaqueTextureMaterial* material : std::array<QSGOpaqueTextureMaterial*, 2>{&whole_, &faded_}) {
      material->setTexture(texture.get());
      material->setFiltering(QSGTexture::Linear);
    }
    const QRectF source = texture->normalizedTextureSubRect();
    const auto along = [](double from, double whole, double part) {
      return std::array{from, from + part, from + whole - part, from + whole};
    };
    const std::array x = along(place.x(), place.width(), corner.width());
    const std::array y = along(place.y(), place.height(), corner.height());
    const std::array u = along(source.x(), source.width(), source.width() / 2);
    const std::array v = along(source.y(), source.height(), source.height() / 2);
    QSGGeometry::TexturedPoint2D* point = geometry_.vertexDataAsTexturedPoint2D();
    for (int row = 0; row < lines; ++row) {
      for (int column = 0; column < lines; ++column) {
        (point++)->set(float(x[column]), float(y[row]), float(u[column]), float(v[row]));
      }
    }
    markDirty(DirtyGeometry | DirtyMaterial);
  }

 private:
  static constexpr int lines = 4;  // across and down; between them lie nine fields
  /// Row by row; the doubled points lead from the end of one to the start of the next.
  static constexpr std::array<quint16, 28> strip{0, 4,  1, 5,  2,  6, 3, 7,  7, 4,  4,  8,  5,  9,
                                                 6, 10, 7, 11, 11, 8, 8, 12, 9, 13, 10, 14, 11, 15};

  QSGGeometry geometry_;
  QSGTextureMaterial faded_;
  QSGOpaqueTextureMaterial whole_;
  std::shared_ptr<QSGTexture> texture_;
};

bool isAslant(const QQuickItem& item) { return item.itemTransform(nullptr, nullptr).type() > QTransform::TxScale; }

}  // namespace

Plate::Plate(QQuickItem* parent) : SceneItem(parent) {
  setFlag(ItemHasContents);
  connect(this, &Plate::changed, this, &QQuickItem::update);
}

void Plate::geometryChange(const QRectF& now, const QRectF& before) {
  SceneItem::geometryChange(now, before);
  if (now.size() != before.size()) update();
}

double Plate::cornerRadius() const { return std::min({radius_, width() / 2, height() / 2}); }

QImage Plate::draw(QSize pixels, QSizeF size, int rim) const {
  QImage drawn(pixels + QSize(2 * rim, 2 * rim), QImage::Format_ARGB32_Premultiplied);
  drawn.fill(Qt::transparent);
  QPainter painter(&drawn);
  painter.setRenderHint(QPainter::Antialiasing);
  painter.translate(rim, rim);
  painter.scale(pixels.width() / size.width(), pixels.height() / size.height());

  QLinearGradient ground(0, 0, 0, size.height());
  ground.setColorAt(0, color_);
  ground.setColorAt(1, low_.isValid() ? low_ : color_);
  painter.setBrush(ground);
  painter.setPen(edgeWidth_ > 0 ? QPen(edge_, edgeWidth_) : QPen(Qt::NoPen));
  const double half = edgeWidth_ / 2;
  const double round = cornerRadius() - half;
  painter.drawRoundedRect(QRectF({}, size).adjusted(half, half, -half, -half), round, round);
  return drawn;
}

/// Many plates look alike, so their pictures are shared.
QImage Plate::drawOnce(QSize pixels, QSizeF size, int rim) const {
  static Kept<QList<double>, QImage> kept;
  const double low = low_.isValid() ? low_.rgba() : -1.0;
  const QList<double> key{double(pixels.width()),
                          double(pixels.height()),
                          size.width(),
                          size.height(),
                          edgeWidth_,
                          double(color_.rgba()),
                          low,
                          double(edge_.rgba()),
                          cornerRadius(),
                          double(rim)};
  if (const auto known = kept.find(key)) return *known;
  const QImage drawn = draw(pixels, size, rim);
  kept.insert(key, drawn, drawn.sizeInBytes());
  return drawn;
}

QSGNode* Plate::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  const double dots = stage().dotsPerUnit();
  const QSize whole = (size() * dots).toSize();
  if (!isVisible() || whole.isEmpty()) {
    delete old;
    return nullptr;
  }
  if (window()->rendererInterface()->graphicsApi() == QSGRendererInterface::Software) {  // it knows no geometry
    const auto texture = textureOf(drawOnce(whole, size()), *window());
    QSGImageNode* node = showTexture(static_cast<QSGImageNode*>(old), texture, *window());
    node->setRect(QRectF({}, size()));
    return node;
  }

  // Between the corners nothing changes, or only from top to bottom.
  const int corners = 2 * int(std::ceil(std::max(cornerRadius(), edgeWidth_) * dots) + 2);
  const bool isWide = whole.width() > corners;
  const bool isHigh = whole.height() > corners && !low_.isValid();
  const QSize pixels(isWide ? corners : whole.width(), isHigh ? corners : whole.height());
  const QSizeF drawn(isWide ? corners / dots : width(), isHigh ? corners / dots : height());
  // Where the edges aren't upright, they would have stairs without a clear rim to fade into.
  const int rim = isAslant(*this) ? 1 : 0;
  const double around = rim / dots;
  const QRectF place = QRectF({}, size()).adjusted(-around, -around, around, around);
  auto* node = old ? static_cast<CornersNode*>(old) : new CornersNode;
  node->show(textureOf(drawOnce(pixels, drawn, rim), *window()), place, drawn / 2 + QSizeF(around, around));
  return node;
}
