/*
 * Shortens a club's name to at most 14 UTF-16 units, at a word's end where one is in reach.
 */
#include "first_steps/found_club/ClubNames.h"

#include "platform/items/cutText.h"

namespace ClubNames {

QString medium(const QString& name) {
  constexpr int longest = 14;
  if (name.size() <= longest) return name;
  // The search starts at index 14, so a space right behind the fourteenth letter still counts:
  // "Larkhaven Town Rovers" keeps both first words.
  const qsizetype words = name.lastIndexOf(' ', longest);
  return words > 0 ? name.left(words).trimmed() : cutText(name, longest);
}

}  // namespace ClubNames
