/*
 * Draws a list of sprites with scene graph nodes that are kept from frame to frame. The item's
 * methods store images and sprites, and show() asks for an update; Qt then calls updatePaintNode,
 * which brings textures and nodes into line with them. Textures belong to the batch node and are
 * shared by the sprites, so they are replaced only after the sprite nodes are gone.
 */
#include "ui/effects/SpriteBatch.h"

#include <QQuickWindow>
#include <QSGImageNode>
#include <QSGOpacityNode>
#include <QSGTransformNode>
#include <memory>

#include "platform/items/Pictures.h"
#include "platform/scene/Stage.h"

namespace {

/// The nodes of one sprite, each below the one before.
struct SpriteNode : QSGTransformNode {
  explicit SpriteNode(QSGImageNode* node) : image(node) {
    // A unique_ptr owns this node and fade is a member, so the scene graph must delete neither.
    // The image stays owned by its parent and goes with fade.
    setFlag(OwnedByParent, false);
    image->setFiltering(QSGTexture::Linear);
    fade.setFlag(OwnedByParent, false);
    fade.appendChildNode(image);
    appendChildNode(&fade);
  }

  void pose(const SpriteBatch::Sprite& sprite, QSGTexture* texture, QSizeF canvas) {
    const QSizeF pixels = texture->textureSize();
    // The size is the width, and the height follows the picture: 100 by 50 pixels at size 60
    // becomes 60 by 30.
    const double height = sprite.size * pixels.height() / qMax(1.0, pixels.width());
    image->setTexture(texture);
    image->setRect(-sprite.size / 2, -height / 2, sprite.size, height);
    fade.setOpacity(sprite.opacity);

    QMatrix4x4 matrix;
    // Sprites count upwards from the middle, Qt downwards from the top left: on a canvas of 400 by
    // 300, (100, 50) lands at (300, 100).
    matrix.translate(float(canvas.width() / 2 + sprite.place.x()), float(canvas.height() / 2 - sprite.place.y()));
    matrix.rotate(float(sprite.turn), 0, 0, 1);
    // Called last but applied first: the flip narrows the sprite along its own width, before it is
    // turned and moved.
    matrix.scale(float(sprite.flip), 1);
    setMatrix(matrix);
  }

  QSGOpacityNode fade;
  QSGImageNode* image;
};

/// A transform node, though it moves nothing: the software renderer forgets where the item is for children of any
/// other.
struct BatchNode : QSGTransformNode {
  ~BatchNode() override { removeSprites(0); }

  int count() const { return int(sprites.size()); }
  void removeSprites(int kept) {
    while (count() > kept) {
      removeChildNode(sprites.back().get());
      sprites.pop_back();
    }
  }

  std::vector<std::unique_ptr<QSGTexture>> textures;
  std::vector<std::unique_ptr<SpriteNode>> sprites;
};

}  // namespace

SpriteBatch::SpriteBatch(QQuickItem* parent) : SceneItem(parent) { setFlag(ItemHasContents); }

int SpriteBatch::addPicture(const QString& name, double size) {
  const int pixels = qMax(1, qRound(size * stage().dotsPerUnit()));
  return addPicture(Pictures::draw(name, {{pixels, 0}}));
}

int SpriteBatch::addPicture(const QImage& image) {
  pictures_.push_back(image);
  picturesChanged_ = true;
  // The number is the position in the list and holds until clearPictures().
  return int(pictures_.size()) - 1;
}

void SpriteBatch::clearPictures() {
  pictures_.clear();
  picturesChanged_ = true;
}

void SpriteBatch::show(std::vector<Sprite> sprites) {
  sprites_ = std::move(sprites);
  update();
}

QSGNode* SpriteBatch::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  auto* batch = static_cast<BatchNode*>(old);
  if (!batch) batch = new BatchNode;
  // The count also catches a new batch node, which has no textures although the pictures haven't
  // changed.
  if (picturesChanged_ || batch->textures.size() != pictures_.size()) {
    picturesChanged_ = false;
    batch->removeSprites(0);
    batch->textures.clear();
    for (const QImage& picture : pictures_) batch->textures.emplace_back(window()->createTextureFromImage(picture));
  }

  // Nodes are reused by position, not by sprite, so pose() has to set everything again.
  batch->removeSprites(int(sprites_.size()));
  for (int i = 0; i < int(sprites_.size()); ++i) {
    // A node joins the scene with its picture: the software renderer looks at once.
    const bool isNew = i == batch->count();
    if (isNew) batch->sprites.push_back(std::make_unique<SpriteNode>(window()->createImageNode()));
    SpriteNode& node = *batch->sprites[i];
    node.pose(sprites_[i], batch->textures[sprites_[i].picture].get(), size());
    if (isNew) batch->appendChildNode(&node);
  }
  return batch;
}
