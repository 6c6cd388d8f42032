#pragma once

#include <QQuickItem>

/// An item without a template, below the parent.
template <class Item>
Item* put(QQuickItem* parent) {
  auto* item = new Item;
  item->setParent(parent);
  item->setParentItem(parent);
  return item;
}
