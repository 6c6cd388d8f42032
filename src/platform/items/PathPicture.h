#pragma once

#include <QtQuick/private/qquickpath_p.h>

#include "platform/scene/SceneItem.h"

/// An area or a line of any form. It is drawn as a picture, since a graphics chip draws the edges of Qt's own shapes in
/// stairs.
///
///     PathPicture { color: Look.white; path: Path { PathLine { x: 40; y: 0 } PathLine { x: 20; y: 30 } } }
class PathPicture : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QQuickPath* path READ path WRITE setPath NOTIFY changed)
  Q_PROPERTY(QColor color MEMBER color_ NOTIFY changed)
  Q_PROPERTY(QColor low MEMBER low_ NOTIFY changed)  // towards the lower edge; without one the colour stays
  Q_PROPERTY(QColor edge MEMBER edge_ NOTIFY changed)
  Q_PROPERTY(double edgeWidth MEMBER edgeWidth_ NOTIFY changed)
  Q_PROPERTY(QList<double> dashes MEMBER dashes_ NOTIFY changed)  // and gaps in turns, in widths of the edge

 public:
  explicit PathPicture(QQuickItem* parent = nullptr);

  QQuickPath* path() const { return path_; }
  void setPath(QQuickPath* path);

 Q_SIGNALS:
  void changed();

 protected:
  QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData*) override;

 private:
  QImage draw(const QPainterPath& path, const QRectF& place, QSize pixels) const;

  QQuickPath* path_ = nullptr;
  QColor color_ = Qt::transparent;
  QColor low_;
  QColor edge_;
  double edgeWidth_ = 0;
  QList<double> dashes_;
};
