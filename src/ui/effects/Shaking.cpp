/*
 * Shakes items and shows a price falling. ScreenShake moves the item itself and puts it back,
 * while ShakeIt shifts the label through a transform and schedules the new text a second later.
 * That waiting call carries a name, by which StopShaking cancels it before it can overwrite a
 * newer text.
 */
#include "ui/effects/Shaking.h"

#include <QtQuick/private/qquicktranslate_p.h>

#include <QRandomGenerator>
#include <cmath>
#include <numbers>

#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "platform/items/Label.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"

namespace {

constexpr auto priceFalls = "price falls";
constexpr double trembleWidth = 10;
constexpr double dropHeight = 58;

QPointF randomInCircle(double radius) {
  const double angle = 2 * std::numbers::pi * QRandomGenerator::global()->generateDouble();
  // The root spreads the points evenly over the area. Without it half of them would fall into the
  // inner quarter.
  const double distance = radius * std::sqrt(QRandomGenerator::global()->generateDouble());
  return {distance * std::cos(angle), distance * std::sin(angle)};
}

/// Beside its place, which a row may change meanwhile.
void tremble(SceneItem& item) {
  // A transform leaves the item's own position to its layout. The item owns it, and the end of the
  // tween deletes it.
  auto* aside = new QQuickTranslate(&item);
  aside->appendToItem(&item);
  tween::value(item, -trembleWidth, 0, 0.05, [aside](double way) { aside->setX(way); }).pingPong(10).onEnd([aside] {
    delete aside;
  });
}

void dropAmount(qint64 amount, const Label& from, SceneItem& parent) {
  auto* drop = copyTemplate<Label>("TextThatShakesOff", &parent);
  if (!drop) return;
  drop->setFont(from.font());
  drop->setAlign(from.align());
  drop->setText("-" + UtilityFunctions::FormatNumber(double(amount)));
  drop->setWorldPosition(from.worldPosition());
  tween::moveYTo(*drop, drop->localPosition().y() - dropHeight, 1.5).ease(ease::inOutCubic);
  // Delay and fade add up to the 1.5 seconds of the fall, so the copy is destroyed as it comes to
  // rest.
  tween::fadeTo(*drop, 0, 0.3).delay(1.2).ease(ease::outCubic).onEnd([drop] { drop->destroy(); });
}

}  // namespace

namespace ZarvoHelper {

void ScreenShake(SceneItem& item, double strength) {
  // Read once at the start and restored at the end, so a move made in between doesn't last.
  const QPointF home = item.localPosition();
  const auto shake = [&item, home, strength, isAway = false](double) mutable {
    // Every second call returns home, which keeps the item from wandering off.
    isAway = !isAway;
    item.setLocalPosition(isAway ? home + randomInCircle(strength) : home);
  };
  tween::value(item, 0, 1, 0.5, shake).onEnd([&item, home] { item.setLocalPosition(home); });
}

void ShakeIt(qint64 amount, qint64 currentPrice, Label& priceLabel, SceneItem* otherParent) {
  const bool isTrembling = tweens().isRunning(priceLabel);
  if (!isTrembling) tremble(priceLabel);
  // The parent may go during the second of waiting; then the price still changes, but nothing
  // drops off.
  const QPointer<SceneItem> parent = otherParent ? otherParent : &priceLabel;
  tween::after(priceLabel, 1, [amount, currentPrice, &priceLabel, parent] {
    priceLabel.setText(SpriteHelper::CASH_NOTES + UtilityFunctions::CashToString(double(currentPrice - amount), true));
    if (parent) dropAmount(amount, priceLabel, *parent);
  }).named(priceFalls);
}

void StopShaking(const Label& priceLabel) { tweens().cancelCalls(priceLabel, priceFalls); }

}  // namespace ZarvoHelper
