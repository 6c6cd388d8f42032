#include "platform/items/SharedTexture.h"

#include <QHash>
#include <QImage>
#include <QQuickWindow>
#include <algorithm>

namespace {

/// Below the node that shows a texture: holds it for as long.
struct TextureHolder : QSGNode {
  std::shared_ptr<QSGTexture> texture;
};

}  // namespace

std::shared_ptr<QSGTexture> textureOf(const QImage& image, QQuickWindow& window) {
  static QHash<std::pair<QQuickWindow*, qint64>, std::weak_ptr<QSGTexture>> shown;
  const std::pair key(&window, image.cacheKey());
  if (std::shared_ptr<QSGTexture> known = shown.value(key).lock()) return known;
  shown.removeIf([](const auto& entry) { return entry.value().expired(); });
  // Pictures in one atlas are drawn in one batch. A few large ones would fill it, and are copied twice on the way
  // there, which costs most for films.
  constexpr int large = 256;  // pixels
  const bool fitsAtlas = std::max(image.width(), image.height()) <= large;
  const auto options = fitsAtlas ? QQuickWindow::TextureCanUseAtlas : QQuickWindow::CreateTextureOptions();
  const std::shared_ptr<QSGTexture> made(window.createTextureFromImage(image, options));
  shown.insert(key, made);
  return made;
}

QSGImageNode* showTexture(QSGImageNode* node, const std::shared_ptr<QSGTexture>& texture, QQuickWindow& window) {
  if (!node) {
    node = window.createImageNode();
    node->appendChildNode(new TextureHolder);
  }
  node->setTexture(texture.get());
  node->setFiltering(QSGTexture::Linear);
  static_cast<TextureHolder*>(node->firstChild())->texture = texture;
  return node;
}
