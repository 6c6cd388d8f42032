/*
 * Keeps a text of several lines within its longest size and its cursor in view. Changes to the
 * text pass through limitText before textChanged goes out, and movements of the cursor or a new
 * height of the view lead to showCursor.
 */
#include "community/inbox/MessageField.h"

#include "platform/items/Keyboard.h"
#include "platform/items/cutText.h"
#include "platform/scene/Mirror.h"

void MessageField::componentComplete() {
  SceneItem::componentComplete();
  Mirror::keepWritable(*input);
  connect(input, &QQuickTextEdit::textChanged, this, [this] {
    limitText();
    Q_EMIT textChanged();
  });
  connect(input, &QQuickTextEdit::cursorRectangleChanged, this, [this] { showCursor(); });
  connect(lines, &QQuickItem::heightChanged, this, [this] { showCursor(); });
}

// Cut beforehand, because limitText would remove what stands before the cursor, not the end.
void MessageField::setText(const QString& text) { input->setText(cutText(text, longest)); }

/// What has just been written before the cursor has no room: nothing is pushed out at the end.
void MessageField::limitText() {
  const qsizetype excess = text().size() - longest;
  if (excess <= 0) return;
  const int cursor = input->cursorPosition();
  // With 1000 characters, pasting 5 at 400 puts the cursor at 405, and 400 to 405 are removed. The
  // removal signals textChanged again, but that pass finds no excess.
  input->remove(int(cutText(text().left(cursor), cursor - excess).size()), cursor);
}

void MessageField::showCursor() {
  const QRectF cursor = input->cursorRectangle();
  // Scrolls no further than needed: in a view 100 high at 0, a cursor from 130 to 150 moves it to
  // 50.
  lines->setPosition(qMax(cursor.bottom() - lines->height(), qMin(lines->position(), cursor.top())));
}

void MessageField::pointerClick(const PointerEvent& event) {
  Keyboard::openFor(*input);
  // Mapping into the input's own coordinates takes the scrolling into account.
  const QPointF place = input->mapFromScene(event.scenePosition);
  input->setCursorPosition(input->positionAt(place.x(), place.y()));
}

void MessageField::onDisable() { Keyboard::closeFor(*input); }
