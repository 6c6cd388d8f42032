#pragma once

#include <functional>

#include "platform/Owner.h"

/// For what happens by itself and isn't news: an advert that opens, a page that closes when its work is done. It waits
/// until nothing lies over the page. When `place` has gone, nothing happens.
void whenUncovered(const Owner& place, std::function<void()> act);
