#pragma once

#include "core/util/Json.h"

namespace Zarvo {

/// The account of the signed-in user.
struct User {
  qint64 id = 0;
  QString managerName;
  qint64 credits = 0;
  QString picture;
  QString language;             // as the server names it, such as "en-GB"
  QString translationLanguage;  // its name in the table of texts
  QString facebookId;
  bool googlePlay = false;
  bool hasPurchasedStarterPack = false;
  bool hasCompletedTutorial = false;
  qint64 userCreated = 0;  // Unix time
  bool hasGottenRetentionRewards = false;
  bool hasStartedRetentionFlow = false;
};

void read(const Json& json, User& user);

}  // namespace Zarvo
