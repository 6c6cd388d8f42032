#include "platform/scene/SceneItem.h"

#include <QtQuick/private/qquickitem_p.h>
#include <QMatrix4x4>
#include <QPointer>

#include "platform/motion/FrameLoop.h"
#include "platform/scene/Stage.h"
#include "platform/scene/hideForGood.h"

/// Scale by axis and turns about three axes, around the item's middle. What turns towards the viewer gets larger.
class ItemPose : public QQuickTransform {
 public:
  explicit ItemPose(QQuickItem* item) : QQuickTransform(item), item_(item) {
    connect(item, &QQuickItem::widthChanged, this, &ItemPose::changed);
    connect(item, &QQuickItem::heightChanged, this, &ItemPose::changed);
  }

  void applyTo(QMatrix4x4* matrix) const override {
    const float middleX = item_->width() / 2;
    const float middleY = item_->height() / 2;
    matrix->translate(middleX, middleY);
    if (!turn.isNull()) {
      QMatrix4x4 turned;
      turned.rotate(-turn.z(), 0, 0, 1);
      turned.rotate(-turn.y(), 0, 1, 0);
      turned.rotate(turn.x(), 1, 0, 0);
      turned.setRow(3, QVector4D(0, 0, 0, 1) + turned.row(2) / viewerDistance);
      // Widgets lie in the plane of the screen: what a turn moves out of it must not reach the depth of others.
      turned.setRow(2, QVector4D(0, 0, 1, 0));
      *matrix *= turned;
    }
    matrix->scale(scale.x(), scale.y());
    matrix->translate(-middleX, -middleY);
  }

  void changed() { update(); }

  QPointF scale{1, 1};
  QVector3D turn;

 private:
  static constexpr float viewerDistance = 1800;  // canvas units

  QQuickItem* item_;
};

SceneItem::SceneItem(QQuickItem* parent) : QQuickItem(parent) {}

SceneItem::~SceneItem() = default;

static QPointF middleOf(const QQuickItem* item) {
  return item ? QPointF(item->width(), item->height()) / 2 : QPointF();
}

QPointF SceneItem::localPosition() const {
  const QPointF parentMiddle = middleOf(parentItem());
  return {x() + width() / 2 - parentMiddle.x(), parentMiddle.y() - y() - height() / 2};
}

void SceneItem::setLocalPosition(QPointF place) {
  const QPointF parentMiddle = middleOf(parentItem());
  setPosition({parentMiddle.x() + place.x() - width() / 2, parentMiddle.y() - place.y() - height() / 2});
}

QPointF SceneItem::worldPosition() const {
  const QQuickItem* canvas = stage().canvas();
  const QPointF place = mapToItem(canvas, QPointF(width(), height()) / 2);
  return {place.x() - canvas->width() / 2, canvas->height() / 2 - place.y()};
}

void SceneItem::setWorldPosition(QPointF place) {
  const QQuickItem* canvas = stage().canvas();
  const QPointF onCanvas(canvas->width() / 2 + place.x(), canvas->height() / 2 - place.y());
  const QPointF middle = parentItem() ? parentItem()->mapFromItem(canvas, onCanvas) : onCanvas;
  setPosition(middle - QPointF(width(), height()) / 2);
}

ItemPose& SceneItem::pose() {
  if (!pose_) {
    pose_ = new ItemPose(this);
    pose_->prependToItem(this);
  }
  return *pose_;
}

QPointF SceneItem::localScale() const { return pose_ ? pose_->scale : QPointF(1, 1); }

void SceneItem::setLocalScale(QPointF scale) {
  if (localScale() == scale) return;
  pose().scale = scale;
  pose().changed();
}

QVector3D SceneItem::turn() const { return pose_ ? pose_->turn : QVector3D(); }

void SceneItem::setTurn(QVector3D degrees) {
  if (turn() == degrees) return;
  pose().turn = degrees;
  pose().changed();
}

bool SceneItem::isActive() const { return QQuickItemPrivate::get(this)->explicitVisible; }

void SceneItem::setSceneParent(QQuickItem* parent, bool keepPlace) {
  const QPointF place = worldPosition();
  setParentItem(parent);
  setParent(parent);
  if (keepPlace) setWorldPosition(place);
}

void SceneItem::moveToFront() {
  if (const QQuickItem* parent = parentItem(); parent && parent->childItems().last() != this) {
    stackAfter(parent->childItems().last());
  }
}

void SceneItem::destroy() {
  if (destroyed_) return;
  destroyed_ = true;
  destroyItem(this);
}

void hideForGood(QQuickItem& item) {
  item.setVisible(false);
  for (QQuickItem* child : item.childItems()) hideForGood(*child);
}

void destroyItem(QQuickItem* item) {
  frameLoop().atFrameEnd([item = QPointer(item)] {
    if (!item) return;
    hideForGood(*item);
    delete item;
  });
}

void SceneItem::eachFrame(std::function<void()> step) {
  frameLoop().eachFrame(*this, [this, step = std::move(step)] {
    if (enabledNow_) step();
  });
}

void SceneItem::componentComplete() {
  QQuickItem::componentComplete();
  findWidgets(this, staticMetaObject);
  updateEnabled();
}

void SceneItem::itemChange(ItemChange change, const ItemChangeData& data) {
  QQuickItem::itemChange(change, data);
  if (change == ItemVisibleHasChanged || change == ItemParentHasChanged || change == ItemSceneChange) updateEnabled();
  if (change == ItemVisibleHasChanged && flags() & ItemHasContents) update();  // hidden, it lets go of its picture
}

/// A row that a Repeater removes is deleted later; until then isVisible() is true, but window() is null.
void SceneItem::updateEnabled() {
  const bool enabled = isComponentComplete() && isVisible() && window();
  if (enabled == enabledNow_) return;
  enabledNow_ = enabled;
  if (!enabled) return onDisable();

  onEnable();
  if (hasStarted_) return;
  frameLoop().post([this, watch = watch()] {
    if (watch.expired() || hasStarted_ || !enabledNow_) return;
    hasStarted_ = true;
    onStart();
  });
}
