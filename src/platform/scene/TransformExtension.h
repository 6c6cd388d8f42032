#pragma once

#include <QQuickItem>

/// What several screens do with items and their children.
namespace TransformExtension {

/// The first item below the parent with that object name: a direct child before a deeper one, at every level. The name
/// may be a path such as "Panel/Title".
QQuickItem* FindChildDeep(const QQuickItem* parent, const QString& name);

/// Takes all children away at once; they end with the frame.
void Clear(QQuickItem* parent);

}  // namespace TransformExtension
