#pragma once

#include "records/DoubleClubs.h"

/// Which login has found two clubs.
enum class ClubConflictLoginType { Facebook, AppleFirebase, Google };

/// Which of two clubs the user keeps.
struct SelectClubModal {
  static constexpr auto modal = "SelectClub_ModalContent";
  Zarvo::DoubleClubs clubs;
  ClubConflictLoginType loginType;
  QString userAccount;
  QString tokenOld = {};  // the games service knows the login of the old one
};
