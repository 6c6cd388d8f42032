#include "first_steps/found_club/ClubNames.h"

#include <QTextBoundaryFinder>

namespace ClubNames {

QString medium(const QString& name) {
  constexpr int longest = 14;
  if (name.size() <= longest) return name;
  const qsizetype words = name.lastIndexOf(' ', longest);
  if (words > 0) return name.left(words).trimmed();
  QTextBoundaryFinder letters(QTextBoundaryFinder::Grapheme, name);
  letters.setPosition(longest);
  return name.left(letters.isAtBoundary() ? longest : int(letters.toPreviousBoundary()));
}

}  // namespace ClubNames
