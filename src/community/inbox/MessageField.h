#pragma once

#include <QtQuick/private/qquicktextedit_p.h>

#include "platform/items/ScrollView.h"

/// A place for several lines. What an input method is still composing becomes part of the text with the next touch.
class MessageField : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(MessageFieldBehaviour)
  WIDGET(QQuickTextEdit, input)
  WIDGET(ScrollView, lines)
  Q_PROPERTY(bool isEmpty READ isEmpty NOTIFY textChanged)

 public:
  static constexpr int longest = 1000;  // characters

  QString text() const { return input ? input->text() : QString(); }
  void setText(const QString& text);
  bool isEmpty() const { return text().isEmpty(); }

  void pointerClick(const PointerEvent& event) override;

 Q_SIGNALS:
  void textChanged();

 protected:
  void componentComplete() override;
  void onDisable() override;

 private:
  void limitText();
  void showCursor();
};
