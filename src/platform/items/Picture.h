#pragma once

#include <QColor>
#include <QImage>

#include "platform/scene/SceneItem.h"

/// A picture on screen: a sprite by name, or an image that came from elsewhere.
class Picture : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QString sprite READ sprite WRITE setSprite NOTIFY changed)
  Q_PROPERTY(QColor tint READ tint WRITE setTint NOTIFY changed)
  Q_PROPERTY(bool isGrey READ isGrey WRITE setGrey NOTIFY changed)
  Q_PROPERTY(Fit fit READ fit WRITE setFit NOTIFY changed)
  Q_PROPERTY(double fillAmount READ fillAmount WRITE setFillAmount NOTIFY changed)
  Q_PROPERTY(bool isRound MEMBER isRound_ NOTIFY changed)
  Q_PROPERTY(bool loadsLater MEMBER loadsLater_)

 public:
  enum class Fit { Stretch, Inside, Cover };
  Q_ENUM(Fit)

  explicit Picture(QQuickItem* parent = nullptr);

  QString sprite() const { return sprite_; }
  void setSprite(const QString& name);
  void setImage(const QImage& image);
  const QImage& image() const { return image_; }
  bool hasImage() const { return !image_.isNull() || !sprite_.isEmpty(); }

  QColor tint() const { return tint_; }
  void setTint(const QColor& tint);

  bool isGrey() const { return isGrey_; }
  void setGrey(bool isGrey);

  Fit fit() const { return fit_; }
  void setFit(Fit fit);

  /// The share that is shown, clockwise from the top.
  double fillAmount() const { return fillAmount_; }
  void setFillAmount(double share);

 Q_SIGNALS:
  void changed();

 protected:
  /// In dots of the screen.
  QSize pixelSize() const;
  QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData*) override;
  void geometryChange(const QRectF& now, const QRectF& before) override;

 private:
  void redraw();
  void loadLater(QSize pixels);
  QSize wanted(QSize pixels) const;
  QImage fitted(QSize pixels) const;
  bool isEnlarged(QSize pixels) const;
  QImage draw(QSize pixels) const;

  QString sprite_;
  QImage image_;  // when it came from elsewhere
  QColor tint_ = Qt::white;
  bool isGrey_ = false;
  bool isRound_ = false;
  bool loadsLater_ = false;  // large ones are decoded off the frame loop
  Fit fit_ = Fit::Inside;
  double fillAmount_ = 1;
  bool isLoaded_ = false;
  QString loading_;
  bool isStale_ = true;
};
