#include "core/util/Names.h"

#include <QTextBoundaryFinder>

#include "platform/items/cutText.h"

namespace {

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
  if (firstBlank < 0) return cutText(name, maxCharacters);
  const QString start = initialOf(name) + ". ";
  return start + cutText(name.mid(firstBlank), maxCharacters - start.size());
}
