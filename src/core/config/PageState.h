#pragma once

#include <QObject>

#include "core/config/PageStateForward.h"

namespace Navigation {
Q_NAMESPACE

/// The screens: see the table.
enum class PageState : int {
#define PAGE(state, ...) state,
#include "core/config/pages.def"
#undef PAGE
  Count
};
Q_ENUM_NS(PageState)

}  // namespace Navigation
