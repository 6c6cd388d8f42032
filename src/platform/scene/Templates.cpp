#include "platform/scene/Templates.h"

#include <QDebug>
#include <QDir>
#include <QFile>
#include <QHash>
#include <QPointer>
#include <QQmlComponent>

#include "platform/scene/Stage.h"

namespace {

/// In whatever room it lies; empty when there is none.
QUrl fileOf(const QString& name) {
  static const QStringList rooms = QDir(":/Zyk").entryList();
  for (const QString& room : rooms) {
    const QString path = ":/Zyk/" + room + "/" + name + ".qml";
    if (QFile::exists(path)) return QUrl("qrc" + path);
  }
  return {};
}

QQmlComponent* component(const QString& path) {
  static QHash<QString, QPointer<QQmlComponent>> loaded;
  const QString name = path.section('/', -1);
  if (QQmlComponent* known = loaded.value(name)) return known;

  const QUrl file = fileOf(name);
  if (file.isEmpty()) {
    qCritical("no template %s", qPrintable(path));
    return nullptr;
  }
  auto* made = new QQmlComponent(&stage().engine(), file, &stage().engine());
  if (made->isError()) {
    qCritical("%s", qPrintable(made->errorString()));
    delete made;
    return nullptr;
  }
  loaded.insert(name, made);
  return made;
}

QQuickItem* copy(const QString& path, QQuickItem* parent, QVariantMap properties) {
  QQmlComponent* source = component(path);
  if (!source) return nullptr;

  properties["parent"] = QVariant::fromValue(parent);
  QObject* made = source->createWithInitialProperties(properties);
  if (!made || source->isError()) {
    qCritical("%s", qPrintable(source->errorString()));
    delete made;
    return nullptr;
  }
  QQmlEngine::setObjectOwnership(made, QQmlEngine::CppOwnership);
  made->setParent(parent);
  return qobject_cast<QQuickItem*>(made);
}

}  // namespace

bool hasTemplate(const QString& path) { return !fileOf(path.section('/', -1)).isEmpty(); }

bool loadTemplate(const QString& path) { return component(path) != nullptr; }

QQuickItem* copyTemplate(const QString& path, QQuickItem* parent) { return copy(path, parent, {}); }

QQuickItem* fillWithTemplate(const QString& path, QQuickItem* parent) {
  QQuickItem* made = copy(path, parent, {{"width", parent->width()}, {"height", parent->height()}});
  if (!made) return nullptr;
  const auto fill = [made] { made->setSize(made->parentItem()->size()); };
  QObject::connect(parent, &QQuickItem::widthChanged, made, fill);
  QObject::connect(parent, &QQuickItem::heightChanged, made, fill);
  return made;
}
