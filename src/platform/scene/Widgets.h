#pragma once

#include <QObject>

/// Declares a widget that the class drives: it is the object of that id in the template, unless the template says
/// which. One that is missing is an error as soon as the template is loaded.
#define WIDGET(Type, name)                 \
  Q_PROPERTY(Type* name MEMBER name FINAL) \
 public:                                   \
  Type* name = nullptr;

/// Finds the widgets of a class, which stand behind those of the base: a template that lacks one ends the program.
void findWidgets(QObject* item, const QMetaObject& base);
