#pragma once

#include "Life.h"
#include "core/net/APICallManager.h"
#include "testing/Play.h"
#include "ui/navigation/PageManager.h"

/// The client against a practice server of its own.
class Online : public testing::Test, protected Life {
 protected:
  using Life::Life;

  /// The slide that is shown now, if it is of that kind.
  template <class Screen>
  static Screen* shown() {
    return qobject_cast<Screen*>(PageManager::Instance().CurrentSlide.data());
  }

  Owner owner;
};
