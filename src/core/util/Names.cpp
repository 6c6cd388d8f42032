#include "core/util/Names.h"

#include <QTextBoundaryFinder>
#include <algorithm>

namespace {

/// Names may hold signs that take several places in a text; those are never cut in half.
QString cut(const QString& text, qsizetype length) {
  if (length >= text.size()) return text;
  QTextBoundaryFinder signs(QTextBoundaryFinder::Grapheme, text);
  signs.setPosition(std::max<qsizetype>(0, length));
  if (!signs.isAtBoundary()) signs.toPreviousBoundary();
  return text.left(signs.position());
}

QString initialOf(const QString& name) {
  QTextBoundaryFinder signs(QTextBoundaryFinder::Grapheme, name);
  return name.left(signs.toNextBoundary());
}

}  // namespace

QString UtilityFunctions::FirstCharToUpper(const QString& text) {
  if (text.isEmpty()) return "Unknown";
  const QString first = initialOf(text);
  return first.toUpper() + text.mid(first.size());
}

QString ZarvoHelper::GetShortenedManagerName(const QString& name, int maxCharacters) {
  if (maxCharacters < 3) {
    qCritical("Max characters should be more than 3");
    return {};
  }
  if (name.size() <= maxCharacters) return name;
  const qsizetype firstBlank = name.indexOf(' ');
  if (firstBlank < 0) return cut(name, maxCharacters);
  const QString start = initialOf(name) + ". ";
  return start + cut(name.mid(firstBlank), maxCharacters - start.size());
}
