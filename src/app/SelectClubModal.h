#pragma once

#include "core/util/Json.h"

/// Which login has found two clubs.
enum class ClubConflictLoginType { Facebook, AppleFirebase, Google };

/// Which of two clubs the user keeps.
struct SelectClubModal {
  static constexpr auto modal = "SelectClub_ModalContent";
  Json clubs;  // "new" and "old"
  ClubConflictLoginType loginType;
  QString userAccount;
  QString tokenOld = {};  // the games service knows the login of the old one
};
