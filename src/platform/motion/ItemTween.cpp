/*
 * Builds the motions of scene items on top of the general tweens. Each function hands over a
 * preparing step, which runs when the delay ends, reads the item's state at that moment and
 * returns the function that writes the state for a share of the way. The item is also the tween's
 * owner, so the references to it that these functions capture are not used after it is gone.
 */
#include "platform/motion/ItemTween.h"

#include <QPointer>

namespace tween {
namespace {

/// From what `read` finds when the motion begins to `to`.
template <class Value, class Read, class Write>
Tween& animate(SceneItem& item, double seconds, Value to, Read read, Write write, Place place) {
  return tweens().start(
      item, seconds,
      [=] {
        // Read here and not when the tween is created, so a motion with a delay starts from
        // wherever the item is by then.
        const Value from = read();
        return [=](double share) { write(Value(from + (to - from) * share)); };
      },
      place);
}

}  // namespace

Tween& moveTo(SceneItem& item, QPointF to, double seconds, Place place) {
  return animate(
      item, seconds, to, [&item] { return item.localPosition(); },
      [&item](QPointF position) { item.setLocalPosition(position); }, place);
}

Tween& moveXTo(SceneItem& item, double x, double seconds, Place place) {
  return animate(
      item, seconds, x, [&item] { return item.localPosition().x(); },
      [&item](double now) {
        // Takes y afresh in each step, so that a moveYTo running at the same time keeps its
        // effect.
        item.setLocalPosition({now, item.localPosition().y()});
      },
      place);
}

Tween& moveYTo(SceneItem& item, double y, double seconds, Place place) {
  return animate(
      item, seconds, y, [&item] { return item.localPosition().y(); },
      [&item](double now) {
        item.setLocalPosition({item.localPosition().x(), now});
      },
      place);
}

Tween& moveToItem(SceneItem& item, SceneItem& target, double seconds, Place place) {
  return tweens().start(
      item, seconds,
      [&item, target = QPointer(&target)] {
        // World positions, because the two items may have different parents and so different local
        // coordinates.
        const QPointF from = item.worldPosition();
        // `to` outlives the single step, hence mutable. It starts as `from`: if the target is gone
        // before the first step, the item stays where it is.
        return [&item, target, from, to = from](double share) mutable {
          // The QPointer turns null when the target is destroyed; from then on the last position
          // seen remains the goal.
          if (target) to = target->worldPosition();
          item.setWorldPosition(from + (to - from) * share);
        };
      },
      place);
}

Tween& scaleTo(SceneItem& item, QPointF scale, double seconds, Place place) {
  return animate(
      item, seconds, scale, [&item] { return item.localScale(); }, [&item](QPointF now) { item.setLocalScale(now); },
      place);
}

Tween& scaleTo(SceneItem& item, double scale, double seconds, Place place) {
  return scaleTo(item, QPointF(scale, scale), seconds, place);
}

Tween& turnTo(SceneItem& item, QVector3D degrees, double seconds, Place place) {
  return animate(
      item, seconds, degrees, [&item] { return item.turn(); }, [&item](QVector3D now) { item.setTurn(now); }, place);
}

Tween& turnBy(SceneItem& item, QVector3D degrees, double seconds, Place place) {
  return tweens().start(
      item, seconds,
      [&item, degrees] {
        const QVector3D from = item.turn();
        // Adds a share of the whole angle instead of aiming at an end position, so 720 degrees
        // make two full turns.
        return [&item, degrees, from](double share) { item.setTurn(from + degrees * float(share)); };
      },
      place);
}

Tween& fadeTo(SceneItem& item, double alpha, double seconds, Place place) {
  return animate(
      item, seconds, alpha, [&item] { return item.opacity(); }, [&item](double now) { item.setOpacity(now); }, place);
}

Tween& widthTo(SceneItem& item, double width, double seconds, Place place) {
  return animate(
      item, seconds, width, [&item] { return item.width(); }, [&item](double now) { item.setWidth(now); }, place);
}

}  // namespace tween
