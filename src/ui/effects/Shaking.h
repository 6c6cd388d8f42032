#pragma once

#include <QtGlobal>

class Label;
class SceneItem;

namespace ZarvoHelper {

/// Half a second; the strength is in canvas units.
void ScreenShake(SceneItem& item, double strength);

/// A price falls: its label trembles for a second, then shows the new price, and what it lost drops off. That goes
/// below the other parent, where there is one.
void ShakeIt(qint64 amount, qint64 currentPrice, Label& priceLabel, SceneItem* otherParent = nullptr);
/// To be called before the label shows something else.
void StopShaking(const Label& priceLabel);

}  // namespace ZarvoHelper
