#pragma once

#include <QImage>
#include <vector>

#include "platform/scene/SceneItem.h"

/// Many small pictures drawn as one item: particles, confetti, coins in flight. No shaders: every renderer shows them.
class SpriteBatch : public SceneItem {
  Q_OBJECT
  QML_ANONYMOUS

 public:
  struct Sprite {
    int picture = 0;
    QPointF place;    // of its middle, from the middle of the item, y upwards
    double size = 0;  // canvas units
    double turn = 0;  // degrees, clockwise
    double flip = 1;  // how wide it looks while it tumbles
    double opacity = 1;
  };

  explicit SpriteBatch(QQuickItem* parent = nullptr);

  const std::vector<Sprite>& shownSprites() const { return sprites_; }

 protected:
  /// The number by which sprites name the picture.
  int addPicture(const QString& name, double size);
  int addPicture(const QImage& image);
  void clearPictures();
  bool hasPictures() const { return !pictures_.empty(); }

  void show(std::vector<Sprite> sprites);

  QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData*) override;

 private:
  std::vector<QImage> pictures_;
  std::vector<Sprite> sprites_;
  bool picturesChanged_ = false;
};
