#pragma once

#include "ui/navigation/PageManager.h"

/// Opens a page in place of this one: nobody comes back here. For what is over, such as a match that was played.
inline void leaveFor(PageState page, const PageOptions& options = {}) {
  PageManager::Instance().ShowPage(page, options);
  PageManager::Instance().PopPageOutOfHistory();
}
