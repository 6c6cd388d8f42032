#pragma once

#include <QStringList>
#include <map>

#include "account/DataPictures.h"
#include "records/Club.h"
#include "records/InvitableFriend.h"
#include "records/PersonnelDataClass.h"
#include "records/TransferSearchParameters.h"
#include "records/User.h"

namespace Zarvo {
struct Player;
}
struct SeasonEvaluation;

/// The state of the signed-in user, which nearly every screen reads. Login and the replies of the server write it.
class DataManager : public Owner {
 public:
  static DataManager& Instance();
  /// Forgets everything that is held in memory.
  static void ResetDataManagerInstance();

  // The user, the club and the franchise that it supports.
  qint64 USERID = 0;
  Zarvo::User User;
  qint64 CLUBID = 0;
  Zarvo::Club Club;
  QString CLUBNAME;
  QString CLUBNAMEMED;
  Zarvo::ClubKit CLUBKIT;
  qint64 CLUBFRANCHISEID = 0;
  QString FRANCHISENAME;
  QString FRANCHISENAMEMED;
  Zarvo::ClubKit FRANCHISEKIT;
  QString COUNTRY;
  QString NATIONALITY;
  qint64 CREATED_DATE = 0;  // of the account, Unix time
  QString LANGUAGE;
  bool IsLoggedIn = false;
  bool TutorialHasBeenCompleted = false;
  bool OldClubWasDeleted = false;
  bool HasGottenRetetionRewards = false;
  bool HasStartedTutorialFlow = false;
  bool HasBoughtStarterPack = false;

  /// The login token; the request client holds it.
  static QString& ApiToken();
  QString FacebookToken;
  QString FACEBOOK_ID;
  bool FacebookIsConnected() const { return !FACEBOOK_ID.isEmpty(); }
  bool FacebookIsLoggedIn() const { return !FacebookToken.isEmpty(); }

  qint64 CASH = 0;
  qint64 ZARVO = 0;  // the premium currency

  bool SL_ENABLED = false;

  DataPictures ProfilePictures;   // by user id
  DataPictures FacebookPictures;  // by social id

  // What one screen hands to the next.
  QString CLUBSLIDETOOPEN;
  int InboxMessageID = 0;
  int InboxMessageSelectionID = 0;
  int ClaimingWorldTourPoints = 0;
  int QUALITYSEARCHCAP = 0;
  bool IsWTBannerShownOnCompletedTour = false;
  bool HasCheckLeagueConnectedStatus = false;
  std::vector<Zarvo::InvitableFriend> InvitableFriends;
  std::shared_ptr<SeasonEvaluation> SEASONTOTELL;                  // claimed, but not seen yet
  std::shared_ptr<Zarvo::Player> SAVEDPLAYER;                      // won from a bonus pack, for the tactics
  std::shared_ptr<Zarvo::Player> CURRENTTRANSFERSEARCHCOMPARISON;  // whom a search wants the like of
  std::optional<TransferSearchParameters> CURRENT_TRANSFER_PARAMETERS;
  /// Searches for players like him, whatever was searched for before.
  void SetTransferSearchComparison(std::shared_ptr<Zarvo::Player> player);
  std::vector<PersonnelDataClass> Staff;

  // Where somebody without a club may choose one.
  std::map<QString, std::vector<Zarvo::Franchise>> franchisesByCountry;
  std::vector<Zarvo::Franchise> allFranchiseClubs;
  std::vector<qint64> PopularFranchises;
  std::vector<QString> FranchisesCountrySort;
  void SetFranchises(const Json& data);

  /// The reward for coming back is handed out once.
  void SetReturnReward(const QString& rewardType) { returnReward_ = rewardType; }
  bool HasReturnReward() const { return !returnReward_.isEmpty(); }
  QString GetReturnReward() { return std::exchange(returnReward_, ""); }

 private:
  DataManager() = default;

  QString returnReward_;
};
