#include "first_steps/found_club/ClubNames.h"

#include <QTextBoundaryFinder>

namespace ClubNames {

QString medium(const QString& name) {
  constexpr int longest = 14;
  if (name.size() <= longest) return name;
  QTextBoundaryFinder letters(QTextBoundaryFinder::Grapheme, name);
  letters.setPosition(longest);
  return name.left(letters.isAtBoundary() ? longest : int(letters.toPreviousBoundary()));
}

QString capitalised(const QString& name) {
  if (name.isEmpty()) return "Unknown";
  QTextBoundaryFinder letters(QTextBoundaryFinder::Grapheme, name);
  const auto first = letters.toNextBoundary();
  return name.left(first).toUpper() + name.mid(first);
}

}  // namespace ClubNames
