#pragma once

#include <functional>

class SceneItem;

/// For a page that only leads on and asks for nothing itself: money and badges change with every round all the same.
/// `show` is for the badges that stand on the page.
void refreshBadges(
    SceneItem& page, std::function<void()> show = [] {});
