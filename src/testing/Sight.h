#pragma once

#include <QRectF>
#include <QString>
#include <optional>
#include <vector>

class QQuickItem;
class SceneItem;

/// What a player sees, and what a finger reaches.
namespace Sight {

struct Text {
  QString words;
  QRectF place;                 // in the window
  QQuickItem* layer = nullptr;  // such as the page, the bar or a modal
  SceneItem* button = nullptr;  // whatever answers to a tap on it

  bool isWithinReach() const;
};
/// From the top to the bottom of each layer, those at the back first.
std::vector<Text> texts();

/// The words that a tap would reach: a whole text first, then a part of one.
std::optional<Text> find(const QString& words, int number = 1);

/// What a screen's class calls so, where a tap would reach it.
const SceneItem* findWidget(const QString& name);

/// The words on a button, "Claim #2" for the second one that says so, or what a screen's class calls it.
std::optional<QPointF> whereToTap(const QString& wish);

/// Whether a finger in its middle reaches it.
bool isWithinReach(const SceneItem& item);
/// Whatever answers to a finger.
std::vector<SceneItem*> tappable();

/// Everything by which the player knows where he is.
QString where();
/// A class, and the words on it if it is a button.
QString nameOf(const SceneItem& item);
/// As the navigation calls it, such as "panelScreen", "topAppBar" or "modal".
QString nameOfLayer(const QQuickItem* layer);

}  // namespace Sight
