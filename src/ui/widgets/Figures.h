#pragma once

#include <QtQml/qqmlregistration.h>

#include <QObject>

#include "core/util/Numbers.h"

/// Numbers that templates show, as the user's language writes them.
class Figures : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_SINGLETON

 public:
  Q_INVOKABLE QString perCent(const QString& figure) const { return UtilityFunctions::PerCent(figure); }
};
