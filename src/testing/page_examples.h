#pragma once

#include "core/config/PageStateForward.h"
#include "ui/navigation/PageOptions.h"

/// What leads to a page also tells it which match or club it is about: here the user's next match, and a rival where a
/// page can show one.
PageOptions pageExample(PageState page);
