#pragma once

#include "platform/Owner.h"
#include "records/Club.h"
#include "records/FriendsObject.h"
#include "records/User.h"

/// The state of the signed-in user, which nearly every screen reads. Login and the replies of the server write it.
class DataManager : public Owner {
 public:
  static DataManager& Instance();
  /// Forgets everything that is held in memory.
  static void ResetDataManagerInstance();

  qint64 USERID = 0;
  Zarvo::User User;
  Zarvo::Club Club;  // read through ownClub()
  QString NATIONALITY;
  qint64 CREATED_DATE = 0;  // of the account, Unix time
  QString LANGUAGE;
  bool IsLoggedIn = false;

  /// The login token; the request client holds it.
  static QString& ApiToken();
  QString FacebookToken;
  QString FACEBOOK_ID;
  bool FacebookIsConnected() const { return !FACEBOOK_ID.isEmpty(); }
  bool FacebookIsLoggedIn() const { return !FacebookToken.isEmpty(); }
  std::optional<Zarvo::FriendsObject> FriendsObject;  // no server tells of them yet

  qint64 CASH = 0;
  qint64 ZARVO = 0;  // the premium currency

 private:
  DataManager() = default;
};
