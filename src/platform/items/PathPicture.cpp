/*
 * Paints a path into an image and shows it as a texture. A new property value or a change within
 * the path only asks for an update; the image is drawn again when the scene graph next wants the
 * node.
 */
#include "platform/items/PathPicture.h"

#include <QLinearGradient>
#include <QPainter>

#include "platform/items/SharedTexture.h"
#include "platform/scene/Stage.h"

PathPicture::PathPicture(QQuickItem* parent) : SceneItem(parent) {
  setFlag(ItemHasContents);
  connect(this, &PathPicture::changed, this, &QQuickItem::update);
}

void PathPicture::setPath(QQuickPath* path) {
  if (path_ == path) return;
  // Otherwise the former path would go on causing updates.
  if (path_) path_->disconnect(this);
  path_ = path;
  if (path_) connect(path_, &QQuickPath::changed, this, &QQuickItem::update);
  Q_EMIT changed();
}

QImage PathPicture::draw(const QPainterPath& path, const QRectF& place, QSize pixels) const {
  QImage drawn(pixels, QImage::Format_ARGB32_Premultiplied);
  drawn.fill(Qt::transparent);
  QPainter painter(&drawn);
  painter.setRenderHint(QPainter::Antialiasing);
  painter.scale(pixels.width() / place.width(), pixels.height() / place.height());
  // Points are moved first and scaled afterwards: with place starting at (-1, -1) and 2 dots a
  // unit, (0, 0) lands on pixel (2, 2).
  painter.translate(-place.topLeft());

  QLinearGradient ground(0, place.top(), 0, place.bottom());
  ground.setColorAt(0, color_);
  ground.setColorAt(1, low_.isValid() ? low_ : color_);
  painter.setBrush(ground);
  QPen pen(edge_, edgeWidth_, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin);
  if (!dashes_.isEmpty()) pen.setDashPattern(dashes_);
  // A pen of width 0 would still draw a line one pixel wide.
  painter.setPen(edgeWidth_ > 0 ? pen : QPen(Qt::NoPen));
  painter.drawPath(path);
  return drawn;
}

QSGNode* PathPicture::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  const QPainterPath path = path_ ? path_->path() : QPainterPath();
  // The pen runs along the middle of the path, so half of its width lies outside.
  const double half = edgeWidth_ / 2;
  const QRectF place = path.boundingRect().adjusted(-half, -half, half, half);
  const QSize pixels = (place.size() * stage().dotsPerUnit()).toSize();
  if (!isVisible() || pixels.isEmpty()) {
    // The scene graph leaves it to the item to delete a node that it no longer returns.
    delete old;
    return nullptr;
  }
  const auto texture = textureOf(draw(path, place, pixels), *window());
  QSGImageNode* node = showTexture(static_cast<QSGImageNode*>(old), texture, *window());
  node->setRect(place);
  return node;
}
