#pragma once

#include <QtGlobal>
#include <algorithm>
#include <array>

/// So many managers are drawn, for those who have no picture of their own.
constexpr int managerFaces = 16;

constexpr bool isWomansFace(int face) {
  constexpr std::array women{2, 6, 8, 9, 10, 11, 13, 15};
  return std::ranges::find(women, face) != women.end();
}

/// Always the same one, a woman's or a man's. Nobody has that of the user himself.
constexpr int managerFaceOf(qint64 manager, qint64 user) {
  if (manager <= 0) return 0;
  const int face = int(manager % managerFaces), own = int(user % managerFaces);
  if (manager == user || face != own) return face;
  std::array<int, managerFaces> others{};
  std::size_t count = 0;
  for (int other = 0; other < managerFaces; ++other) {
    if (other != own && isWomansFace(other) == isWomansFace(own)) others[count++] = other;
  }
  return others[std::size_t(manager / managerFaces) % count];
}
