/*
 * Passes on what happens in a text input as the item's own events, and keeps the text within its
 * limit. All of it is connected once the component is complete. A click or a call for focus opens
 * the keyboard first and then places the cursor; disabling the item closes the keyboard.
 */
#include "platform/items/InputField.h"

#include <QValidator>

#include "platform/items/Keyboard.h"
#include "platform/items/cutText.h"
#include "platform/scene/Mirror.h"

namespace {

/// The field's own limit would cut an emoji in half.
class Room : public QValidator {
 public:
  explicit Room(InputField& field) : QValidator(&field), field_(field) {}

  State validate(QString& text, int& cursor) const override {
    if (field_.most == 0 || text.size() <= field_.most) return Acceptable;
    // With room for 5, a sixth letter typed in the middle is refused, while at the end the text is
    // cut back to what fits.
    if (cursor < text.size()) return Invalid;  // nothing is pushed out at the end
    text = cutText(text, field_.most);
    cursor = int(text.size());
    return Acceptable;
  }

 private:
  const InputField& field_;
};

}  // namespace

void InputField::componentComplete() {
  SceneItem::componentComplete();
  Mirror::keepWritable(*input);
  input->setValidator(new Room(*this));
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
  Keyboard::openFor(*input);
  input->setCursorPosition(int(input->text().size()));
}

void InputField::pointerClick(const PointerEvent& event) {
  Keyboard::openFor(*input);
  const double x = input->mapFromScene(event.scenePosition).x();
  // Stops at the last gap between letters that isn't right of the click: one within the third
  // letter gives 2, before that letter.
  int position = 0;
  while (position < text().size() && input->positionToRectangle(position + 1).center().x() <= x) ++position;
  input->setCursorPosition(position);
}

void InputField::onDisable() { Keyboard::closeFor(*input); }
