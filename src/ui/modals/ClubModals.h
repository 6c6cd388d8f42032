#pragma once

#include <QStringList>

#include "platform/Callback.h"

// How a club and its manager are changed, from wherever their names stand.

struct ClubInfoModal {
  static constexpr auto modal = "ClubInfoEdit_ModalContent";
  enum Info { Name, Stadium, City };

  Info info = Name;
  QString first;        // the club's name, the stadium's, or the city
  QString second = {};  // the short form of the club's name, or the stadium's city
  Callback<> onChanged = {};
};

/// The club's country, which costs credits.
struct SetCountryModal {
  static constexpr auto modal = "ClubCountrySelect_ModalContent";
  QStringList countries;
  QString current;
  int price;
  Callback<> onChanged;
};

struct ChangeNameModal {
  static constexpr auto modal = "SettingsChangeName_ModalContent";
  Callback<> onNameChange;
};

struct ChangeNationalityModal {
  static constexpr auto modal = "SettingsChangeNationality_ModalContent";
  Callback<> onNationalityChange;
};

/// Asks before the user gives up his club, and leads to where he founds a new one.
struct ChangeClubModal {
  static constexpr auto modal = "SettingsChangeClub_ModalContent";
};

/// Which great club the user supports. The page that has asked opens anew when he has changed his mind.
struct FranchiseFanModal {
  static constexpr auto modal = "FranchiseFan_ModalContent";
};
