#pragma once

#include <QtQml/qqmlregistration.h>

#include <QQmlListProperty>

#include "platform/scene/SceneItem.h"

/// A column of a table: the term above it, and how wide it is. One without a width takes what the others leave.
class TableColumn : public QObject {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QString term MEMBER term NOTIFY changed)
  Q_PROPERTY(double width MEMBER width NOTIFY changed)

 public:
  QString term;
  double width = 0;

 Q_SIGNALS:
  void changed();
};

/// The columns of a table stand in a file of their own, which its head and its rows refer to:
///
///     TableColumns {  // LeagueColumns.qml
///         TableColumn { width: 60 }
///         TableColumn { term: "Clubs/Club" }
///         TableColumn { term: "Tournaments/Points"; width: 80 }
///     }
class TableColumns : public QObject {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QQmlListProperty<TableColumn> columns READ list CONSTANT)
  Q_CLASSINFO("DefaultProperty", "columns")

 public:
  const QList<TableColumn*>& all() const { return columns_; }

 private:
  QQmlListProperty<TableColumn> list() { return {this, &columns_}; }

  QList<TableColumn*> columns_;
};

/// Lays its children into the columns of a table, one after the other:
///
///     TableCells { anchors.fill: parent; columns: LeagueColumns {}  Label { id: place }  Label { id: club } ... }
class TableCells : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(TableColumns* columns MEMBER columns_ NOTIFY columnsChanged REQUIRED)

 Q_SIGNALS:
  void columnsChanged();

 protected:
  void componentComplete() override;
  void geometryChange(const QRectF& now, const QRectF& before) override;

 private:
  /// Where each column begins, and at last where the table ends.
  std::vector<double> places() const;
  void layOut();

  TableColumns* columns_ = nullptr;
};
