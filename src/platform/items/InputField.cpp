#include "platform/items/InputField.h"

#include "platform/scene/Mirror.h"

void InputField::componentComplete() {
  SceneItem::componentComplete();
  Mirror::keepWritable(*input);
  connect(input, &QQuickTextInput::textChanged, this, [this] {
    Q_EMIT textChanged();
    onChanged.raise(text());
  });
  connect(input, &QQuickTextInput::accepted, this, [this] { onSubmit.raise(); });
  connect(input, &QQuickItem::activeFocusChanged, this, [this](bool hasFocus) {
    if (hasFocus) onSelected.raise();
  });
}

QString InputField::text() const { return input ? input->text() : QString(); }

void InputField::setText(const QString& text) { input->setText(text); }

void InputField::focus() {
  input->forceActiveFocus();
  input->setCursorPosition(int(input->text().size()));
}

void InputField::pointerClick(const PointerEvent& event) {
  input->forceActiveFocus();
  const double x = input->mapFromScene(event.scenePosition).x();
  int position = 0;
  while (position < text().size() && input->positionToRectangle(position + 1).center().x() <= x) ++position;
  input->setCursorPosition(position);
}

void InputField::onDisable() { input->setFocus(false); }
