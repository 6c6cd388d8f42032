#pragma once

#include "ui/navigation/PageOptions.h"

/// What leads to a page also tells it which match or club it is about. These are the user's next match and a rival, for
/// any page: it takes what it knows.
PageOptions pageExample();
