/*
 * Finds out from the tree of items what can be read on the screen and what a tap would hit.
 * texts() gathers the visible labels, find() picks one by its words, and whereToTap() turns a wish
 * into a place for Hands. Reach is decided by asking the pointer which item lies at a point, so
 * something below a modal can be seen and yet be out of reach. Nothing is kept between calls; each
 * walks the tree anew.
 */
#include "testing/Sight.h"

#include <QMetaProperty>
#include <QRegularExpression>
#include <algorithm>

#include "core/config/PageState.h"
#include "core/util/EnumUtils.h"
#include "platform/items/Label.h"
#include "platform/scene/Pointer.h"
#include "platform/scene/Stage.h"
#include "testing/Hands.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/controls/MainButton.h"

namespace {

constexpr double leastOpacity = 0.2;

// Opacity multiplies on the way up: a label of 0.5 in a panel of 0.3 has 0.15, and counts as
// unseen by the limit of 0.2.
double opacityOf(const QQuickItem* item) {
  double opacity = 1;
  for (; item; item = item->parentItem()) opacity *= item->opacity();
  return opacity;
}

/// What is left of it between the edges of lists and of the window.
QRectF shownPart(const QQuickItem& item) {
  const QRectF window(QPointF(), stage().window().size());
  // A label in a layout that was not laid out yet has no size, but a place.
  const bool hasSize = item.width() > 0 && item.height() > 0;
  // Without a size a label would have an empty rectangle and be dropped, so it is given one unit
  // by one.
  QRectF shown = item.mapRectToScene({0, 0, hasSize ? item.width() : 1, hasSize ? item.height() : 1}) & window;
  for (const QQuickItem* above = item.parentItem(); above; above = above->parentItem()) {
    // Only ancestors that clip cut something off. In a list that ends at 400, a label from 380 to
    // 440 keeps 380 to 400, and a tap aims at 390.
    if (above->clip()) shown &= above->mapRectToScene({0, 0, above->width(), above->height()});
  }
  return shown;
}

// The nearest item upwards that handles presses, the item itself included; null when there is
// none.
SceneItem* buttonAround(QQuickItem* item) {
  while (item && !dynamic_cast<PressHandler*>(item)) item = item->parentItem();
  return qobject_cast<SceneItem*>(item);
}

/// What the navigation calls a part of it, such as "modal". Nothing for other items.
QString partName(const QQuickItem* item) {
  const QMetaObject& parts = PageManager::staticMetaObject;
  for (int i = parts.propertyOffset(); i < parts.propertyCount(); ++i) {
    // Goes by identity: the name is that of the PageManager property which holds this very item.
    // Inherited properties are left out by starting at the offset.
    if (parts.property(i).read(&PageManager::Instance()).value<QObject*>() == item) return parts.property(i).name();
  }
  return {};
}

QQuickItem* layerOf(QQuickItem* item) {
  while (item && partName(item).isEmpty()) item = item->parentItem();
  return item;
}

// The topmost item at the point may be a child, such as the label on a button, so its ancestors
// are searched for the wanted one.
bool reaches(QPointF finger, const QQuickItem* item) {
  const QQuickItem* hit = pointer().itemAt(finger);
  while (hit && hit != item) hit = hit->parentItem();
  return hit;
}

void collect(const QQuickItem& below, std::vector<Sight::Text>& texts) {
  for (QQuickItem* item : below.childItems()) {
    // An invisible item hides all its children, so the whole branch is skipped. A faint label is
    // only left out itself.
    if (!item->isVisible()) continue;
    const auto* label = qobject_cast<Label*>(item);
    if (label && !label->shownText().trimmed().isEmpty() && opacityOf(label) > leastOpacity) {
      const QRectF place = shownPart(*label);
      if (!place.isEmpty()) texts.push_back({label->shownText(), place, layerOf(item), buttonAround(item)});
    }
    collect(*item, texts);
  }
}

/// Not by the tree of objects, which lacks what a Repeater makes.
void collectTappable(const QQuickItem& below, std::vector<SceneItem*>& items) {
  for (QQuickItem* child : below.childItems()) {
    if (!child->isVisible()) continue;
    auto* item = qobject_cast<SceneItem*>(child);
    const auto* button = qobject_cast<MainButton*>(child);
    // A MainButton has to be interactable, too; other items that handle presses count as they are.
    const bool answers = dynamic_cast<PressHandler*>(child) && !(button && !button->IsInteractable());
    if (item && answers && Sight::isWithinReach(*item)) items.push_back(item);
    // Children are searched even when their parent is out of reach, as they may lie elsewhere.
    collectTappable(*child, items);
  }
}

// QML adds a suffix to the names of its types: "ClubTile_QMLTYPE_12" becomes "ClubTile".
QString className(const QObject& item) { return QString(item.metaObject()->className()).section("_QML", 0, 0); }

}  // namespace

