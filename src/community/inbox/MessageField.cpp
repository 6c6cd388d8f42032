#include "community/inbox/MessageField.h"

#include "platform/items/Keyboard.h"
#include "platform/items/cutText.h"
#include "platform/scene/Mirror.h"

void MessageField::componentComplete() {
  SceneItem::componentComplete();
  Mirror::keepWritable(*input);
  connect(input, &QQuickTextEdit::textChanged, this, [this] {
    if (text().size() > longest) return input->remove(int(cutText(text(), longest).size()), int(text().size()));
    Q_EMIT textChanged();
  });
}

void MessageField::pointerClick(const PointerEvent& event) {
  Keyboard::openFor(*input);
  const QPointF place = input->mapFromScene(event.scenePosition);
  input->setCursorPosition(input->positionAt(place.x(), place.y()));
}

void MessageField::onDisable() { Keyboard::closeFor(*input); }
