#pragma once

#include "account/OfUser.h"
#include "core/config/PageStateForward.h"
#include "core/net/APICallManager.h"
#include "services/messages/PushService.h"
#include "services/store/ShopManager.h"
#include "ui/navigation/PageOptions.h"

/// The shell around everything: it opens the first page, hears every reply and every failure of the game server before
/// a screen does, answers the back key and notices when the network is gone.
class AppManager : public Owner {
 public:
  using Json = APICallManager::Json;
  using Request = APICallManager::Request;
  using ErrorType = APICallManager::ErrorType;

  static const PageState HOME_PAGE, LOGIN_PAGE, SERVER_SELECT;

  static AppManager& Instance();

  /// Opens the first page, once.
  void StartApp(bool serverSelect = false);
  void GoToLoginPage();
  void QuitApp();

  void PopErrorMessage(const QString& text, bool addRedirect = false);
  void SendErrorLogSimple(const QString& type, const QString& message);

  /// When the program comes back into view. The server hears of it at most every half an hour.
  void CheckAppResume();
  void BackPressed();

  /// Has a purchase of the device's store validated by the game server, which rewards it.
  void ProcessPurchase(const ShopManager::Receipt& receipt, const ShopManager::Product& product);

  void OnPushMessageReceived(const PushService::Message& message);
  void TellPushMessages();

  /// What login opens instead of the home page: a push message was tapped meanwhile, or the user was
  /// at a match.
  PageState FirstPageAfterLogin = {};
  PageOptions FirstPageOptionsAfterLogin;

  /// Every five seconds in which the device has no network.
  Event<> OnCheckNetworkDisconnected;
  bool IsNetworkStateConnected() const;

 private:
  AppManager();

  // The response hook: what any reply may carry, in the order in which it counts.
  bool OnApiCallData(const Json& reply, const Request& request);
  bool CheckApiCallDeprecated(const Json& reply);
  bool CheckApiCallBackupMessage(const Json& reply);
  void CheckApiCallErrors(const Json& reply, const Request& request);
  void CheckApiCallNotifications(const Json& reply, const Request& request);
  void CheckApiCallSpecialMessages(const Json& reply);

  void OnApiCallError(ErrorType type, const APICallManager::RequestPointer& request);
  void OnCallFailed(const APICallManager::RequestPointer& request);
  void SignInAgain();
  void SendErrorLog(const QString& errorId, const QString& time, ErrorType type, const Request& request);

  void OnPaymentChecked(const Json& reply, const ShopManager::Product& product, const QString& payment);
  void OpenPushedPage(PageState page, const PageOptions& options);

  void CheckNetworkState();
  void CheckOpenPurchases();

  OfUser<std::vector<PushService::Message>> untold_;
  bool appStarted_ = false;
  bool isReportingResume_ = false;
  double sinceNetworkCheck_ = 0;  // seconds
  bool wasConnected_ = true;
  bool isServerDown_ = false;
  qint64 newestNews_ = 0;  // number of the latest request whose answer has told of the user
};
