#include "platform/scene/Templates.h"

#include <QDebug>
#include <QDirIterator>
#include <QHash>
#include <QPointer>
#include <QQmlComponent>

#include "platform/scene/Stage.h"

namespace {

/// Template files of all rooms by their names.
const QHash<QString, QUrl>& templateFiles() {
  static const QHash<QString, QUrl> files = [] {
    QHash<QString, QUrl> found;
    QDirIterator rooms(":/Zyk", {"*.qml"}, QDir::Files, QDirIterator::Subdirectories);
    while (rooms.hasNext()) {
      const QString path = rooms.next();
      found.insert(rooms.fileInfo().completeBaseName(), QUrl("qrc" + path));
    }
    return found;
  }();
  return files;
}

QQmlComponent* component(const QString& path) {
  static QHash<QString, QPointer<QQmlComponent>> loaded;
  const QString name = path.section('/', -1);
  if (QQmlComponent* known = loaded.value(name)) return known;

  const QUrl file = templateFiles().value(name);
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

bool hasTemplate(const QString& path) { return templateFiles().contains(path.section('/', -1)); }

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
