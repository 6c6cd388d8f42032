#pragma once

#include "core/util/OGUtil.h"

namespace Zarvo {

/// Runs a reader of JSON. A record that cannot be read to its end keeps what came before, and the debug log says why.
template <class Reader>
bool readAsFarAsPossible(const char* problem, Reader reader) {
  try {
    reader();
    return true;
  } catch (const std::exception& error) {
    OGUtil::LogError(problem, error.what());
    return false;
  }
}

}  // namespace Zarvo
