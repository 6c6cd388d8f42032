#pragma once

#include <QtQml/qqmlregistration.h>
#include <QQuickItem>
#include <QVector3D>
#include <functional>

#include "platform/Owner.h"
#include "platform/scene/Widgets.h"

class ItemPose;

/// The base of everything on screen that has behaviour. Places are measured from the middle of the parent, in canvas
/// units, y upwards. An inactive item and all below it are hidden, take no taps and run no frame steps.
class SceneItem : public QQuickItem, public Owner {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QPointF localPosition READ localPosition WRITE setLocalPosition)
  Q_PROPERTY(QVector3D turn READ turn WRITE setTurn)
  Q_PROPERTY(bool active READ isActive WRITE setActive)
  Q_PROPERTY(bool takesTaps MEMBER takesTaps)
  Q_PROPERTY(bool blocksTaps MEMBER blocksTaps)
  Q_PROPERTY(QString tag MEMBER tag)

 public:
  explicit SceneItem(QQuickItem* parent = nullptr);
  ~SceneItem() override;

  /// Where the item's middle lies, seen from the parent's middle.
  QPointF localPosition() const;
  void setLocalPosition(QPointF position);

  /// Where the item's middle lies on the canvas, seen from the canvas's middle.
  QPointF worldPosition() const;
  void setWorldPosition(QPointF position);

  QPointF localScale() const;
  void setLocalScale(QPointF scale);
  void setLocalScale(double scale) { setLocalScale(QPointF(scale, scale)); }

  /// Degrees about the axes to the right, upwards and towards the viewer; positive z turns anti-clockwise.
  QVector3D turn() const;
  void setTurn(QVector3D degrees);

  /// The item's own switch, and whether all its parents are active too.
  bool isActive() const;
  void setActive(bool active) { setVisible(active); }
  bool isActiveInScene() const { return isVisible(); }

  /// Moves the item below another parent. With keepPlace it stays where it is on screen.
  void setSceneParent(QQuickItem* parent, bool keepPlace = true);
  void moveToFront();

  /// Ends the item and all below it when the frame ends. Until then it is out of use, but safe to touch.
  void destroy();
  bool isDestroyed() const { return destroyed_; }

  /// Whether the item itself is hit by taps; items that handle presses or drags always are.
  bool takesTaps = false;
  /// A group that is told not to block lets all taps on it and its children fall through.
  bool blocksTaps = true;
  QString tag;

 protected:
  /// Called when the item comes to life or is switched on together with all its parents, and when that ends.
  virtual void onEnable() {}
  virtual void onDisable() {}
  /// Called once, in the first frame in which the item is active.
  virtual void onStart() {}

  /// Runs the step in each frame in which the item is active.
  void eachFrame(std::function<void()> step);

  void componentComplete() override;
  void itemChange(ItemChange change, const ItemChangeData& data) override;

 private:
  ItemPose& pose();
  void updateEnabled();

  ItemPose* pose_ = nullptr;
  bool enabledNow_ = false;
  bool hasStarted_ = false;
  bool destroyed_ = false;
};

/// Ends any item at the end of the frame; one that is no SceneItem has no hooks.
void destroyItem(QQuickItem* item);