bool Sight::Text::isWithinReach() const {
  const auto* control = qobject_cast<const MainButton*>(button);
  // Aims at the middle of the shown part and not of the whole label, which may be cut off by a
  // list.
  return button && !(control && !control->IsInteractable()) && reaches(place.center(), button);
}

std::vector<Sight::Text> Sight::texts() {
  std::vector<Text> texts;
  collect(*stage().canvas(), texts);
  std::vector<const QQuickItem*> layers;
  // Layers are ranked by their first appearance in the tree, before sorting disturbs that order.
  for (const Text& text : texts) {
    if (std::ranges::find(layers, text.layer) == layers.end()) layers.push_back(text.layer);
  }
  // By layer first and by height within it. The sort is stable, so texts at the same height stay
  // in the order of the tree.
  std::ranges::stable_sort(texts, {}, [&](const Text& text) {
    return std::pair(std::ranges::find(layers, text.layer), text.place.center().y());
  });
  return texts;
}

std::optional<Sight::Text> Sight::find(const QString& words, int number) {
  const std::vector<Text> texts = Sight::texts();
  for (const bool isWhole : {true, false}) {
    // The count starts anew for parts of texts. With "Claim" above "Claim all", the second "Claim"
    // isn't found among whole texts, but as a part it is "Claim all".
    int left = number;
    for (const Text& text : texts) {
      const bool fits = isWhole ? text.words.trimmed().compare(words, Qt::CaseInsensitive) == 0
                                : text.words.contains(words, Qt::CaseInsensitive);
      // Only texts within reach use up the number, so a covered one is not counted.
      if (fits && text.isWithinReach() && --left == 0) return text;
    }
  }
  return {};
}

const SceneItem* Sight::findWidget(const QString& name) {
  // Any active item may be the owner: the name is looked up as a property on each, and the first
  // that holds a widget within reach decides.
  for (const SceneItem* owner : stage().canvas()->findChildren<SceneItem*>()) {
    if (!owner->isActiveInScene()) continue;
    const auto* widget = qobject_cast<SceneItem*>(owner->property(qPrintable(name)).value<QObject*>());
    if (widget && widget->isActiveInScene() && isWithinReach(*widget)) return widget;
  }
  return nullptr;
}

std::optional<QPointF> Sight::whereToTap(const QString& wish) {
  // "Claim #2" splits into "Claim" and 2. A wish without such an ending means the first match.
  static const QRegularExpression numbered("^(.*) #(\\d+)$");
  const QRegularExpressionMatch match = numbered.match(wish);
  const auto text = match.hasMatch() ? find(match.captured(1), match.captured(2).toInt()) : find(wish);
  // A text's place is in window pixels and has to be converted, while a widget's world position
  // already is a place of the canvas.
  if (text) return Hands::placeOf(text->place.center());
  const SceneItem* widget = findWidget(wish);
  return widget ? std::optional(widget->worldPosition()) : std::nullopt;
}

bool Sight::isWithinReach(const SceneItem& item) {
  const QPointF middle = item.mapToScene({item.width() / 2, item.height() / 2});
  // A middle outside the window is ruled out first, since no finger gets there.
  return QRectF(QPointF(), stage().window().size()).contains(middle) && reaches(middle, &item);
}

std::vector<SceneItem*> Sight::tappable() {
  std::vector<SceneItem*> items;
  collectTappable(*stage().canvas(), items);
  return items;
}

QString Sight::where() {
  const PageManager& pages = PageManager::Instance();
  QStringList open;
  // Contents are listed in the order the modal gives them, so two strings differ when the same
  // ones are stacked differently.
  for (const SceneItem* content : pages.modal->Contents()) open.append(className(*content));
  return QStringLiteral("%1/%2 %3 %4")
      .arg(UtilityFunctions::EnumUtils::NameOf(pages.CurrentPageState))
      .arg(pages.CurrentSlideIndex)
      .arg(open.join(" below "))
      .arg(pages.burgerMenu->MenuIsOpen() ? "menu" : "");
}

QString Sight::nameOf(const SceneItem& item) {
  const auto* button = qobject_cast<const MainButton*>(&item);
  const QString label = button && button->labelText ? button->labelText->shownText() : QString();
  return label.isEmpty() ? className(item) : className(item) + " \"" + label + '"';
}

// Null means that layerOf() met no part of the navigation on its way up.
QString Sight::nameOfLayer(const QQuickItem* layer) { return layer ? partName(layer) : "window"; }
