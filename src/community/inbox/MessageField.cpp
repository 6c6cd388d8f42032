#include "community/inbox/MessageField.h"

#include "platform/scene/Mirror.h"

void MessageField::componentComplete() {
  SceneItem::componentComplete();
  Mirror::keepWritable(*input);
  connect(input, &QQuickTextEdit::textChanged, this, [this] {
    if (text().size() > longest) return input->remove(longest, int(text().size()));
    Q_EMIT textChanged();
  });
}

void MessageField::pointerClick(const PointerEvent& event) {
  input->forceActiveFocus();
  const QPointF place = input->mapFromScene(event.scenePosition);
  input->setCursorPosition(input->positionAt(place.x(), place.y()));
}
