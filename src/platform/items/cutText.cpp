/*
 * Cuts a text at the last grapheme boundary within the limit.
 */
#include "platform/items/cutText.h"

#include <QTextBoundaryFinder>

QString cutText(const QString& text, qsizetype longest) {
  if (longest >= text.size()) return text;
  QTextBoundaryFinder signs(QTextBoundaryFinder::Grapheme, text);
  // A negative limit leaves an empty text.
  signs.setPosition(std::max<qsizetype>(0, longest));
  if (!signs.isAtBoundary()) signs.toPreviousBoundary();
  return text.left(signs.position());
}
