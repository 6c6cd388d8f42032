#pragma once

#include "account/DataManager.h"

/// So many managers are drawn, for those who have no picture of their own.
constexpr int managerFaces = 16;

/// Always the same one, which isn't the user's own.
inline int managerFaceOf(qint64 user) {
  const qint64 own = DataManager::Instance().User.id;
  if (user <= 0) return 0;
  qint64 face = user % managerFaces;
  if (user != own && face == own % managerFaces)
    face = (face + 1 + user / managerFaces % (managerFaces - 1)) % managerFaces;
  return int(face);
}
