#pragma once

#include <QtQuick/private/qquicktextinput_p.h>

#include "platform/scene/Pointer.h"
#include "platform/scene/SceneItem.h"

/// A line that the user writes. What an input method is still composing becomes part of the text
/// with the next touch.
class InputField : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(InputFieldBehaviour)
  WIDGET(QQuickTextInput, input)
  Q_PROPERTY(QString text READ text WRITE setText NOTIFY textChanged)
  Q_PROPERTY(bool isEmpty READ isEmpty NOTIFY textChanged)
  Q_PROPERTY(int most MEMBER most NOTIFY mostChanged)

 public:
  QString text() const;
  void setText(const QString& text);
  bool isEmpty() const { return text().isEmpty(); }
  /// The text as a name. Phones leave a blank behind each word that they suggest.
  QString name() const { return text().simplified(); }

  int most = 0;  // characters; 0 for any number

  /// Focus with the cursor behind the text.
  void focus();

  Event<> onSelected;
  Event<QString> onChanged;  // by the user or by code
  Event<> onSubmit;          // Return or the keypad's Enter

  void pointerClick(const PointerEvent& event) override;

 Q_SIGNALS:
  void textChanged();
  void mostChanged();

 protected:
  void componentComplete() override;
  void onDisable() override;
};
