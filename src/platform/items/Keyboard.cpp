/*
 * Keeps the focus and the input method in step.
 */
#include "platform/items/Keyboard.h"

#include <QGuiApplication>
#include <QInputMethod>
#include <QQuickItem>

void Keyboard::openFor(QQuickItem& field) {
  field.forceActiveFocus();
  QGuiApplication::inputMethod()->show();
}

void Keyboard::closeFor(QQuickItem& field) {
  // Asked while the focus is still there; a field without it leaves another's keyboard open.
  if (field.hasActiveFocus()) QGuiApplication::inputMethod()->hide();
  field.setFocus(false);
}
