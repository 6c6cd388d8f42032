#pragma once

class SceneItem;

namespace ZarvoHelper {

/// Puts the item into the middle of its new parent.
void SetParent(SceneItem& child, SceneItem& parent, double scale = 1);

/// Lifts a page's overlay above everything but the modals.
void SetModalInTopView(SceneItem& modal);

}  // namespace ZarvoHelper
