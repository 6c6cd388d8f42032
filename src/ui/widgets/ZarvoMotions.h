#pragma once

#include <QtGlobal>
#include <vector>

class Label;
class SceneItem;

/// The helpers of core/util/ZarvoHelper.h that move things on screen.
namespace ZarvoHelper {

void CancelTweens(const std::vector<SceneItem*>& items);

/// Puts the item into the middle of its new parent.
void SetParent(SceneItem& child, SceneItem& parent, double scale = 1);

/// Lifts a page's overlay above everything but the modals.
void SetModalInTopView(SceneItem& modal);

/// Half a second; the strength is in canvas units.
void ScreenShake(SceneItem& item, double strength);

/// A price falls: its label trembles for a second, then shows the new price, and what it lost drops off. That goes
/// below the other parent, where there is one.
void ShakeIt(qint64 amount, qint64 currentPrice, Label& priceLabel, SceneItem* otherParent = nullptr);
/// The label is about to tell something else.
void StopShaking(const Label& priceLabel);

}  // namespace ZarvoHelper
