#pragma once

#include <QStringList>
#include <functional>

/// The social network that an account can be linked with, to find the same club on another device. Set what
/// happens next right before you start something; it takes the place of what was set earlier.
class Orvane_FBModule {
 public:
  static Orvane_FBModule& Instance();

  std::function<void(const QString& accessToken)> OnFBLogIn;
  std::function<void()> OnFBLoginFail;  // or cancelled
  std::function<void()> OnFBLogout;
  std::function<void()> OnFBInit;
  std::function<void()> OnFBInitNoToken;  // the device has no such network
  std::function<void(const QString& requestId)> OnFBGifst;

  void Orvane_FBInitialize();
  bool Orvane_FBIsInitialized() const;
  void Orvane_FBLogin();
  /// Starts the network first where that is still to be done.
  void InitializeAndLogin();
  void Orvane_LogOut();
  /// Tells the network that one of its members plays.
  void Activate();

  /// Empty while nobody is logged in.
  QString GetAccessToken() const;

  void Orvane_FBFriendsRequest(const QStringList& socialIds, const QString& message);
  void Orvane_FBGiftRequest(const QStringList& socialIds);
};
