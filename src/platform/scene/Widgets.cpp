#include "platform/scene/Widgets.h"

#include <QtQml/private/qqmlcontextdata_p.h>
#include <QtQml/private/qqmldata_p.h>
#include <QMetaProperty>

namespace {

using Context = QQmlRefPointer<QQmlContextData>;

/// The object of that id in the file of the context: a delegate sees those around it, too.
QObject* objectInFile(const QString& id, const Context& file) {
  const QString url = file->urlString();
  for (Context context = file; context && context->urlString() == url; context = context->parent()) {
    const int index = context->propertyIndex(id);
    if (index >= 0 && index < context->numIdValues()) return context->idValue(index);
  }
  return nullptr;
}

/// Looks in the template that has the item as its root, then in those that build on this template.
QObject* objectCalled(const QString& id, const Context& innermost) {
  for (Context file = innermost; file; file = file->linkedContext()) {
    if (QObject* found = objectInFile(id, file)) return found;
  }
  return nullptr;
}

}  // namespace

void findWidgets(QObject* item, const QMetaObject& base) {
  const QQmlData* made = QQmlData::get(item);
  if (!made || !made->context) return;  // made by code
  const QMetaObject& type = *item->metaObject();
  for (int index = base.propertyCount(); index < type.propertyCount(); ++index) {
    const QMetaProperty property = type.property(index);
    if (!property.isFinal() || property.read(item).value<QObject*>()) continue;
    const Context file(made->context);
    QObject* widget = objectCalled(property.name(), file);
    if (!widget && !property.isStored()) continue;  // an optional one
    if (!widget || !property.write(item, QVariant::fromValue(widget))) {
      qFatal("%s: no %s with the id %s for %s", qPrintable(file->urlString()), property.typeName(), property.name(),
             type.className());
    }
  }
}
