#pragma once

#include <QPointF>

#include "platform/motion/Tween.h"
#include "platform/scene/SceneItem.h"

/// Motions of items. They end with their item.
namespace tween {
Tween& moveTo(SceneItem& item, QPointF localPosition, double seconds, Place place = Place::current());
Tween& moveXTo(SceneItem& item, double x, double seconds, Place place = Place::current());
Tween& moveYTo(SceneItem& item, double y, double seconds, Place place = Place::current());
/// Flies to another item, wherever that moves meanwhile; when it goes, to its last place.
Tween& moveToItem(SceneItem& item, SceneItem& target, double seconds, Place place = Place::current());
Tween& scaleTo(SceneItem& item, QPointF scale, double seconds, Place place = Place::current());
Tween& scaleTo(SceneItem& item, double scale, double seconds, Place place = Place::current());
Tween& turnTo(SceneItem& item, QVector3D degrees, double seconds, Place place = Place::current());
Tween& turnBy(SceneItem& item, QVector3D degrees, double seconds, Place place = Place::current());
Tween& fadeTo(SceneItem& item, double alpha, double seconds, Place place = Place::current());
Tween& widthTo(SceneItem& item, double width, double seconds, Place place = Place::current());
}  // namespace tween
