#pragma once

#include <QQuickItem>
#include <QString>

/// Whether there is a template of that name at all.
bool hasTemplate(const QString& path);

/// Loads a template ahead of its first copy. False when there is none.
bool loadTemplate(const QString& path);

/// A copy of the template below the parent, or none (which the log then explains). The path names the kind and the
/// file, such as "Widgets/CountrySelector"; the file is found in whatever room it lies.
QQuickItem* copyTemplate(const QString& path, QQuickItem* parent);

template <class Item>
Item* copyTemplate(const QString& path, QQuickItem* parent) {
  return qobject_cast<Item*>(copyTemplate(path, parent));
}

/// A copy that is as large as its parent, from the first and whenever that changes: pages, modals and other layers.
QQuickItem* fillWithTemplate(const QString& path, QQuickItem* parent);
