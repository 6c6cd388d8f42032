#pragma once

#include "platform/scene/Look.h"
#include "platform/scene/SceneItem.h"

/// A ground with round corners. It is drawn for the very size that it has on screen, so that its edges stay clean
/// however the canvas is scaled.
class Plate : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QColor color MEMBER color_ NOTIFY changed)
  Q_PROPERTY(QColor low MEMBER low_ NOTIFY changed)  // towards the lower edge; without one the colour stays
  Q_PROPERTY(double radius MEMBER radius_ NOTIFY changed)
  Q_PROPERTY(QColor edge MEMBER edge_ NOTIFY changed)
  Q_PROPERTY(double edgeWidth MEMBER edgeWidth_ NOTIFY changed)

 public:
  explicit Plate(QQuickItem* parent = nullptr);

 Q_SIGNALS:
  void changed();

 protected:
  QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData*) override;
  void geometryChange(const QRectF& now, const QRectF& before) override;

 private:
  double cornerRadius() const;
  /// The rim around it stays clear; it is counted in dots, like the pixels.
  QImage draw(QSize pixels, QSizeF size, int rim) const;
  QImage drawOnce(QSize pixels, QSizeF size, int rim = 0) const;

  QColor color_ = Look::panel();
  QColor low_;
  double radius_ = 0;
  QColor edge_;
  double edgeWidth_ = 0;
};
