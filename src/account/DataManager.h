#pragma once

#include <QStringList>
#include <map>

#include "account/DataPictures.h"
#include "account/Stored.h"
#include "platform/Event.h"
#include "records/Club.h"
#include "records/FriendsObject.h"
#include "records/InvitableFriend.h"
#include "records/PersonnelDataClass.h"
#include "records/TransferSearchParameters.h"
#include "records/User.h"

namespace Zarvo {
struct Player;
}
struct SeasonEvaluation;

/// The state of the signed-in user, which nearly every screen reads. Login and the replies of the server write it.
/// What has a key below is remembered by the device.
class DataManager {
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
  QString CampaignId;

  qint64 CASH = 0;
  qint64 ZARVO = 0;  // the premium currency

  bool SL_ENABLED = false;

  DataPictures ProfilePictures;   // by user id
  DataPictures FacebookPictures;  // by social id

  /// What each game is offered in, by language code.
  static const QStringList currentLanguagesZYK;
  static const QStringList currentLanguagesZarvo;

  // What one screen hands to the next.
  QString CLUBSLIDETOOPEN;
  QString ACHIEVEMENTTYPEPOPPED;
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
  std::optional<::FriendsObject> FriendsObject;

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

  StoredInt WorldTourTierLastVisit{"world_tour_last_tier", 1};
  StoredInt WorldTourPoints{"WorldTourPoints"};
  StoredInt SquadSortingOption{"SquadSortingOption", 5};
  StoredInt SquadDisplayOption{"SquadDispByOption"};
  StoredInt YouthSearchPlayer{"YouthSearchPlayer"};
  StoredInt YouthSearchPosition{"YouthSearchPosition"};

  // Alerts: moments in UTC as ISO texts.
  StoredText STAFF_ALERT_TIMESTAMP{"StaffAlertTimeStamp"};
  StoredInt STAFF_ALERT_SECONDS_TO_NEXT_UNLOCK{"StaffSecondsToNextUnlock"};
  StoredText STADIUM_ALERT_TIMESTAMP{"StadiumAlertTimeStamp"};
  static QString YOUTH_PULL_ALERT_TIMESTAMP(int tier);
  static void SetYouthPullAlertTimeStamp(const QString& moment, int tier);

  StoredInt StadiumLevel{"StadiumLevel"};
  StoredText StadiumDataBoostType1{"StadiumDataBoostType1"}, StadiumDataBoostType2{"StadiumDataBoostType2"};
  StoredFloat StadiumDataBoostValue1{"StadiumDataBoostValue1"}, StadiumDataBoostValue2{"StadiumDataBoostValue2"};
  StoredBool StadiumDataUpgradeInProgress{"StadiumDataUpgradeInProgress"};
  StoredText StadiumDataTypeInProgress{"StadiumDataTypeInProgress"};

  // What the stadium is worth now, and from where it was last looked at.
  float StadiumMatchRevenue = 0, StadiumHomeAdvantage = 0, StadiumSponsorBoost = 0, StadiumInjuryReduction = 0;
  std::array<float, 3> StadiumCameraPosition{};  // horizontal, vertical, zoom

  StoredOnce APPSFLYERTUTORIALDONE{"AppsFlyerTutorialDone"};
  StoredOnce YOUTHSEARCHFILTER{"YouthSearchFilterUnlocked"};
  StoredOnce FIRSTPURCHASE{"firstPurchase"};
  StoredOnce LOGINDAY_5_10{"LoginDay5-10"};
  StoredOnce LOGINDAY_9_16{"LoginDay9-16"};
  StoredOnce LOGINDAY_10_20{"LoginDay10-20"};
  StoredOnce LOGINDAY_20{"LoginDay20+"};
  StoredOnce LOGINDAY_23_30{"LoginDay23-30"};
  StoredOnce TUTORIAL_COMPLETE_ANALYTICS_EVENTS{"Tutorial-complete-analytics-event"};
  StoredOnce CASH_INJECT_TUT_EVENT{"cash_inject_first_time"};
  StoredOnce PROCEED_TO_FIRST_MATCH{"Proceed_to_first_real_match"};
  StoredOnce PROCEED_TO_FIRST_WORLDTOUR_MATCH{"Proceed_to_worldtour_match"};
  StoredOnce FIRST_FAN_OF_FRANCHISE{"first_fan_of_franchise"};
  StoredOnce SECOND_PLAYER_SIGNED{"second_player_signed"};
  StoredOnce THIRD_PLAYER_SIGNED{"third_player_signed"};

  StoredMilestone DOUBLEDRIBBLE10{"DoubleDribble10", "10_double_dribble_trainings"};
  StoredMilestone TRANSFERBOUGHT10{"TransferBought10", "10_transfer_purchases"};

  /// Whether the social network's own app is there to log in with.
  bool FACEBOOK_APP_IS_PRESENT_ON_DEVICE() const { return CheckPackageAppIsPresent("com.facebook.katana"); }
  /// Never on a desktop.
  static bool CheckPackageAppIsPresent(const QString& /* packageName */) { return false; }

  bool SOUNDMUTED() const { return soundMuted_; }
  void SetSoundMuted(bool isMuted);
  void ToggleSoundMute() { SetSoundMuted(!soundMuted_); }
  void SetSoundMutedFromPlayerPrefs();

 private:
  DataManager() = default;

  QString returnReward_;
  bool soundMuted_ = false;
};
