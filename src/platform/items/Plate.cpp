#include "platform/items/Plate.h"

#include <QLinearGradient>
#include <QPainter>
#include <QQuickWindow>
#include <QSGImageNode>

#include "platform/scene/Stage.h"

Plate::Plate(QQuickItem* parent) : SceneItem(parent) {
  setFlag(ItemHasContents);
  connect(this, &Plate::changed, this, &Plate::redraw);
}

void Plate::redraw() {
  isStale_ = true;
  update();
}

void Plate::geometryChange(const QRectF& now, const QRectF& before) {
  SceneItem::geometryChange(now, before);
  if (now.size() != before.size()) redraw();
}

QImage Plate::draw(QSize pixels) const {
  QImage drawn(pixels, QImage::Format_ARGB32_Premultiplied);
  drawn.fill(Qt::transparent);
  QPainter painter(&drawn);
  painter.setRenderHint(QPainter::Antialiasing);
  painter.scale(pixels.width() / width(), pixels.height() / height());

  QLinearGradient ground(0, 0, 0, height());
  ground.setColorAt(0, color_);
  ground.setColorAt(1, low_.isValid() ? low_ : color_);
  painter.setBrush(ground);
  painter.setPen(edgeWidth_ > 0 ? QPen(edge_, edgeWidth_) : QPen(Qt::NoPen));
  const double half = edgeWidth_ / 2;
  const double round = std::min({radius_, width() / 2, height() / 2}) - half;
  painter.drawRoundedRect(QRectF(0, 0, width(), height()).adjusted(half, half, -half, -half), round, round);
  return drawn;
}

QSGNode* Plate::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  auto* node = static_cast<QSGImageNode*>(old);
  const QSize pixels = (QSizeF(width(), height()) * stage().dotsPerUnit()).toSize();
  if (!isVisible() || pixels.isEmpty()) {
    delete node;
    return nullptr;
  }
  if (isStale_ || !node) {
    isStale_ = false;
    if (!node) node = window()->createImageNode();
    node->setTexture(window()->createTextureFromImage(draw(pixels), QQuickWindow::TextureCanUseAtlas));
    node->setOwnsTexture(true);
    node->setFiltering(QSGTexture::Linear);
  }
  node->setRect(0, 0, width(), height());
  return node;
}
