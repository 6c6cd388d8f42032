#pragma once

#include <QQuickItem>
#include <vector>

/// The items of that kind directly below the parent, in their order: the places that a template offers.
template <class Item>
std::vector<Item*> childrenOf(const QQuickItem& parent) {
  std::vector<Item*> found;
  for (QQuickItem* child : parent.childItems()) {
    if (auto* item = qobject_cast<Item*>(child)) found.push_back(item);
  }
  return found;
}
