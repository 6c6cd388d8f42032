#include "platform/scene/TransformExtension.h"

#include "platform/scene/SceneItem.h"

namespace TransformExtension {
namespace {

QQuickItem* directChild(const QQuickItem* parent, const QString& path) {
  const QString name = path.section('/', 0, 0);
  const QString rest = path.section('/', 1);
  for (QQuickItem* child : parent->childItems()) {
    if (child->objectName() != name) continue;
    if (rest.isEmpty()) return child;
    if (QQuickItem* found = directChild(child, rest)) return found;
  }
  return nullptr;
}

}  // namespace

QQuickItem* FindChildDeep(const QQuickItem* parent, const QString& name) {
  if (QQuickItem* direct = directChild(parent, name)) return direct;
  for (const QQuickItem* child : parent->childItems()) {
    if (QQuickItem* found = FindChildDeep(child, name)) return found;
  }
  return nullptr;
}

void Clear(QQuickItem* parent) {
  for (QQuickItem* child : parent->childItems()) {
    child->setVisible(false);  // else it would wake up once more, outside of a hidden parent
    child->setParentItem(nullptr);
    destroyItem(child);
  }
}

}  // namespace TransformExtension
