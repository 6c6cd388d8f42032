#pragma once

#include "Life.h"
#include "core/net/APICallManager.h"
#include "testing/Play.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/Slide.h"

/// The client against a practice server of its own.
class Online : public testing::Test, protected Life {
 protected:
  using Life::Life;

  /// The slide that is shown now, if it is of that kind.
  template <class Screen>
  static Screen* shown() {
    Slide* slide = PageManager::Instance().CurrentSlide;
    if (auto* container = qobject_cast<SlideContainer*>(slide)) slide = container->AddSlide();
    return qobject_cast<Screen*>(slide);
  }

  Owner owner;
};
