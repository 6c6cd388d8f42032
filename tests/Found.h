#pragma once

#include <stdexcept>
#include <string>

#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/Slide.h"

/// What a test looks for, or nothing. Whoever uses it though it isn't there ends the test with words, not with a crash.
template <class Item>
class Found {
 public:
  Found(Item* item) : item_(item) {}

  operator Item*() const { return item_; }
  Item& operator*() const {
    if (!item_) throw std::runtime_error(std::string("there is no ") + Item::staticMetaObject.className());
    return *item_;
  }
  Item* operator->() const { return &**this; }

 private:
  Item* item_;
};

/// The slide that is shown now, if it is of that kind.
template <class Screen>
Found<Screen> shown() {
  Slide* slide = PageManager::Instance().CurrentSlide;
  if (auto* container = qobject_cast<SlideContainer*>(slide)) slide = container->AddSlide();
  return qobject_cast<Screen*>(slide);
}

/// What lies over the page, on top of all, if it is of that kind.
template <class Content>
Found<Content> onTop() {
  return qobject_cast<Content*>(Modal::Instance().CurrentContent());
}

/// The topmost of that kind, maybe below others.
template <class Content>
Found<Content> opened() {
  return Modal::Instance().Find<Content>();
}
